import { defineScreens } from "@/navigation/screen-table";

const ofJourney = { isOpenToLinks: false };

const adaptors = () => import("./first-adaptors");
const preparation = () => import("./first-preparation");
const closing = () => import("./first-closing");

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

  // The first version
  installTrv: { isOpenToLinks: true, load: async () => (await preparation()).InstallTRV },
  installTrvInTheBox: { ...ofJourney, load: async () => (await preparation()).InTheBox },
  installTrvBeforeYouStart: { ...ofJourney, load: async () => (await preparation()).BeforeYouStart },
  installTrvRemoveOldControl: { ...ofJourney, load: async () => (await preparation()).RemoveOldControl },
  installTrvRemoveOldControlHelp: {
    ...ofJourney,
    load: async () => (await preparation()).RemoveOldControlHelp,
  },
  installTrvValvePinCheck: { ...ofJourney, load: async () => (await preparation()).ValvePinCheck },
  installTrvValvePinCheckMoreInfo: {
    ...ofJourney,
    load: async () => (await preparation()).ValvePinCheckMoreInfo,
  },
  installTrvValvePinCheckStuckHelp: {
    ...ofJourney,
    load: async () => (await preparation()).ValvePinCheckStuckHelp,
  },
  installTrvValveShape: { ...ofJourney, load: async () => (await adaptors()).ValveShape },
  installTrvOtherValveTypes: { ...ofJourney, load: async () => (await adaptors()).OtherValveTypes },
  installTrvAdaptorGuideScrewThread: {
    ...ofJourney,
    load: async () => (await adaptors()).AdaptorGuideScrewThread,
  },
  installTrvAdaptorGuidePosition: { ...ofJourney, load: async () => (await adaptors()).AdaptorGuidePosition },
  installTrvAdaptorGuideFit: { ...ofJourney, load: async () => (await adaptors()).AdaptorGuideFit },
  installTrvAdaptorNotIncluded: { ...ofJourney, load: async () => (await adaptors()).AdaptorNotIncluded },
  installTrvM30AdaptorOverview: { ...ofJourney, load: async () => (await adaptors()).M30AdaptorOverview },
  installTrvAdaptorOverview: { ...ofJourney, load: async () => (await adaptors()).AdaptorOverview },
  installTrvFitM30Adaptor: { ...ofJourney, load: async () => (await adaptors()).FitM30Adaptor },
  installTrvFitM30AdaptorForAngledSlides: {
    ...ofJourney,
    load: async () => (await adaptors()).FitM30AdaptorForAngledSlides,
  },
  installTrvFitM28Adaptor: { ...ofJourney, load: async () => (await adaptors()).FitM28Adaptor },
  installTrvFitRaAdaptor: { ...ofJourney, load: async () => (await adaptors()).FitRaAdaptor },
  installTrvFitCaleffiAdaptor: { ...ofJourney, load: async () => (await adaptors()).FitCaleffiAdaptor },
  installTrvFitGiacominiAdaptor: { ...ofJourney, load: async () => (await adaptors()).FitGiacominiAdaptor },
  installTrvInsertBatteries: { ...ofJourney, load: async () => (await adaptors()).InsertBatteries },
  installTrvFitOntoRadiator: { ...ofJourney, load: async () => (await adaptors()).FitOntoRadiator },
  installTrvCheckTheScreen: { ...ofJourney, load: async () => (await closing()).CheckTheScreen },
  installTrvCheckTheScreenAgain: { ...ofJourney, load: async () => (await closing()).CheckTheScreen },
  installTrvCheckTheScreenResetInstructions: {
    ...ofJourney,
    load: async () => (await closing()).CheckTheScreenResetInstructions,
  },
  installTrvDiscovery: { ...ofJourney, load: async () => (await closing()).Discovery },
  installTrvNoDeviceFound: { ...ofJourney, load: async () => (await closing()).NoDeviceFound },
  installTrvSelectZone: { ...ofJourney, load: async () => (await closing()).SelectZone },
  installTrvEnableHeatOnDemand: { ...ofJourney, load: async () => (await closing()).EnableHeatOnDemand },
  installTrvComplete: { ...ofJourney, load: async () => (await closing()).Complete },
  installTrvCompleteOtherDevices: { ...ofJourney, load: async () => (await closing()).CompleteOtherDevices },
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
});
