import { boilerModule, hub, thermostatUI } from "../classes";
import { findChildren, findParent, getParentNodeId } from "../lookups";
import type { Node } from "../types";

type Nodes = readonly Node[];

/** The receiver of a channel, which stands above it. A node right below the hub is a receiver itself. */
export function findBoilerModuleNode(node: Node, nodes: Nodes): Node | undefined {
  const parent = findParent(node, nodes);
  const isBelowHub = parent ? hub.isProfile(parent) : !getParentNodeId(node);
  return isBelowHub ? node : parent;
}

/** A thermostat stands above or below its receiver. */
const nodesBeside = (node: Node, nodes: Nodes) =>
  [findParent(node, nodes), ...findChildren(node.id, nodes)].filter((other) => other !== undefined);

export const findThermostatUI = (zoneNode: Node, nodes: Nodes) =>
  nodesBeside(zoneNode, nodes).find(thermostatUI.isProfile);

export const findBoilerModule = (tuiNode: Node, nodes: Nodes) =>
  nodesBeside(tuiNode, nodes).find(boilerModule.isProfile);
