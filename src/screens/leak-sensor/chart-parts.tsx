/*
 * Draws the icons over the day chart and the legend that explains them, both from the one list of
 * columns, so that icons and order agree. The header borrows its left margin from the hourly chart
 * to stand over the bars.
 */
import { StyleSheet, View } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { labelPadding, ylabelWidth } from "./hourly-chart";
import { legendMessages as messages } from "./messages";

/**
 * The icon is also the React key in both lists, so two columns must not share one.
 */
interface Column {
  icon: IconType;
  message: MessageDescriptor;
  colour: string;
}

/** What the chart of a day has beside each other. */
export const columns: readonly Column[] = [
  { icon: "HOT_WATER", message: messages.normalUsage, colour: theme.colors.sapphire },
  { icon: "DROP_SINGLE", message: messages.drip, colour: theme.colors.amber },
  { icon: "DROP_DOUBLE", message: messages.flow, colour: theme.colors.cranberry },
];

/** An icon over each column, also once the phone is turned. The legend says what they mean. */
export const ChartHeader = () => (
  <View aria-hidden style={styles.header}>
    {columns.map(({ icon }) => (
      <View key={icon} style={styles.column}>
        <Icon type={icon} colour={theme.colors.slate} />
      </View>
    ))}
  </View>
);

/**
 * Open to screen readers, unlike the header, since the meaning stands here in words.
 */
export const Legend = () => (
  <View style={styles.legend}>
    {columns.map(({ icon, message }) => (
      <View key={icon} style={styles.entry}>
        <Icon type={icon} colour={theme.colors.slate} />
        <TextRegular2>{message}</TextRegular2>
      </View>
    ))}
  </View>
);

/**
 * The header starts at 40 + 8 = 48, where the chart's columns start at normal text size.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    marginLeft: ylabelWidth + labelPadding,
    marginTop: size.ss6,
    marginBottom: size.ss2,
  },
  column: { flex: 1, paddingLeft: 15 },
  legend: { gap: size.ss4, paddingVertical: size.ss6 },
  entry: { flexDirection: "row", alignItems: "center", gap: size.ss5 },
});
