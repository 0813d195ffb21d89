import { call } from "typed-redux-saga";
import { isIos } from "@/phone/profile";
import { logOut } from "@/state/application/actions";
import { watchEvery } from "@/state/workflow-runner";

/** The session's own workflows have ended by then. */
export function* unregisterWidgetsSaga() {
  if (isIos()) return;
  const { showSignedOut } = yield* call(() => import("./signed-out"));
  yield* call(showSignedOut);
}

export const widgetSignOutSagas = [watchEvery(logOut, unregisterWidgetsSaga)];
