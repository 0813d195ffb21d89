import {
  deviceManagementEncoders,
  enableActionsEncoders,
  encodeGiven,
  encodeNodeFeatures,
  linksEncoders,
  mordellNodeCreate,
  mordellNodeUpdate,
  scheduleEncoders,
} from "./encoders";
import { nodeClassType, schedule } from "./features";
import { getParentNodeId } from "./lookups";
import { platformWeek } from "./node-shapes";
import { typeNames } from "./profile";
import { deviceManagementReaders, enableActionsReaders, linksReaders, readersOf } from "./readers";
import { findLinkedTo } from "./relationships";
import type { DeviceAction, NewNode, Node, NodeUpdate } from "./types";
import { decodeWeekly, encodeWeekly, type PlatformWeek, type WeeklySchedule, weekOf } from "./weekly";

// Plugs and lights switch by a week that isn't their own: a node beside them holds it and drives them.

type Nodes = readonly Node[];

export const CONTROL_SCHEDULER = nodeClassType("synthetic.control.device.uniform.scheduler");
/** What the app creates for whatever goes on and off. */
export const CONTROL_SCHEDULER_BINARY = nodeClassType("synthetic.binary.control.device.uniform.scheduler");

const controlScheduler = {
  TYPE_NAME: typeNames.CONTROL_SCHEDULER,
  isProfile: ({ nodeType, featureAttributes }: Node) =>
    deviceManagementReaders.productType(featureAttributes) === "SCHEDULE" ||
    nodeType === CONTROL_SCHEDULER ||
    nodeType === CONTROL_SCHEDULER_BINARY,
};

const CONSUMER = "CONSUMER";
const { schedule: readWeek } = readersOf(schedule, { schedule: platformWeek });

/** The scheduler that drives a node. */
export const findScheduleNode = (id: string, nodes: Nodes): Node | undefined =>
  findLinkedTo(id, nodes).find(
    (node) =>
      controlScheduler.isProfile(node) &&
      linksReaders
        .links(node.featureAttributes)
        ?.some(({ bindingGroupId, boundNode }) => bindingGroupId === CONSUMER && boundNode === id),
  );

export type ScheduleMode = "MANUAL" | "SCHEDULE";

/** Whether the node follows its week. */
export const readMode = ({ id }: Node, nodes: Nodes): ScheduleMode =>
  enableActionsReaders.enabled(findScheduleNode(id, nodes)?.featureAttributes) ? "SCHEDULE" : "MANUAL";

/** The week of the node, or the given one as long as it has none. */
export function readSchedule<Value>(
  { id }: Node,
  nodes: Nodes,
  toValue: (actions: DeviceAction[]) => Value,
  defaultSchedule: WeeklySchedule<Value>,
): WeeklySchedule<Value> {
  const week = readWeek(findScheduleNode(id, nodes)?.featureAttributes);
  return week ? decodeWeekly(week, toValue) : defaultSchedule;
}

/** On in the morning and in the evening, every day. */
export const morningsAndEvenings = <Value>(on: Value, off: Value): WeeklySchedule<Value> =>
  weekOf(() => [
    { start: 390, value: on },
    { start: 510, value: off },
    { start: 960, value: on },
    { start: 1290, value: off },
  ]);

/** A scheduler takes any number of events a day. */
export function encodeSchedule<Value>(
  week: WeeklySchedule<Value>,
  toActions: (value: Value) => DeviceAction[],
): PlatformWeek {
  const { maxNumSetpointsPerDay: _, ...unlimited } = encodeWeekly(week, Number.POSITIVE_INFINITY, toActions);
  return unlimited;
}

export function makeBinarySchedulerNode(
  id: string,
  parentNodeId: string,
  isEnabled: boolean,
  week: PlatformWeek,
): NewNode {
  const updates = [
    deviceManagementEncoders.parentNodeId(parentNodeId),
    enableActionsEncoders.enabled(isEnabled),
    scheduleEncoders.schedule(week),
    linksEncoders.links([{ boundNode: id, bindingGroupId: CONSUMER }]),
  ];
  return {
    nodeType: CONTROL_SCHEDULER_BINARY,
    parentNodeId,
    features: updates.reduce(encodeNodeFeatures, {}),
  };
}

/** What a wanted mode or week changes about the scheduler of a node. It is created when it is first needed. */
export function maybeUpdateScheduleNode(
  node: Node,
  mode: string | undefined,
  week: PlatformWeek | undefined,
  defaultWeek: PlatformWeek,
  scheduleNode: Node | undefined,
): NodeUpdate | undefined {
  if (!mode && !week) return undefined;
  const isEnabled = mode === "SCHEDULE";
  if (scheduleNode) {
    return mordellNodeUpdate(scheduleNode.id, [
      ...(mode ? [enableActionsEncoders.enabled(isEnabled)] : []),
      ...encodeGiven(week, scheduleEncoders.schedule),
    ]);
  }
  if (!isEnabled && !week) return undefined;
  const parentNodeId = getParentNodeId(node) ?? "";
  return mordellNodeCreate(makeBinarySchedulerNode(node.id, parentNodeId, isEnabled, week ?? defaultWeek));
}
