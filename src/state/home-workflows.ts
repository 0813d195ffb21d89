import { call, fork } from "typed-redux-saga";
import { splashGone } from "@/phone/splash";
import { actionsSagas } from "@/state/automations/workflows";
import { nameThingsBy } from "./alerts/attempts";
import { getThingName } from "./alerts/thing-names";
import { trackingSagas } from "./analytics/workflows";
import { appSettingsSagas } from "./app-settings/workflows";
import { onStartup, startUpSagas } from "./application/start-up-workflows";
import { runChannel } from "./channel/workflows";
import { cookiesSagas } from "./cookies/workflows";
import { dashboardSagas } from "./dashboard/workflows";
import { devicesSagas } from "./devices/workflows";
import { runFeatureWorkflows, serveOnDemand, type WorkflowsOnDemand } from "./feature-workflows";
import { switchHomeSagas } from "./homes/switch-workflow";
import { watchFront } from "./nodes/poll-workflows";
import { holdNodes, nodesSagas } from "./nodes/workflows";
import { permissionsSagas } from "./permissions/workflows";
import { pinLockSagas, pinSagas } from "./pin/workflows";
import { productReadSagas } from "./products/workflows";
import { pushNotificationSagas } from "./push-notifications/workflows";
import { securitySagas } from "./security/workflows";
import { holdSession } from "./session-start";
import { textSizeSagas } from "./text-size/workflows";
import { keepRunning, type Watcher } from "./workflow-runner";

/** The features that every session needs whole from the start. */
const homeFeatures = [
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
  productReadSagas,
  securitySagas,
  textSizeSagas,
];

/** Of all others, each has in its own folder what must hear the home from the start. */
const homeWatchers = Object.values(
  import.meta.glob<readonly Watcher[]>("./*/home-watcher.ts", { eager: true, import: "default" }),
);

/** And says there which actions bring the rest of its workflows. */
const onDemand = Object.values(
  import.meta.glob<WorkflowsOnDemand>("./*/on-demand.ts", { eager: true, import: "default" }),
);

/** These ask the services for the home's data, so they start last. */
const homeReaders = [holdNodes, watchFront, runChannel];

/** Lasts as long as the session. */
export function* runSession(isFreshSignIn: boolean) {
  nameThingsBy(getThingName);
  // No two lists answer the same action, so their order is free.
  const lists = [...homeFeatures, ...homeWatchers];
  const watchers = [...lists.flat(), runFeatureWorkflows, serveOnDemand(onDemand), holdSession];
  for (const watcher of watchers) yield* fork(keepRunning, watcher);
  // The last known home is drawn before the phone gets busy with requests.
  yield* call(splashGone);
  for (const reader of homeReaders) yield* fork(keepRunning, reader);
  yield* call(onStartup, isFreshSignIn);
}
