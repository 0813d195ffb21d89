import { createAction } from "@reduxjs/toolkit";

// What the controls of lights tell analytics.

export const changeBrightness = createAction<{ brightness: number }>("corvel/lightbulbs/brightness");
export const colorChanged = createAction<{
  hsv: { h: number; s: number; v: number };
  /** The colour is a tone of white. */
  isCustomRange: boolean;
  productId: string;
  rad: null;
  shouldUpdateServer: boolean;
  /** In kelvin. */
  valueInRange: number | null;
}>("corvel/color-picker/color-changed");
export const toggleLightbulb = createAction<{ productId: string }>("corvel/lightbulbs/toggle");
