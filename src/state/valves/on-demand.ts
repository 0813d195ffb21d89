import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

/** A page waits for the end of a start or a stop. */
const complete = (_: Error, { payload }: { payload: { onComplete?: () => void } }) => {
  payload.onComplete?.();
  return undefined;
};

export default {
  key: "trvCalibrationSagas",
  answers: [
    orElse(actions.startTrvCalibration, complete),
    orElse(actions.stopTrvCalibration, complete),
    actions.markTrvCalibrationWithStatus,
    actions.beginCalibration,
    actions.finishCalibration,
    actions.unsetSeenTrvCalibrationIncomplete,
    actions.batchSetSeenTrvCalibrationComplete,
    actions.batchSetSeenTrvCalibrationIncomplete,
  ],
  async load() {
    const { trvCalibrationSagas, trvCalibrationFlagsSagas } = await import("./calibration-workflows");
    return [...trvCalibrationSagas, ...trvCalibrationFlagsSagas];
  },
} satisfies WorkflowsOnDemand;
