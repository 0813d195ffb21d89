import { type ScreenId, screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { typeNames } from "@/nodes/profile";
import { hasLine } from "@/phone/line";
import { getDeviceModel, getDeviceType } from "@/state/devices/field-selectors";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import type { RootState } from "@/state/root-reducer";

/** The journey in which a device gets another network. */
function findJourney(state: RootState, props: { id: string }): ScreenId | undefined {
  const device = { id: getLinkedDeviceId(state, props) };
  const type = getDeviceType(state, device);
  if (type === typeNames.CORVEL_CAMERA) return screenIds.changeCameraWifi;
  // The phone must join the sensor's own network, which no browser lets a page do.
  if (type === typeNames.LEAK_SENSOR) {
    return hasLine() ? screenIds.installLeakSensorConnectAccessPoint : undefined;
  }
  return getDeviceModel(state, device) === "QUENTA" ? screenIds.wifiUpdateQuenta : undefined;
}

/** Whether the app has it. */
export function canChangeWifi(state: RootState, props: { id: string }): boolean {
  const journey = findJourney(state, props);
  return journey !== undefined && screens.has(journey);
}
