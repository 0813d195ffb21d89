import { heating, hotWater } from "../classes";
import { mordellNodeUpdate, standbyEncoders } from "../encoders";
import { findHub } from "../lookups";
import { standbyReaders } from "../readers";
import type { Node, NodeUpdate } from "../types";
import { trvControl } from "./classes";
import { findBoilerModuleNode, findZoneOfControl } from "./heating-zones";
import { supportsNGDFeatures } from "./zone-support";

type Nodes = readonly Node[];

/** What heats rooms or water, and rests during a holiday. */
export const findChannels = (nodes: Nodes) =>
  nodes.filter((node) => [trvControl, heating, hotWater].some(({ isProfile }) => isProfile(node)));

/** What keeps the holidays of a channel: its receiver. A valve control without a zone keeps its own. */
export const findHolidayKeeper = (channel: Node, nodes: Nodes) =>
  trvControl.isProfile(channel)
    ? (findZoneOfControl(channel, nodes).zone ?? channel)
    : findBoilerModuleNode(channel, nodes);

/** Every node of the home that can keep a holiday. */
const findKeepers = (nodes: Nodes) => {
  const hub = findHub(nodes);
  const keepers = findChannels(nodes).flatMap((channel) => findHolidayKeeper(channel, nodes) ?? []);
  return [...new Set(keepers)].filter((keeper) => supportsNGDFeatures(keeper, hub));
};

interface HolidaySettings {
  /** In the home's time zone, as "2024-07-01T09:00:00+01:00". */
  startDateTime: string;
  endDateTime: string;
  temperature: string;
}

export const updateHolidayMode = (schedule: HolidaySettings, nodes: Nodes): NodeUpdate[] =>
  findKeepers(nodes).map(({ id }) =>
    mordellNodeUpdate(id, [standbyEncoders.schedule(schedule), standbyEncoders.enabled(true)]),
  );

/** A zone that has no holiday isn't asked, so that one which can't be reached doesn't stand in the way. */
export const endHolidayMode = (nodes: Nodes): NodeUpdate[] =>
  findKeepers(nodes)
    .filter(({ featureAttributes }) => standbyReaders.enabled(featureAttributes))
    .map(({ id }) => mordellNodeUpdate(id, [standbyEncoders.enabled(false)]));
