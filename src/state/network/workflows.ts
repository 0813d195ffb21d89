import { eventChannel } from "redux-saga";
import { call, put, take } from "typed-redux-saga";
import { isNetworkOnline } from "@/phone/network";
import { setIsOnline } from "./actions";

/** Keeps the store's idea of the network that of the phone. */
export function* watchNetwork() {
  yield* put(setIsOnline(isNetworkOnline.get()));
  const changes = yield* call(() => eventChannel<boolean>((emit) => isNetworkOnline.subscribe(emit)));
  while (true) yield* put(setIsOnline(yield* take(changes)));
}

export const networkSagas = [watchNetwork];
