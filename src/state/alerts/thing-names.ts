import { getActionOfAnyHome } from "@/state/automations/selectors";
import { getDeviceIdByHardwareIdentifier } from "@/state/devices/field-selectors";
import { getDeviceById } from "@/state/devices/selectors";
import { getHomeItems } from "@/state/homes/selectors";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getSecurityUserById } from "@/state/security/people-selectors";

/** The cameras' service knows them by what is printed on them. */
const getCameraName = (state: RootState, hardwareIdentifier: string) =>
  getDeviceById(state, { id: getDeviceIdByHardwareIdentifier(state, { hardwareIdentifier }) ?? "" })?.state
    .name;

/** The name that the user knows something by: a device, a person, an automation or a home. */
export const getThingName = (state: RootState, id: string): string | undefined =>
  getProductItemById(state, { id })?.state.name ||
  getDeviceById(state, { id })?.state.name ||
  getSecurityUserById(state, { userId: id })?.name ||
  getActionOfAnyHome(state, { actionId: id })?.name ||
  getHomeItems(state).find((home) => home.id === id)?.name ||
  getCameraName(state, id);
