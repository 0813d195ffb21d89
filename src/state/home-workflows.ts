import { appSettingsSagas } from "./app-settings/workflows";
import { secondFactorSagas } from "./application/second-factor-workflows";
import { channelSagas } from "./channel/workflows";
import { homesSagas } from "./homes/workflows";
import { nodesSagas } from "./nodes/workflows";
import { permissionsSagas } from "./permissions/workflows";
import { textSizeSagas } from "./text-size/workflows";
import { userSagas } from "./user/workflows";

/** The workflows that only a signed-in user needs. Those further up get each action first. */
export const homeWatcherLists = [
  appSettingsSagas,
  secondFactorSagas,
  homesSagas,
  permissionsSagas,
  nodesSagas,
  channelSagas,
  textSizeSagas,
  userSagas,
];
