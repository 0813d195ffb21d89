import { put, select } from "typed-redux-saga";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
import { fetchReminders } from "./actions";

/** Every home has reminders of its own. */
function* watchHomeChanges() {
  while (true) {
    const homeId = yield* select(getCurrentHomeId);
    yield* waitUntil((state: RootState) => getCurrentHomeId(state) !== homeId);
    // The start of a session asks by itself.
    if (homeId) yield* put(fetchReminders());
  }
}

export default [watchHomeChanges];
