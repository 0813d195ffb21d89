import type { ThunkAction, UnknownAction } from "@reduxjs/toolkit";
import type { RootState } from "@/state/root-reducer";
import {
  finishCalibration,
  setShowTrvIncompleteScreen,
  startTrvCalibration,
  unsetSeenTrvCalibrationIncomplete,
} from "./actions";
import { getHasLowOrEmptyBatteryState, getTrvsToldTogether } from "./readers";

type Operation = ThunkAction<void, RootState, unknown, UnknownAction>;

/** Calibrates a valve and those controlled with it. With low batteries the user hears why that can't be done. */
export const calibrate =
  (deviceId: string, onComplete: () => void): Operation =>
  (dispatch, getState) => {
    if (!getHasLowOrEmptyBatteryState(getState(), deviceId)) {
      dispatch(startTrvCalibration({ deviceId, onComplete }));
      return;
    }
    dispatch(unsetSeenTrvCalibrationIncomplete({ deviceId }));
    dispatch(setShowTrvIncompleteScreen({ id: deviceId }));
    onComplete();
  };

/** The user has heard how a calibration has ended. */
export const acknowledgeCalibration =
  (deviceId: string): Operation =>
  (dispatch, getState) => {
    for (const id of getTrvsToldTogether(getState(), deviceId)) dispatch(finishCalibration({ deviceId: id }));
  };
