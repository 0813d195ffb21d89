import type { RootState } from "@/state/root-reducer";

export const FLAGS = {
  RealTimeHubEnabled: "RealTimeHubEnabled",
} as const;

export const getFlags = (state: RootState) => state.featureFlags;
/** Whether changes and reports may go over the real-time channel. */
export const getRealTimeHubEnabled = (state: RootState) => Boolean(getFlags(state)[FLAGS.RealTimeHubEnabled]);
