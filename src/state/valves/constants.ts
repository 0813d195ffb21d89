// Valves report these values, and accounts hold settings under these keys, so none of them may change.

export const trvCalibrationStatus = {
  NOT_CALIBRATED: "NOT_CALIBRATED",
  CALIBRATING: "CALIBRATING",
  /** The app has asked the valve to stop. */
  CANCEL_CALIBRATION: "CANCEL_CALIBRATION",
  CALIBRATED: "CALIBRATED",
  CALIBRATION_LOST: "CALIBRATION_LOST",
  INVALID: "INVALID",
} as const;

/** Why a calibration has ended without success. */
export const trvCalibrationFailureReason = { CANCELED: "CANCELED", FAILED: "FAILED" } as const;

/** How a valve is mounted. */
export const trvOrientation = {
  /** Horizontally. */
  ANGLE_0: "ANGLE_0",
  /** Vertically. */
  ANGLE_180: "ANGLE_180",
} as const;

// Under the first two stands a map with one flag for each valve and phone.
export const TRV_CALIBRATION_COMPLETE_SEEN = "trv-calibration-complete-seen";
export const TRV_CALIBRATION_INCOMPLETE_SEEN = "trv-calibration-incomplete-seen";
export const TRV_SETTLING_IN_ACTION_SHEET_SEEN = "trv-settling-in-action-sheet-seen";

export const trackingEvents = { ACTIVATE_CHILD_LOCK: "activateChildLock" } as const;
