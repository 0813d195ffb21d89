import { deviceManagementEncoders, encodeDelete, nodeToFeatureAttributeList } from "@/nodes/encoders";
import type { FeatureUpdate, NewNode, Node } from "@/nodes/types";
import { connection } from "./connection";

// Each operation resolves once the hub has accepted the request, and fails in every other case. The error says with
// `alertRequested` when the user has been told already.

export const sendNodeUpdate = (node: Node, updates: readonly FeatureUpdate[]): Promise<void> =>
  connection.updateNode(node, updates);

/** A hub lets a node go whose life cycle has ended. */
export const sendNodeDeletion = (node: Node): Promise<void> => connection.updateNode(node, [encodeDelete()]);

/** Gives the id of the new node, which is there a moment later. */
export function sendNodeCreation({ nodeType, name, parentNodeId, features }: NewNode): Promise<string> {
  const given = nodeToFeatureAttributeList({ features });
  // The request has no other place for these two.
  const described = [
    ...(name ? [deviceManagementEncoders.deviceName(name)] : []),
    ...(parentNodeId ? [deviceManagementEncoders.parentNodeId(parentNodeId)] : []),
  ].filter(({ attribute }) => !features?.device_management_v1?.[attribute]);
  return connection.createNode(nodeType, [...given, ...described]);
}
