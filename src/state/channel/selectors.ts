import { getRealTimeHubEnabled } from "@/state/feature-flags/selectors";
import type { RootState } from "@/state/root-reducer";

/** Whether changes may go over the channel. */
export const getWebsocketConnected = (state: RootState) =>
  state.channel.isConnected && !state.channel.isDisabled && getRealTimeHubEnabled(state);
/** The name of the latest connection; nothing before the first. */
export const getWebsocketClientId = (state: RootState) => state.channel.clientId;
export const getConnectedHubId = (state: RootState) => state.channel.hubId;
