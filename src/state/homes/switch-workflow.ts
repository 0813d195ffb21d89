import { all, call, delay, fork, join, put, race, select, take } from "typed-redux-saga";
import { createEvent, log } from "@/log/log";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { getHasSecuritySwitch } from "@/state/app-menu/selectors";
import { receiveNodesData, refreshedNodes, refreshNodes } from "@/state/hub/actions";
import { refreshSecurity, switchOffSecurityMode, switchOnSecurityMode } from "@/state/security/actions";
import { getIsSecurityHomeWithSecurityInstalled, getIsUserInSecurityMode } from "@/state/security/selectors";
import { switchedHome, type switchHome } from "./actions";

const LONGEST_WAIT = 10_000;

/** Ends once the home has been read and its products are there, or after a while without them. */
function* waitForHome(homeId: string) {
  const isOfHome = (action: unknown) =>
    receiveNodesData.match(action as never) &&
    (action as ReturnType<typeof receiveNodesData>).payload.homeId === homeId;
  yield* race([all([take(refreshedNodes.type), take(isOfHome)]), delay(LONGEST_WAIT)]);
}

/** Shows another home. The store names it as the current one already. */
export function* switchHomeSaga({ payload }: ReturnType<typeof switchHome>) {
  try {
    yield* call(corvelNavigate.goHome);
  } catch (error) {
    log.event(createEvent(error, { location: "application" }));
  }
  const arrival = yield* fork(waitForHome, payload.homeId);
  yield* put(refreshNodes());
  yield* join(arrival);
  if (payload.shouldToggleSecurity) {
    // Only now is it known for a home that this phone has never shown.
    const hasAlarm = yield* select(getHasSecuritySwitch);
    const isOn = yield* select(getIsUserInSecurityMode);
    if (hasAlarm !== isOn) yield* put(hasAlarm ? switchOnSecurityMode() : switchOffSecurityMode());
  }
  if (yield* select(getIsSecurityHomeWithSecurityInstalled)) yield* put(refreshSecurity());
  yield* put(switchedHome());
}
