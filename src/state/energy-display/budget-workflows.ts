import { call, put, select } from "typed-redux-saga";
import { setElectricityCost, setGasCost } from "@/api/energy-display";
import { sendPlainlyAgain } from "@/api/plain-request";
import { UnansweredError } from "@/api/request";
import { getCADElectricityId, getCADGasId } from "@/state/devices/field-selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { nodesApi } from "@/state/nodes/nodes-api";
import { readOnce, start } from "@/state/operations";
import { watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";

/** Sends a new budget, and has the meter read again that reports it. */
const setBudget = (send: typeof setGasCost, getMeterId: typeof getCADGasId) =>
  function* ({ payload: { id, cost } }: ReturnType<typeof actions.setGasBudget>) {
    const homeId = yield* select(getCurrentHomeId);
    const [, error] = yield* call(sendPlainlyAgain, () => send({ id, cost }));
    if (error) {
      yield* put(actions.setBudgetError({ isOpen: error instanceof UnansweredError }, homeId));
      return;
    }
    const meterId = yield* select(getMeterId);
    if (meterId && homeId === (yield* select(getCurrentHomeId))) {
      const request = nodesApi.endpoints.getNodes65ForHome.initiate(
        { homeId, nodeIds: [meterId] },
        { forceRefetch: true },
      );
      yield* start(readOnce(request));
    }
    yield* put(actions.setBudgetSuccess(homeId));
  };

export const setGasBudgetSaga = setBudget(setGasCost, getCADGasId);
export const setElectricityBudgetSaga = setBudget(setElectricityCost, getCADElectricityId);

export const watchSetGasBudget = watchLatest(actions.setGasBudget, setGasBudgetSaga);
export const watchSetElectricityBudget = watchLatest(actions.setElectricityBudget, setElectricityBudgetSaga);
export const cadBudgetSagas = [watchSetGasBudget, watchSetElectricityBudget];
