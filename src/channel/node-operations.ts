import type { FeatureUpdate, Node } from "@/nodes/types";
import { connection } from "./connection";

/**
 * Changes a node over the channel. Resolves once the hub has accepted the change, and fails in every other case; the
 * error says with `alertRequested` when the user has been told already.
 */
export const sendNodeUpdate = (node: Node, updates: FeatureUpdate[]): Promise<void> =>
  connection.updateNode(node, updates);
