/*
 * Chooses between two controls for the end of a text field and holds no state: the field passes in
 * what it knows and gets `onClear` or `onToggle` back. A field with a visibility toggle never
 * shows the clear button.
 */
import { StyleSheet } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { Icon } from "@/icons/icon";
import { theme } from "@/theme/theme";

interface TextInputIconProps {
  hasVisibilityToggle: boolean;
  hasValue: boolean;
  isObscured: boolean;
  onClear: () => void;
  onToggle: () => void;
}

/** The control at the right end of a text field: it clears the text or, in a secret field, shows and hides it. */
export function TextInputIcon(props: TextInputIconProps) {
  const { hasVisibilityToggle, hasValue, isObscured, onClear, onToggle } = props;
  // Without a value the toggle stays in its place, disabled and in another colour. It is checked
  // while the text can be read, so `checked` is the opposite of `isObscured`, and the icon shows
  // what a press would do.
  if (hasVisibilityToggle) {
    return (
      <Touchable
        a11y={{
          label: [
            a11yMessages.a11yToggleVisibility,
            isObscured ? a11yMessages.a11yNotVisible : a11yMessages.a11yVisible,
          ],
          hint: a11yMessages.a11yDoubleTapChange,
          role: "switch",
          accessibilityState: { checked: !isObscured, disabled: !hasValue },
        }}
        qa={["text-input", "visibility"]}
        disabled={!hasValue}
        onPress={onToggle}
        style={styles.button}
      >
        <Icon
          type={isObscured ? "PASSWORD_SHOW" : "PASSWORD_HIDE"}
          colour={hasValue ? theme.colors.slate : theme.colors.graphite}
        />
      </Touchable>
    );
  }
  // Unlike the toggle, the clear button disappears when there is nothing to clear.
  if (!hasValue) return null;
  return (
    <Touchable
      a11y={{ label: a11yMessages.a11yClearText, role: "button" }}
      qa={["text-input", "clear"]}
      onPress={onClear}
      style={styles.button}
    >
      <Icon type="CLOSE" />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { width: 48, minHeight: 48, alignItems: "center", justifyContent: "center" },
});
