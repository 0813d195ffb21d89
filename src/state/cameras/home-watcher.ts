import { DateTime } from "luxon";
import { call, delay, fork, select } from "typed-redux-saga";
import type { WeeklySchedule } from "@/nodes/weekly";
import { now } from "@/phone/clock";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getHomeZone, getIsPollingEnabled } from "@/state/hub/selectors";
import { run } from "@/state/operations";
import type { RootState } from "@/state/root-reducer";
import { getCurrentScheduleEventFromDate } from "@/state/schedules/events";
import { waitUntil } from "@/state/waiting";
import { alone } from "@/state/workflow-runner";
import { loadCameras } from "./load-cameras";
import { getAllCameraProducts, getCameraMode, getCameraTimezone } from "./selectors";

/** The modes that their weeks want of cameras at this moment, by the cameras' ids. */
function getWeekModes(state: RootState): Record<string, string> {
  const modes = getAllCameraProducts(state).map(({ id, state: settings }) => {
    const zone = getCameraTimezone(state, id) ?? getHomeZone(state);
    const week = settings.schedule as WeeklySchedule<{ mode?: string }> | undefined;
    const event = getCurrentScheduleEventFromDate(week, DateTime.fromMillis(now(), { zone }));
    return [id, (settings.scheduleEnabled && event?.value.mode) || ""];
  });
  return Object.fromEntries(modes);
}

const LOOK_PAUSE = 500;
/** Before each read: the service may hear of it a little later than the phone's clock. */
const READ_PAUSES = [0, 1000, 3000, 10_000];

/** What the camera itself does now is known to its service only. */
const readMode = alone(function* readMode(id: string, wanted: string) {
  const { decorateCameraNodes } = yield* call(loadCameras);
  const homeId = yield* select(getCurrentHomeId);
  for (const pause of READ_PAUSES) {
    yield* delay(pause);
    yield* run(decorateCameraNodes(homeId, true, id));
    if ((yield* select(getCameraMode, id)) === wanted) return;
  }
});

/** Reads how a camera is set at the moment at which its week changes that, and not only with the rest of the home. */
function* watchWeeks() {
  let before: Record<string, string> = {};
  while (true) {
    yield* waitUntil(
      (state: RootState) =>
        getIsPollingEnabled(state) &&
        getAllCameraProducts(state).some((camera) => camera.state.scheduleEnabled),
    );
    const modes = yield* select(getWeekModes);
    for (const [id, mode] of Object.entries(modes))
      if (before[id] && mode && before[id] !== mode) yield* fork(readMode, id, mode);
    before = modes;
    yield* delay(LOOK_PAUSE);
  }
}

export default [watchWeeks];
