import { alertsSagas } from "./alerts/workflows";
import { appSettingsSagas } from "./app-settings/workflows";
import { applicationSagas } from "./application/workflows";
import { channelSagas } from "./channel/workflows";
import { networkSagas } from "./network/workflows";
import { nodesSagas } from "./nodes/workflows";
import { persistenceSagas } from "./persistence/workflows";
import { startWatcherLists } from "./workflow-runner";

/** Starts the workflows of every feature. Those further up get each action first. */
export function* root() {
  yield* startWatcherLists([
    alertsSagas,
    applicationSagas,
    appSettingsSagas,
    networkSagas,
    persistenceSagas,
    nodesSagas,
    channelSagas,
  ]);
}
