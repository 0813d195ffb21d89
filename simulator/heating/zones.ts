/*
 * Listens to changes in the graph and works out what they mean for other devices of the same home.
 * The changed attributes select handlers from a table; each handler reads a snapshot and returns
 * orders without changing anything itself. connectZones then carries the orders out on the live
 * nodes through the simulated home. An order can change an attribute that is in the table as well,
 * so handlers have to settle: repeated with the same state, they must ask for the same values or
 * for nothing.
 */
import { heating, hotWater } from "@/nodes/classes";
import { trv, trvControl, VALVES } from "@/nodes/heating/classes";
import {
  findHeatingNodeByBoilerModuleId,
  findTRVNodes,
  findZoneOfControl,
} from "@/nodes/heating/heating-zones";
import { findChannels, findHolidayKeeper } from "@/nodes/heating/holiday-keepers";
import { findById } from "@/nodes/lookups";
import { linksReaders } from "@/nodes/readers";
import { isAutoBoostSupported } from "@/nodes/support";
import type { Node } from "@/nodes/types";
import { type Attributes, attributesOf } from "../attributes";
import type { SimulatedHome } from "../simulated-home";
import { holidayTemperature } from "./holiday";

type Nodes = readonly Node[];
/** What devices are made to do by another one. */
type Orders = [node: Node, given: Attributes][];

const HEATING_OVERRIDE = "heating_thermostat_v1.temporaryOperatingModeOverride";
const HOT_WATER_OVERRIDE = "water_heater_v1.temporaryOperatingModeOverride";
const STATE = "heating_thermostat_v1.operatingState";
const MOUNTING = "mounting_mode_v1.mountingModeActive";
const COMMAND = "trv_calibration_controller_v1.command";

/** A channel rests while its zone has a holiday. */
function holdHoliday(channel: Node, nodes: Nodes): Orders {
  const keeper = findHolidayKeeper(channel, nodes);
  const temperature = keeper && holidayTemperature(attributesOf(keeper));
  const isHotWater = hotWater.isProfile(channel);
  const override = isHotWater ? HOT_WATER_OVERRIDE : HEATING_OVERRIDE;
  // Without a holiday only STANDBY is taken back, and any other override stays as it is. The test
  // is for undefined, so a temperature of 0 would still count as a holiday.
  if (temperature === undefined) {
    return attributesOf(channel)[override] === "STANDBY" ? [[channel, { [override]: "NONE" }]] : [];
  }
  const settings = {
    "on_off_device_v1.mode": "ON",
    "heating_thermostat_v1.targetHeatTemperature": temperature,
  };
  // Hot water has no target temperature to set, so it gets the override alone. As a changed
  // override leads here too, a channel that is switched out of STANDBY during the holiday is put
  // back.
  return [[channel, { [override]: "STANDBY", ...(!isHotWater && settings) }]];
}

/**
 * Keepers are compared as objects, which works only because the given keeper and the nodes come
 * from one snapshot.
 */
const holdHolidays = (keeper: Node, nodes: Nodes): Orders =>
  findChannels(nodes)
    .filter((channel) => findHolidayKeeper(channel, nodes) === keeper)
    .flatMap((channel) => holdHoliday(channel, nodes));

/** Each zone hears which of the valves that are bound to it are too cold. One that isn't mounted yet says nothing. */
function callForHeat(changed: Node, nodes: Nodes): Orders {
  // Other devices report an operating state as well, but only a valve or its control can alter the
  // outcome.
  if (!trvControl.isProfile(changed) && !trv.isProfile(changed, nodes)) return [];
  const cold = nodes.filter((node) => trvControl.isProfile(node) && attributesOf(node)[STATE] === "HEAT");
  const heatingNodeOf = (other: Node) => {
    const { linked } = findZoneOfControl(other, nodes);
    return linked && findHeatingNodeByBoilerModuleId(linked.id, nodes);
  };
  // Every zone that supports this gets a list, even an empty one: that is how a zone stops calling
  // for heat once its last cold valve is warm.
  return nodes
    .filter((node) => heating.isProfile(node) && isAutoBoostSupported(node.featureAttributes))
    .map((zone) => {
      const valves = cold
        .filter((other) => heatingNodeOf(other) === zone)
        .flatMap(({ id }) => findTRVNodes(id, nodes))
        .filter((valve) => attributesOf(valve)[MOUNTING] !== true);
      return [zone, { "boilermodule_interlock_v1.callingForHeatUUIDs": valves.map(({ id }) => id) }];
    });
}

