import { appSettingsSagas } from "./app-settings/workflows";
import { channelSagas } from "./channel/workflows";
import { nodesSagas } from "./nodes/workflows";
import { textSizeSagas } from "./text-size/workflows";

/** The workflows that only a signed-in user needs. Those further up get each action first. */
export const homeWatcherLists = [appSettingsSagas, nodesSagas, channelSagas, textSizeSagas];
