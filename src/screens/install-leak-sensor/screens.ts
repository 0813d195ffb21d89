import { defineScreens, type ScreenList } from "@/navigation/screen-table";

/** Everything comes with the first page: in the network of a sensor, no more code can be had. */
const loadPages = async () => {
  const [start, connecting, fitting, alerts, errors, changeWifi] = await Promise.all([
    import("./start"),
    import("./connecting"),
    import("./fitting"),
    import("./alerts"),
    import("./errors"),
    import("@/parts/leak-sensor/change-wifi"),
  ]);
  return { ...start, ...connecting, ...fitting, ...alerts, ...errors, ...changeWifi };
};
type Pages = Awaited<ReturnType<typeof loadPages>>;

const pages = {
  installLeakSensor: "InstallLeakSensor",
  installLeakSensorPrivacyPolicy: "PrivacyPolicy",
  installLeakSensorPowerUp: "PowerUp",
  installLeakSensorConnectAccessPoint: "ConnectAccessPoint",
  installLeakSensorConnectWifiIntro: "ConnectWifiIntro",
  installLeakSensorConnectWifi: "ConnectWifi",
  installLeakSensorConnectWifiForm: "ConnectWifiForm",
  installLeakSensorConnectWifiInfo: "ConnectWifiInfo",
  installLeakSensorConnectingComplete: "ConnectComplete",
  installLeakSensorFindMyStopTap: "FindMyStopTap",
  installLeakSensorAttachClip: "AttachClip",
  installLeakSensorFlushToilet: "FlushToilet",
  installLeakSensorClipOnPipe: "ClipOnPipe",
  installLeakSensorNotificationsLeak: "LeakNotifications",
  installLeakSensorNotificationsConstantFlow: "ConstantFlowNotifications",
  installLeakSensorNotificationsDrip: "DripNotifications",
  installLeakSensorNotificationsSetup: "LeakNotificationsSetup",
  installLeakSensorNotificationsLeakDone: "LeakNotificationsDone",
  installLeakSensorComplete: "Complete",
  installLeakSensorErrorSyncUnsuccessful: "SyncUnsuccesful",
  installLeakSensorErrorNoWifi: "NoWifi",
  installLeakSensorErrorCantFindWifi: "CantFindWifi",
  installLeakSensorErrorIncorrectPassword: "IncorrectPassword",
  installLeakSensorErrorAlreadyRegistered: "AlreadyRegistered",
  installLeakSensorChangeWifiIntro: "ChangeWifiIntro",
  installLeakSensorChangeWifiComplete: "ChangeWifiComplete",
} as const satisfies Partial<Record<keyof ScreenList, keyof Pages>>;

/** A link may open the journey, but only at its beginning. */
export default defineScreens(
  Object.fromEntries(
    Object.entries(pages).map(([name, page]) => [
      name,
      { isOpenToLinks: name === "installLeakSensor", load: async () => (await loadPages())[page] },
    ]),
  ),
);
