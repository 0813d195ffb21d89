import { call, delay, put, race, select, take } from "typed-redux-saga";
import { steadyNow } from "@/phone/clock";
import { followAppState, getIsInFront, untilSeen } from "@/state/app-state-changes";
import { getConfig } from "@/state/config/selectors";
import { setIsOnline } from "@/state/network/actions";
import { waitUntil } from "@/state/waiting";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { type AlertText, dismissAlert, requestAlert } from "./actions";
import { getAlertItems } from "./selectors";

/** Timers may stand still while the phone is away, and the time goes on. */
function* waitUntilTime(end: number) {
  const moves = yield* call(followAppState);
  try {
    while (steadyNow() < end) yield* race([delay(end - steadyNow()), take(moves)]);
  } finally {
    moves.close();
  }
}

/**
 * Takes an alert away when its time is over, unless it has been said again. Of what a phone in a pocket tells, most would be no
 * news any more. Only that the home hasn't made a change waits for its user, as long as that is so.
 */
export function* requestAlertSaga({ payload }: ReturnType<typeof requestAlert>) {
  if (payload.isPersistent) return;
  const expiry = yield* select(getConfig, "alerts:expiry");
  const isInPocket = !getIsInFront();
  const getIsMade = isInPocket ? payload.attempt?.getIsMade : undefined;
  // Also in front, the prompt for the PIN may lie over it.
  if (!isInPocket || getIsMade) yield* untilSeen();
  const isOver = call(waitUntilTime, steadyNow() + (payload.expiryMs || Number(expiry)));
  yield* getIsMade ? race([isOver, call(waitUntil, getIsMade)]) : isOver;
  const alerts = yield* select(getAlertItems);
  if (alerts.includes(payload)) yield* put(dismissAlert(payload.id));
}

/** Takes away what isn't so any more. */
export function* takeBack(text: AlertText) {
  const outdated = (yield* select(getAlertItems)).filter((alert) => alert.text?.id === text.id);
  for (const { id } of outdated) yield* put(dismissAlert(id));
}

/** That there is no network is no news any more. */
function* endNetworkAlertSaga({ payload: isOnline }: ReturnType<typeof setIsOnline>) {
  if (isOnline) yield* takeBack(generic.NETWORK_ERROR);
}

export const alertsSagas = [
  watchEvery(requestAlert, requestAlertSaga),
  watchEvery(setIsOnline, endNetworkAlertSaga),
];
