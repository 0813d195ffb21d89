import { findHeatingNodeByBoilerModuleId, findSeparateThermostat } from "@/nodes/heating/heating-zones";
import { findById } from "@/nodes/lookups";
import { physicalDeviceReaders } from "@/nodes/readers";
import { getDeviceById } from "@/state/devices/selectors";
import { selectAllNodes } from "@/state/nodes/selectors";
import { getProductError, getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { BACKPLATE_REMOVED, HEATING_STATUS_FAILURE } from "./constants";
import { getAutoBoost, getFrostProtection, getOnline, getTemperature, getZoneId } from "./readers";

// The zone around a heating product: its receiver, its thermostat and its valves.

interface ById {
  id: string;
}

/** Under this the account remembers that the user knows how to refresh the heating page. */
export const getPtrHeatingCookieKey = () => "pull-to-refresh-heating";

export const getIsOnline = (state: RootState, { id }: ById) => getOnline(state, id);
export const getCurrentTemperature = (state: RootState, { id }: ById) => getTemperature(state, id);
export const getHeatingFrostProtectionById = (state: RootState, { id }: ById) =>
  getFrostProtection(state, id);
export const getHeatingScheduleById = (state: RootState, props: ById) =>
  getProductItemById(state, props)?.state.schedule;
/** Whether the zone reports that it can't heat. */
export const getIsHeatingFailing = (state: RootState, props: ById) =>
  getProductItemById(state, props)?.state.failureStatus === HEATING_STATUS_FAILURE;
export const getIsBackplateRemoved = (state: RootState, props: ById) =>
  getProductError(state, props) === BACKPLATE_REMOVED;
/** Whether a valve asks its zone for heat. */
export const getIsTrvDeviceActive = (state: RootState, { id, deviceId }: ById & { deviceId: string }) =>
  getAutoBoost(state, id)?.trvs?.includes(deviceId) ?? false;

/** The heating of a receiver. */
export const getHeatingModuleNodeId = (state: RootState, zoneId = "") =>
  findHeatingNodeByBoilerModuleId(zoneId, selectAllNodes(state))?.id;
export const getProductIdFromZoneId = (state: RootState, { id }: ById) => getHeatingModuleNodeId(state, id);

/** The thermostat on the wall; an all-in-one device is its own. */
function findThermostat(state: RootState, zoneId: string) {
  const nodes = selectAllNodes(state);
  const receiver = findById(zoneId, nodes);
  return receiver && (findSeparateThermostat(receiver, nodes) ?? receiver);
}
export const getThermostatModelByBoilermoduleId = (state: RootState, { id }: ById) =>
  physicalDeviceReaders.model(findThermostat(state, id)?.featureAttributes);

/** The model of the thermostat that controls a heating product. */
export const getThermostatModel = (state: RootState, id: string) =>
  getThermostatModelByBoilermoduleId(state, { id: getZoneId(state, id) });

export const getThermostatId = (state: RootState, zoneId: string) => findThermostat(state, zoneId)?.id;

/** The names of valves, in the order of their ids. */
export const getTrvNames = (state: RootState, ids: readonly string[]) =>
  ids.flatMap((id) => getDeviceById(state, { id })?.state.name ?? []);
