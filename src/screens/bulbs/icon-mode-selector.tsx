/*
 * Draws a row of touchable items, one of which can be marked as chosen. The row shares its props
 * through a context, and an item compares its id with the selected one there. What it finds goes
 * on to its icon and text through a second context. Nothing is stored here: a press calls the
 * handler, and the mark moves once the parent passes another selectedItemId.
 */
import { createContext, type ReactNode, useContext } from "react";
import { StyleSheet, View } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { TextMedium1Center, type TextProps } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { pickerMessages } from "./messages";

interface IconModeSelectorProps {
  disabled: boolean;
  /**
   * Matches the id of an item; if none has it, no item is marked.
   */
  selectedItemId: string;
  handleSelectItem: (id: string) => void;
  children: ReactNode;
}

const Selector = createContext<Omit<IconModeSelectorProps, "children">>({
  disabled: false,
  selectedItemId: "",
  handleSelectItem: () => undefined,
});
const ItemState = createContext({ isActive: false, isDisabled: false });

interface ItemProps {
  id: string;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  /** What is said in place of the two while nothing can be chosen. */
  a11yDisabledMessage?: SpokenText;
  a11yDisabledHint?: SpokenText;
  children: ReactNode;
}

function Item({ id, children, ...texts }: ItemProps) {
  const { disabled, selectedItemId, handleSelectItem } = useContext(Selector);
  const isActive = id === selectedItemId;
  // The order counts: the disabled message falls back to a11yMessage, which has by then received
  // its own default.
  const { a11yMessage = pickerMessages.iconSelectorItem, a11yDisabledMessage = a11yMessage } = texts;
  // While disabled, the label itself says why, and flat() keeps it a single list if a text is a
  // list already.
  return (
    <ItemState value={{ isActive, isDisabled: disabled }}>
      <Touchable
        a11y={{
          label: disabled ? [a11yDisabledMessage, texts.a11yDisabledHint].flat() : a11yMessage,
          hint: texts.a11yHint,
          role: "button",
          accessibilityState: { disabled, selected: isActive },
          forceUpdate: false,
        }}
        qa={["icon-mode-selector", id]}
        disabled={disabled}
        onPress={() => handleSelectItem(id)}
        style={styles.item}
      >
        {children}
      </Touchable>
    </ItemState>
  );
}

function ItemIcon({ type }: { type: IconType }) {
  const { isActive, isDisabled } = useContext(ItemState);
  const { graphite, orange, slate } = theme.colors;
  // Disabled goes before active: the chosen item of a disabled row is graphite, not orange.
  return <Icon type={type} size="LARGE" colour={isDisabled ? graphite : isActive ? orange : slate} />;
}

/**
 * The style comes after the props, so one given by the caller is replaced.
 */
const MenuText = (props: TextProps) => (
  <TextMedium1Center {...props} style={useContext(ItemState).isDisabled && styles.disabledText} />
);

/** A row of things to choose one from, each with an icon and a text. */
export const IconModeSelector = Object.assign(
  ({ children, ...selector }: IconModeSelectorProps) => (
    <Selector value={selector}>
      <View style={styles.row}>{children}</View>
    </Selector>
  ),
  { Item, Icon: ItemIcon, MenuText },
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-around", width: "100%", maxWidth: 400 },
  item: { flex: 1, minWidth: 0, alignItems: "center", gap: size.ss2, paddingVertical: size.ss4 },
  disabledText: { color: theme.colors.graphite },
});
