import type { RootState } from "@/state/root-reducer";
import { PLAYING_STATUS } from "./actions";

interface ById {
  /** Of the audio hub. */
  id: string;
}

/** The address of the recording to play. */
export const getData = (state: RootState) => state.audioPlayer.data;

/** The event whose recording is chosen. */
export const getSelectedItem = (state: RootState, { id }: ById) => state.audioHubs[id]?.selectedItem;
export const getPlayingStatus = (state: RootState, { id }: ById) =>
  state.audioHubs[id]?.playingStatus ?? PLAYING_STATUS.STOP;
