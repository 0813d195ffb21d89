import { heating } from "../classes";
import { idsOf } from "../lookups";
import { type Profile, sortOrders } from "../profile";
import {
  type Attributes,
  autoboostReaders,
  failureAlertReaders,
  frostProtectReaders,
  heatingTemperatureControlReaders,
  heatingThermostatReaders,
  interlockReaders,
  isPresent,
  onOffReaders,
  physicalDeviceReaders,
  temperatureSensorReaders,
} from "../readers";
import type { Node } from "../types";
import { decodeWeekly, type WeeklySchedule, weekOf } from "../weekly";
import { getBoostEnd, TRANSIENT } from "./boost";
import { findBoilerModuleNode, findThermostatUI } from "./heating-zones";

export type HeatingMode = "MANUAL" | "SCHEDULE" | "OFF" | "BOOST";
export type HeatingWeek = WeeklySchedule<{ target?: number }>;

const { heatSchedule, operatingMode, operatingState, previousConfiguration } = heatingThermostatReaders;
const { targetHeatTemperature, temporaryOperatingModeOverride } = heatingThermostatReaders;
const { temperature } = temperatureSensorReaders;

/** The events that a day has room for when the node doesn't say. */
export const MAX_EVENTS = 6;

const defaultHeatingWeek: HeatingWeek = weekOf(() => [
  { start: 390, value: { target: 20 } },
  { start: 510, value: { target: 7 } },
  { start: 720, value: { target: 7 } },
  { start: 840, value: { target: 7 } },
  { start: 990, value: { target: 20 } },
  { start: 1320, value: { target: 7 } },
]);

/** Whether radiator valves may call for heat: the app's word, and the home's. */
const autoBoostStatuses = {
  ENABLED: "ENABLED",
  PAUSED: "DISABLED_TEMPORARILY",
  DISABLED: "DISABLED_PERMANENTLY",
};
export type AutoBoostStatus = keyof typeof autoBoostStatuses;

export const encodeAutoBoostStatus = (status: AutoBoostStatus | true) =>
  autoBoostStatuses[status === true ? "ENABLED" : status];

const decodeAutoBoostStatus = (state: string) =>
  Object.entries(autoBoostStatuses).find(([, other]) => other === state)?.[0] ?? "DISABLED";

function modeOf(attributes: Attributes): HeatingMode | undefined {
  if (temporaryOperatingModeOverride(attributes) === TRANSIENT) return "BOOST";
  return onOffReaders.mode(attributes) === "OFF" ? "OFF" : operatingMode(attributes);
}

/** What a boost returns to. */
function previousOf(attributes: Attributes) {
  const actions = previousConfiguration(attributes);
  const mode = modeOf(actions);
  return mode && { mode, target: mode === "OFF" ? undefined : targetHeatTemperature(actions) };
}

function decodeHeating(node: Node, nodes: readonly Node[]) {
  const { featureAttributes: attributes } = node;
  const zone = findBoilerModuleNode(node, nodes);
  const thermostat = zone && findThermostatUI(zone, nodes);
  const week = heatSchedule(attributes);
  const interlock = interlockReaders.enableControlState(attributes);
  const presence = physicalDeviceReaders.presence(attributes);
  return {
    props: {
      zone: zone?.id,
      online: presence ? presence === "PRESENT" : isPresent(zone?.featureAttributes),
      temperature: temperature(attributes) ?? temperature(thermostat?.featureAttributes),
      working: (operatingState(attributes) ?? "OFF") !== "OFF",
      scheduleOverride: week?.setpointOverridden ?? false,
      maxEvents: week?.maxNumSetpointsPerDay || MAX_EVENTS,
      previous: previousOf(attributes),
    },
    state: {
      mode: modeOf(attributes),
      target: targetHeatTemperature(attributes),
      boostEnd: getBoostEnd(node),
      schedule: week
        ? decodeWeekly(week, (actions) => ({ target: targetHeatTemperature(actions) }))
        : defaultHeatingWeek,
      frostProtection: frostProtectReaders.frostProtectTemperature(attributes),
      optimumStart: heatingTemperatureControlReaders.optimumStartEnabled(attributes),
      autoBoost: interlock && decodeAutoBoostStatus(interlock),
      autoBoostTarget: autoboostReaders.autoBoostTargetHeatTemperature(attributes),
      failureStatus: failureAlertReaders.failureStatus(attributes),
    },
  };
}
export type HeatingItem = ReturnType<typeof decodeHeating>;

/** The heating of a zone. */
export const heatingProfile: Profile = {
  typeName: () => heating.TYPE_NAME,
  sortOrder: () => sortOrders.HEATING,
  decode: decodeHeating,
  relevantNodes(node, nodes) {
    const zone = findBoilerModuleNode(node, nodes);
    return idsOf(node, zone, zone && findThermostatUI(zone, nodes));
  },
};
