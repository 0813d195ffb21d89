import { weakMapMemoize } from "@reduxjs/toolkit";
import { descriptorEncoders } from "../encoders";
import { securityDevice } from "../hub/synthetic-nodes";
import { nodeAndBoundNodes } from "../lookups";
import { descriptorReaders, linksReaders } from "../readers";
import type { Node } from "../types";

type Nodes = readonly Node[];

/** Remembers its answer, since every device of a home asks for the same node. */
const findSecurityDevice = weakMapMemoize((nodes: Nodes) => nodes.find(securityDevice.isProfile));

/** Whether a device belongs to the alarm. */
export function isSecurityLite(nodeId: string, nodes: Nodes): boolean {
  const links = linksReaders.links(findSecurityDevice(nodes)?.featureAttributes) ?? [];
  return links.some(({ boundNode }) => boundNode === nodeId);
}

/** The place that a device guards. */
export const securityZone = ({ featureAttributes }: Node) => descriptorReaders.labels(featureAttributes)?.[0];

export const encodeSecurityZone = (zone: string) => descriptorEncoders.labels([zone]);

/** What a device that can join the alarm tells of it. */
export const decodeSecurityDevice = (node: Node, nodes: Nodes) => ({
  props: { isSecurityLite: isSecurityLite(node.id, nodes) },
  state: { securityZone: securityZone(node) },
});

/** What an item is made of when it tells whether it belongs to the alarm. */
export function nodesOfSecurityDevice(node: Node, nodes: Nodes): string[] {
  const alarm = findSecurityDevice(nodes)?.id;
  return [...new Set([...nodeAndBoundNodes(node), ...(alarm ? [alarm] : [])])];
}
