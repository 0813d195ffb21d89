import { randomUUID } from "node:crypto";
import type { FeatureUpdate, Node } from "@/nodes/types";
import { NAME, PARENT, toAttributes, toReport } from "./attributes";
import { firstValues, toNode } from "./device";
import { toChangeEvent } from "./hub-messages";
import type { HomeAccess } from "./types";

const CREATION_TIME = 300;
const NODE_CLASS = /\/node\.class\.([\w.]+)\.json#$/;

export interface NodeRequest {
  /** The same request again makes no second node. */
  requestId: string;
  nodeType: string;
  updates: FeatureUpdate[];
  /** How long it takes until the node is there, in milliseconds. */
  creationTime?: number;
}

interface CreationOutcome {
  creationStatus: "SUCCEEDED" | "FAILED";
  errorText?: string;
  caretakerId?: string;
}

/** Creates the nodes that apps ask the hubs for, as things that exist only in the home's logic. */
export function nodeCreator({ graph }: Pick<HomeAccess, "graph">) {
  const outcomes = new Map<string, CreationOutcome>();

  function create(hub: Node, request: NodeRequest): CreationOutcome {
    const { nodeType, updates, creationTime = CREATION_TIME } = request;
    const [, nodeClass] = NODE_CLASS.exec(nodeType) ?? [];
    if (!nodeClass) return { creationStatus: "FAILED", errorText: `There are no nodes of type ${nodeType}` };
    const attributes = toAttributes(updates);
    const id = randomUUID();
    const parentNodeId = attributes[PARENT] ? String(attributes[PARENT]) : undefined;
    const device = { id, nodeClass, parentNodeId, name: String(attributes[NAME] ?? ""), attributes };
    const values = toReport(firstValues(device));
    // Fails now for a value that the hub couldn't report later.
    for (const value of values) toChangeEvent(value);
    setTimeout(() => {
      graph.add(toNode(device, hub.homeId ?? "", hub.id));
      graph.report(id, values);
    }, creationTime);
    return { creationStatus: "SUCCEEDED", caretakerId: id };
  }

  return (hub: Node, request: NodeRequest): CreationOutcome => {
    const outcome = outcomes.get(request.requestId) ?? create(hub, request);
    outcomes.set(request.requestId, outcome);
    return outcome;
  };
}
