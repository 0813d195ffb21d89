/*
 * Builds the table of screens for one set-up journey and joins it to the app's shared screen
 * types. Opening a screen runs its loader, which fetches the page modules of the whole journey
 * together and then picks one component by its export name. The first screen also goes through
 * withWorkflows and is open to links; the others are closed to them.
 */
import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";
import { withWorkflows } from "@/state/install/with-workflows";

/** Everything comes with the first page: in the network of a sensor, no more code can be had. */
const loadPages = async () => {
  // Promise.all starts the six imports at once and rejects if one fails, so a page comes with all
  // the others or not at all. Results are matched by position: keep the names in the order of the
  // imports.
  const [start, connecting, fitting, alerts, errors, changeWifi] = await Promise.all([
    import("./start"),
    import("./connecting"),
    import("./fitting"),
    import("./alerts"),
    import("./errors"),
    import("@/parts/leak-sensor/change-wifi"),
  ]);
  // Where two modules export the same name, the later spread wins, so page names must be unique
  // across the six.
  return { ...start, ...connecting, ...fitting, ...alerts, ...errors, ...changeWifi };
};
/**
 * Derived from what loadPages returns, so renaming an exported page makes its row below fail to
 * compile.
 */
type Pages = Awaited<ReturnType<typeof loadPages>>;

/**
 * The loader runs loadPages anew for each screen, but modules that are already loaded are reused,
 * so only the merged object is built again.
 */
const page = <Name extends keyof Pages>(name: Name) => closedToLinks(async () => (await loadPages())[name]);

/** A link may open the journey, but only at its beginning. */
const screens = defineScreens({
  installLeakSensor: openToLinks(
    withWorkflows("install-leak-sensor", async () => (await loadPages()).InstallLeakSensor),
  ),
  installLeakSensorPrivacyPolicy: page("PrivacyPolicy"),
  installLeakSensorPowerUp: page("PowerUp"),
  installLeakSensorConnectAccessPoint: page("ConnectAccessPoint"),
  installLeakSensorConnectWifiIntro: page("ConnectWifiIntro"),
  installLeakSensorConnectWifi: page("ConnectWifi"),
  installLeakSensorConnectWifiForm: page("ConnectWifiForm"),
  installLeakSensorConnectWifiInfo: page("ConnectWifiInfo"),
  installLeakSensorConnectingComplete: page("ConnectComplete"),
  installLeakSensorFindMyStopTap: page("FindMyStopTap"),
  installLeakSensorAttachClip: page("AttachClip"),
  installLeakSensorFlushToilet: page("FlushToilet"),
  installLeakSensorClipOnPipe: page("ClipOnPipe"),
  installLeakSensorNotificationsLeak: page("LeakNotifications"),
  installLeakSensorNotificationsConstantFlow: page("ConstantFlowNotifications"),
  installLeakSensorNotificationsDrip: page("DripNotifications"),
  installLeakSensorNotificationsSetup: page("LeakNotificationsSetup"),
  installLeakSensorNotificationsLeakDone: page("LeakNotificationsDone"),
  installLeakSensorComplete: page("Complete"),
  installLeakSensorErrorSyncUnsuccessful: page("SyncUnsuccesful"),
  installLeakSensorErrorNoWifi: page("NoWifi"),
  installLeakSensorErrorCantFindWifi: page("CantFindWifi"),
  installLeakSensorErrorIncorrectPassword: page("IncorrectPassword"),
  installLeakSensorErrorAlreadyRegistered: page("AlreadyRegistered"),
  installLeakSensorChangeWifiIntro: page("ChangeWifiIntro"),
  installLeakSensorChangeWifiComplete: page("ChangeWifiComplete"),
});

export default screens;

/**
 * Declaration merging adds this table's screens to the shared ScreenProps; a new row above is
 * included without a change here.
 */
declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
