import type { Store } from "@reduxjs/toolkit";
import { call, delay, put, race, select, take } from "typed-redux-saga";
import { showApp } from "@/phone/show-app";
import { isWithoutScreen } from "@/phone/without-screen";
import { requestErrorAlert } from "@/state/alerts/actions";
import { getIsInFront, getIsSeen, untilAppIs, untilInFront } from "@/state/app-state-changes";
import type { RootState } from "@/state/root-reducer";
import type { MessageDescriptor } from "@/texts/messages";
import { askForPin, forgetPin, unlockApp, wishEnded } from "./actions";
import { openPinLockModalSaga } from "./lock-workflows";
import { pinMessages } from "./messages";
import { getIsLockOn, getIsPinLockModalOpen } from "./selectors";

// Whoever holds a locked phone can press its widgets and speak to it. What the lock guards waits for the PIN.

/** As long as somebody needs who has just asked for it, in milliseconds. */
const LONGEST_WAIT = 60_000;
/** For so long it matters to them that nothing was done. */
const LONGEST_NEWS = 300_000;

function* turnAway() {
  // The phone may still be about to show the app.
  yield* untilInFront();
  yield* untilAppIs(() => !getIsInFront());
}

/**
 * Waits for the right PIN for as long as the user stays. A wrong one decides nothing: the prompt may have taken it before the
 * wish was here, as it stands while the app still starts.
 */
export function* askForPinSaga({ payload: { answer } }: ReturnType<typeof askForPin>) {
  let isKnown = false;
  let isReplaced = false;
  try {
    if (!(yield* select(getIsPinLockModalOpen))) yield* call(openPinLockModalSaga);
    const { right, next } = yield* race({
      right: take(unlockApp.type),
      isForgotten: take(forgetPin.type),
      next: take(askForPin.type),
      isLeft: call(turnAway),
      isOver: delay(LONGEST_WAIT),
    });
    isKnown = right !== undefined;
    isReplaced = next !== undefined;
  } finally {
    answer(isKnown);
  }
  if (isReplaced) return;
  yield* put(wishEnded());
  if (isKnown) return;
  const { isUnlocked } = yield* race({
    isUnlocked: take(unlockApp.type),
    isAskedAgain: take(askForPin.type),
    isOld: delay(LONGEST_NEWS),
  });
  if (isUnlocked) yield* put(requestErrorAlert(pinMessages.wishDropped));
}

interface OutsideCall {
  task: string;
  data: unknown;
  /** Whether it does anything that takes the PIN. */
  isGuarded: () => Promise<boolean>;
  /** What the prompt says of it. */
  wish: MessageDescriptor;
  /** Tells whoever has asked that nothing is done. */
  refuse: () => unknown;
}

/**
 * Answers whether a task of the phone may go on. If no screen shows, it doesn't: the phone opens the app, and calls the
 * task again there.
 */
export async function passLock(
  { getState, dispatch }: Pick<Store<RootState>, "getState" | "dispatch">,
  { task, data, isGuarded, wish, refuse }: OutsideCall,
): Promise<boolean> {
  if (!getIsLockOn(getState()) || !(await isGuarded())) return true;
  if (isWithoutScreen) {
    await showApp({ task, data });
    return false;
  }
  if (getIsSeen(getState())) return true;
  const isInFront = getIsInFront();
  // Before the prompt shows, or the PIN could be there first and be asked for again.
  const entry = new Promise<boolean>((answer) => dispatch(askForPin({ wish, answer })));
  if (!isInFront) await showApp();
  const isKnown = await entry;
  if (!isKnown) await refuse();
  return isKnown;
}
