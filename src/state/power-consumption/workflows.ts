import { call, put } from "typed-redux-saga";
import { getAppConfig } from "@/api/app-config";
import { watchLatest } from "@/state/workflow-runner";
import { getPowerConsumption, receivePowerConsumption } from "./actions";

/** Reads what a kilowatt-hour costs on average. Without an answer, the last known price holds. */
export function* getPowerConsumptionConfig() {
  const [data, error] = yield* call(getAppConfig, "corvelhome", "power-consumption");
  yield* put(receivePowerConsumption(error ?? data ?? {}));
}

export const watchGetPowerConsumptionConfig = watchLatest(getPowerConsumption, getPowerConsumptionConfig);

export const powerConsumptionSagas = [watchGetPowerConsumptionConfig];
