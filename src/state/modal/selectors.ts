import type { RootState } from "@/state/root-reducer";
import { initialState } from "./reducer";

const getModal = (state: RootState) => state.modal ?? initialState;

export const getIsCamerasModalShown = (state: RootState) => getModal(state).isCamerasModalShown;
export const getIsNotificationOverlayVisible = (state: RootState) =>
  getModal(state).isNotificationOverlayVisible;
