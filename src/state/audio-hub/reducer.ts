import { createReducer } from "@reduxjs/toolkit";
import type { Secret } from "@/log/secret";
import * as actions from "./actions";

interface AudioPlayer {
  /** The address of the recording to play. */
  data: Secret | null;
}

const initialState: AudioPlayer = { data: null };

export const audioPlayer = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.getAudioData, () => initialState)
    .addCase(actions.audioDataReceived, (_, { payload }) => ({ data: payload.data }))
    .addCase(actions.clearData, () => initialState);
});

interface AudioHub {
  /** The event whose recording is chosen. */
  selectedItem?: string;
  playingStatus: actions.PlayingStatus;
}

const stopped: AudioHub = { playingStatus: actions.PLAYING_STATUS.STOP };

/** What the log of each audio hub plays, by the ids of the hubs. */
export const audioHubs = createReducer<Record<string, AudioHub>>({}, (builder) => {
  builder
    .addCase(actions.setSelectedItem, (hubs, { payload: { id, event } }) => {
      hubs[id] = { ...(hubs[id] ?? stopped), selectedItem: event };
    })
    .addCase(actions.setPlayingStatus, (hubs, { payload: { id, status } }) => {
      hubs[id] = { ...hubs[id], playingStatus: status };
    });
});
