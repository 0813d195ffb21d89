import type { ThunkAction, UnknownAction } from "@reduxjs/toolkit";
import type { RootState } from "@/state/root-reducer";
import { finishCalibration } from "./actions";
import { getTrvGroupMembersBySiblingId } from "./readers";
import { getTrvCalibrationStatus } from "./selectors";

/** The user has heard how a calibration has ended. Those valves of its group that have ended alike go with it. */
export const acknowledgeCalibration =
  (deviceId: string): ThunkAction<void, RootState, unknown, UnknownAction> =>
  (dispatch, getState) => {
    const status = (id: string) => getTrvCalibrationStatus(getState(), { id });
    const others = getTrvGroupMembersBySiblingId(getState(), deviceId).map(({ id }) => id);
    const alike = others.filter((id) => id !== deviceId && status(id) === status(deviceId));
    for (const id of [deviceId, ...alike]) dispatch(finishCalibration({ deviceId: id }));
  };
