import type { UnknownAction } from "@reduxjs/toolkit";
import { all, call, fork, join, put, type SagaGenerator, select } from "typed-redux-saga";
import { isTold } from "@/api/request";
import { trv } from "@/nodes/heating/classes";
import { tellFailure } from "@/state/alerts/tell-failure";
import { setAppSettings } from "@/state/app-settings/actions";
import { untilLeft } from "@/state/at-page-end";
import { patchProduct, type Result } from "@/state/nodes/device-requests";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import {
  TRV_CALIBRATION_COMPLETE_SEEN,
  TRV_CALIBRATION_INCOMPLETE_SEEN,
  trvCalibrationStatus,
} from "./constants";
import { getTrvGroupMembersBySiblingId, getTrvsIdsNotCalibrated } from "./readers";
import { buildSeenKey, getHasCalibrationFailed } from "./selectors";

/** Brings a valve into a state. Whoever asks for it tells the user of a failure. */
export const handlePatchProduct = (body: object, productType: string, id: string) =>
  patchProduct(body, productType, id, { isQuiet: true });

interface Order {
  status: string;
  /** What follows for a valve that has taken it. */
  onTaken: (deviceId: string) => readonly UnknownAction[];
  failure: UnknownAction;
}

/**
 * Gives valves an order. It goes out to all of them before the first has answered, as the app may be closed by then. However
 * many refuse it, the user is told once.
 */
function* order(ids: readonly string[], { status, onTaken, failure }: Order) {
  const state = { calibrationStatus: status };
  const asking = yield* fork(function* askAll(): SagaGenerator<Result<object[]>[]> {
    return yield* all(ids.map((id) => call(handlePatchProduct, state, trv.TYPE_NAME, id)));
  });
  // A valve that hasn't answered before the user leaves will most likely take it.
  const isLeft = (yield* call(() => untilLeft(asking.toPromise(), "left"))) === "left";
  if (isLeft) for (const action of ids.flatMap(onTaken)) yield* put(action);
  const answers = yield* join(asking);
  const errors = answers.flatMap(([, error]) => error ?? []);
  for (const [place, id] of ids.entries()) {
    const next = isLeft ? [] : onTaken(id);
    for (const action of answers[place]?.[1] ? [failure] : next) yield* put(action);
  }
  const [first] = errors;
  if (first && !errors.some(isTold)) yield* tellFailure(first, generic.UNEXPECTED_ERROR);
}

export function* startTrvCalibrationSaga({ payload }: ReturnType<typeof actions.startTrvCalibration>) {
  const ids = yield* select(getTrvsIdsNotCalibrated, payload.deviceId);
  yield* order(ids, {
    status: trvCalibrationStatus.CALIBRATING,
    onTaken: (deviceId) => [
      actions.startTrvCalibrationSuccess({ deviceId }),
      actions.beginCalibration({ deviceId }),
    ],
    failure: actions.startTrvCalibrationFailure(),
  });
  payload.onComplete?.();
}

export function* stopTrvCalibrationSaga({ payload }: ReturnType<typeof actions.stopTrvCalibration>) {
  const members = yield* select(getTrvGroupMembersBySiblingId, payload.deviceId);
  const ids = members.length > 0 ? members.map(({ id }) => id) : [payload.deviceId];
  yield* order(ids, {
    status: trvCalibrationStatus.CANCEL_CALIBRATION,
    onTaken: (deviceId) => [
      actions.stopTrvCalibrationSuccess({ deviceId }),
      actions.finishCalibration({ deviceId }),
    ],
    failure: actions.stopTrvCalibrationFailure(),
  });
  payload.onComplete?.();
}

export function* markTrvCalibrationWithStatusSaga({
  payload: { deviceId, status },
}: ReturnType<typeof actions.markTrvCalibrationWithStatus>) {
  yield* order([deviceId], {
    status,
    onTaken: () => [actions.markTrvCalibrationWithStatusSuccess({ deviceId, status })],
    failure: actions.markTrvCalibrationWithStatusFailure(),
  });
}

export const trvCalibrationSagas = [
  watchLatest(actions.startTrvCalibration, startTrvCalibrationSaga),
  watchLatest(actions.stopTrvCalibration, stopTrvCalibrationSaga),
  watchLatest(actions.markTrvCalibrationWithStatus, markTrvCalibrationWithStatusSaga),
];

/** Notes on the account what this phone has told of some valves. What it holds of others stays. */
function* setSeen(ids: readonly string[], isSeen: boolean, ...settings: string[]) {
  const flags = Object.fromEntries(ids.map((id) => [buildSeenKey(id), isSeen]));
  yield* put(setAppSettings(Object.fromEntries(settings.map((setting) => [setting, flags]))));
}

/** A valve with new batteries may calibrate by itself. If it doesn't, it still tells of its last failure, which is no news. */
function* beginCalibrationSaga({ payload: { deviceId } }: ReturnType<typeof actions.beginCalibration>) {
  const isOldFailure = yield* select(getHasCalibrationFailed, { id: deviceId });
  yield* setSeen([deviceId], false, TRV_CALIBRATION_COMPLETE_SEEN);
  yield* setSeen([deviceId], isOldFailure, TRV_CALIBRATION_INCOMPLETE_SEEN);
}

const BOTH = [TRV_CALIBRATION_COMPLETE_SEEN, TRV_CALIBRATION_INCOMPLETE_SEEN];

export const trvCalibrationFlagsSagas = [
  watchEvery(actions.beginCalibration, beginCalibrationSaga),
  watchEvery(actions.finishCalibration, ({ payload }) => setSeen([payload.deviceId], true, ...BOTH)),
  watchEvery(actions.unsetSeenTrvCalibrationIncomplete, ({ payload }) =>
    setSeen([payload.deviceId], false, TRV_CALIBRATION_INCOMPLETE_SEEN),
  ),
  watchEvery(actions.batchSetSeenTrvCalibrationComplete, ({ payload }) =>
    setSeen(payload.ids, true, TRV_CALIBRATION_COMPLETE_SEEN),
  ),
  watchEvery(actions.batchSetSeenTrvCalibrationIncomplete, ({ payload }) =>
    setSeen(payload.ids, true, TRV_CALIBRATION_INCOMPLETE_SEEN),
  ),
];
