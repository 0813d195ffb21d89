/*
 * Ties the name of each screen in the valve set-up to a loader for its component and to a rule for
 * links. The imports stand inside the functions, so the module of a screen is loaded only when its
 * loader runs, and screens that share a module, such as InstallTRV and Wizard, name the same one.
 * The intro alone is wrapped in withWorkflows here. The guided screens are spread in last, so one
 * of them with a name used above would replace that entry.
 */
import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";
import { withWorkflows } from "@/state/install/with-workflows";
import { guidedScreens } from "./guided-screens";

/** A link may open the journey, but only at its beginning. */
const screens = defineScreens({
  installTRVIntro: openToLinks(
    withWorkflows("install-trv", async () => (await import("./start")).InstallTRV),
  ),
  installTRVWizard: closedToLinks(async () => (await import("./start")).Wizard),
  installTRVFitting: closedToLinks(async () => (await import("./fitting")).Fitting),
  installTRVEnterMountingMode: closedToLinks(async () => (await import("./fitting")).EnterMountingMode),
  installTRVMountingModeHelp: closedToLinks(
    async () => (await import("./mounting-mode-help")).MountingModeHelp,
  ),
  installTRVResetRadiatorValveHelp: closedToLinks(
    async () => (await import("./reset-help")).ResetRadiatorValveHelp,
  ),
  installTRVPairingWithHub: closedToLinks(async () => (await import("./pairing-with-hub")).PairingWithHub),
  installTRVHubPairingHelp: closedToLinks(async () => (await import("./hub-pairing-help")).HubPairingHelp),
  installTRVSetValveName: closedToLinks(async () => (await import("./set-valve-name")).SetValveName),
  installTRVSetZone: closedToLinks(async () => (await import("./heating-choices")).SetZone),
  installTRVSetHeatOnDemand: closedToLinks(async () => (await import("./heating-choices")).SetHeatOnDemand),
  installTRVSetValvePosition: closedToLinks(
    async () => (await import("./set-valve-position")).SetValvePosition,
  ),
  installTRVSetGroup: closedToLinks(async () => (await import("./set-group")).SetGroup),
  installTRVConnectedToCorvel: closedToLinks(async () => (await import("./results")).ConnectedToCorvel),
  installTRVCalibration: closedToLinks(async () => (await import("./calibration")).Calibration),
  installTRVCalibrationHelp: closedToLinks(async () => (await import("./calibration")).CalibrationHelp),
  installTRVCalibrationSelect: closedToLinks(
    async () => (await import("./calibration-select")).CalibrationSelect,
  ),
  installTRVCalibrationStart: closedToLinks(async () => (await import("./results")).CalibrationStart),
  ...guidedScreens,
});

export default screens;

/**
 * Merges the props of these screens into the shared ScreenProps. The types are derived from the
 * table, so a screen added there is known here too, without a second list to keep in step.
 */
declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
