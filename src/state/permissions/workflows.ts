import { call, put, select, take } from "typed-redux-saga";
import { fetchPermissionsDocument } from "@/api/account-service";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { watchLatest } from "@/state/workflow-runner";
import { fetchPermissions, receivePermissions } from "./actions";
import { hasPermissionsDocument } from "./selectors";

/** Without the document most controls stay off, so a failed read is made up for after the next good one of the account. */
export function* fetchPermissionsSaga() {
  while (true) {
    const [document] = yield* call(fetchPermissionsDocument);
    if (document) yield* put(receivePermissions(document));
    if (document && (yield* select(hasPermissionsDocument))) return;
    yield* take(receiveNodesSuccess.type);
  }
}

export const permissionsSagas = [watchLatest(fetchPermissions, fetchPermissionsSaga)];
