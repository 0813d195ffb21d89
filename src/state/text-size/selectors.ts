import { createSelector, lruMemoize } from "@reduxjs/toolkit";
import type { RootState } from "@/state/root-reducer";
import { getUserUsername } from "@/state/user/selectors";
import { CookieStore } from "@/storage/cookie-store";
import { initialState } from "./reducer";

/** The offset at each position of the slider. */
export const TEXT_SIZE_OFFSETS = [-3, -2, -1, 0, 2, 4, 6];
export const SLIDER_MIN_POSITION = 0;
export const SLIDER_MAX_POSITION = TEXT_SIZE_OFFSETS.length - 1;
const MIDDLE_POSITION = TEXT_SIZE_OFFSETS.indexOf(0);

const getTextSize = (state: RootState) => state.textSize ?? initialState;

/** Each user of a phone has a text size of their own. */
export const getTextSizeOffsetKey = (state: RootState) => `${getUserUsername(state)}-textSizeOffset`;

export const getIsTextSizeUpdated = (state: RootState) => getTextSize(state).sizeUpdated;

/** Remembers its last answer only: what is stored for a user may be another size when that user comes back. */
export const getTextSizeOffset = createSelector(
  [getTextSize, getTextSizeOffsetKey],
  ({ sizeOffset, sizeUpdated }, key) =>
    sizeUpdated ? sizeOffset : Number.parseInt(CookieStore.get(key) ?? "", 10) || 0,
  { memoize: lruMemoize, argsMemoize: lruMemoize },
);

export function getTextSizeSliderIndex(state: RootState): number {
  const position = TEXT_SIZE_OFFSETS.indexOf(getTextSizeOffset(state));
  return position < 0 ? MIDDLE_POSITION : position;
}
