/*
 * Lays out a row's left item, texts and right item, and puts them into a BaseCell. RowItems does
 * the layout alone, so other rows can use it with a frame of their own. TextCell and
 * LongBodyBaseCell take the items out of their props and hand the rest to BaseCell, which is how
 * press handlers get there.
 */
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { size } from "@/theme/theme";
import {
  BaseCell,
  type BaseCellProps,
  LeftAlignedItemWrapper,
  RightAlignedItemWrapper,
  type RowProps,
} from "./base-cell";

/**
 * Passed to BaseCell only for a disabled row; otherwise the row gets undefined.
 */
const DISABLED_OPACITY = 0.5;

interface ItemsProps {
  left?: ReactNode;
  /** The row's texts, in the width that the other items leave. */
  children?: ReactNode;
  right?: ReactNode;
}

/**
 * A side that is undefined, null or false gets no wrapper, so callers can pass the result of a
 * condition directly.
 */
export const RowItems = ({ left, children, right, style }: ItemsProps & { style: StyleProp<ViewStyle> }) => (
  <View style={[styles.items, style]}>
    {left && <LeftAlignedItemWrapper>{left}</LeftAlignedItemWrapper>}
    <View style={styles.texts}>{children}</View>
    {right && <RightAlignedItemWrapper>{right}</RightAlignedItemWrapper>}
  </View>
);

interface TextCellProps extends RowProps, ItemsProps, Pick<BaseCellProps, "isDisabled" | "aside"> {
  /** For two lines of text or a picture. */
  isTall?: boolean;
}

/** The row behind most text layouts. */
export const TextCell = ({ isTall, left, children, right, ...row }: TextCellProps) => (
  <BaseCell {...row} disabledOpacity={row.isDisabled ? DISABLED_OPACITY : undefined} qaName="cell-container">
    <RowItems left={left} right={right} style={isTall ? rowHeights.tall : rowHeights.oneLine}>
      {children}
    </RowItems>
  </BaseCell>
);

/**
 * Unlike TextCell, this row lets the caller set the role and has no `aside`. It has no minimum
 * height either: the text and its padding decide.
 */
type LongBodyBaseCellProps = RowProps &
  ItemsProps &
  Pick<BaseCellProps, "isDisabled" | "isTransparent" | "a11yRole">;

/** The row behind layouts whose body may run to several lines. */
export const LongBodyBaseCell = ({ left, children, right, ...row }: LongBodyBaseCellProps) => (
  <BaseCell {...row} disabledOpacity={row.isDisabled ? DISABLED_OPACITY : undefined}>
    <RowItems left={left} right={right} style={styles.long}>
      {children}
    </RowItems>
  </BaseCell>
);

/** The two heights of rows. */
export const rowHeights = StyleSheet.create({
  oneLine: { minHeight: 56, paddingVertical: size.ss4 },
  tall: { minHeight: 72, paddingVertical: size.ss4 },
});

/**
 * With minWidth 0 the texts may become narrower than their content, so a long title gives way and
 * does not push the right item out of the row.
 */
const styles = StyleSheet.create({
  items: { flexDirection: "row", alignItems: "center", paddingHorizontal: size.ss8 },
  long: { paddingVertical: size.ss6 },
  texts: { flexGrow: 1, flexShrink: 1, minWidth: 0, marginRight: size.ss4 },
});
