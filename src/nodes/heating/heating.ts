/*
 * Decodes a heating node into the item that the app shows: props for what it is and does, state
 * for what can be wanted of it. The profile finds the zone's receiver and its separate thermostat,
 * and describeHeating merges what they tell with the node's own attributes. The mode is derived in
 * the same way for the node and for the configuration that a boost returns to.
 */
import { heating } from "../classes";
import { findHub, idsOf } from "../lookups";
import { type Capability, capabilities, type Profile, sortOrders } from "../profile";
import {
  type Attributes,
  autoboostReaders,
  failureAlertReaders,
  frostProtectReaders,
  heatingTemperatureControlReaders,
  heatingThermostatReaders,
  interlockReaders,
  onOffReaders,
  physicalDeviceReaders,
  type Reader,
  temperatureSensorReaders,
} from "../readers";
import type { Node } from "../types";
import { decodeWeekly } from "../weekly";
import { decodeAutoBoostStatus, getAutoBoost } from "./auto-boost";
import { currentBoost, getBoostEnd, TRANSIENT } from "./boost";
import { findBoilerModuleNode, findSeparateThermostat } from "./heating-zones";
import { describeReceiver } from "./receiver";
import { defaultHeatingWeek, MAX_EVENTS } from "./weeks";
import { supportsNGDFeatures, supportsOptimumStart } from "./zone-support";

type Nodes = readonly Node[];
export type HeatingMode = "MANUAL" | "SCHEDULE" | "OFF" | "BOOST";

const { heatSchedule, operatingMode, operatingState, previousConfiguration } = heatingThermostatReaders;
const { targetHeatTemperature, temporaryOperatingModeOverride } = heatingThermostatReaders;

function modeOf(attributes: Attributes): HeatingMode | undefined {
  // The override is asked first because a boost covers the other two values: a node that has
  // TRANSIENT and is switched OFF still reads as BOOST. OFF comes from the on/off feature and
  // hides the operating mode, which may still be SCHEDULE.
  if (temporaryOperatingModeOverride(attributes) === TRANSIENT) return "BOOST";
  return onOffReaders.mode(attributes) === "OFF" ? "OFF" : operatingMode(attributes);
}

/** What a boost returns to. */
function previousOf(attributes: Attributes) {
  const actions = previousConfiguration(attributes);
  const mode = modeOf(actions);
  // Without a known mode there is nothing to return to, and the result is undefined. OFF has no
  // target, even if the actions name one.
  return mode && { mode, target: mode === "OFF" ? undefined : targetHeatTemperature(actions) };
}

/** What the first of several nodes tells that knows it. */
const readFirst = <T>(read: Reader<T>, nodes: readonly (Node | undefined)[]) =>
  nodes.map((node) => read(node?.featureAttributes)).find((value) => value !== undefined);

/** What a heating node tells with the receiver of its zone and the devices that measure its rooms. */
export function describeHeating(
  node: Node,
  receiver: Node | undefined,
  sensors: readonly (Node | undefined)[],
) {
  const { featureAttributes: attributes } = node;
  const week = heatSchedule(attributes);
  const interlock = interlockReaders.enableControlState(attributes);
  // Error and temperature come from the node if it knows them, else from the first sensor that
  // does; a reading of 0 counts, as only undefined is passed over. A missing operating state
  // counts as OFF, and a limit of 0 events as MAX_EVENTS.
  return {
    error: readFirst(physicalDeviceReaders.hardwareFault, [node, ...sensors]),
    props: {
      ...describeReceiver(node, receiver),
      temperature: readFirst(temperatureSensorReaders.temperature, [node, ...sensors]),
      working: (operatingState(attributes) ?? "OFF") !== "OFF",
      scheduleOverride: week?.setpointOverridden ?? false,
      maxEvents: week?.maxNumSetpointsPerDay || MAX_EVENTS,
      previous: previousOf(attributes),
      autoBoost: getAutoBoost(node),
      failureTimestamp: failureAlertReaders.failureTimestamp(attributes),
    },
    state: {
      mode: modeOf(attributes),
      target: targetHeatTemperature(attributes),
      boost: currentBoost(node),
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
export type HeatingItem = ReturnType<typeof describeHeating>;

/** What a heating node offers, given the node that keeps its holidays. */
export function heatingCapabilities(node: Node, keeper: Node | undefined, nodes: Nodes): Capability[] {
  const hub = findHub(nodes);
  // Holidays depend on what the keeper supports and optimum start on the node itself, but without
  // a keeper neither is offered.
  return [
    capabilities.INFORMATION,
    ...(keeper && supportsNGDFeatures(keeper, hub) ? [capabilities.HOLIDAY_MODE] : []),
    ...(keeper && supportsOptimumStart(node, hub) ? [capabilities.OPTIMUM_START] : []),
  ];
}

/** The heating of a zone. */
export const heatingProfile: Profile = {
  typeName: () => heating.TYPE_NAME,
  sortOrder: () => sortOrders.HEATING,
  capabilities: (node, nodes) => heatingCapabilities(node, findBoilerModuleNode(node, nodes), nodes),
  decode(node, nodes) {
    const receiver = findBoilerModuleNode(node, nodes);
    return describeHeating(node, receiver, [findSeparateThermostat(receiver, nodes)]);
  },
  relevantNodes(node, nodes) {
    // These are the nodes that decode hands to describeHeating, so the two have to change
    // together.
    const receiver = findBoilerModuleNode(node, nodes);
    return idsOf(node, receiver, findSeparateThermostat(receiver, nodes));
  },
};
