import { enumeration, message } from "../message";
import { Timestamp } from "../shared-types";

const Status = enumeration(
  "NOT_CALIBRATED",
  "CALIBRATING",
  "CANCEL_CALIBRATION",
  "CALIBRATED",
  "CALIBRATION_LOST",
  "INVALID",
);
const FailureReason = enumeration("CANCELED", "FAILED");
export const TrvCalibration = message(
  "schemas.Node_feature_trv_calibration_v1",
  {
    status: [1, Status],
    startDatetime: [2, Timestamp],
    endDatetime: [3, Timestamp],
    failureReason: [4, FailureReason],
  },
  { Status, FailureReason },
);

const TrvErrorState = message("Attribute_trv_error_state_v1.Attribute_trv_error_state_v1", {
  errorCode: [1, "string"],
});
const RoomTemperatureCompensationSelector = enumeration("STANDARD_COMPENSATION", "M30_COMPENSATION");
export const TrvErrorDiagnostics = message(
  "schemas.Node_feature_trv_error_diagnostics_v1",
  {
    trvErrorStates: [1, TrvErrorState, "list"],
    radiatorLoadEstimate: [2, "double"],
    roomTemperatureCompensationSelector: [3, RoomTemperatureCompensationSelector],
    controlDiagnostics: [4, "string"],
  },
  { RoomTemperatureCompensationSelector },
);

export const TrvWindowState = message("schemas.Node_feature_trv_window_state_v1", {});

export const ChildLock = message("schemas.Node_feature_child_lock_v1", { childLockActive: [1, "bool"] });

const ViewingAngle = enumeration("ANGLE_0", "ANGLE_180");
export const DisplayOrientation = message(
  "schemas.Node_feature_display_orientation_v1",
  { viewingAngle: [1, ViewingAngle] },
  { ViewingAngle },
);
