import { put, select } from "typed-redux-saga";
import { typeNames } from "@/nodes/profile";
import { getDeviceItems, getIsDevicesLoaded } from "@/state/devices/selectors";
import { waitUntil } from "@/state/waiting";
import { checkFirmwareUpdateIsAvailable } from "./actions";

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

export const firmwareSagas = [watchHomes];
