import { call, cancelled, fork, put } from "typed-redux-saga";
import { captureException } from "@/log/crash-reports";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
import { keepRunning } from "@/state/workflow-runner";
import { restoreReminders } from "./actions";
import { getGeoSettings } from "./selectors";

/** Also in another home of the user, to which the phone has to follow a switch. */
const getIsWanted = (state: RootState) =>
  Object.values(state.homes.state).some(({ geolocation }) => geolocation.isActive) ||
  getGeoSettings(state)?.isActive === true;

const loadWorkflows = () => import("./workflows");

/** Only those who have switched the reminders on need their workflows without opening the page. */
function* watchReminders() {
  yield* waitUntil(getIsWanted);
  try {
    const { phoneWatchers } = yield* call(loadWorkflows);
    for (const watcher of phoneWatchers) yield* fork(keepRunning, watcher);
    yield* put(restoreReminders());
    yield* call(() => new Promise(() => undefined));
  } finally {
    // Nothing of it stays on the phone of somebody who signs out, however soon that is.
    if (yield* cancelled()) {
      loadWorkflows()
        .then(({ releaseGeofences }) => releaseGeofences())
        .catch(captureException);
    }
  }
}

export default [watchReminders];
