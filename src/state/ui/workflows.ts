import { eventChannel } from "redux-saga";
import { call, put, take } from "typed-redux-saga";
import { type WindowSize, windowSize } from "@/phone/window";
import { changedWindowDimensions } from "./actions";

function* watchWindowSize() {
  const sizes = yield* call(() => eventChannel<WindowSize>((emit) => windowSize.subscribe(emit)));
  // It may have changed since the store was made.
  yield* put(changedWindowDimensions(windowSize.get()));
  while (true) yield* put(changedWindowDimensions(yield* take(sizes)));
}

export const watchDeviceDimensions = [watchWindowSize];
