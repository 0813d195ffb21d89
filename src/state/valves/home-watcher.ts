import type { Set as ImmutableSet } from "immutable";
import { call, put, select, take } from "typed-redux-saga";
import { receiveAppSettings } from "@/state/app-settings/actions";
import type { RootState } from "@/state/root-reducer";
import { PersistenceManager, StorageInstanceId } from "@/storage/persistence-manager";
import { batchSetSeenTrvCalibrationComplete, batchSetSeenTrvCalibrationIncomplete } from "./actions";
import { getTrvCalibrationFlagsState } from "./calibration-flags";
import { TRV_CALIBRATION_COMPLETE_SEEN, TRV_CALIBRATION_INCOMPLETE_SEEN } from "./constants";
import { getSeenFlag } from "./selectors";

const MARK = "hasMigratedTrvCalibrationFlags";
const storage = () => PersistenceManager.instanceOf(StorageInstanceId.SHARED);

const getUnseen = (state: RootState, setting: string, ids: ImmutableSet<string>) =>
  [...ids].filter((id) => getSeenFlag(state, setting, id) !== true);

/** Moves to the account what earlier versions noted on the phone of calibrations. */
export function* migrateTrvCalibrationSeenFlags() {
  const { calibrationCompleteSeen, calibrationIncompleteSeen } = yield* select(getTrvCalibrationFlagsState);
  const incomplete = yield* select(getUnseen, TRV_CALIBRATION_INCOMPLETE_SEEN, calibrationIncompleteSeen);
  const complete = yield* select(getUnseen, TRV_CALIBRATION_COMPLETE_SEEN, calibrationCompleteSeen);
  if (incomplete.length > 0) yield* put(batchSetSeenTrvCalibrationIncomplete({ ids: incomplete }));
  if (complete.length > 0) yield* put(batchSetSeenTrvCalibrationComplete({ ids: complete }));
}

/** Once on each phone. Later it would hide how a calibration has ended that was begun since. */
function* migrateOnce() {
  const flags = yield* select(getTrvCalibrationFlagsState);
  const isEmpty = flags.calibrationCompleteSeen.isEmpty() && flags.calibrationIncompleteSeen.isEmpty();
  if (isEmpty || storage().getBoolean(MARK)) return;
  yield* take(receiveAppSettings.type);
  yield* call(migrateTrvCalibrationSeenFlags);
  storage().set(MARK, true);
}

export default [migrateOnce];
