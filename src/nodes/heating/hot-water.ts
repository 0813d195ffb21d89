/*
 * Decodes a hot water node into the item that the app shows, with the mode kept apart from whether
 * the water is being heated now. The platform's values are put into the app's modes in one place,
 * for the node and for the configuration that a boost returns to. The profile adds facts about the
 * receiver and, from the hub, about the home as a whole.
 */
import { hotWater } from "../classes";
import { hubFields } from "../hub/hub";
import { findHub, findParent, idsOf } from "../lookups";
import { capabilities, type Profile, sortOrders } from "../profile";
import { type Attributes, onOffReaders, waterHeaterReaders } from "../readers";
import { findLinkedTo } from "../relationships";
import type { Node } from "../types";
import { decodeWeekly } from "../weekly";
import { currentBoost, getBoostEnd, TRANSIENT } from "./boost";
import { findBoilerModuleNode, findSeparateThermostat } from "./heating-zones";
import { describeReceiver } from "./receiver";
import { defaultHotWaterWeek, MAX_EVENTS } from "./weeks";
import { supportsNGDFeatures } from "./zone-support";

const { isOn, operatingMode, previousConfiguration, schedule, temporaryOperatingModeOverride } =
  waterHeaterReaders;

export type HotWaterMode = "MANUAL" | "SCHEDULE" | "OFF" | "BOOST";

export function hotWaterModeOf(attributes: Attributes): HotWaterMode | undefined {
  // The order matters: a boost wins over power that is OFF, and OFF wins over the operating mode.
  if (temporaryOperatingModeOverride(attributes) === TRANSIENT) return "BOOST";
  if (onOffReaders.mode(attributes) === "OFF") return "OFF";
  const mode = operatingMode(attributes);
  // A programme that the app doesn't know leaves the mode open. What the water does shows all the same.
  if (mode === "CUSTOM") return undefined;
  // The platform's ON is the app's MANUAL; encodeHotWater makes the opposite step.
  return mode === "ON" ? "MANUAL" : mode;
}

/** What a boost returns to. */
function previousOf(attributes: Attributes) {
  const actions = previousConfiguration(attributes);
  const mode = hotWaterModeOf(actions);
  // A CUSTOM programme has no mode here, so nothing is given to return to, even if the on/off
  // state is known.
  return mode && { mode, status: onOffReaders.mode(actions) };
}

/** Whether the home is ready for several zones. */
function readPmz(nodes: readonly Node[]) {
  const hub = findHub(nodes);
  return hub && hubFields.pmz(hub, nodes);
}

export const hotWaterProfile: Profile = {
  typeName: () => hotWater.TYPE_NAME,
  sortOrder: () => sortOrders.HOTWATER,
  capabilities(node, nodes) {
    const receiver = findParent(node, nodes);
    const isNew = receiver && supportsNGDFeatures(receiver, findHub(nodes));
    return [capabilities.INFORMATION, ...(isNew ? [capabilities.HOLIDAY_MODE, capabilities.BOOST] : [])];
  },
  decode(node, nodes) {
    const { featureAttributes: attributes } = node;
    // Gives both working and status, whatever the mode says: on a SCHEDULE that has the water off
    // now, the status is OFF.
    const isHeating = isOn(attributes);
    const week = schedule(attributes);
    return {
      props: {
        ...describeReceiver(node, findBoilerModuleNode(node, nodes)),
        working: isHeating,
        maxEvents: MAX_EVENTS,
        previous: previousOf(attributes),
        pmz: readPmz(nodes),
      },
      state: {
        mode: hotWaterModeOf(attributes),
        status: isHeating ? "ON" : "OFF",
        boost: currentBoost(node),
        boostEnd: getBoostEnd(node),
        schedule: week
          ? decodeWeekly(week, (actions) => ({ status: onOffReaders.mode(actions) }))
          : defaultHotWaterWeek,
      },
    };
  },
  // The thermostat can be looked up from the channel itself, as findThermostatUI climbs to the
  // receiver on its own.
  relevantNodes: (node, nodes) =>
    idsOf(
      node,
      findParent(node, nodes),
      findSeparateThermostat(node, nodes),
      ...findLinkedTo(node.id, nodes),
    ),
  homeStatus: readPmz,
};
