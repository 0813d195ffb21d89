import { call, delay, put, race, take } from "typed-redux-saga";
import { hubSearch } from "@/api/mordell-requests";
import { cancelInstallation, updateAvailableOnPlatform } from "@/state/install-quenta/actions";

const TRIES = 12;
const PAUSE = 10_000;

function* search(code: string) {
  for (let attempt = 0; attempt < TRIES; attempt += 1) {
    yield* delay(PAUSE);
    const [data] = yield* call(hubSearch, code);
    if (data?.nodes?.[0]) return true;
  }
  return false;
}

/**
 * Waits until the platform knows a new audio hub, which takes a while to come online. Answers whether it does, and the user
 * still wants it: who has left the set-up doesn't.
 */
export function* findHub(code: string) {
  const { isFound = false } = yield* race({
    isFound: call(search, code),
    isClosed: take(cancelInstallation.type),
  });
  if (isFound) yield* put(updateAvailableOnPlatform());
  return isFound;
}
