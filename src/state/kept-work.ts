import type { Action } from "@reduxjs/toolkit";
import { call, delay, put, race, type SagaGenerator, select, spawn, take } from "typed-redux-saga";
import { tooLate } from "@/api/press";
import { isBusy, isConnectionLost, isUnanswered, type RequestResult, UnansweredError } from "@/api/request";
import { followSession } from "@/api/session-access";
import { platformNow } from "@/phone/clock";
import type { Begun, KeptWork, KeptWorks } from "@/storage/kept-value";
import { signOutMark } from "@/storage/sign-out-mark";
import { messages as general } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import {
  type AlertText,
  alertTypes,
  type CallToAction,
  dismissAlert,
  dismissAllAlerts,
  requestAlert,
} from "./alerts/actions";
import { takeBack } from "./alerts/workflows";
import { untilInFront, untilSeen } from "./app-state-changes";
import { getCurrentHomeId, getHomeItems } from "./homes/selectors";
import { getIsOnline } from "./network/selectors";
import type { RootState } from "./root-reducer";
import { getUserId } from "./user/selectors";
import { waitUntil } from "./waiting";
import { alone } from "./workflow-runner";

// What takes several requests is kept on the phone, as the app may end in between. The next session of the same user goes on
// with it while they still expect that. Later it only looks, and tells what is missing: somebody else may have undone it by
// then, and nobody wants to find what they have given up long ago.

/** As long as a user who has closed the app expects it to go on by itself. */
const LONGEST_BREAK = 2 * 60_000;
/** When something was begun that the user has been told of: from then on, only they go on with it. */
const LEFT_TO_USER = 0;
export const isExpected = ({ begunAt }: Pick<Begun, "begunAt">) =>
  Math.abs(platformNow() - begunAt) < LONGEST_BREAK;

/** Has all of that done which the last session has left, once the user looks at the app. */
export const goOnWith = (
  { list }: Pick<KeptWorks<Begun>, "list">,
  finish: (work: { id: string }) => Action,
) =>
  function* goOn() {
    const userId = yield* waitUntil(getUserId);
    if (list(userId).length === 0) return;
    yield* call(untilInFront);
    for (const id of list(userId)) yield* put(finish({ id }));
  };

const RETRY_PAUSE = 5000;

/** Whether nobody knows what has become of it, or it may never have left the phone. */
export const isUnfinished = (error: Error) => error instanceof UnansweredError || isConnectionLost(error);

export interface Trying {
  isOpen?: (error: Error) => boolean;
  /** What changes something is sent only as long as somebody expects that. */
  work?: Begun;
  /** Is told until it has ended. */
  onWait?: AlertText;
}

/** Tries again for as long as it may help, also at a busy service. Without a network, the next try waits for that. */
export function* keepTrying<T>(
  send: () => SagaGenerator<RequestResult<T>>,
  { work, isOpen = isUnanswered, onWait }: Trying = {},
): SagaGenerator<RequestResult<T>> {
  let result: RequestResult<T> = [null, tooLate()];
  for (let isTold = false; !work || isExpected(work); isTold = true) {
    result = yield* send();
    if (!result[1] || !(isOpen(result[1]) || isBusy(result[1]))) break;
    if (onWait && !isTold) yield* put(requestAlert({ text: onWait, type: alertTypes.ERROR }));
    yield* delay(RETRY_PAUSE);
    yield* waitUntil(getIsOnline);
  }
  if (onWait) yield* takeBack(onWait);
  return result;
}

/** What isn't there, and the page on which the user can do it again. */
export interface Absence {
  /** Says it of a `name`, and may name the `home`. */
  text: MessageDescriptor;
  name: string;
  page: { label: MessageDescriptor; open: () => Promise<void> };
  /** Somebody else has set another thing instead. The user is told of it, and the app doesn't undo it. */
  isOvertaken?: boolean;
  /** Whether there is nothing to tell any more, as somebody has seen to it, also in another way than on that page. */
  getIsOver?: (state: RootState) => boolean;
}

function* tellUntilClosed<Work extends Begun>(
  kept: KeptWork<Work>,
  work: Work,
  { text, name, page, getIsOver = () => false }: Absence,
) {
  yield* call(kept.claim);
  kept.set({ ...work, begunAt: LEFT_TO_USER });
  const openPage: CallToAction["onPress"] = (dismiss) => {
    dismiss();
    void page.open();
  };
  while (true) {
    yield* untilSeen();
    const shownHome = yield* select(getCurrentHomeId);
    const home = (yield* select(getHomeItems)).find(({ id }) => id === work.homeId);
    // They may have logged out at the prompt for the PIN.
    if (!home || signOutMark.get()) return;
    const alert = requestAlert({
      text: { ...text, values: { name, home: home.name } },
      type: alertTypes.ERROR,
      isPersistent: true,
      // The page changes the home that shows.
      cta: shownHome === home.id ? [{ label: page.label, onPress: openPage, type: "open-page" }] : [],
      dismissLabel: general.close,
      // No other press ends it.
      attempt: undefined,
    });
    yield* put(alert);
    const { id } = alert.payload;
    const { closing, isOver } = yield* race({
      closing: take((action: Action) => dismissAlert.match(action) && action.payload.id === id),
      isOver: waitUntil(getIsOver),
      isLeft: waitUntil(getCurrentHomeId, (current) => current !== shownHome),
      isSwept: take(dismissAllAlerts),
    });
    if (closing) break;
    yield* put(dismissAlert(id));
    if (isOver) break;
  }
  if (kept.get()?.begunAt === LEFT_TO_USER) kept.clear();
}

/**
 * Tells what is missing to a user who may be anywhere, also in another home. It stays kept until they have closed that: if
 * the app ends before, their next session looks again.
 */
export const tellOfAbsence = <Work extends Begun>(kept: KeptWork<Work>, work: Work, news: Absence) =>
  spawn(alone(tellUntilClosed<Work>), kept, work, news);

interface Plan<Work> {
  /** Changes nothing. Answers what is missing; nothing if it is there. What can't be read isn't missing. */
  look: (work: Work) => SagaGenerator<RequestResult<Absence | undefined>>;
  /**
   * Answers whether that has worked. Then it also clears what is kept, once nothing can get lost any more. Without it, what
   * isn't there may have been taken back by somebody else, and is only told.
   */
  finish?: (work: Work) => SagaGenerator<boolean>;
}

/** Goes on with what an earlier session has begun, or tells what has become of it. */
export function* finishKept<Work extends Begun>(kept: KeptWork<Work>, { look, finish }: Plan<Work>) {
  const isSameSession = followSession();
  const work = yield* call(kept.claim);
  // Without any, another window was at it.
  let [absence, unread] = work ? yield* look(work) : [];
  if (finish && work && absence && !absence.isOvertaken && isExpected(work)) {
    if (yield* finish(work)) return;
    [absence, unread] = yield* look(kept.get() ?? work);
  }
  // The user's next session tells them, or looks again if the home is still theirs.
  const isTheirs = (yield* select(getHomeItems)).some(({ id }) => id === work?.homeId);
  if (signOutMark.get() || !isSameSession() || (unread && isTheirs)) return;
  if (!work || !absence) {
    kept.clear();
    return;
  }
  yield* tellOfAbsence(kept, work, absence);
}
