/*
 * Ties each screen name to a loader that imports a module on demand and picks one component from
 * it. The pages come from three modules, so a screen brings in the code of its whole group. Names
 * and components don't match one to one: CheckTheScreen stands under two names.
 */
import { defineScreens, type ScreenLoader } from "@/navigation/screen-table";

/**
 * Functions rather than promises, so nothing is imported before a screen asks for it. Repeated
 * imports give the same module: after installTrvValveShape has loaded first-adaptors,
 * installTrvFitRaAdaptor takes its component from the module that is already there.
 */
const preparation = () => import("./first-preparation");
const adaptors = () => import("./first-adaptors");
const closing = () => import("./first-closing");

/**
 * Keeps a screen closed to links. Several of these pages lean on state from earlier steps, such as
 * the adaptor or the newly installed valves, which a direct entry wouldn't have set. installTrv is
 * written out in full below because it is the one entry that is open to links.
 */
const page = (load: ScreenLoader) => ({ isOpenToLinks: false, load });

/** The pages of the first version of the set-up. */
export const firstScreens = defineScreens({
  installTrv: { isOpenToLinks: true, load: async () => (await preparation()).InstallTRV },
  installTrvInTheBox: page(async () => (await preparation()).InTheBox),
  installTrvBeforeYouStart: page(async () => (await preparation()).BeforeYouStart),
  installTrvRemoveOldControl: page(async () => (await preparation()).RemoveOldControl),
  installTrvRemoveOldControlHelp: page(async () => (await preparation()).RemoveOldControlHelp),
  installTrvValvePinCheck: page(async () => (await preparation()).ValvePinCheck),
  installTrvValvePinCheckMoreInfo: page(async () => (await preparation()).ValvePinCheckMoreInfo),
  installTrvValvePinCheckStuckHelp: page(async () => (await preparation()).ValvePinCheckStuckHelp),
  installTrvValveShape: page(async () => (await adaptors()).ValveShape),
  installTrvOtherValveTypes: page(async () => (await adaptors()).OtherValveTypes),
  installTrvAdaptorGuideScrewThread: page(async () => (await adaptors()).AdaptorGuideScrewThread),
  installTrvAdaptorGuidePosition: page(async () => (await adaptors()).AdaptorGuidePosition),
  installTrvAdaptorGuideFit: page(async () => (await adaptors()).AdaptorGuideFit),
  installTrvAdaptorNotIncluded: page(async () => (await adaptors()).AdaptorNotIncluded),
  installTrvM30AdaptorOverview: page(async () => (await adaptors()).M30AdaptorOverview),
  installTrvAdaptorOverview: page(async () => (await adaptors()).AdaptorOverview),
  installTrvFitM30Adaptor: page(async () => (await adaptors()).FitM30Adaptor),
  installTrvFitM30AdaptorForAngledSlides: page(async () => (await adaptors()).FitM30AdaptorForAngledSlides),
  installTrvFitM28Adaptor: page(async () => (await adaptors()).FitM28Adaptor),
  installTrvFitRaAdaptor: page(async () => (await adaptors()).FitRaAdaptor),
  installTrvFitCaleffiAdaptor: page(async () => (await adaptors()).FitCaleffiAdaptor),
  installTrvFitGiacominiAdaptor: page(async () => (await adaptors()).FitGiacominiAdaptor),
  installTrvInsertBatteries: page(async () => (await adaptors()).InsertBatteries),
  installTrvFitOntoRadiator: page(async () => (await adaptors()).FitOntoRadiator),
  installTrvCheckTheScreen: page(async () => (await closing()).CheckTheScreen),
  installTrvCheckTheScreenAgain: page(async () => (await closing()).CheckTheScreen),
  installTrvCheckTheScreenResetInstructions: page(
    async () => (await closing()).CheckTheScreenResetInstructions,
  ),
  installTrvDiscovery: page(async () => (await closing()).Discovery),
  installTrvNoDeviceFound: page(async () => (await closing()).NoDeviceFound),
  installTrvSelectZone: page(async () => (await closing()).SelectZone),
  installTrvEnableHeatOnDemand: page(async () => (await closing()).EnableHeatOnDemand),
  installTrvComplete: page(async () => (await closing()).Complete),
  installTrvCompleteOtherDevices: page(async () => (await closing()).CompleteOtherDevices),
});
