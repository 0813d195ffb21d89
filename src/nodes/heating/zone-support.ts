import { thermostatUIModel } from "../classes";
import { heatingTemperatureControl, standby } from "../features";
import { hubReaders } from "../hub/readers";
import { findHub } from "../lookups";
import { physicalDeviceReaders } from "../readers";
import { isAutoBoostSupported, isSupported } from "../support";
import type { Node } from "../types";
import { findBoilerModule, findHeatingNodeByBoilerModuleId } from "./heating-zones";

// What the devices of a zone can do together.

type Nodes = readonly Node[];

const modelOf = (node: Node | undefined) => physicalDeviceReaders.model(node?.featureAttributes);

/** The model of a receiver, without the letter of its version. */
export const genericModel = (zoneNode: Node) => modelOf(zoneNode)?.replace(/^(ZDW[12])[a-z]$/, "$1");

/** Whether a zone can take a holiday and boost its hot water. */
export const supportsNGDFeatures = (zoneNode: Node, hubNode: Node | undefined) =>
  hubNode !== undefined && isSupported(standby, zoneNode.featureAttributes);

/** Whether a zone can heat ahead of the next event, to be warm by then. */
export const supportsOptimumStart = (heatingNode: Node, hubNode: Node | undefined) =>
  hubNode !== undefined && isSupported(heatingTemperatureControl, heatingNode.featureAttributes);

/** Whether radiator valves can have their zone heat more. */
export function hasTRVFastHeat(zoneNode: Node, nodes: Nodes): boolean {
  const heatingNode = findHeatingNodeByBoilerModuleId(zoneNode.id, nodes);
  const hubCan = hubReaders.capabilities(findHub(nodes)?.featureAttributes)?.includes("trvFastCommand");
  return hubCan === true && isAutoBoostSupported(heatingNode?.featureAttributes);
}

const isQPX2 = ({ featureAttributes }: Node) => thermostatUIModel(featureAttributes) === "QPX2";

// Which old thermostats can give way to a new one.

export const supportsQPXReplacement = (tuiNode: Node, nodes: Nodes) =>
  isQPX2(tuiNode) && findBoilerModule(tuiNode, nodes) !== undefined;

export const supportsQPX3BReplacement = (tuiNode: Node, nodes: Nodes) =>
  modelOf(tuiNode) === "QPX3b" && findBoilerModule(tuiNode, nodes) !== undefined;

/** Only the first receivers, whose models have no letter behind, are replaced together with their thermostat. */
export const supportsCorvel2Upgrade = (tuiNode: Node, zoneNode: Node) =>
  isQPX2(tuiNode) && /\d$/.test(modelOf(zoneNode) ?? "");
