import { put, select } from "typed-redux-saga";
import { typeNames } from "@/nodes/profile";
import { getHasFirmwareUpgradeFailed } from "@/state/devices/field-selectors";
import { getDeviceItems, getIsDevicesLoaded } from "@/state/devices/selectors";
import { createItemsSelector } from "@/state/items-selector";
import { waitUntil } from "@/state/waiting";
import { checkFirmwareUpdateIsAvailable } from "./actions";
import { requestFailureAlert } from "./failure-alert";

/** Looks for new firmware whenever the devices of a home have first been read: at launch, and after a switch. */
function* watchHomes() {
  while (true) {
    yield* waitUntil(getIsDevicesLoaded);
    const devices = yield* select(getDeviceItems);
    if (devices.some(({ type }) => type === typeNames.CORVEL_CAMERA)) {
      yield* put(checkFirmwareUpdateIsAvailable());
    }
    yield* waitUntil(getIsDevicesLoaded, (isLoaded) => !isLoaded);
  }
}

const getUpgradingIds = createItemsSelector([getDeviceItems], (devices) =>
  devices.flatMap(({ id, props }) => (props.upgrade?.upgrading ? [id] : [])),
);

/** Plugs install their firmware by themselves. The user hears of one that has failed, whatever they do meanwhile. */
function* watchUpgrades() {
  let upgrading: readonly string[] = [];
  while (true) {
    const before = upgrading;
    upgrading = yield* waitUntil(getUpgradingIds, (ids) => ids !== before);
    for (const id of before) {
      if (!upgrading.includes(id) && (yield* select(getHasFirmwareUpgradeFailed, { id }))) {
        yield* put(requestFailureAlert(id));
      }
    }
  }
}

export default [watchHomes, watchUpgrades];
