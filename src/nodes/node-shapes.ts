import uniqBy from "lodash/uniqBy";
import {
  anything,
  filledText,
  flag,
  listOf,
  record,
  type Shape,
  tableOf,
  text,
  time,
  wholeNumber,
  withDefault,
} from "@/api/shapes";
import { nodeToFeatureAttributeList } from "./encoders";
import type { BrokerTopics, DeviceAction, FeatureAttribute, Node } from "./types";
import type { PlatformWeek } from "./weekly";

// What nodes are made of, as the platform and its stored copy may hold it.

/** An attribute or an action as it is. Its value is checked by whoever reads it. */
const namedValue = <T extends DeviceAction | FeatureAttribute>(value: unknown): T | undefined => {
  const { attribute } = (value ?? {}) as Record<string, unknown>;
  return typeof attribute === "string" ? (value as T) : undefined;
};

export const deviceActions = listOf(namedValue<DeviceAction>);

/** A time of day, as "HH:mm". */
const CLOCK_TIME = /^\d{1,2}:\d{2}/;
export const clockTime: Shape<string> = (value) =>
  typeof value === "string" && CLOCK_TIME.test(value) ? value : undefined;

/** A missing list is an empty one. */
const orNone = <Item>(shape: Shape<Item[]>) => withDefault<Item[]>(shape, []);

export const platformWeek: Shape<PlatformWeek> = record(
  {
    setpoints: orNone(
      listOf(record({ dayIndex: wholeNumber, time: clockTime, actions: orNone(deviceActions) })),
    ),
  },
  { name: text, setpointOverridden: flag, maxNumSetpointsPerDay: wholeNumber },
);

/** Without both topics a hub can't be asked for anything, and HTTP serves the node. */
const brokers: Shape<{ REMOTE: BrokerTopics }> = record({
  REMOTE: record({ inboundTopic: text, outboundTopic: text }, { host: text }),
});

const node: Shape<Node> = record(
  {
    id: filledText,
    nodeType: withDefault(text, ""),
    featureAttributes: orNone(listOf(namedValue<FeatureAttribute>)),
  },
  { homeId: text, createdOn: time, lastSeen: time, parentNodeId: filledText, protocol: text, brokers },
);
const nodes = listOf(node);

/** The nodes of a home, each once. */
export const nodeList: Shape<Node[]> = (value) => {
  const found = nodes(value);
  return found && uniqBy(found, "id");
};

export const nodesAnswer = record({ nodes: nodeList });

/** Values by feature and attribute, as the platform tells them in its older form: without their times. */
const nodeFeatures = tableOf(tableOf(record({ targetValue: withDefault(anything, null) })));
const describedNodes = record({ nodes: listOf(record({ id: filledText }, { features: nodeFeatures })) });

/** The values of the nodes in that form, by the nodes' ids. */
export const describedNodesAnswer: Shape<Record<string, FeatureAttribute[]>> = (value) => {
  const nodes = describedNodes(value)?.nodes;
  return nodes && Object.fromEntries(nodes.map((node) => [node.id, nodeToFeatureAttributeList(node)]));
};

const createdNodes = record({ nodes: listOf(record({ id: filledText })) });
export const createdNodeAnswer: Shape<{ id: string }> = (value) => createdNodes(value)?.nodes[0];
