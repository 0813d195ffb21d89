/*
 * Tells which nodes are switchable plugs and decodes them in two ways: as a product with its
 * switch, power use and schedule, and as a device whose decoding is left to the security helpers.
 * Values of the plug itself come from its feature attributes through readers, while the schedule
 * and the security details are looked up among the home's nodes.
 */
import { flag, wholeNumber } from "@/api/shapes";
import {
  decodeSecurityDevice,
  isSecurityLite,
  nodesOfSecurityDevice,
  securityZone,
} from "../alarm/security-lite";
import { nodeClass } from "../classes";
import * as features from "../features";
import { idsOf } from "../lookups";
import { type Profile, sortOrders, typeNames } from "../profile";
import { onOffReaders, physicalDeviceReaders, readerOf, selectFeatureAttributeTimestamp } from "../readers";
import { findScheduleNode, morningsAndEvenings, readMode, readSchedule } from "../scheduler";
import type { DeviceAction, Node } from "../types";
import type { WeeklySchedule } from "../weekly";

type Nodes = readonly Node[];

export interface PlugEvent {
  status?: string;
}
export type PlugWeek = WeeklySchedule<PlugEvent>;

/** The first plugs can't be switched. They only extend the hub's network. */
export const SMARTPLUG_MODELS: readonly unknown[] = [
  "SmartPlug",
  "DRQ1",
  "DRQ2",
  "DRQ00080001",
  "DRQ00140006",
];

const plugClass = nodeClass("smartplug", { productType: "ACTIVE_PLUG", type: typeNames.ACTIVE_PLUG });

/**
 * The spread has to come first, so that the narrower isProfile below replaces the one from the
 * class. A plug without a model still passes, since undefined isn't in SMARTPLUG_MODELS.
 */
export const smartPlug = {
  ...plugClass,
  isProfile: (node: Node) =>
    plugClass.isProfile(node) &&
    !SMARTPLUG_MODELS.includes(physicalDeviceReaders.model(node.featureAttributes)),
};

const readInUse = readerOf(features.inUse, "inUse", flag);
/**
 * onSince prefers this time and falls back on that of the on/off mode when the attribute or its
 * timestamp is missing.
 */
const inUseTimestamp = selectFeatureAttributeTimestamp(features.inUse.featureType, features.inUse.IN_USE);
const readPowerConsumption = readerOf(features.energyUsageMeasurementDevice, "powerConsumption", wholeNumber);

/** Whether the plugged-in appliance draws power. */
export const inUse = ({ featureAttributes }: Node) => readInUse(featureAttributes);
export const powerConsumption = ({ featureAttributes }: Node) => readPowerConsumption(featureAttributes);

/** Since when the appliance has been running. */
export const onSince = ({ featureAttributes }: Node) =>
  onOffReaders.mode(featureAttributes) === "ON"
    ? (inUseTimestamp(featureAttributes) ?? onOffReaders.modeTimestamp(featureAttributes))
    : undefined;

/**
 * encodePlug encodes this same schedule as its default, so a change here affects writing as well
 * as reading.
 */
export const DEFAULT_SCHEDULE: PlugWeek = morningsAndEvenings<PlugEvent>({ status: "ON" }, { status: "OFF" });

/**
 * Readers accept actions as well as attributes, so the on/off reader works here unchanged. Actions
 * that set no mode give an undefined status.
 */
const actionsToState = (actions: DeviceAction[]): PlugEvent => ({ status: onOffReaders.mode(actions) });

export const mode = readMode;
export const schedule = (node: Node, nodes: Nodes): PlugWeek =>
  readSchedule(node, nodes, actionsToState, DEFAULT_SCHEDULE);

/**
 * Shared by both profiles, so that a plug has the same type and place in the order as a product
 * and as a device.
 */
const common = {
  typeName: () => smartPlug.TYPE_NAME,
  sortOrder: () => sortOrders.ACTIVE_PLUGS,
};

export const plugDevice: Profile = {
  ...common,
  capabilities: () => [
    "DELETE",
    "INFORMATION",
    "RENAME",
    "SECURITY_DEVICE",
    "SECURITY_ZONE",
    "SECURITY_TOGGLE",
  ],
  decode: decodeSecurityDevice,
  relevantNodes: nodesOfSecurityDevice,
};

export const plugProduct: Profile = {
  ...common,
  capabilities: () => [
    "DELETE",
    "INFORMATION",
    "RENAME",
    "SECURITY_DASHBOARD",
    "SECURITY_ZONE",
    "SECURITY_ACTION",
  ],
  decode: (node, nodes) => ({
    props: {
      inUse: inUse(node),
      powerConsumption: powerConsumption(node),
      onSince: onSince(node),
      isSecurityLite: isSecurityLite(node.id, nodes),
    },
    state: {
      status: onOffReaders.mode(node.featureAttributes),
      mode: mode(node, nodes),
      schedule: schedule(node, nodes),
      securityZone: securityZone(node),
    },
  }),
  // The schedule is held by another node. Without that node's id here, a changed schedule wouldn't
  // cause the product to be made again.
  relevantNodes: (node, nodes) => [
    ...nodesOfSecurityDevice(node, nodes),
    ...idsOf(findScheduleNode(node.id, nodes)),
  ],
};
