import { createAction } from "@reduxjs/toolkit";
import type { LastingMode } from "./remembered";

/** Changes the mode of heating, hot water or a valve without a screen of theirs. */
export const changeProductMode = createAction<{ productId: string; mode: LastingMode | "OFF" }>(
  "corvel/products/CHANGE_PRODUCT_MODE",
);
