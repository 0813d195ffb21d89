import type { Node } from "@/nodes/types";
import type { ReportedChange } from "./node-changes";

/** What the channel runs for, and what it needs of the app around it. */
export interface ChannelConfig {
  hubNode: Node;
  homeId: string;
  /** The simulated home's broker is reached without encryption. */
  isLocal: boolean;
  getNodes(): readonly Node[];
  /** The time of the newest change that the app knows of. */
  getLastChange(): number;
  updateCachedData(changes: readonly ReportedChange[]): void;
  /** Called a moment after nodes have changed. */
  nodesChanged(): void;
  /** Takes what no longer exists off the dashboard. */
  removeProducts(ids: string[]): void;
  /** Whether the platform says so. */
  isHubAway(): Promise<boolean>;
  /** Reads the nodes over HTTP, since the channel has given up. */
  refreshNodes(): void;
  alertFailedRequest(): void;
  reportStatus(status: ChannelStatus): void;
}

export interface ChannelStatus {
  /** The hub has been heard on the connection that stands. */
  isConnected: boolean;
  /** The channel has given up. */
  isDisabled: boolean;
  /** The connection stands, but the hub behind it is silent. */
  isOffline: boolean;
  /** The name of the latest connection at the broker. */
  clientId?: string;
  hubId?: string;
}

export const INITIAL_STATUS: ChannelStatus = { isConnected: false, isDisabled: false, isOffline: false };
