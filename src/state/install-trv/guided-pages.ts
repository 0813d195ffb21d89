import { screenIds } from "@/navigation/screen-ids";
import type { PlainScreen } from "@/navigation/screen-props";
import { trackingScreenNames } from "@/state/valves/tracking";

interface Page {
  /** Several states may show one screen, each with a way back of its own. */
  screen?: PlainScreen;
  /** Its name in analytics, if that isn't the state's. */
  name?: keyof typeof trackingScreenNames;
}
const guide = "INSTALL_SCREWTHREAD_ADAPTOR_GUIDE";
/** The pages of the guided set-up, by the states that show them. */
const pages = {
  // The entry screen shows both.
  INTRO: { name: "INSTALL_INTRO" },
  NOT_SUPPORTED: { name: "INSTALL_NOT_SUPPORTED" },
  IN_THE_BOX: { screen: screenIds.installTrvInTheBox },
  BEFORE_YOU_START: { screen: screenIds.installTrvBeforeYouStart, name: "INSTALL_BEFORE_YOU_START" },
  REMOVE_OLD_CONTROL: { screen: screenIds.installTrvRemoveOldControl, name: "INSTALL_PREPARE_VALVE" },
  REMOVE_OLD_CONTROL_HELP: {
    screen: screenIds.installTrvRemoveOldControlHelp,
    name: "INSTALL_PREPARE_VALVE_MORE",
  },
  VALVE_PIN_CHECK: { screen: screenIds.installTrvValvePinCheck },
  VALVE_PIN_CHECK_MORE_INFO: { screen: screenIds.installTrvValvePinCheckMoreInfo },
  VALVE_PIN_CHECK_STUCK_HELP: { screen: screenIds.installTrvValvePinCheckStuckHelp },
  VALVE_SHAPE: { screen: screenIds.installTrvValveShape },
  OTHER_VALVE_TYPES: { screen: screenIds.installTrvOtherValveTypes, name: "INSTALL_VALVE_SHAPE_OTHER" },
  NO_SCREW_THREAD: { screen: screenIds.installTrvOtherValveTypes, name: "INSTALL_VALVE_SHAPE_OTHER" },
  M28_WONT_ATTACH: { screen: screenIds.installTrvOtherValveTypes, name: "INSTALL_ADAPTOR_M28_WONT_ATTACH" },
  ADAPTOR_GUIDE_SCREW_THREAD: { screen: screenIds.installTrvAdaptorGuideScrewThread, name: guide },
  ADAPTOR_GUIDE_POSITION: { screen: screenIds.installTrvAdaptorGuidePosition, name: guide },
  ADAPTOR_GUIDE_FIT: { screen: screenIds.installTrvAdaptorGuideFit, name: guide },
  M30_OVERVIEW: { screen: screenIds.installTrvM30AdaptorOverview, name: "INSTALL_ADAPTOR_M30" },
  FIT_M30: { screen: screenIds.installTrvFitM30Adaptor, name: "INSTALL_ADAPTOR_M30_FIT" },
  ANGLED_M30_OVERVIEW: { screen: screenIds.installTrvM30AdaptorOverview, name: "INSTALL_ADAPTOR_M30" },
  FIT_ANGLED_M30: {
    screen: screenIds.installTrvFitM30AdaptorForAngledSlides,
    name: "INSTALL_ADAPTOR_M30_FIT",
  },
  M28_NOT_INCLUDED: {
    screen: screenIds.installTrvAdaptorNotIncluded,
    name: "INSTALL_ADAPTOR_M28_NOT_INCLUDED",
  },
  M28_OVERVIEW: { screen: screenIds.installTrvAdaptorOverview },
  FIT_M28: { screen: screenIds.installTrvFitM28Adaptor, name: "INSTALL_ADAPTOR_M28_FIT" },
  RA_OVERVIEW: { screen: screenIds.installTrvAdaptorOverview, name: "INSTALL_ADAPTOR_RA" },
  FIT_RA: { screen: screenIds.installTrvFitRaAdaptor, name: "INSTALL_ADAPTOR_RA_FIT" },
  GIACOMINI_NOT_INCLUDED: {
    screen: screenIds.installTrvAdaptorNotIncluded,
    name: "INSTALL_ADAPTOR_GIACOMINI_NOT_INCLUDED",
  },
  GIACOMINI_OVERVIEW: { screen: screenIds.installTrvAdaptorOverview },
  FIT_GIACOMINI: {
    screen: screenIds.installTrvFitGiacominiAdaptor,
    name: "INSTALL_ADAPTOR_GIACOMINI_M30_FIT",
  },
  CALEFFI_NOT_INCLUDED: {
    screen: screenIds.installTrvAdaptorNotIncluded,
    name: "INSTALL_ADAPTOR_CALEFFI_NOT_INCLUDED",
  },
  CALEFFI_OVERVIEW: { screen: screenIds.installTrvAdaptorOverview },
  FIT_CALEFFI: { screen: screenIds.installTrvFitCaleffiAdaptor, name: "INSTALL_ADAPTOR_CALEFFI_M30_FIT" },
  INSERT_BATTERIES: { screen: screenIds.installTrvInsertBatteries, name: "INSTALL_POWER_INSERT_BATTERIES" },
  CHECK_THE_SCREEN: { screen: screenIds.installTrvCheckTheScreen, name: "INSTALL_POWER_CHECK_SCREEN" },
  RESET_INSTRUCTIONS: {
    screen: screenIds.installTrvCheckTheScreenResetInstructions,
    name: "INSTALL_POWER_CHECK_SCREEN_RESET_VALVE",
  },
  FIT_ONTO_RADIATOR: {
    screen: screenIds.installTrvFitOntoRadiator,
    name: "INSTALL_ADAPTOR_ATTACH_AND_CONNECT",
  },
  DISCOVERY: { screen: screenIds.installTrvDiscovery, name: "INSTALL_PAIRING" },
  FINDING_CONTROLS: { screen: screenIds.installTrvDiscovery, name: "INSTALL_PAIRING_ACQUIRED" },
  NO_DEVICE_FOUND: { screen: screenIds.installTrvNoDeviceFound, name: "INSTALL_PAIRING_NO_DEVICE" },
  CHECK_THE_SCREEN_AGAIN: {
    screen: screenIds.installTrvCheckTheScreenAgain,
    name: "INSTALL_POWER_CHECK_SCREEN_NO_M",
  },
  RESET_INSTRUCTIONS_AGAIN: {
    screen: screenIds.installTrvCheckTheScreenResetInstructions,
    name: "INSTALL_POWER_CHECK_SCREEN_RESET_VALVE",
  },
  SELECT_ZONE: { screen: screenIds.installTrvSelectZone },
  ENABLE_HEAT_ON_DEMAND: { screen: screenIds.installTrvEnableHeatOnDemand, name: "INSTALL_HOD" },
  COMPLETE: { screen: screenIds.installTrvComplete, name: "INSTALL_COMPLETE_FINISH" },
  COMPLETE_OTHER_DEVICES: { screen: screenIds.installTrvCompleteOtherDevices },
} as const satisfies Record<string, Page>;
export type State = keyof typeof pages;

export const NAMESPACE = "trv.install.";
const entries = Object.entries<Page>(pages);

/** The screen of each state. */
export const routeMap = Object.fromEntries(
  entries.flatMap(([state, { screen }]) => (screen ? [[state, screen]] : [])),
);
export const screenNames: Record<string, string> = Object.fromEntries(
  entries.map(([state, { name }]) => [
    state,
    name ? trackingScreenNames[name] : state.toLowerCase().replaceAll("_", "-"),
  ]),
);
/** The name under which analytics know a page. */
export const getAnalyticsScreenName = (state: string) => `${NAMESPACE}${screenNames[state]}`;
