import mapKeys from "lodash/mapKeys";
import { call, fork } from "typed-redux-saga";
import { splashGone } from "@/phone/splash";
import { actionsSagas } from "@/state/automations/workflows";
import { nameThingsBy } from "./alerts/attempts";
import { getThingName } from "./alerts/thing-names";
import { trackingSagas } from "./analytics/workflows";
import { appSettingsSagas } from "./app-settings/workflows";
import { onStartup, startUpSagas } from "./application/start-up-workflows";
import { newActionHomeSagas } from "./automations/home-watcher";
import { cameraHomeSagas } from "./cameras/home-watcher";
import { runChannel } from "./channel/workflows";
import { cookiesSagas } from "./cookies/workflows";
import { dashboardSagas } from "./dashboard/workflows";
import { devicesSagas } from "./devices/workflows";
import { runFeatureWorkflows, serveOnDemand, type WorkflowsOnDemand } from "./feature-workflows";
import { firmwareSagas } from "./firmware-update/home-watcher";
import { geolocationHomeSagas } from "./geolocation/home-watcher";
import { heatingAlertHomeSagas } from "./heating-alerts/home-watcher";
import { switchHomeSagas } from "./homes/switch-workflow";
import { movingHomeSagas } from "./hub-migration/home-watcher";
import { newLightsSagas } from "./install-hue-bridge/home-watcher";
import { unfinishedUpgradeSagas } from "./install-qpx-upgrade/home-watcher";
import { dripCheckSagas } from "./leak-sensor/home-watcher";
import { watchFront } from "./nodes/poll-workflows";
import { holdNodes, nodesSagas } from "./nodes/workflows";
import { arrivalHomeSagas } from "./people/home-watcher";
import { permissionsSagas } from "./permissions/workflows";
import { pinLockSagas, pinSagas } from "./pin/workflows";
import { productReadSagas } from "./products/workflows";
import { pushNotificationSagas } from "./push-notifications/workflows";
import { chosenTipsHomeSagas } from "./schedule-assist/home-watcher";
import { securitySagas } from "./security/workflows";
import { holdSession } from "./session-start";
import { siriShortcutsHomeSagas } from "./siri-shortcuts/home-watcher";
import { textSizeSagas } from "./text-size/workflows";
import { valveFlagsSagas } from "./valves/home-watcher";
import { weatherHomeSagas } from "./weather/move-watcher";
import { keepRunning } from "./workflow-runner";

/**
 * What must hear the home, the phone or its notifications from the start, and what is too small for a file of its own.
 * No two lists answer the same action, so their order is free.
 */
const homeWatcherLists = [
  trackingSagas,
  actionsSagas,
  appSettingsSagas,
  startUpSagas,
  cookiesSagas,
  switchHomeSagas,
  permissionsSagas,
  pinSagas,
  pinLockSagas,
  pushNotificationSagas,
  nodesSagas,
  dashboardSagas,
  devicesSagas,
  firmwareSagas,
  movingHomeSagas,
  productReadSagas,
  securitySagas,
  textSizeSagas,
  geolocationHomeSagas,
  weatherHomeSagas,
  valveFlagsSagas,
  heatingAlertHomeSagas,
  cameraHomeSagas,
  newLightsSagas,
  unfinishedUpgradeSagas,
  dripCheckSagas,
  arrivalHomeSagas,
  siriShortcutsHomeSagas,
  chosenTipsHomeSagas,
  newActionHomeSagas,
];

/** Each feature says in its own folder which actions bring its workflows. */
const onDemand = mapKeys(
  import.meta.glob<WorkflowsOnDemand>("./*/on-demand.ts", { eager: true, import: "default" }),
  (_, path) => path.split("/").at(-2),
);

/** These ask the services for the home's data, so they start last. */
const homeReaders = [holdNodes, watchFront, runChannel];

/** Lasts as long as the session. */
export function* runSession(isFreshSignIn: boolean) {
  nameThingsBy(getThingName);
  const watchers = [...homeWatcherLists.flat(), runFeatureWorkflows, serveOnDemand(onDemand), holdSession];
  for (const watcher of watchers) yield* fork(keepRunning, watcher);
  // The last known home is drawn before the phone gets busy with requests.
  yield* call(splashGone);
  for (const reader of homeReaders) yield* fork(keepRunning, reader);
  yield* call(onStartup, isFreshSignIn);
}
