/*
 * Maps each route name of the guided set-up to a function that loads its page on demand. A loader
 * awaits one of three dynamic imports and picks a single named export from the module, so no page
 * code is imported statically here. The installTrv entry is the way in: it alone is wrapped in
 * openToLinks, and its loader also passes through withWorkflows under the "install-trv" key. The
 * other entries use closedToLinks. The route names are the keys of the table, so renaming one also
 * affects whatever navigates by that name.
 */
import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";
import { withWorkflows } from "@/state/install/with-workflows";

/**
 * Kept as a function so that the import starts when a loader calls it, not when this table is
 * evaluated. The module is evaluated once, and the routes from installTrv to the pin check help
 * share it.
 */
const preparation = () => import("./guided-preparation");
/**
 * Besides the adaptor pages this module holds ValveShape, InsertBatteries and FitOntoRadiator, so
 * opening any one of these routes loads the code of them all.
 */
const adaptors = () => import("./guided-adaptors");
/**
 * Two routes, installTrvCheckTheScreen and installTrvCheckTheScreenAgain, take the same
 * CheckTheScreen export. A change to that component shows on both, while the separate names let
 * navigation tell the two visits apart.
 */
const closing = () => import("./guided-closing");

/** The pages of the guided set-up. */
export const guidedScreens = defineScreens({
  installTrv: openToLinks(withWorkflows("install-trv", async () => (await preparation()).InstallTRV)),
  installTrvInTheBox: closedToLinks(async () => (await preparation()).InTheBox),
  installTrvBeforeYouStart: closedToLinks(async () => (await preparation()).BeforeYouStart),
  installTrvRemoveOldControl: closedToLinks(async () => (await preparation()).RemoveOldControl),
  installTrvRemoveOldControlHelp: closedToLinks(async () => (await preparation()).RemoveOldControlHelp),
  installTrvValvePinCheck: closedToLinks(async () => (await preparation()).ValvePinCheck),
  installTrvValvePinCheckMoreInfo: closedToLinks(async () => (await preparation()).ValvePinCheckMoreInfo),
  installTrvValvePinCheckStuckHelp: closedToLinks(async () => (await preparation()).ValvePinCheckStuckHelp),
  installTrvValveShape: closedToLinks(async () => (await adaptors()).ValveShape),
  installTrvOtherValveTypes: closedToLinks(async () => (await adaptors()).OtherValveTypes),
  installTrvAdaptorGuideScrewThread: closedToLinks(async () => (await adaptors()).AdaptorGuideScrewThread),
  installTrvAdaptorGuidePosition: closedToLinks(async () => (await adaptors()).AdaptorGuidePosition),
  installTrvAdaptorGuideFit: closedToLinks(async () => (await adaptors()).AdaptorGuideFit),
  installTrvAdaptorNotIncluded: closedToLinks(async () => (await adaptors()).AdaptorNotIncluded),
  installTrvM30AdaptorOverview: closedToLinks(async () => (await adaptors()).M30AdaptorOverview),
  installTrvAdaptorOverview: closedToLinks(async () => (await adaptors()).AdaptorOverview),
  installTrvFitM30Adaptor: closedToLinks(async () => (await adaptors()).FitM30Adaptor),
  installTrvFitM30AdaptorForAngledSlides: closedToLinks(
    async () => (await adaptors()).FitM30AdaptorForAngledSlides,
  ),
  installTrvFitM28Adaptor: closedToLinks(async () => (await adaptors()).FitM28Adaptor),
  installTrvFitRaAdaptor: closedToLinks(async () => (await adaptors()).FitRaAdaptor),
  installTrvFitCaleffiAdaptor: closedToLinks(async () => (await adaptors()).FitCaleffiAdaptor),
  installTrvFitGiacominiAdaptor: closedToLinks(async () => (await adaptors()).FitGiacominiAdaptor),
  installTrvInsertBatteries: closedToLinks(async () => (await adaptors()).InsertBatteries),
  installTrvFitOntoRadiator: closedToLinks(async () => (await adaptors()).FitOntoRadiator),
  installTrvCheckTheScreen: closedToLinks(async () => (await closing()).CheckTheScreen),
  installTrvCheckTheScreenAgain: closedToLinks(async () => (await closing()).CheckTheScreen),
  installTrvCheckTheScreenResetInstructions: closedToLinks(
    async () => (await closing()).CheckTheScreenResetInstructions,
  ),
  installTrvDiscovery: closedToLinks(async () => (await closing()).Discovery),
  installTrvNoDeviceFound: closedToLinks(async () => (await closing()).NoDeviceFound),
  installTrvSelectZone: closedToLinks(async () => (await closing()).SelectZone),
  installTrvEnableHeatOnDemand: closedToLinks(async () => (await closing()).EnableHeatOnDemand),
  installTrvComplete: closedToLinks(async () => (await closing()).Complete),
  installTrvCompleteOtherDevices: closedToLinks(async () => (await closing()).CompleteOtherDevices),
});
