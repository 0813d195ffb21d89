import { call, delay, put, race, select } from "typed-redux-saga";
import { createEvent, log } from "@/log/log";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { getHasSecuritySwitch } from "@/state/app-menu/selectors";
import { refreshSecurity, switchOffSecurityMode, switchOnSecurityMode } from "@/state/security/actions";
import { getIsSecurityHomeWithSecurityInstalled, getIsUserInSecurityMode } from "@/state/security/selectors";
import { refreshHome } from "@/state/waiting";
import { watchLatest } from "@/state/workflow-runner";
import { switchedHome, switchHome } from "./actions";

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

/** Pages wait for whoever has to show first who they are. The news of the home can't. */
const LONGEST_WAY = 1000;

/** The pages of a home that the user has lost would call all of its devices gone, so they go before its devices do. */
export function* leaveLostHome() {
  yield* race({ isThere: call(goToDashboard), isOver: delay(LONGEST_WAY) });
}

/** Other workflows hear of a switch too, so this one is there from the start. */
export const switchHomeSagas = [watchLatest(switchHome, switchHomeSaga)];
