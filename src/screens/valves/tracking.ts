// The names under which analytics know the pages of radiator valves, and what is done there.

const trackingNames = {
  CONTROL: "control",
  SCHEDULE: "schedule",
  MY_ACTION: "myAction",
  SETTLING_IN: "settlingIn",
  CALIBRATION_SUCCESS: "calibrationSuccess",
  CALIBRATION_FAILURE: "calibrationFailure",
} as const;

export const getScreenName = (key: keyof typeof trackingNames) => `trv.${trackingNames[key]}`;

export const trackingEvents = {
  CALIBRATE_NOW: "calibrateNow",
  SKIP_FOR_NOW: "skipForNow",
  FIND_OUT_MORE: "findOutMore",
  CALIBRATION_FIND_OUT_MORE: "calibrationFindOutMore",
} as const;
