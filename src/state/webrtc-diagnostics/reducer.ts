import { createReducer } from "@reduxjs/toolkit";
import { Record as ImmutableRecord } from "immutable";
import type { StreamStatistics } from "@/phone/peer-connection";
import * as actions from "./actions";
import { formatCandidate } from "./format-candidate";
import { PcStatus, SignallingStatus } from "./vocabulary";

/** How the live session of the moment gets on, or how the last one did. */
export const WebrtcDiagnosticsState = ImmutableRecord(
  {
    streamStats: {} as StreamStatistics,
    /** The user wants to see all this. */
    statsVisible: false,
    signallingStatus: SignallingStatus.CLOSED as SignallingStatus,
    pcStatus: PcStatus.CLOSED as PcStatus,
    nativeSignallingState: "",
    nativeIceState: "",
    nativeIceGatheringState: "",
    streamUrl: "",
    localIceCandidates: [] as readonly string[],
    remoteIceCandidates: [] as readonly string[],
    error: "",
  },
  "WebrtcDiagnosticsState",
);
export type WebrtcDiagnostics = ReturnType<typeof WebrtcDiagnosticsState>;

export const initialState = WebrtcDiagnosticsState();

const END_OF_LOCAL = "--- end of local candidates ---";

export const webrtcDiagnostics = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.updateStreamStats, (state, { payload }) => state.set("streamStats", payload.stats))
    .addCase(actions.toggleStats, (state) => state.set("statsVisible", !state.statsVisible))
    .addCase(actions.setSignallingStatus, (state, { payload }) =>
      state.set("signallingStatus", payload.status),
    )
    .addCase(actions.setPeerConnectionStatus, (state, { payload }) => state.set("pcStatus", payload.status))
    .addCase(actions.setNativeSignallingState, (state, { payload }) =>
      state.set("nativeSignallingState", payload.status),
    )
    .addCase(actions.setNativeIceState, (state, { payload }) => state.set("nativeIceState", payload.status))
    .addCase(actions.setNativeIceGatheringState, (state, { payload }) =>
      state.set("nativeIceGatheringState", payload.status),
    )
    .addCase(actions.setError, (state, { payload }) => state.set("error", payload.error))
    .addCase(actions.setStreamUrl, (state, { payload }) => state.set("streamUrl", payload.url))
    .addCase(actions.addLocalIceCandidate, (state, { payload: { candidate } }) => {
      const line = candidate === null ? END_OF_LOCAL : formatCandidate(candidate);
      const told = state.update("localIceCandidates", (lines) => [...lines, line]);
      return candidate === null ? told : told.set("signallingStatus", SignallingStatus.LOCAL_CANDIDATE_SENT);
    })
    .addCase(actions.addRemoteIceCandidate, (state, { payload }) =>
      state
        .update("remoteIceCandidates", (lines) => [...lines, formatCandidate(payload.candidate)])
        .set("signallingStatus", SignallingStatus.REMOTE_CANDIDATE_RECEIVED),
    )
    .addCase(actions.clearDiagnostics, (state) => {
      const { statsVisible, nativeSignallingState, nativeIceState, nativeIceGatheringState } = state;
      return initialState.merge({
        statsVisible,
        nativeSignallingState,
        nativeIceState,
        nativeIceGatheringState,
      });
    });
});
