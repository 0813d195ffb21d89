import { StyleSheet } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Icon } from "@/icons/icon";
import { size, theme } from "@/theme/theme";
import { SelectionTouchable } from "./selection-touchable";

interface RadioButtonProps {
  value: boolean;
  /** Gets the value that the user asks for. */
  onValueChange?: (value: boolean) => void;
  /** Draws the button alone. */
  isTouchDisabled?: boolean;
  /** False where the row around it speaks for it. */
  accessible?: boolean;
  a11yMessage?: SpokenText;
}

/** One of a group of choices that exclude each other. Its owner keeps the value. */
export function RadioButton(props: RadioButtonProps) {
  const {
    value,
    onValueChange,
    isTouchDisabled = false,
    accessible = true,
    a11yMessage = "checkbox",
  } = props;
  const icon = (
    <Icon
      accessibilityLabel={isTouchDisabled && accessible ? a11yMessage : undefined}
      type={value ? "SINGLE_CHOICE_ON" : "SINGLE_CHOICE_OFF"}
      colour={value ? theme.colors.slate : theme.colors.graphite}
    />
  );
  if (isTouchDisabled) return icon;
  return (
    <SelectionTouchable
      a11y={{ label: a11yMessage, role: "radio", accessibilityState: { checked: value } }}
      accessible={accessible}
      hitSlop={10}
      onPress={() => onValueChange?.(!value)}
      style={styles.box}
    >
      {icon}
    </SelectionTouchable>
  );
}

const styles = StyleSheet.create({ box: { padding: size.ss2 } });
