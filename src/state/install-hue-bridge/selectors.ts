import type { RootState } from "@/state/root-reducer";
import { transientStatuses } from "./actions";

/** The bridge that the journey has made. */
export const getNewBridgeId = (state: RootState) => state.installHueBridge.bridgeId;
export const getHomeOfNewBridge = (state: RootState) => state.installHueBridge.homeId;
/** How it stands, as the journey has to take it. */
export const getBridgeStatus = (state: RootState) => state.installHueBridge.status;
export const getBridgeFailure = (state: RootState) => state.installHueBridge.failure;
export const getIsBridgeBusy = (state: RootState) => transientStatuses.includes(getBridgeStatus(state));
/** Whether the journey still wants it. */
export const getIsBridgeWanted = (state: RootState) => state.installHueBridge.isOpen;
