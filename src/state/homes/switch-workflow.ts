import { call, put, select } from "typed-redux-saga";
import { createEvent, log } from "@/log/log";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { requestErrorAlert } from "@/state/alerts/actions";
import { getHasSecuritySwitch } from "@/state/app-menu/selectors";
import { refreshSecurity, switchOffSecurityMode, switchOnSecurityMode } from "@/state/security/actions";
import { getIsSecurityHomeWithSecurityInstalled, getIsUserInSecurityMode } from "@/state/security/selectors";
import { refreshHome } from "@/state/waiting";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { lostHome, switchedHome, switchHome } from "./actions";
import { messages } from "./messages";

function* goToDashboard() {
  try {
    yield* call(corvelNavigate.goHome);
  } catch (error) {
    log.event(createEvent(error, { location: "application" }));
  }
}

/** Shows another home. The store names it as the current one already. */
export function* switchHomeSaga({ payload }: ReturnType<typeof switchHome>) {
  yield* goToDashboard();
  yield* refreshHome();
  if (payload.shouldToggleSecurity) {
    // Asked after the refresh: of a home that this phone has never shown, nothing is known before.
    const hasAlarm = yield* select(getHasSecuritySwitch);
    const isOn = yield* select(getIsUserInSecurityMode);
    if (hasAlarm !== isOn) yield* put(hasAlarm ? switchOnSecurityMode() : switchOffSecurityMode());
  }
  if (yield* select(getIsSecurityHomeWithSecurityInstalled)) yield* put(refreshSecurity());
  yield* put(switchedHome());
}

/** The pages of that home would call all of its devices offline. */
function* leaveLostHome({ payload }: ReturnType<typeof lostHome>) {
  yield* goToDashboard();
  yield* put(requestErrorAlert({ ...messages.accessEnded, values: payload }));
}

/** Other workflows hear of a switch too, so this one is there from the start. */
export const switchHomeSagas = [watchLatest(switchHome, switchHomeSaga), watchEvery(lostHome, leaveLostHome)];
