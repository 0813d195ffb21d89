import { call, fork, put } from "typed-redux-saga";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
import { keepRunning } from "@/state/workflow-runner";
import { restoreReminders } from "./actions";
import { getGeoSettings, getStatus } from "./selectors";

const getIsWanted = (state: RootState) => getStatus(state) || getGeoSettings(state)?.isActive === true;

/** Only those who have switched the reminders on need their workflows without opening the page. */
function* watchReminders() {
  yield* waitUntil(getIsWanted);
  const { phoneWatchers } = yield* call(() => import("./workflows"));
  for (const watcher of phoneWatchers) yield* fork(keepRunning, watcher);
  yield* put(restoreReminders());
}

export const geolocationHomeSagas = [watchReminders];