/** Each valve knows the control that it belongs to. */
function linkValves(control: Node, nodes: Nodes): Orders {
  const linked = (linksReaders.links(control.featureAttributes) ?? [])
    .filter(({ bindingGroupId }) => bindingGroupId === VALVES)
    .map(({ boundNode }) => boundNode);
  // Valves found by findTRVNodes are included beside those that the links name now, so that one
  // which was dropped from the links loses its entry too.
  const valves = new Set([
    ...findTRVNodes(control.id, nodes),
    ...linked.flatMap((id) => findById(id, nodes) ?? []),
  ]);
  return [...valves].map((valve) => {
    const held = linksReaders.reverseLinks(valve.featureAttributes) ?? [];
    const own = linked.includes(valve.id) ? [{ bindingGroupIds: [VALVES], boundNode: control.id }] : [];
    // Entries of other controls survive, and the own one is replaced instead of added twice. If a
    // valve holds A and B and control A no longer links it, B alone remains.
    const others = held.filter(({ boundNode }) => boundNode !== control.id);
    return [valve, { "links_v1.reverseLinks": [...others, ...own] }];
  });
}

function startCalibrations(controller: Node, nodes: Nodes): Orders {
  const { [COMMAND]: command, "trv_calibration_controller_v1.trvsToCalibrate": ids } =
    attributesOf(controller);
  if (command !== "START_CALIBRATION") return [];
  const valves = ((ids ?? []) as string[]).flatMap((id) => findById(id, nodes) ?? []);
  // The command is cleared so that the same command counts as a change next time. The clearing
  // leads here again and ends at the check above. Ids that match no node have been left out.
  return [
    [controller, { [COMMAND]: null }],
    ...valves.map((valve): Orders[number] => [valve, { "trv_calibration_v1.status": "CALIBRATING" }]),
  ];
}

/** What follows for other devices when one reports a new value. */
const consequences: Record<string, ((node: Node, nodes: Nodes) => Orders)[]> = {
  "standby_v1.isActive": [holdHolidays],
  "standby_v1.schedule": [holdHolidays],
  [HEATING_OVERRIDE]: [holdHoliday],
  [HOT_WATER_OVERRIDE]: [holdHoliday],
  [STATE]: [callForHeat],
  "links_v1.links": [linkValves, callForHeat],
  [MOUNTING]: [callForHeat],
  [COMMAND]: [startCalibrations],
};

/** Lets the devices of heating zones act on one another, in all homes. */
export const connectZones = (home: SimulatedHome): (() => void) =>
  home.graph.subscribe((event) => {
    if (event.type !== "changed") return;
    const names = event.attributes.map(({ featureName, attribute }) => `${featureName}.${attribute}`);
    // The set runs a handler once even if several changed attributes name it, as when both standby
    // values arrive together.
    for (const follow of new Set(names.flatMap((name) => consequences[name] ?? []))) {
      // Each handler gets a fresh snapshot, so callForHeat sees the links that linkValves has
      // changed just before.
      const nodes = home.graph.snapshot(event.node.homeId);
      const changed = findById(event.node.id, nodes);
      for (const [{ id }, given] of changed ? follow(changed, nodes) : []) {
        // Orders carry copies from the snapshot, so the live node is looked up by its id. It may
        // have gone since.
        const node = home.graph.get(id);
        if (node) home.change(node, given);
      }
    }
  });
