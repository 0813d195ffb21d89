import { getDimensions } from "@/components/layout/measures";
import { size } from "@/theme/theme";

export const CONTAINER_MINIMUM = 176;
export const CONTAINER_MEDIUM = 216;
export const CONTAINER_MAXIMUM = 264;

/** How wide a product's round control is in a window of this width. */
export function calculateWidth(width: number): number {
  if (width < size.bp1) return CONTAINER_MINIMUM;
  return width < size.bp2 ? CONTAINER_MEDIUM : CONTAINER_MAXIMUM;
}

/** A phone that is held sideways is as small as before. */
export function calculateContainerSize(): number {
  const { width, height } = getDimensions("window");
  return calculateWidth(Math.min(width, height));
}
