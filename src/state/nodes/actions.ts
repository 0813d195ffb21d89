import { createAction, type UnknownAction } from "@reduxjs/toolkit";

/** The current home's nodes have changed, and with them its products and devices. Workflows are to hear of it. */
export const nodesChanged = createAction("corvel/nodes/NODES_CHANGED");

export interface CreationRequest {
  /** The reference that the creation has given. */
  id: string;
  /** Where it was asked for, if the user may look at another home by now. */
  homeId?: string;
  /** Dispatched once the node exists. Only a function hears of a failure. */
  nextAction: UnknownAction | ((outcome: { nodeId: string } | Error) => UnknownAction);
}

/** Asks to be told when a new node exists. */
export const pollNodeExists = createAction<CreationRequest>("corvel/mordell/POLL_NODE_EXISTS");

/** The platform has begun to create a node, known by the reference. */
export const nodeRequested = createAction<string>("corvel/nodes/NODE_REQUESTED");
