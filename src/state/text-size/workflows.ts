/*
 * Stores each chosen offset under the current user's key, as text that `getTextSizeOffset` parses
 * again while no offset has been chosen in the run.
 */
import { select } from "typed-redux-saga";
import { watchLatest } from "@/state/workflow-runner";
import { CookieStore } from "@/storage/cookie-store";
import { setTextSizeOffset } from "./actions";
import { getTextSizeOffsetKey } from "./selectors";

function* storeTextSizeOffset({ payload }: ReturnType<typeof setTextSizeOffset>) {
  const key = yield* select(getTextSizeOffsetKey);
  CookieStore.set(key, String(payload.offset));
}

export const textSizeSagas = [watchLatest(setTextSizeOffset, storeTextSizeOffset)];
