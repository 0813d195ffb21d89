/*
 * Decodes the node of a motion sensor as a device and as a product, and encodes changes to its
 * zone, light and name. Motion is read from one of two features, depending on what the node
 * supports. Status, start and end go through that same choice, so a value and its time come from
 * one feature. A single timestamp serves for both ends of a motion: it is the start while
 * something moves, and the end is worked out from it afterwards.
 */
import { flag } from "@/api/shapes";
import {
  decodeSecurityDevice,
  encodeSecurityZone,
  isSecurityLite,
  nodesOfSecurityDevice,
  securityZone,
} from "../alarm/security-lite";
import { nodeClass } from "../classes";
import { deviceManagementEncoders, encoderOf } from "../encoders";
import * as features from "../features";
import { type Profile, sortOrders, typeNames } from "../profile";
import {
  batteryDeviceReaders,
  isPresent,
  physicalDeviceReaders,
  readerOf,
  selectFeatureAttributeTimestamp,
  temperatureSensorReaders,
} from "../readers";
import { ifFilled, stateEncoder } from "../state-encoder";
import { isMotionHysteresSupported } from "../support";
import type { Node } from "../types";

export const motionSensor = nodeClass("motion.sensor", {
  productType: "MOTION_SENSOR",
  type: typeNames.MOTION_SENSOR,
});

/** A sensor reports the end of motion only when nothing has moved for so long. */
const MOTION_END_OFFSET = 300_000;

const { motion, motionHysteresis } = features;

/**
 * Both sets of readers have the same keys, so the functions below needn't know which feature they
 * read. A key added to one is needed in the other.
 */
const plain = {
  status: readerOf(motion, "inMotion", flag),
  statusChanged: selectFeatureAttributeTimestamp(motion.featureType, motion.IN_MOTION),
};
const withHysteresis = {
  status: readerOf(motionHysteresis, "inMotionHysteresis", flag),
  statusChanged: selectFeatureAttributeTimestamp(
    motionHysteresis.featureType,
    motionHysteresis.IN_MOTION_HYSTERESIS,
  ),
};
/**
 * Chosen anew on each call from the attributes of the node, so the answer follows the node when
 * its support changes.
 */
const readersFor = ({ featureAttributes }: Node) =>
  isMotionHysteresSupported(featureAttributes) ? withHysteresis : plain;

/** Whether something moves now. */
export const status = (node: Node) => readersFor(node).status(node.featureAttributes) ?? false;
/**
 * The time of the reported change in either direction. After a motion it is later than the real
 * end, which end() corrects.
 */
export const statusChanged = (node: Node) => readersFor(node).statusChanged(node.featureAttributes);

/**
 * Without motion the timestamp belongs to the end, so there is no start to give.
 */
export const start = (node: Node) => (status(node) ? statusChanged(node) : undefined);

/** When the last motion ended. */
export function end(node: Node): number | undefined {
  // The sensor reports late, so the offset is taken off: a change to no motion at 1,000,000 gives
  // an end at 700,000. While something moves, or when there is no timestamp, there is no end. The
  // comparison with undefined lets a time of 0 count.
  const changed = statusChanged(node);
  return status(node) || changed === undefined ? undefined : changed - MOTION_END_OFFSET;
}

/** Since when the sensor can't be reached. */
export const offline = ({ featureAttributes }: Node) =>
  isPresent(featureAttributes) ? undefined : physicalDeviceReaders.presenceTimestamp(featureAttributes);

export const temperature = ({ featureAttributes }: Node) =>
  temperatureSensorReaders.temperature(featureAttributes);

const readLedEnabled = readerOf(features.sensorLed, "enabled", flag);
/** Whether the sensor flashes when it detects motion. */
export const sensorLedEnabled = ({ featureAttributes }: Node) => readLedEnabled(featureAttributes);

const common = {
  typeName: () => motionSensor.TYPE_NAME,
  sortOrder: () => sortOrders.MOTION_SENSORS,
  relevantNodes: nodesOfSecurityDevice,
};

export const motionSensorDevice: Profile = {
  ...common,
  capabilities: () => [
    "DELETE",
    "INFORMATION",
    "RENAME",
    "SECURITY_DEVICE",
    "SECURITY_ZONE",
    "SECURITY_TRIGGER",
    "SECURITY_TOGGLE",
  ],
  decode: decodeSecurityDevice,
};

export const motionSensorProduct: Profile = {
  ...common,
  capabilities: () => [
    "DELETE",
    "INFORMATION",
    "RENAME",
    "MOTION_SENSOR",
    "SECURITY_DASHBOARD",
    "SECURITY_ZONE",
    "SECURITY_TRIGGER",
    "SECURITY_TOGGLE",
  ],
  // Start and end are never both set, since one needs motion and the other its absence; without a
  // timestamp both are undefined. Being offline is judged apart from them, so an unreachable
  // sensor still shows its last motion.
  decode: (node, nodes) => ({
    props: {
      motion: { status: status(node), start: start(node), end: end(node), offline: offline(node) },
      battery: batteryDeviceReaders.batteryLevel(node.featureAttributes),
      temperature: temperature(node),
      isSecurityLite: isSecurityLite(node.id, nodes),
      statusChanged: statusChanged(node),
    },
    state: { securityZone: securityZone(node), sensorLedEnabled: sensorLedEnabled(node) },
  }),
};

/**
 * An empty zone is left out by ifFilled instead of clearing the present one. For the light, false
 * is a real value and is written.
 */
export const encodeMotionSensor = stateEncoder<{
  securityZone?: string;
  sensorLedEnabled?: boolean;
  name?: string;
}>({
  securityZone: ifFilled(encodeSecurityZone),
  sensorLedEnabled: encoderOf(features.sensorLed, "enabled"),
  name: deviceManagementEncoders.deviceName,
});
