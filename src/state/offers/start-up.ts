import { put, select } from "typed-redux-saga";
import { debouncedPut, HOUR } from "@/state/analytics/workflows";
import { setupInAppOffers } from "./actions";
import { getCacheTTLHours, getOfferImages } from "./selectors";

/** Reads the offers with the session, unless those of the last time still count as new. */
export function* watchCheckInAppOffersSaga() {
  const images = yield* select(getOfferImages);
  const lifetime = yield* select(getCacheTTLHours);
  if (Object.keys(images).length > 0) yield* debouncedPut(setupInAppOffers(), lifetime * HOUR, 2);
  else yield* put(setupInAppOffers());
}
