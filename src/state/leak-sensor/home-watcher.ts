import { put, select } from "typed-redux-saga";
import { dismissAlert } from "@/state/alerts/actions";
import { LEAK_SENSOR_LOW_FLOW_FEATURE_ALERT } from "@/state/alerts/ids";
import { getDeviceOnlineStatus, getLeakSensors } from "@/state/devices/field-selectors";
import { getIsDevicesLoaded } from "@/state/devices/selectors";
import { getLowLeakDurationWithNoFallback, getProductsIsLoaded } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
import { handleLowFlowFeatureNotification, handleLowFlowFeatureOfflineNotification } from "./actions";

/** The home's first sensor and whether it can be reached, as one text. */
function getSensorState(state: RootState): string | undefined {
  if (!getIsDevicesLoaded(state) || !getProductsIsLoaded(state)) return undefined;
  const [sensor] = getLeakSensors(state);
  return sensor && `${sensor.id} ${getDeviceOnlineStatus(state, sensor)}`;
}

/** Sensors of an earlier make don't look out for steady drips until they are told to. */
function* watchFirstSensor() {
  let last: string | undefined;
  let isTold = false;
  while (true) {
    last = yield* waitUntil(getSensorState, (next) => next !== last);
    const [sensor] = last === undefined ? [] : yield* select(getLeakSensors);
    if (!sensor || (yield* select(getLowLeakDurationWithNoFallback, sensor))) {
      // The sensor may be that of another home by now.
      if (isTold) yield* put(dismissAlert(LEAK_SENSOR_LOW_FLOW_FEATURE_ALERT));
      isTold = false;
      continue;
    }
    const isOnline = yield* select(getDeviceOnlineStatus, sensor);
    yield* put(isOnline ? handleLowFlowFeatureNotification() : handleLowFlowFeatureOfflineNotification());
    isTold = true;
  }
}

export default [watchFirstSensor];
