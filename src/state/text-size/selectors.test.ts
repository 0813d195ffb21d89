/*
 * Checks that a stored text size isn't hidden by an older remembered answer.
 */
import { expect, test } from "vitest";
import type { RootState } from "@/state/root-reducer";
import { CookieStore } from "@/storage/cookie-store";
import { initialState } from "./reducer";
import { getTextSizeOffset, getTextSizeOffsetKey } from "./selectors";

test("a user who comes back in the same run finds the size that was chosen meanwhile", () => {
  const signedIn = { textSize: initialState, user: undefined } as unknown as RootState;
  expect(getTextSizeOffset(signedIn)).toBe(0);
  CookieStore.set(getTextSizeOffsetKey(signedIn), "6");
  expect(getTextSizeOffset({ ...signedIn, textSize: { sizeOffset: 6, sizeUpdated: true } })).toBe(6);
  // State and key equal those of the first call, which gave 0. The call between has pushed that
  // answer out, so the store is read again.
  expect(getTextSizeOffset({ ...signedIn })).toBe(6);
});
