// The names under which analytics know a calibration that has failed, and the help with it.

export const SCREEN_NAMES = {
  CALIBRATION_FAIL: "trv.calibrationFailure",
  CALIBRATION_FAIL_TROUBLESHOOT: "TRVCalibration.issueDetected.troubleshoot",
} as const;

export const ACTION_EVENTS = {
  MORE_INFO: "moreInfo",
  TAP_TROUBLESHOOTING: "tapTroubleShooting",
  REMIND_LATER: "remindMeLater",
  BEGIN_TROUBLESHOOTING: "beginTroubleshooting",
  OUTCOME: "outcome",
  CALIBRATE_AGAIN: "calibrateAgain",
  CLOSE_TROUBLESHOOTING: "closeTroubleshooting",
  CONTACT_QJ: "contactQJ",
  SCREEN_VIEW: "screenView",
} as const;
