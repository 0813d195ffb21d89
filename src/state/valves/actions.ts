import { createAction } from "@reduxjs/toolkit";
import { now } from "@/phone/clock";

const named = (name: string) => `corvel/valves/${name}` as const;

interface OfValve {
  deviceId: string;
}
interface Request extends OfValve {
  /** Called at the end, whatever that is. */
  onComplete?: () => void;
}

/** Calibrates a valve, or those valves of its group that need it. */
export const startTrvCalibration = createAction<Request>(named("START_TRV_CALIBRATION"));
export const startTrvCalibrationSuccess = createAction<OfValve>(named("START_TRV_CALIBRATION_SUCCESS"));
export const startTrvCalibrationFailure = createAction(named("START_TRV_CALIBRATION_FAILURE"));
/** Stops the calibration of a valve and of all others in its group. */
export const stopTrvCalibration = createAction<Request>(named("STOP_TRV_CALIBRATION"));
export const stopTrvCalibrationSuccess = createAction<OfValve>(named("STOP_TRV_CALIBRATION_SUCCESS"));
export const stopTrvCalibrationFailure = createAction(named("STOP_TRV_CALIBRATION_FAILURE"));
export const markTrvCalibrationWithStatus = createAction<OfValve & { status: string }>(
  named("MARK_TRV_CALIBRATION_WITH_STATUS"),
);
export const markTrvCalibrationWithStatusSuccess = createAction<OfValve & { status: string }>(
  named("MARK_TRV_CALIBRATION_WITH_STATUS_SUCCESS"),
);
export const markTrvCalibrationWithStatusFailure = createAction(
  named("MARK_TRV_CALIBRATION_WITH_STATUS_FAILURE"),
);

/** A calibration has begun, and this phone is to tell how it ends. */
export const beginCalibration = createAction<OfValve>(named("BEGIN_CALIBRATION"));
/** The user has heard how it has ended, or has stopped it. */
export const finishCalibration = createAction<OfValve>(named("FINISH_CALIBRATION"));
export const batchSetSeenTrvCalibrationComplete = createAction<{ ids: string[] }>(
  named("BATCH_SET_SEEN_TRV_CALIBRATION_COMPLETE"),
);
export const batchSetSeenTrvCalibrationIncomplete = createAction<{ ids: string[] }>(
  named("BATCH_SET_SEEN_TRV_CALIBRATION_INCOMPLETE"),
);
/** This phone is to tell of the next failure. */
export const unsetSeenTrvCalibrationIncomplete = createAction<OfValve>(
  named("UNSET_SEEN_TRV_CALIBRATION_INCOMPLETE"),
);

/** A valve can't be calibrated, because its batteries are low. */
export const setShowTrvIncompleteScreen = createAction<{ id: string }>(
  named("SET_SHOW_TRV_INCOMPLETE_SCREEN"),
);
/** The home has taken that a valve enters or leaves its install mode. */
export const setTrvMountingMode = createAction(
  named("SET_TRV_MOUNTING_MODE"),
  (change: { id: string; mountingModeActive: boolean }) => ({ payload: { ...change, at: now() } }),
);
