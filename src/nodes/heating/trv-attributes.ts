import { encoderOf, encodersOf } from "../encoders";
import * as features from "../features";
import { as, flag, listOf, readerOf, readersOf, text } from "../readers";

export const childLockReaders = readersOf(features.childLock, { childLockActive: flag });
export const mountingModeReaders = readersOf(features.mountingMode, {
  mountingModeActive: flag,
  mountingDirection: text,
});
export const readViewingAngle = readerOf(features.displayOrientation, "viewingAngle", text);
export const trvCalibrationReaders = readersOf(features.trvCalibration, {
  status: text,
  startDatetime: as<string | number>(),
  endDatetime: as<string | number>(),
  failureReason: text,
});

const trvErrorStates = readerOf(features.trvErrorState, "trvErrorStates", listOf<{ errorCode: string }>());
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
