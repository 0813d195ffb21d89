import { put, select } from "typed-redux-saga";
import { log } from "@/log/log";
import { typeNames } from "@/nodes/profile";
import { MANUAL_TARGET_SETTING } from "@/state/app-settings/keys";
import { getConfig } from "@/state/config/selectors";
import type { Change } from "@/state/nodes/change";
import { run } from "@/state/operations";
import {
  changeProductMode,
  requestChangeProductMode,
  setBoostHeatingTakeEvery,
  stopBoostHeatingTakeEvery,
  undoProductChange,
} from "@/state/products/actions";
import { getProductItemById, getPropsForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { watchEvery } from "@/state/workflow-runner";
import { DEFAULT_TARGET } from "./constants";
import { boostHeating, stopHeatingBoost, writeHeatingMode } from "./heating-changes";
import { boostHotWater, changeHotWaterMode, stopHotWaterBoost } from "./hot-water-changes";
import { getCurrentScheduleEvent } from "./readers";
import { recall } from "./remembered";

// Changes that other features make by an action. The store shows them at once.

const getType = (state: RootState, id: string) => getProductItemById(state, { id })?.type ?? "";

/** Once the home has answered, its nodes tell what has become of the change. */
function* make(change: Change, { type, payload }: { type: string; payload: { productId: string } }) {
  yield* run(change);
  yield* put(undoProductChange(type, payload.productId));
}

export function* changeProductModeSaga({ payload }: ReturnType<typeof changeProductMode>) {
  const { productId } = payload;
  yield* put(
    requestChangeProductMode({
      ...payload,
      productType: yield* select(getType, productId),
      cookieTarget: yield* select(recall, MANUAL_TARGET_SETTING, productId),
      defaultTargetTemperature:
        Number(yield* select(getConfig, "products:heating:defaultTemp")) || DEFAULT_TARGET,
      currentSchedule: yield* select(getCurrentScheduleEvent, productId),
      isScheduleOverride: (yield* select(getPropsForProduct, { id: productId }))?.scheduleOverride === true,
    }),
  );
}

export function* requestChangeProductModeSaga(action: ReturnType<typeof requestChangeProductMode>) {
  const { productId, mode, productType, defaultTargetTemperature } = action.payload;
  const isHotWater = productType === typeNames.HOT_WATER;
  yield* make(
    isHotWater
      ? changeHotWaterMode(productId, mode)
      : writeHeatingMode(productId, mode, defaultTargetTemperature),
    action,
  );
}

export function* setBoostHeatingSaga(action: ReturnType<typeof setBoostHeatingTakeEvery>) {
  const { productId, duration, target } = action.payload;
  const isHotWater = (yield* select(getType, productId)) === typeNames.HOT_WATER;
  yield* make(
    isHotWater ? boostHotWater(productId, duration) : boostHeating(productId, { duration, target }),
    action,
  );
}

export function* stopBoostHeatingSaga(action: ReturnType<typeof stopBoostHeatingTakeEvery>) {
  const { productId } = action.payload;
  const props = yield* select(getPropsForProduct, { id: productId });
  if (!props?.previous) {
    log.info("Cannot stop boost mode because there is no previous config");
    yield* put(undoProductChange(action.type, productId));
    return;
  }
  const isHotWater = (yield* select(getType, productId)) === typeNames.HOT_WATER;
  yield* make(isHotWater ? stopHotWaterBoost(productId) : stopHeatingBoost(productId), action);
}

export const productSagas = [
  watchEvery(changeProductMode, changeProductModeSaga),
  watchEvery(requestChangeProductMode, requestChangeProductModeSaga),
  watchEvery(setBoostHeatingTakeEvery, setBoostHeatingSaga),
  watchEvery(stopBoostHeatingTakeEvery, stopBoostHeatingSaga),
];
