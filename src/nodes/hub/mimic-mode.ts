/*
 * Reads and writes mimic mode, which is kept on a node of its own: the lights as links, the switch
 * as an enabled flag and the two times as a weekly schedule. Decoding reads the times from the
 * first day alone, which works because encoding writes the same pair for each day. Encoding
 * updates the node if there is one, and otherwise creates it under the hub with defaults for what
 * wasn't given.
 */
import {
  asAction,
  deviceManagementEncoders,
  enableActionsEncoders,
  encodeGiven,
  encodeNodeFeatures,
  encoderOf,
  linksEncoders,
  mordellNodeCreate,
  mordellNodeUpdate,
  onOffEncoders,
} from "../encoders";
import { fakeOccupancy as fakeOccupancyFeature } from "../features";
import { findHub } from "../lookups";
import { platformWeek } from "../node-shapes";
import { enableActionsReaders, linksReaders, readerOf } from "../readers";
import type { DeviceAction, Node, NodeUpdate } from "../types";
import { listDays } from "../weekly";
import { fakeOccupancy } from "./synthetic-nodes";

/** How the lights make a home look lived in. */
export interface MimicMode {
  /** The lights and light groups that take part. */
  consumers: string[];
  enabled: boolean;
  /** When the lights go on and off, as "HH:mm". */
  start: string;
  end: string;
}

export const DEFAULT_MIMIC_MODE: MimicMode = { consumers: [], enabled: false, start: "18:00", end: "22:30" };

/** What links the lights that take part. */
export const CONSUMER = "CONSUMER";
/**
 * The reader and the encoder share one attribute, so the form that encodeTimes writes must be one
 * that platformWeek accepts.
 */
const readSchedule = readerOf(fakeOccupancyFeature, "schedule", platformWeek);
const encodeSchedule = encoderOf(fakeOccupancyFeature, "schedule");

export const findFakeOccupancyNode = (nodes: readonly Node[]) => nodes.find(fakeOccupancy.isProfile);

/** Every day has the same two set-points, so the first day tells them. */
function findSetpoint({ featureAttributes }: Node, mode: "ON" | "OFF") {
  const isSwitch = ({ attribute, value }: DeviceAction) => attribute === "mode" && value === mode;
  const setpoints = readSchedule(featureAttributes)?.setpoints ?? [];
  // Days count from 1 here, as encodeTimes writes them.
  return setpoints.find(({ dayIndex, actions }) => dayIndex === 1 && actions.some(isSwitch));
}

/** Nothing for a node that isn't set up yet. */
export function decodeMimicMode(node?: Node): MimicMode | undefined {
  // No node at all means that the mode was never set up, which is shown as the defaults so that it
  // can be.
  if (!node) return DEFAULT_MIMIC_MODE;
  const { featureAttributes } = node;
  const consumers = (linksReaders.links(featureAttributes) ?? [])
    .filter(({ bindingGroupId }) => bindingGroupId === CONSUMER)
    .map(({ boundNode }) => boundNode);
  // A node without lights or set-points gives undefined, unlike a missing node.
  if (consumers.length === 0 || !readSchedule(featureAttributes)?.setpoints.length) return undefined;
  const [on, off] = [findSetpoint(node, "ON"), findSetpoint(node, "OFF")];
  // If the first day lacks one of the two switches, the defaults replace everything, also the
  // lights and the flag.
  if (!on || !off) return DEFAULT_MIMIC_MODE;
  return {
    consumers,
    enabled: enableActionsReaders.enabled(featureAttributes) ?? false,
    start: on.time || DEFAULT_MIMIC_MODE.start,
    end: off.time || DEFAULT_MIMIC_MODE.end,
  };
}

/**
 * Makes two set-points for each day. With 18:00 and 22:30, day 1 gets ON at 18:00 and OFF at
 * 22:30, and so does each day after it.
 */
const encodeTimes = (start: string, end: string) =>
  encodeSchedule({
    setpoints: listDays.flatMap((_, place) => [
      { dayIndex: place + 1, time: start, actions: [asAction(onOffEncoders.mode("ON"))] },
      { dayIndex: place + 1, time: end, actions: [asAction(onOffEncoders.mode("OFF"))] },
    ]),
  });

/**
 * The group id marks these links as the lights that take part; decodeMimicMode skips links with
 * any other.
 */
const encodeConsumers = (ids: string[]) =>
  linksEncoders.links(ids.map((boundNode) => ({ bindingGroupId: CONSUMER, boundNode })));

/** The changes that bring mimic mode into the wanted state. What is left out stays as it is. */
export function encodeMimicMode(
  state: Partial<MimicMode>,
  node: Node | undefined,
  nodes: readonly Node[],
): NodeUpdate[] {
  // An empty state counts as nothing to do as well, so no node is created for it.
  if (Object.values(state).every((value) => value === undefined)) return [];
  if (!node) return [createMimicMode(state, nodes)];
  const { consumers, enabled, start, end } = state;
  // Both times live in one schedule, so a change to one must write the other again. With only an
  // end of 23:15 and a node that starts at 18:00, each day gets 18:00 and 23:15; the default
  // serves only if the node has no such set-point.
  const updates = [
    ...encodeGiven(consumers, encodeConsumers),
    ...encodeGiven(enabled, enableActionsEncoders.enabled),
    ...(start || end
      ? [
          encodeTimes(
            start ?? findSetpoint(node, "ON")?.time ?? DEFAULT_MIMIC_MODE.start,
            end ?? findSetpoint(node, "OFF")?.time ?? DEFAULT_MIMIC_MODE.end,
          ),
        ]
      : []),
  ];
  return [mordellNodeUpdate(node.id, updates)];
}

/**
 * Fields that are missing or undefined take their defaults, so a new node has a full schedule from
 * the start and can be read back once it has lights.
 */
function createMimicMode(
  {
    consumers = DEFAULT_MIMIC_MODE.consumers,
    enabled = DEFAULT_MIMIC_MODE.enabled,
    start = DEFAULT_MIMIC_MODE.start,
    end = DEFAULT_MIMIC_MODE.end,
  }: Partial<MimicMode>,
  nodes: readonly Node[],
): NodeUpdate {
  const parentNodeId = findHub(nodes)?.id ?? "";
  const updates = [
    deviceManagementEncoders.parentNodeId(parentNodeId),
    encodeConsumers(consumers),
    enableActionsEncoders.enabled(enabled),
    encodeTimes(start, end),
  ];
  // Folds the updates into one object of features, the form in which a creation takes them; an
  // update to an existing node takes the list itself.
  const features = updates.reduce(encodeNodeFeatures, {});
  return mordellNodeCreate({ nodeType: fakeOccupancy.NODE_TYPE, parentNodeId, features });
}
