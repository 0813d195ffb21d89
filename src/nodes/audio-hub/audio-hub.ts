/*
 * Recognises the listening part of a hub and decodes it together with its sensors. The sensors are
 * child nodes, found by name through findSensors, and their readings are split between props and
 * state. Identity and presence come from the parent hub's attributes, while mute is read from the
 * node itself, so decoding needs the full list of nodes and not just the one.
 */
import { flag, text, time } from "@/api/shapes";
import { hub, nodeClass } from "../classes";
import * as features from "../features";
import { findChildren, findParent, idsOf } from "../lookups";
import { type Profile, sortOrders, typeNames } from "../profile";
import {
  deviceManagementReaders,
  isPresent,
  onOffReaders,
  physicalDeviceReaders,
  readerOf,
  readersOf,
} from "../readers";
import { findLinkedTo } from "../relationships";
import type { Node } from "../types";

type Nodes = readonly Node[];

const { NODE_TYPE, TYPE_NAME } = nodeClass("audio.quenta", { type: typeNames.QUENTA });

/** The part of a hub that listens for sounds, with a node below it for each kind of sound. */
export const audioHub = {
  NODE_TYPE,
  TYPE_NAME,
  // Two ways lead to a match: the product type alone is enough, and otherwise the node type counts
  // only together with a parent that is a hub.
  isProfile(node: Node, nodes: Nodes): boolean {
    if (deviceManagementReaders.productType(node.featureAttributes) === "QUENTA") return true;
    // Becomes false for another node type and undefined for a missing parent; both end in false
    // below.
    const parent = node.nodeType === NODE_TYPE && findParent(node, nodes);
    return parent ? hub.isProfile(parent) : false;
  },
};

const activityReaders = readersOf(features.audioSensorActivity, {
  isActive: flag,
  mostRecentClipId: text,
  soundStartedDateTime: time,
  soundEndedDateTime: time,
});
const softwareSensorName = readerOf(features.audioSensorConfig, "softwareSensorName", text);
const readMute = readerOf(features.mute, "mute", flag);

/** What a sensor heard, and whether it listens. */
function decodeSensor({ featureAttributes }: Node) {
  return {
    active: activityReaders.isActive(featureAttributes),
    clipid: activityReaders.mostRecentClipId(featureAttributes),
    start: activityReaders.soundStartedDateTime(featureAttributes),
    end: activityReaders.soundEndedDateTime(featureAttributes),
    status: onOffReaders.mode(featureAttributes) === "ON",
  };
}

/** The node of each sensor, by the sensor's name. */
export const findSensors = (node: Node, nodes: Nodes): Map<string, Node> =>
  new Map(
    findChildren(node.id, nodes).flatMap((sensor) => {
      // The name is the key under which a sensor is shown and later switched. If two sensors share
      // one, the Map keeps the later node.
      const name = softwareSensorName(sensor.featureAttributes);
      // The empty list makes flatMap drop a child without a name, so children that aren't sensors
      // don't show up.
      return name ? [[name, sensor] as const] : [];
    }),
  );

export const decodeAllSensors = (node: Node, nodes: Nodes) =>
  Object.fromEntries([...findSensors(node, nodes)].map(([name, sensor]) => [name, decodeSensor(sensor)]));

/**
 * Splits what decodeSensor yields: status goes to the state, the rest to the props. A sensor
 * "Glass" with active true and status false gives props.sensors.Glass with active, clipid, start
 * and end, and state.sensors.Glass as false.
 */
export function decodeSensors(node: Node, nodes: Nodes) {
  const sensors = Object.entries(decodeAllSensors(node, nodes));
  return {
    props: {
      sensors: Object.fromEntries(sensors.map(([name, { status: _, ...activity }]) => [name, activity])),
    },
    state: { sensors: Object.fromEntries(sensors.map(([name, { status }]) => [name, status])) },
  };
}

export const mute = ({ featureAttributes }: Node) => readMute(featureAttributes);

/** It is online, named and built as the hub that it is part of. */
export const audioHubProduct: Profile = {
  typeName: () => TYPE_NAME,
  sortOrder: () => sortOrders.HUBS,
  capabilities: () => ["INFORMATION", "NOTIFICATIONS", "CHANGE_WIFI", "DATA_SHARING", "REBOOT_HUB", "RENAME"],
  decode(node, nodes) {
    // May be undefined. Then online, model, version, manufacturer and name are left undefined,
    // while the sensors and mute are still decoded.
    const parent = findParent(node, nodes);
    const { props, state } = decodeSensors(node, nodes);
    return {
      props: {
        online: parent && isPresent(parent.featureAttributes),
        model: physicalDeviceReaders.model(parent?.featureAttributes),
        version: physicalDeviceReaders.softwareVersion(parent?.featureAttributes),
        manufacturer: physicalDeviceReaders.manufacturer(parent?.featureAttributes),
        ...props,
      },
      state: {
        name: deviceManagementReaders.deviceName(parent?.featureAttributes),
        mute: mute(node),
        ...state,
      },
    };
  },
  // The parent and the children belong here because decode reads the attributes of both.
  relevantNodes: (node, nodes) =>
    idsOf(node, findParent(node, nodes), ...findChildren(node.id, nodes), ...findLinkedTo(node.id, nodes)),
};
