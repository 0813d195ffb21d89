import type { ThunkAction, UnknownAction } from "@reduxjs/toolkit";
import type { RootState } from "@/state/root-reducer";
import {
  finishCalibration,
  setShowTrvIncompleteScreen,
  startTrvCalibration,
  unsetSeenTrvCalibrationIncomplete,
} from "./actions";
import { getHasLowOrEmptyBatteryState, getTrvGroupMembersBySiblingId } from "./readers";
import { getTrvCalibrationStatus } from "./selectors";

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

/** The user has heard how a calibration has ended. Those valves of its group that have ended alike go with it. */
export const acknowledgeCalibration =
  (deviceId: string): Operation =>
  (dispatch, getState) => {
    const status = (id: string) => getTrvCalibrationStatus(getState(), { id });
    const others = getTrvGroupMembersBySiblingId(getState(), deviceId).map(({ id }) => id);
    const alike = others.filter((id) => id !== deviceId && status(id) === status(deviceId));
    for (const id of [deviceId, ...alike]) dispatch(finishCalibration({ deviceId: id }));
  };
