import { autoboostValues } from "@/state/heating-control/constants";

// The names under which analytics know the pages of radiator valves and of their set-up, and what is done there.

export const trackingScreenNames = {
  SETTLING_IN: "settlingIn",
  CALIBRATION_SUCCESS: "calibrationSuccess",
  CALIBRATION_FAILURE: "calibrationFailure",
  CONTROL: "control",
  SCHEDULE: "schedule",
  MY_ACTION: "myAction",
  INSTALL_INTRO: "introduction",
  INSTALL_NOT_SUPPORTED: "not-supported",
  INSTALL_IN_THE_BOX: "in-the-box",
  INSTALL_BEFORE_YOU_START: "beforeyoustart",
  INSTALL_PREPARE_VALVE: "prepare-valve",
  INSTALL_PREPARE_VALVE_MORE: "prepare-valve-more",
  INSTALL_VALVE_SHAPE: "valve-shape",
  INSTALL_SCREWTHREAD_ADAPTOR_GUIDE: "screwthread.adaptor-guide",
  INSTALL_ADAPTOR_M30: "screwthread.adaptor-m30",
  INSTALL_ADAPTOR_M30_FIT: "screwthread.adaptor-m30-fit",
  INSTALL_POWER_INSERT_BATTERIES: "power-insert-batteries",
  INSTALL_POWER_CHECK_SCREEN: "power-check-screen",
  INSTALL_POWER_CHECK_SCREEN_NO_M: "power-check-screen-no-m",
  INSTALL_POWER_CHECK_SCREEN_RESET_VALVE: "power-check-screen-reset-valve",
  INSTALL_ADAPTOR_ATTACH_AND_CONNECT: "adaptor-attach-and-connect",
  INSTALL_PAIRING: "pairing",
  INSTALL_PAIRING_ACQUIRED: "pairing-acquired",
  INSTALL_RENAME: "rename",
  INSTALL_HOD: "hod",
  INSTALL_COMPLETE_FINISH: "complete-finish",
  INSTALL_PAIRING_NO_DEVICE: "pairing-no-device",
  INSTALL_ADAPTOR_M28_NOT_INCLUDED: "adaptor-M28-not-included",
  INSTALL_ADAPTOR_GIACOMINI_NOT_INCLUDED: "adaptor-giacomini-not-included",
  INSTALL_ADAPTOR_CALEFFI_NOT_INCLUDED: "adaptor-caleffi-not-included",
  INSTALL_ADAPTOR_M28_FIT: "adaptor-m28-fit",
  INSTALL_ADAPTOR_M28_WONT_ATTACH: "adaptor-m28-wont-attach",
  INSTALL_ADAPTOR_GIACOMINI_M30_FIT: "adaptor-giacomini-m30-fit",
  INSTALL_ADAPTOR_CALEFFI_M30_FIT: "adaptor-caleffi-m30-fit",
  INSTALL_ADAPTOR_RA: "adaptor-RA",
  INSTALL_ADAPTOR_RA_FIT: "adaptor-RA-fit",
  INSTALL_VALVE_SHAPE_OTHER: "valve-shape-other",
} as const;
type ScreenName = keyof typeof trackingScreenNames;

export const getScreenName = (key: ScreenName) => `trv.${trackingScreenNames[key]}`;
export const getInstallScreenName = (key: ScreenName) => `trv.install.${trackingScreenNames[key]}`;

/** For the pages of the set-up that have no name of their own. */
export const nameByState = (state: string) => state.toLowerCase().replaceAll("_", "-");

export const trackingEvents = {
  CALIBRATE_NOW: "calibrateNow",
  SKIP_FOR_NOW: "skipForNow",
  FIND_OUT_MORE: "findOutMore",
  CALIBRATION_FIND_OUT_MORE: "calibrationFindOutMore",
  TAP_MORE_INFO: "tapmoreInfo",
  TAP_SCREEN_HELP: "tapScreenHelp",
  TAP_READ_MORE: "tapreadmore",
  TAP_GUIDE_ON_TOP: "tapGuideOnTop",
  TAP_GUIDE_OVER: "tapGuideOver",
  TAP_INSTRUCTIONS: "tapInstructions",
  TAP_CONTACT_US: "tapContactUs",
  TAP_HOD_ENABLE: "tapHodEnable",
  TAP_HOD_LATER: "tapHodLater",
  TAP_FINISH: "tapFinish",
  TAP_FIT_ANOTHER: "tapFitAnother",
  TAP_TRY_AGAIN: "tapTryAgain",
  TAP_TRY_AGAIN_CHECK_SCREEN: "tapTryAgainCheckScreen",
  TAP_TRY_AGAIN_CHECK_SIGNAL: "tapTryAgainCheckSignal",
  TAP_EXIT: "tapExit",
  TAP_OTHER_VALVE_MORE: "tapOtherValveMore",
  PAIRINGS_ACQUIRED: "pairingsAcquired",
} as const;

export const autoBoostMode = autoboostValues;
