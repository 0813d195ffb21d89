import { getConfig } from "@/state/config/selectors";
import type { RootState } from "@/state/root-reducer";
import { initialState, type WebrtcDiagnostics } from "./reducer";

export const getState = ({ webrtcDiagnostics = initialState }: Partial<RootState>) => webrtcDiagnostics;

const read =
  <Name extends keyof ReturnType<WebrtcDiagnostics["toObject"]>>(name: Name) =>
  (state: RootState) =>
    getState(state)[name];

export const diagnosticsEnabled = (state: RootState) =>
  getConfig(state, "features:cameraWebrtcDiagnostics") === true;
export const getStreamStats = read("streamStats");
export const getSignallingStatus = read("signallingStatus");
export const getPeerConnectionStatus = read("pcStatus");
export const getNativeSignallingState = read("nativeSignallingState");
export const getNativeIceState = read("nativeIceState");
export const getNativeIceGatheringState = read("nativeIceGatheringState");
export const getLocalIceCandidates = read("localIceCandidates");
export const getRemoteIceCandidates = read("remoteIceCandidates");
export const getStreamUrl = read("streamUrl");
export const getError = read("error");
export const areStatsVisible = read("statsVisible");
/** Whether the diagnostics lie over the live picture. */
export const showDiagnostics = (state: RootState) => diagnosticsEnabled(state) && areStatsVisible(state);
