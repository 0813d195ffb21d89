import { call, delay } from "typed-redux-saga";
import { hubSearch } from "@/api/mordell-requests";

const TRIES = 12;
const PAUSE = 10_000;

/** Waits until the platform knows a new audio hub, which takes a while to come online. Answers whether it does. */
export function* findHub(code: string) {
  for (let attempt = 0; attempt < TRIES; attempt += 1) {
    yield* delay(PAUSE);
    const [data] = yield* call(hubSearch, code);
    if (data?.nodes?.[0]) return true;
  }
  return false;
}
