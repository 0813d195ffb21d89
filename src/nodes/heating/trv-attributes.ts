import { flag, listOf, moment, record, text } from "@/api/shapes";
import { encoderOf, encodersOf } from "../encoders";
import * as features from "../features";
import { readerOf, readersOf } from "../readers";

export const childLockReaders = readersOf(features.childLock, { childLockActive: flag });
export const mountingModeReaders = readersOf(features.mountingMode, {
  mountingModeActive: flag,
  mountingDirection: text,
});
export const readViewingAngle = readerOf(features.displayOrientation, "viewingAngle", text);
export const trvCalibrationReaders = readersOf(features.trvCalibration, {
  status: text,
  startDatetime: moment,
  endDatetime: moment,
  failureReason: text,
});

const trvErrorStates = readerOf(
  features.trvErrorState,
  "trvErrorStates",
  listOf(record({ errorCode: text })),
);
export const errorStates: typeof trvErrorStates = (attributes) =>
  (trvErrorStates(attributes) ?? []).map(({ errorCode }) => ({ errorCode }));

export const childLockEncoders = encodersOf(features.childLock, "childLockActive");
export const mountingModeEncoders = encodersOf(
  features.mountingMode,
  "mountingModeActive",
  "mountingDirection",
);
export const encodeViewingAngle = encoderOf(features.displayOrientation, "viewingAngle");
export const trvCalibrationEncoders = encodersOf(features.trvCalibration, "status");
export const calibrationControllerEncoders = encodersOf(
  features.trvCalibrationController,
  "command",
  "trvsToCalibrate",
);
