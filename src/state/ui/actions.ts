import { createAction } from "@reduxjs/toolkit";
import type { WindowSize } from "@/phone/window";

/** Opens or closes the sheet with the ways to reach the service. */
export const toggleActionSheet = createAction<boolean>("corvel/ui/TOGGLE_ACTION_SHEET");
export const changedWindowDimensions = createAction<WindowSize>(
  "corvel/rn-application/CHANGED_WINDOW_DIMENSIONS",
);
