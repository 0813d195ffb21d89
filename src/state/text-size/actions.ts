import { createAction } from "@reduxjs/toolkit";

/** By how many pixels the user wants every text larger or smaller. */
export const setTextSizeOffset = createAction<{ offset: number }>("corvel/text-size/SET_TEXT_SIZE_OFFSET");
