import { getRealTimeHubEnabled } from "@/state/feature-flags/selectors";
import type { RootState } from "@/state/root-reducer";

/** Whether changes may go over the channel. */
export const getWebsocketConnected = (state: RootState) =>
  state.channel.isConnected && !state.channel.isDisabled && getRealTimeHubEnabled(state);
export const getConnectedHubId = (state: RootState) => state.channel.hubId;
