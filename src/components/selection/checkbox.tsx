/*
 * Draws a tick box and reports presses, but holds no state. A press hands the opposite of `value`
 * to the owner, and the picture changes only when the owner passes the new value back in.
 */
import { memo } from "react";
import { StyleSheet } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Icon } from "@/icons/icon";
import { size, theme } from "@/theme/theme";
import { SelectionTouchable } from "./selection-touchable";

interface CheckboxProps {
  value: boolean;
  /** Gets the value that the user asks for. */
  onValueChange?: (value: boolean) => void;
  /**
   * Stops presses and is also told to screen readers as the control's state.
   */
  isDisabled?: boolean;
  /** False where the row around it speaks for it. */
  accessible?: boolean;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  qaName?: string;
}

/** One of several independent choices. Its owner keeps the value. */
export const Checkbox = memo(function Checkbox(props: CheckboxProps) {
  const { value, onValueChange, isDisabled = false, accessible = true, qaName = "" } = props;
  // Without a message a screen reader would have no name for the control, hence the plain
  // fallback.
  const { a11yMessage = "checkbox", a11yHint } = props;
  return (
    <SelectionTouchable
      a11y={{
        label: a11yMessage,
        hint: a11yHint,
        role: "checkbox",
        accessibilityState: { checked: value, disabled: isDisabled },
      }}
      qaName={qaName}
      accessible={accessible}
      disabled={isDisabled}
      hitSlop={10}
      onPress={() => onValueChange?.(!value)}
      style={styles.box}
    >
      <Icon
        type={value ? "MULTI_CHOICE_ON" : "MULTI_CHOICE_OFF"}
        colour={value ? theme.colors.slate : theme.colors.graphite}
      />
    </SelectionTouchable>
  );
});

/**
 * This padding comes on top of the icon, and the hit slop of 10 reaches further still.
 */
const styles = StyleSheet.create({ box: { padding: size.ss2 } });
