import { call, put } from "typed-redux-saga";
import { fetchPermissionsDocument } from "@/api/account-service";
import { watchEvery } from "@/state/workflow-runner";
import { fetchPermissions, receivePermissions } from "./actions";

export function* fetchPermissionsSaga() {
  const [document] = yield* call(fetchPermissionsDocument);
  if (document) yield* put(receivePermissions(document));
}

export const permissionsSagas = [watchEvery(fetchPermissions, fetchPermissionsSaga)];
