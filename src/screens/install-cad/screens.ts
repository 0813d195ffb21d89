/*
 * Builds the table that gives each route name of this journey its page component and says whether
 * a link may open it. Every loader goes through the same function, which imports the four page
 * modules together, so the first screen to load brings the rest with it. The type of the finished
 * table is merged into ScreenProps, so that interface follows when a route is added or removed.
 */
import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";
import { withWorkflows } from "@/state/install/with-workflows";

/** Everything comes with the first page: in the network of a bridge, no more code can be had. */
const loadPages = async () => {
  const [start, scan, connecting, outcome] = await Promise.all([
    import("./start"),
    import("./scan"),
    import("./connecting"),
    import("./outcome"),
  ]);
  // With spreads the last one wins, so an export name has to be unique over the four modules or
  // one page would replace another.
  return { ...start, ...scan, ...connecting, ...outcome };
};
type Pages = Awaited<ReturnType<typeof loadPages>>;

/**
 * The name is checked against the exports of the four modules, so renaming a page without changing
 * the table stops at compile time.
 */
const page = <Name extends keyof Pages>(name: Name) => closedToLinks(async () => (await loadPages())[name]);

/** A link may open the journey, but only at its beginning. */
const screens = defineScreens({
  installCADIntro: openToLinks(withWorkflows("install-cad", async () => (await loadPages()).InstallCAD)),
  installCADPrivacyPolicy: page("PrivacyPolicy"),
  installCADPlacement: page("Placement"),
  installCADPower: page("Power"),
  installCADPairing: page("Pairing"),
  installCADConnectToBridge: page("ConnectToBridge"),
  installCADScanWiFiCredentials: page("ScanWifiCredentials"),
  installCADConnectAccessPoint: page("ConnectAccessPoint"),
  installCADSearchingWifiNetworks: page("SearchingWifiNetworks"),
  waitingForCADDeviceInfo: page("WaitingForCADDeviceInfo"),
  installCADConnectWifi: page("ConnectWifi"),
  installCADConnectWifiForm: page("ConnectWifiForm"),
  installCADIncorrectPassword: page("IncorrectPassword"),
  installCADConnectWifiError: page("UnexpectedError"),
  installCADConnectingToWifi: page("ConnectingToWifi"),
  installCADConnectComplete: page("ConnectComplete"),
  installCADSyncUnsuccessful: page("SyncUnsuccessful"),
  installCADAlreadyRegistered: page("AlreadyRegistered"),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
