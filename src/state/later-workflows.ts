import { select } from "typed-redux-saga";
import { connectRemoteClients } from "@/log/remote-clients";
import { registerTrackers } from "./analytics/middleware";
import { trackerTables } from "./analytics/trackers";
import { linkSagas } from "./application/link-workflows";
import { authenticationSagas } from "./authentication/workflows";
import { getConfig } from "./config/selectors";
import { phoneCountrySaga } from "./config/workflows";
import { demoModeSagas, startDemoModeSaga } from "./demo-mode/workflows";
import { serviceOutageSagas } from "./service-outage/workflows";
import { widgetSignOutSagas } from "./widgets/sign-out-watcher";

/** Workflows that nobody needs before the first screen shows, whether a user is signed in or not. */
export const laterWatcherLists = [
  authenticationSagas,
  demoModeSagas,
  linkSagas,
  serviceOutageSagas,
  [phoneCountrySaga],
  widgetSignOutSagas,
];

export { startDemoModeSaga };

/** Connects reports and analytics to their services, and sends what has waited for that. */
export function* connectReports() {
  registerTrackers(trackerTables);
  const crashReports = yield* select(getConfig, "crashReportUrl");
  const analytics = yield* select(getConfig, "analyticsUrl");
  connectRemoteClients({ crashReports, analytics } as Parameters<typeof connectRemoteClients>[0]);
}
