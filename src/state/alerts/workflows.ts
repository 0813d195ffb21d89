import { call, delay, put, race, select, take } from "typed-redux-saga";
import { appState } from "@/phone/app-state";
import { realNow } from "@/phone/clock";
import { followAppState } from "@/state/app-state-changes";
import { getConfig } from "@/state/config/selectors";
import { setIsOnline } from "@/state/network/actions";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { dismissAlert, requestAlert } from "./actions";
import { getAlertItems } from "./selectors";

/** Waits until the user has the app in front. */
export function* untilInFront() {
  const moves = yield* call(followAppState);
  try {
    while (appState.get() !== "active") yield* take(moves);
  } finally {
    moves.close();
  }
}

/** Lets time pass while the user has the app in front. */
export function* delayInFront(time: number) {
  const moves = yield* call(followAppState);
  try {
    for (let left = time; left > 0; ) {
      if (appState.get() !== "active") {
        yield* take(moves);
        continue;
      }
      const begunAt = realNow();
      const { isOver } = yield* race({ isOver: delay(left), isLeft: take(moves) });
      if (isOver) return;
      left -= realNow() - begunAt;
    }
  } finally {
    moves.close();
  }
}

/** Timers may stand still while the phone is away, and the time goes on. */
function* waitUntilTime(end: number) {
  const moves = yield* call(followAppState);
  try {
    while (realNow() < end) yield* race([delay(end - realNow()), take(moves)]);
  } finally {
    moves.close();
  }
}

/** Takes an alert away when its time is over, unless it has been said again. */
export function* requestAlertSaga({ payload }: ReturnType<typeof requestAlert>) {
  if (payload.isPersistent) return;
  const expiry = yield* select(getConfig, "alerts:expiry");
  yield* call(waitUntilTime, realNow() + (payload.expiryMs || Number(expiry)));
  const alerts = yield* select(getAlertItems);
  if (alerts.includes(payload)) yield* put(dismissAlert(payload.id));
}

/** That there is no network is no news any more. */
function* endNetworkAlertSaga({ payload: isOnline }: ReturnType<typeof setIsOnline>) {
  const alerts = yield* select(getAlertItems);
  const outdated = alerts.filter(({ contentId }) => isOnline && contentId === generic.NETWORK_ERROR.id);
  for (const { id } of outdated) yield* put(dismissAlert(id));
}

export const alertsSagas = [
  watchEvery(requestAlert, requestAlertSaga),
  watchEvery(setIsOnline, endNetworkAlertSaga),
];
