import { call, cancelled, put, select } from "typed-redux-saga";
import { fetchCarbonSavings } from "@/api/carbon-savings";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";

export function* getCarbonSavingsSaga() {
  const homeId = yield* select(getCurrentHomeId);
  try {
    const [savings, error] = yield* call(fetchCarbonSavings, { homeId });
    yield* put(
      error ? actions.getCarbonSavingsError(homeId) : actions.getCarbonSavingsSuccess(savings, homeId),
    );
  } finally {
    // A request for another home has taken its place, and doesn't end what this one has begun.
    const isGivenUp = (yield* cancelled()) && homeId !== (yield* select(getCurrentHomeId));
    if (isGivenUp) yield* put(actions.getCarbonSavingsError(homeId));
  }
}

export const watchGetCarbonSavingsSaga = watchLatest(actions.getCarbonSavingsData, getCarbonSavingsSaga);
export const carbonSavingsSagas = [watchGetCarbonSavingsSaga];
