import { createAction } from "@reduxjs/toolkit";
import type { Secret } from "@/log/secret";

const ofPlayer = (name: string) => `corvel/ui/sensor-logs/audio-player/${name}`;

/** Asks for the address of a recording. The one before is forgotten. */
export const getAudioData = createAction<{ mediaId: string }>(ofPlayer("GET_AUDIO_DATA"));
/** Whoever has the address can hear the recording. */
export const audioDataReceived = createAction<{ data: Secret }>(ofPlayer("AUDIO_DATA_RECEIVED"));
export const clearData = createAction(ofPlayer("CLEAR_DATA"));

/** How the chosen recording stands. */
export const PLAYING_STATUS = { PLAY: "PLAY", PAUSE: "PAUSE", STOP: "STOP" } as const;
export type PlayingStatus = keyof typeof PLAYING_STATUS;

const ofHub = (name: string) => `corvel/quenta/${name}`;

interface ById {
  /** Of the audio hub. */
  id: string;
}

/** Chooses the sound whose recording plays, by the id of its event; without one none is chosen any more. */
export const setSelectedItem = createAction<ById & { event?: string }>(ofHub("SET_SELECTED_ITEM"));
export const setPlayingStatus = createAction<ById & { status: PlayingStatus }>(ofHub("SET_PLAYING_STATUS"));

interface ByMedia extends ById {
  mediaId: string;
}

/** Reports that the hub has taken a sound for another. That can't be taken back, so `flag` changes nothing. */
export const flagQuentaMedia = createAction<ByMedia & { flag: boolean }>(ofHub("FLAG_MEDIA"));
export const flagQuentaMediaComplete = createAction<ByMedia>(ofHub("FLAG_MEDIA_COMPLETE"));
/** Removes a recording together with its event. */
export const deleteQuentaEvent = createAction<ByMedia>(ofHub("DELETE_EVENT"));
export const deleteQuentaEventComplete = createAction<ByMedia>(ofHub("DELETE_EVENT_COMPLETE"));
