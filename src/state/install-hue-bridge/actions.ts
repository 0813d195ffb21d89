import { createAction } from "@reduxjs/toolkit";
import type { DeviceItem } from "@/nodes/types";
import type { SearchFailure } from "@/state/install-devices/actions";

const AGAIN = "_AGAIN";

/** How far the link to a light bridge has come. */
export const hueBridgeStatuses = {
  SEARCHING: "SEARCHING",
  NOT_FOUND: "NOT_FOUND",
  /** It was found, and nobody has tried to pair with it yet. */
  NOT_AUTHENTICATED: "NOT_AUTHENTICATED",
  /** Somebody has tried. The hub doesn't know this status. */
  NOT_AUTHENTICATED_AGAIN: `NOT_AUTHENTICATED${AGAIN}`,
  RETRY: "RETRY",
  /** It waits for its button to be pressed. */
  AUTHENTICATION_REQUIRED: "AUTHENTICATION_REQUIRED",
  AUTHENTICATED: "AUTHENTICATED",
} as const;
export type HueBridgeStatus = keyof typeof hueBridgeStatuses;

/** In which something is still under way. */
export const transientStatuses: readonly string[] = [
  hueBridgeStatuses.RETRY,
  hueBridgeStatuses.SEARCHING,
  hueBridgeStatuses.AUTHENTICATION_REQUIRED,
];

const named = (name: string) => `corvel/installHueBridge/${name}`;

interface ByBridge {
  bridgeId: string;
}
interface ByHome {
  /** The home that has asked for the bridge. */
  homeId: string;
}

/** Has the hub look for a bridge for the first time. */
export const createBridge = createAction(named("CREATE_BRIDGE"));
/** The bridge has come, or never will if it has no id. The user may have left meanwhile, even to another home. */
export const bridgeMade = createAction<Partial<ByBridge> & ByHome>(named("BRIDGE_MADE"));
/** Follows the bridge until it is linked or can't be. Without an id it was never made. */
export const pollBridgeStatus = createAction<Partial<ByBridge & ByHome>>(named("POLL_BRIDGE_STATUS"));
export const searchForBridge = createAction<ByBridge>(named("SEARCH_FOR_BRIDGE"));
export const pairWithBridge = createAction<ByBridge>(named("PAIR_WITH_BRIDGE"));
export const saveBridgeDevice = createAction<Pick<DeviceItem, "id" | "props">>(named("SAVE_BRIDGE_DEVICE"));
/** What was under way has failed, for a reason that isn't the bridge's, or takes too long. */
export const bridgeFailed = createAction<SearchFailure | undefined>(named("BRIDGE_FAILED"));
export const addChildrenToDashboard = createAction<{ parent: string }>(named("ADD_CHILDREN_TO_DASHBOARD"));
/** The journey has ended. Whoever quits it wants no bridge, be it linked by now. */
export const leaveHueBridge = createAction<{ isQuit: boolean }>(named("LEAVE"));
/** The bridge is no longer the journey's, which has removed it or leaves it to the home. */
export const forgetBridge = createAction(named("FORGET_BRIDGE"));
