import { put } from "typed-redux-saga";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { run } from "@/state/operations";
import { watchEvery } from "@/state/workflow-runner";
import * as actions from "./actions";
import { createGroup, updateGroup, waitForGroup } from "./operations";

function* saveGroupSaga({ payload: { id, ...group } }: ReturnType<typeof actions.saveGroup>) {
  const saved = yield* run(id ? updateGroup({ ...group, id }) : createGroup(group));
  yield* put(actions.saveGroupComplete());
  const followUp = waitForGroup(saved);
  if (followUp) yield* put(followUp);
}

function* showNewGroupSaga({ payload: { id } }: ReturnType<typeof actions.saveNewGroup>) {
  yield* put(refreshNodes66());
  yield* put(actions.saveNewGroupComplete({ id }));
}

export const groupSagas = [
  watchEvery(actions.saveGroup, saveGroupSaga),
  watchEvery(actions.saveNewGroup, showNewGroupSaga),
];
