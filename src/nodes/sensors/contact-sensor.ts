/*
 * Decodes the node of a contact sensor as a device and as a product, and encodes the changes made
 * to its state. Both profiles read the same zone and placement; the product adds whether it is
 * open, the time of that and the battery. Zone and placement sit under state because the encoder
 * at the end can write them, whereas nothing here writes the props.
 */
import { flag, text } from "@/api/shapes";
import {
  encodeSecurityZone,
  isSecurityLite,
  nodesOfSecurityDevice,
  securityZone,
} from "../alarm/security-lite";
import { nodeClass } from "../classes";
import { deviceManagementEncoders, encoderOf } from "../encoders";
import * as features from "../features";
import { type Profile, sortOrders, typeNames } from "../profile";
import { batteryDeviceReaders, readerOf, selectFeatureAttributeTimestamp } from "../readers";
import { stateEncoder } from "../state-encoder";
import type { Node } from "../types";

export const contactSensor = nodeClass("contact.sensor", {
  productType: "CONTACT_SENSOR",
  type: typeNames.CONTACT_SENSOR,
});

export const OPEN = "OPEN";
export const CLOSED = "CLOSED";

const isOpen = readerOf(features.contactSensor, "isOpen", flag);
/**
 * Takes the time from the attribute whose value isOpen reads, so status and statusChanged speak of
 * the same report.
 */
const isOpenTimestamp = selectFeatureAttributeTimestamp(
  features.contactSensor.featureType,
  features.contactSensor.IS_OPEN,
);
const customDeviceClass = readerOf(features.contactSensorDeviceClassifier, "customDeviceClass", text);

/** Whether it is fitted to a door or a window, as the user's own word. */
export const securityPlacement = ({ featureAttributes }: Node) => customDeviceClass(featureAttributes);

/**
 * Any falsy reading gives CLOSED, undefined included, so this alone can't tell a closed sensor
 * from one without a reading.
 */
export const status = ({ featureAttributes }: Node) => (isOpen(featureAttributes) ? OPEN : CLOSED);
export const statusChanged = ({ featureAttributes }: Node) => isOpenTimestamp(featureAttributes);

const common = {
  typeName: () => contactSensor.TYPE_NAME,
  sortOrder: () => sortOrders.CONTACT_SENSORS,
  relevantNodes: nodesOfSecurityDevice,
};

export const contactSensorDevice: Profile = {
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
  // The other nodes are needed for isSecurityLite alone, which is looked up by id; zone and
  // placement come from the node itself.
  decode: (node, nodes) => ({
    props: { isSecurityLite: isSecurityLite(node.id, nodes) },
    state: { securityZone: securityZone(node), securityPlacement: securityPlacement(node) },
  }),
};

export const contactSensorProduct: Profile = {
  ...common,
  capabilities: () => [
    "DELETE",
    "INFORMATION",
    "RENAME",
    "CONTACT_SENSOR",
    "SECURITY_DASHBOARD",
    "SECURITY_ZONE",
    "SECURITY_TRIGGER",
    "SECURITY_TOGGLE",
  ],
  decode: (node, nodes) => ({
    props: {
      status: status(node),
      statusChanged: statusChanged(node),
      battery: batteryDeviceReaders.batteryLevel(node.featureAttributes),
      isSecurityLite: isSecurityLite(node.id, nodes),
    },
    state: { securityZone: securityZone(node), securityPlacement: securityPlacement(node) },
  }),
};

/**
 * The placement goes to the attribute that customDeviceClass reads, so it reads back as written.
 * The keys must stay those of the decoded state.
 */
export const encodeContactSensor = stateEncoder<{
  name?: string;
  securityZone?: string;
  securityPlacement?: string;
}>({
  name: deviceManagementEncoders.deviceName,
  securityZone: encodeSecurityZone,
  securityPlacement: encoderOf(features.contactSensorDeviceClassifier, "customDeviceClass"),
});
