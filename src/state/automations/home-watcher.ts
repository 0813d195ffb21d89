import { call, put } from "typed-redux-saga";
import { untilInFront } from "@/state/alerts/workflows";
import { getUserId } from "@/state/user/selectors";
import { waitUntil } from "@/state/waiting";
import { finishCreation } from "./editor-actions";
import { listCreations } from "./kept-creation";

/** Nobody knows whether the home has a new automation, if the last session has ended before it was answered. */
function* finishCreations() {
  const ids = listCreations(yield* waitUntil(getUserId));
  if (ids.length === 0) return;
  yield* call(untilInFront);
  for (const id of ids) yield* put(finishCreation({ id }));
}

export const newActionHomeSagas = [finishCreations];
