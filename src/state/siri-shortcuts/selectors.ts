import { getHomeState } from "@/state/homes/feature-selectors";
import type { RootState } from "@/state/root-reducer";

/** The camera that a spoken phrase has asked for, by the id of its product. */
export const getCameraIdToGoLiveWhenAvailable = (state: RootState) =>
  getHomeState(state).siriShortcuts.cameraIdToGoLiveWhenAvailable;
