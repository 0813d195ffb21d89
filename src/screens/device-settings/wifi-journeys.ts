import { type ScreenId, screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { typeNames } from "@/nodes/profile";
import { getDeviceModel, getDeviceType } from "@/state/devices/field-selectors";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import type { RootState } from "@/state/root-reducer";

/** The journey in which a device gets another network. */
function findJourney(state: RootState, props: { id: string }): ScreenId | undefined {
  const device = { id: getLinkedDeviceId(state, props) };
  if (getDeviceType(state, device) === typeNames.CORVEL_CAMERA) return screenIds.changeCameraWifi;
  return getDeviceModel(state, device) === "QUENTA" ? screenIds.wifiUpdateQuenta : undefined;
}

/** Whether the app has it. */
export function canChangeWifi(state: RootState, props: { id: string }): boolean {
  const journey = findJourney(state, props);
  return journey !== undefined && screens.has(journey);
}
