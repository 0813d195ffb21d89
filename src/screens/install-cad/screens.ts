import { defineScreens, type ScreenList } from "@/navigation/screen-table";

/** Everything comes with the first page: in the network of a bridge, no more code can be had. */
const loadPages = async () => {
  const [start, scan, connecting, outcome] = await Promise.all([
    import("./start"),
    import("./scan"),
    import("./connecting"),
    import("./outcome"),
  ]);
  return { ...start, ...scan, ...connecting, ...outcome };
};
type Pages = Awaited<ReturnType<typeof loadPages>>;

const pages = {
  installCADIntro: "InstallCAD",
  installCADPrivacyPolicy: "PrivacyPolicy",
  installCADPlacement: "Placement",
  installCADPower: "Power",
  installCADPairing: "Pairing",
  installCADConnectToBridge: "ConnectToBridge",
  installCADScanWiFiCredentials: "ScanWifiCredentials",
  installCADConnectAccessPoint: "ConnectAccessPoint",
  installCADSearchingWifiNetworks: "SearchingWifiNetworks",
  waitingForCADDeviceInfo: "WaitingForCADDeviceInfo",
  installCADConnectWifi: "ConnectWifi",
  installCADConnectWifiForm: "ConnectWifiForm",
  installCADIncorrectPassword: "IncorrectPassword",
  installCADConnectWifiError: "UnexpectedError",
  installCADConnectingToWifi: "ConnectingToWifi",
  installCADConnectComplete: "ConnectComplete",
  installCADSyncUnsuccessful: "SyncUnsuccessful",
  installCADAlreadyRegistered: "AlreadyRegistered",
} as const satisfies Partial<Record<keyof ScreenList, keyof Pages>>;

/** A link may open the journey, but only at its beginning. */
export default defineScreens(
  Object.fromEntries(
    Object.entries(pages).map(([name, page]) => [
      name,
      { isOpenToLinks: name === "installCADIntro", load: async () => (await loadPages())[page] },
    ]),
  ),
);
