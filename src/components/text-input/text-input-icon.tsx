import { Pressable, StyleSheet } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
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
  if (hasVisibilityToggle) {
    const a11y = getA11yQAProps(
      {
        label: [
          a11yMessages.a11yToggleVisibility,
          isObscured ? a11yMessages.a11yNotVisible : a11yMessages.a11yVisible,
        ],
        hint: a11yMessages.a11yDoubleTapChange,
        role: "switch",
        accessibilityState: { checked: !isObscured, disabled: !hasValue },
      },
      "text-input",
      "visibility",
    );
    return (
      <Pressable {...a11y} disabled={!hasValue} onPress={onToggle} style={styles.button}>
        <Icon
          type={isObscured ? "PASSWORD_SHOW" : "PASSWORD_HIDE"}
          colour={hasValue ? theme.colors.slate : theme.colors.graphite}
        />
      </Pressable>
    );
  }
  if (!hasValue) return null;
  const a11y = getA11yQAProps({ label: a11yMessages.a11yClearText, role: "button" }, "text-input", "clear");
  return (
    <Pressable {...a11y} onPress={onClear} style={styles.button}>
      <Icon type="CLOSE" />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: 48, alignItems: "center", justifyContent: "center" },
});
