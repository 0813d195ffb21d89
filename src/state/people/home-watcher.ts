import { call, put } from "typed-redux-saga";
import { untilInFront } from "@/state/alerts/workflows";
import { changeUserType } from "@/state/security/people-actions";
import { getUserId } from "@/state/user/selectors";
import { waitUntil } from "@/state/waiting";
import { keptRoleChange } from "./kept-role-change";

/** Whoever was taken out of a home for another role isn't back yet, if the last session has ended too soon. */
function* finishRoleChange() {
  const change = keptRoleChange(yield* waitUntil(getUserId)).get();
  if (!change) return;
  yield* call(untilInFront);
  const { userId, userType, smsCopy } = change;
  yield* put(changeUserType({ userId, userType, smsCopy }));
}

export const roleChangeHomeSagas = [finishRoleChange];
