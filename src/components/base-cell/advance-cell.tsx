import { StyleSheet, View } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { BaseCell, type RowProps } from "./base-cell";

// Rows whose content is dark while it is active, and pale while it isn't.

type Row = Pick<RowProps, "keyline" | "a11yMessage" | "a11yHint"> & { onPress?: () => void };

const colourOf = (active: boolean) => (active ? theme.colors.slate : theme.colors.stone);

export const ArrowIcon = ({ type, active }: { type: IconType; active: boolean }) => (
  <Icon type={type} colour={colourOf(active)} />
);

interface CellAdvanceProps extends Row {
  text?: string | MessageDescriptor;
  active?: boolean;
}

/** Leads on. */
export const CellAdvance = ({ text, active = false, ...row }: CellAdvanceProps) => (
  <BaseCell {...row}>
    <View style={styles.advance}>
      <TextRegular3 style={active ? styles.active : styles.inactive}>{text}</TextRegular3>
      {row.onPress && <ArrowIcon type="ARROW_RIGHT_DOUBLE" active={active} />}
    </View>
  </BaseCell>
);

interface CellControlProps extends Row {
  items: readonly { icon: IconType; text: string | MessageDescriptor; active: boolean }[];
}

/** Several icons with their texts side by side, pressed as one. */
export const CellControl = ({ items, ...row }: CellControlProps) => (
  <BaseCell {...row}>
    <View style={styles.control}>
      {items.map(({ icon, text, active }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an item is known by its place alone
        <View key={place} style={styles.item}>
          <Icon type={icon} colour={colourOf(active)} />
          <TextRegular3 style={active ? styles.active : styles.inactive}>{text}</TextRegular3>
        </View>
      ))}
    </View>
  </BaseCell>
);

const styles = StyleSheet.create({
  active: { color: theme.colors.slate },
  inactive: { color: theme.colors.stone },
  advance: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss2,
    paddingHorizontal: size.ss8,
  },
  control: {
    minHeight: 56,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-around",
    paddingVertical: size.ss2,
    paddingHorizontal: size.ss9,
  },
  item: { alignItems: "center", marginRight: size.ss3 },
});
