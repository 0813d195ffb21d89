/*
 * Draws grey blocks in the frame of an ordinary row: a square and two bars, or a smaller square
 * and one bar when isSmall is set. All other props go on to BaseCell.
 */
import { StyleSheet, View } from "react-native";
import { size, theme } from "@/theme/theme";
import { BaseCell, type RowProps } from "./base-cell";
import { RowItems } from "./text-cell";

interface CellSkeletonProps extends Pick<RowProps, "keyline" | "a11yMessage" | "a11yHint"> {
  onPress?: () => void;
  isSmall?: boolean;
}

/** Stands for a row while the content of a list is being fetched. */
export const CellSkeleton = ({ isSmall = false, ...row }: CellSkeletonProps) => (
  <BaseCell {...row}>
    <RowItems
      style={isSmall ? styles.smallRow : styles.row}
      left={<View style={[styles.square, isSmall && styles.smallSquare]} />}
    >
      {!isSmall && <View style={styles.title} />}
      <View style={[styles.line, isSmall && styles.smallLine]} />
    </RowItems>
  </BaseCell>
);

const block = { borderRadius: size.br1, backgroundColor: theme.colors.lightGrey };

/**
 * The small styles are laid over the normal ones and replace only what they name: smallSquare is
 * 25 by 25 but keeps the grey and the left margin of `square`.
 */
const styles = StyleSheet.create({
  row: { height: 72 },
  smallRow: { height: 56 },
  square: { ...block, width: 50, height: 50, marginLeft: size.ss4 },
  smallSquare: { width: 25, height: 25, borderRadius: size.br2 },
  title: { ...block, width: "40%", height: 15, marginBottom: size.ss5 },
  line: { ...block, width: "100%", height: 10 },
  smallLine: { height: 15 },
});
