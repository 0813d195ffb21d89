import { put, select } from "typed-redux-saga";
import type { RootState } from "@/state/root-reducer";
import { getPostcode } from "@/state/user/selectors";
import { waitUntil } from "@/state/waiting";
import { forgetWeather } from "./actions";
import { weatherApi } from "./weather-api";

/** Forgets the weather when the account's user has moved. Pages that show it ask again. */
function* watchMoves() {
  while (true) {
    const postcode = yield* select(getPostcode);
    yield* waitUntil((state: RootState) => getPostcode(state) !== postcode);
    yield* put(forgetWeather());
    yield* put(weatherApi.util.resetApiState());
  }
}

export default [watchMoves];
