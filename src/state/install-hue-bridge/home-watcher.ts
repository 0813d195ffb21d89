import { put, select } from "typed-redux-saga";
import { buildKey, HUE_LIGHTS_AWAITED } from "@/state/app-settings/keys";
import { getAppSetting, getAppSettingsLoaded } from "@/state/app-settings/selectors";
import { getHueBridgeId } from "@/state/devices/field-selectors";
import { getIsDevicesLoaded } from "@/state/devices/selectors";
import { waitUntil } from "@/state/waiting";
import { addChildrenToDashboard } from "./actions";

/**
 * The lights of a new bridge come some seconds after it. By then, the app may have been closed, or have shown another
 * home: they are placed as soon as their own shows again.
 */
function* watchHomes() {
  yield* waitUntil(getAppSettingsLoaded);
  while (true) {
    yield* waitUntil(getIsDevicesLoaded);
    const parent = yield* select(getHueBridgeId);
    if (parent && (yield* select(getAppSetting, buildKey(HUE_LIGHTS_AWAITED, parent)))) {
      yield* put(addChildrenToDashboard({ parent }));
    }
    yield* waitUntil(getIsDevicesLoaded, (isLoaded) => !isLoaded);
  }
}

export default [watchHomes];
