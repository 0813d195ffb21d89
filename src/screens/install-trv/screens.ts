import { defineScreens } from "@/navigation/screen-table";
import { firstScreens } from "./first-screens";

const ofJourney = { isOpenToLinks: false };

/** A link may open the journey, but only at its beginning. */
export default defineScreens({
  installTRVIntro: { isOpenToLinks: true, load: async () => (await import("./start")).InstallTRV },
  installTRVWizard: { ...ofJourney, load: async () => (await import("./start")).Wizard },
  installTRVFitting: { ...ofJourney, load: async () => (await import("./fitting")).Fitting },
  installTRVEnterMountingMode: {
    ...ofJourney,
    load: async () => (await import("./fitting")).EnterMountingMode,
  },
  installTRVMountingModeHelp: {
    ...ofJourney,
    load: async () => (await import("./mounting-mode-help")).MountingModeHelp,
  },
  installTRVResetRadiatorValveHelp: {
    ...ofJourney,
    load: async () => (await import("./reset-help")).ResetRadiatorValveHelp,
  },
  installTRVPairingWithHub: {
    ...ofJourney,
    load: async () => (await import("./pairing-with-hub")).PairingWithHub,
  },
  installTRVHubPairingHelp: {
    ...ofJourney,
    load: async () => (await import("./hub-pairing-help")).HubPairingHelp,
  },
  installTRVSetValveName: { ...ofJourney, load: async () => (await import("./set-valve-name")).SetValveName },
  installTRVSetZone: { ...ofJourney, load: async () => (await import("./heating-choices")).SetZone },
  installTRVSetHeatOnDemand: {
    ...ofJourney,
    load: async () => (await import("./heating-choices")).SetHeatOnDemand,
  },
  installTRVSetValvePosition: {
    ...ofJourney,
    load: async () => (await import("./set-valve-position")).SetValvePosition,
  },
  installTRVSetGroup: { ...ofJourney, load: async () => (await import("./set-group")).SetGroup },
  installTRVConnectedToCorvel: {
    ...ofJourney,
    load: async () => (await import("./results")).ConnectedToCorvel,
  },
  installTRVCalibration: { ...ofJourney, load: async () => (await import("./calibration")).Calibration },
  installTRVCalibrationHelp: {
    ...ofJourney,
    load: async () => (await import("./calibration")).CalibrationHelp,
  },
  installTRVCalibrationSelect: {
    ...ofJourney,
    load: async () => (await import("./calibration-select")).CalibrationSelect,
  },
  installTRVCalibrationStart: {
    ...ofJourney,
    load: async () => (await import("./results")).CalibrationStart,
  },
  ...firstScreens,
});
