import { createAction } from "@reduxjs/toolkit";
import type { StreamStatistics } from "@/phone/peer-connection";
import type { PcStatus, SignallingStatus } from "./vocabulary";

const PREFIX = "corvel/webrtc-diagnostics";

export const updateStreamStats = createAction<{ stats: StreamStatistics }>(`${PREFIX}/UPDATE_STREAM_STATS`);
export const toggleStats = createAction(`${PREFIX}/TOGGLE_STATS`);
export const setSignallingStatus = createAction<{ status: SignallingStatus }>(
  `${PREFIX}/SET_SIGNALLING_STATUS`,
);
export const setPeerConnectionStatus = createAction<{ status: PcStatus }>(
  `${PREFIX}/SET_PEER_CONNECTION_STATUS`,
);
// What the phone itself says of the connection.
export const setNativeSignallingState = createAction<{ status: string }>(
  `${PREFIX}/SET_NATIVE_SIGNALLING_STATE`,
);
export const setNativeIceState = createAction<{ status: string }>(`${PREFIX}/SET_NATIVE_ICE_STATE`);
export const setNativeIceGatheringState = createAction<{ status: string }>(
  `${PREFIX}/SET_NATIVE_ICE_GATHERING_STATE`,
);
/** Why the session has ended. */
export const setError = createAction<{ error: string }>(`${PREFIX}/REPORT_ERROR`);
export const setStreamUrl = createAction<{ url: string }>(`${PREFIX}/SET_STREAM_URL`);
/** Null once the phone has found all its ways to the camera. */
export const addLocalIceCandidate = createAction<{ candidate: string | null }>(
  `${PREFIX}/ADD_LOCAL_ICE_CANDIDATE`,
);
export const addRemoteIceCandidate = createAction<{ candidate: string }>(
  `${PREFIX}/ADD_REMOTE_ICE_CANDIDATE`,
);
export const clearDiagnostics = createAction(`${PREFIX}/CLEAR_DIAGNOSTICS`);
