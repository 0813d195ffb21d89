import { memo } from "react";
import { StyleSheet } from "react-native";
import type { A11yArgs } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

export interface SheetOption {
  label: MessageDescriptor | string;
  icon: IconType;
  onPress: () => void;
  /** Runs once the sheet has gone, for what may not lie over it. */
  onPressAfterDismiss?: () => void;
  isDisabled?: boolean;
  /** Something new waits behind it. */
  isDotVisible?: boolean;
  qaProp?: string;
  labelA11y?: MessageDescriptor | string;
  hintA11y?: MessageDescriptor | string;
  roleA11y?: A11yArgs["role"];
}

interface ItemProps {
  option: SheetOption;
  onPress: (option: SheetOption) => void;
  isFirstItem: boolean;
  isLastItem: boolean;
  a11yProps: A11yArgs;
}

/** One row of an options sheet. */
export const Item = memo(function Item({ option, onPress, isFirstItem, isLastItem, a11yProps }: ItemProps) {
  const { label, icon, isDisabled = false, isDotVisible = false, qaProp = "" } = option;
  return (
    <Touchable
      a11y={a11yProps}
      qa={["action-sheet", "item", qaProp]}
      onPress={() => onPress(option)}
      style={({ pressed }) => [
        styles.item,
        isFirstItem && styles.first,
        isLastItem && styles.last,
        pressed && !isDisabled && styles.pressed,
      ]}
    >
      <Icon type={icon} colour={isDisabled ? theme.colors.graphite : theme.colors.slate} />
      <TextMedium3 style={[styles.label, isDisabled && styles.disabled]}>{label}</TextMedium3>
      {isDotVisible && <Icon type="CIRCLE_FILLED" size="XSMALL" colour="red" />}
    </Touchable>
  );
});

const styles = StyleSheet.create({
  item: {
    minHeight: 56,
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss6,
    paddingVertical: size.ss5,
    paddingHorizontal: size.ss6,
    backgroundColor: theme.colors.chalk,
  },
  first: { borderTopLeftRadius: size.br2, borderTopRightRadius: size.br2 },
  last: { borderBottomLeftRadius: size.br2, borderBottomRightRadius: size.br2 },
  pressed: { backgroundColor: theme.colors.lightGrey },
  label: { flexShrink: 1 },
  disabled: { color: theme.colors.graphite },
});
