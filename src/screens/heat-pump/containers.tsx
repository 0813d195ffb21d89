import { StyleSheet, View, type ViewProps } from "react-native";
import { MAX_WIDTH } from "@/components/screen/width-container";
import { landscapeHorizontalMargin, portraitHorizontalMargin } from "@/parts/history/chart-geometry";
import { size } from "@/theme/theme";

/** What there is to see of a period, on a phone that is held upright. */
export const PeriodContainer = ({ noMargin = false, ...props }: ViewProps & { noMargin?: boolean }) => (
  <View {...props} style={[styles.column, styles.band, !noMargin && styles.portrait]} />
);

/** The same on one that is held sideways. */
export const ChartContainer = ({ withMargin = false, ...props }: ViewProps & { withMargin?: boolean }) => (
  <View {...props} style={[styles.column, withMargin && styles.landscape]} />
);

/** A row over the history, which stays where it is in all views. */
export const Container = (props: ViewProps) => (
  <View {...props} style={[styles.row, styles.band, styles.portrait]} />
);

const styles = StyleSheet.create({
  column: { flexGrow: 1, gap: size.ss6 },
  band: { width: "100%", maxWidth: MAX_WIDTH, marginHorizontal: "auto" },
  row: { flexDirection: "row", justifyContent: "space-between", gap: size.ss5 },
  portrait: { paddingHorizontal: portraitHorizontalMargin },
  landscape: { paddingHorizontal: landscapeHorizontalMargin },
});
