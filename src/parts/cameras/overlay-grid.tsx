import { StyleSheet, View, type ViewProps } from "react-native";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { css } from "@/theme/browser-styles";
import { styledBox, styledText } from "@/theme/styled";
import { TextMedium2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

// What the layers over a picture are put together from. They leave touches to what lies under them, except where
// something can be pressed.

const full = { position: "absolute", inset: 0, pointerEvents: "box-none" } as const;

const styles = StyleSheet.create({
  full,
  placeholder: { ...full, backgroundColor: theme.colors.slate },
  veil: { ...full, backgroundColor: theme.colors.slate, opacity: 0.6 },
  label: { color: theme.colors.white },
  errorLabel: { color: theme.colors.white, marginBottom: size.ss4 },
  centred: { ...full, alignItems: "center", justifyContent: "center" },
  column: { alignItems: "center", justifyContent: "center", padding: size.ss5, pointerEvents: "box-none" },
  grid: { ...full, justifyContent: "space-between" },
  row: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: size.ss10,
    pointerEvents: "box-none",
  },
  centreRow: { flexGrow: 1, justifyContent: "center" },
  // A long text takes room of its neighbours before it breaks.
  cell: { flex: 1, alignItems: "center", pointerEvents: "box-none", ...css({ minWidth: "max-content" }) },
  start: { alignItems: "flex-start", ...css({ paddingLeft: "env(safe-area-inset-left)" }) },
  end: { alignItems: "flex-end" },
  spinner: { flexGrow: 1, alignItems: "center", justifyContent: "center", pointerEvents: "none" },
});

export const OverlayBackground = styledBox(styles.full);
/** Stands for a thumbnail that isn't there. */
export const CameraThumbnailPlaceholder = styledBox(styles.placeholder);
/** Darkens a thumbnail, so that texts can be read on it. */
export const ThumbnailOverlay = styledBox(styles.veil);
export const CenterLabel = styledText(TextMedium2Center, styles.label);
export const ErrorLabel = styledText(TextMedium2Center, styles.errorLabel);
export const AbsoluteWrapper = styledBox(styles.centred);
export const RetryWrapper = styledBox(styles.column);

export const GridWrapper = styledBox(styles.grid);
export const TopRow = styledBox(styles.row);
export const CenterRow = styledBox([styles.row, styles.centreRow]);
export const BottomRow = styledBox(styles.row);

interface CellProps extends ViewProps {
  isStart?: boolean;
  isEnd?: boolean;
}
/** A part of a row: its start, its end or, without either, its middle. */
export const Cell = ({ isStart = false, isEnd = false, style, ...props }: CellProps) => (
  <View {...props} style={[styles.cell, isStart && styles.start, isEnd && styles.end, style]} />
);

/** Turns in the middle of what is still to come. */
export const ActivityIndicator = () => (
  <View style={styles.spinner}>
    <IndeterminateCircularIndicator color={theme.colors.slate} />
  </View>
);
