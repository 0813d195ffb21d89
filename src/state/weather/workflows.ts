import { call, put, select } from "typed-redux-saga";
import * as service from "@/api/weather";
import { getPostcode } from "@/state/user/selectors";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";

/** The weather of a place where the user doesn't live any more counts as none. */
function* isStillAt(postcode: string) {
  return postcode === (yield* select(getPostcode));
}

export function* fetchCurrentWeatherSaga() {
  const postcode = yield* select(getPostcode);
  const [answer] = yield* call(service.fetchCurrentWeather, { postcode });
  const isUseful = answer && (yield* isStillAt(postcode));
  yield* put(isUseful ? actions.fetchCurrentWeatherSuccess(answer) : actions.fetchCurrentWeatherError());
}

export function* fetchForecastWeatherSaga({ payload }: ReturnType<typeof actions.fetchForecastWeather>) {
  const postcode = yield* select(getPostcode);
  const [answer] = yield* call(service.fetchForecastWeather, { ...payload, postcode });
  const isUseful = answer && (yield* isStillAt(postcode));
  yield* put(isUseful ? actions.fetchForecastWeatherSuccess(answer) : actions.fetchForecastWeatherError());
}

export function* fetchHistoryWeatherSaga({ payload }: ReturnType<typeof actions.fetchHistoryWeather>) {
  const postcode = yield* select(getPostcode);
  const [answer] = yield* call(service.fetchHistoryWeather, { ...payload, postcode });
  const isUseful = answer && (yield* isStillAt(postcode));
  yield* put(isUseful ? actions.fetchHistoryWeatherSuccess(answer) : actions.fetchHistoryWeatherError());
}

export const weatherSagas = [
  watchLatest(actions.fetchCurrentWeather, fetchCurrentWeatherSaga),
  watchEvery(actions.fetchForecastWeather, fetchForecastWeatherSaga),
  watchEvery(actions.fetchHistoryWeather, fetchHistoryWeatherSaga),
];
