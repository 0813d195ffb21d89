import { backGestureStripIOSWidth } from "@/components/tabs/lockable-tabs";

const WIDEST_ROW = 350;

export const getRowWidth = (width = WIDEST_ROW) => Math.min(width - backGestureStripIOSWidth, WIDEST_ROW);

/** How wide each of the seven days is in a window of that width. */
export const getDaySize = (width?: number) => getRowWidth(width) / 7;
