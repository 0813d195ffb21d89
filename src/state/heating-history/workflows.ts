import { call, put } from "typed-redux-saga";
import { fetchHeatingEfficiency } from "@/api/measurements";
import { watchEvery } from "@/state/workflow-runner";
import * as actions from "./actions";

export function* getHeatingEfficiencySaga({
  payload: { id },
}: ReturnType<typeof actions.getHeatingEfficiency>) {
  if (!id) return;
  const [answer, error] = yield* call(fetchHeatingEfficiency, { id });
  yield* put(
    error
      ? actions.getHeatingEfficiencyError({ id })
      : actions.getHeatingEfficiencySuccess({ id, heatingEfficiency: answer.periods ?? [] }),
  );
}

export const heatingHistorySagas = [watchEvery(actions.getHeatingEfficiency, getHeatingEfficiencySaga)];
