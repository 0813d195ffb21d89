import { createAction } from "@reduxjs/toolkit";
import type { AccountData } from "@/api/account-data";
import type { DeviceItem, Node, ProductItem } from "@/nodes/types";

/** What the nodes told of a product when a read of it by itself began: its own node, and all of them together. */
export interface ToldBefore {
  node?: Node;
  told?: ProductItem;
}

/** A product that was read apart from the nodes. */
export interface ProductRead extends ToldBefore {
  product: ProductItem;
}

/** What a read has brought. Each slice takes only its own. */
export interface NodeResult {
  products?: ProductItem[];
  /** Those of the platform's own list that tell something else than the nodes. Without it, all do. */
  news?: ProductRead[];
  devices?: DeviceItem[];
  /** When the products were read over HTTP. */
  loadedAt?: number;
  /** When the read of the home's nodes began that has brought them. */
  readAt?: number;
  /** The home that the result was asked for. */
  homeId?: string;
  actions?: AccountData["actions"];
  homes?: AccountData["homes"];
  userData?: Pick<AccountData, "user" | "media" | "alerts">;
  security?: Record<string, unknown>;
}

export const dateTimeInterval = createAction<number>("corvel/hub/DATE_TIME_INTERVAL");
/** Between these two, the home is read every minute. */
export const pollApiStart = createAction("corvel/hub/POLL_API_START");
export const pollApiStop = createAction("corvel/hub/POLL_API_STOP");
/** Asks for a refresh when the products were read some time ago. */
export const pollNodesUpdate = createAction("corvel/poll-nodes/UPDATE");
/** Asks for one refresh cycle over HTTP; `refreshedNodes` ends it, successful or not. */
export const refreshNodes = createAction("corvel/hub/REFRESH_NODES");
export const dashboardPullToRefresh = createAction("corvel/hub/DASHBOARD_PULL_TO_REFRESH");
export const refreshedNodes = createAction("corvel/hub/REFRESHED_NODES");
/** The user has been told that the home can't be read. */
export const failedRefreshTold = createAction("corvel/hub/FAILED_REFRESH_TOLD");
export const receiveNodesSuccess = createAction<NodeResult>("corvel/hub/RECEIVE_NODES_SUCCESS");
export const receiveNodesFailure = createAction<unknown>("corvel/hub/RECEIVE_NODES_FAILURE");
/** The home's nodes have arrived or changed: a sign for whoever waits for that, with the products and devices of them. */
export const receiveNodesData = createAction<NodeResult>("corvel/hub/RECEIVE_NODES_DATA");
