import { windowSize } from "@/phone/window";
import { size } from "@/theme/theme";

export const getDimensions = (_: "window") => windowSize.get();

const GUTTER = 24;

/** The width of some columns of a grid with a gutter around each of them. */
const columnsWidth = (width: number, total: number, columns: number) =>
  ((width - (total + 1) * GUTTER) / total) * columns + (columns - 1) * GUTTER;

interface ContentWidthProps {
  /** What is available. */
  width: number;
  contentColumnsMedium?: number;
  contentColumnsLarge?: number;
  contentColumnsExtraLarge?: number;
}

/** How wide content reads well. A phone uses all of its width. */
export function getContentWidth(props: ContentWidthProps): number {
  const { width, contentColumnsMedium = 6, contentColumnsLarge = 8, contentColumnsExtraLarge = 6 } = props;
  if (width >= size.bp4) return columnsWidth(width, 12, contentColumnsExtraLarge);
  if (width >= size.bp3) return columnsWidth(width, 12, contentColumnsLarge);
  if (width >= size.bp2) return columnsWidth(width, 8, contentColumnsMedium);
  return width;
}

const NARROW = 300;
const WIDE = 800;

/** A size that grows with the window, from that of a small phone to that of a tablet. */
export function layoutRelativeSize(max = 100, min = 0): number {
  const { width } = windowSize.get();
  if (width > WIDE) return max;
  return width < NARROW ? min : min + Math.round(((max - min) * (width - NARROW)) / (WIDE - NARROW));
}

/** Makes a view as tall as its parent. */
export const getFullHeightValue = () => "100%" as const;
