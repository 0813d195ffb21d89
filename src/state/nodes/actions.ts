import { createAction } from "@reduxjs/toolkit";

/** The current home's nodes have changed, and its products and devices are to follow. */
export const nodesChanged = createAction("corvel/nodes/NODES_CHANGED");
