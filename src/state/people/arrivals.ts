import { call, delay, put, type SagaGenerator, select } from "typed-redux-saga";
import { answerOf } from "@/api/held";
import { isConnectionLost, type RequestResult, UnansweredError } from "@/api/request";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { realNow } from "@/phone/clock";
import { type AlertText, alertTypes, type CallToAction, requestAlert } from "@/state/alerts/actions";
import { getHomeItems } from "@/state/homes/selectors";
import { getIsOnline } from "@/state/network/selectors";
import { pinReleased } from "@/state/security/people-actions";
import { waitUntil } from "@/state/waiting";
import { messages as general } from "@/texts/general";
import { cancelInvitation, findNewcomers } from "./add-person";
import { type Arrival, findNew } from "./kept-arrival";
import { messages } from "./messages";
import { fetchPeople, type HomeOfUser, isStillAt } from "./read-people";

const RETRY_PAUSE = 5000;

export const isUnknown = (error: Error) => error instanceof UnansweredError;
const isUnfinished = (error: Error) => isUnknown(error) || isConnectionLost(error);

/** Tries again for as long as it may help. Without a network, the next try waits for that. */
export function* keepTrying<T>(
  send: () => SagaGenerator<RequestResult<T>>,
  { isOpen = isUnfinished, onWait }: { isOpen?: (error: Error) => boolean; onWait?: AlertText } = {},
): SagaGenerator<RequestResult<T>> {
  for (let isTold = false; ; isTold = true) {
    const result = yield* send();
    if (!result[1] || !isOpen(result[1])) return result;
    if (onWait && !isTold) yield* put(requestAlert({ text: onWait, type: alertTypes.ERROR }));
    yield* delay(RETRY_PAUSE);
    yield* waitUntil(getIsOnline);
  }
}

/**
 * Looks what has become of somebody whom an earlier session was to bring into the home. Answers whether they are there. An
 * invitation that was sent then is cancelled, since nobody has its link.
 */
export function* hasArrived(home: HomeOfUser, arrival: Arrival): SagaGenerator<boolean> {
  const look = () =>
    answerOf(async () => {
      const newcomers = await findNewcomers(home, arrival, arrival.known);
      return { newcomers, people: await fetchPeople(home) };
    });
  const [found] = yield* keepTrying(() => call(look));
  for (const { id, accepted } of found?.newcomers ?? []) {
    if (accepted) continue;
    yield* call(cancelInvitation, home, id);
    yield* put(pinReleased({ pin: arrival.pinText ?? "" }));
  }
  return findNew(found?.people ?? [], arrival).some(({ accepted }) => accepted);
}

const openPeople: CallToAction = {
  label: messages.people,
  onPress: (dismiss) => {
    dismiss();
    void corvelNavigate.pushOrPopToRoute(screenIds.securityPeople);
  },
  type: "open-people",
};

/** Says who isn't in the home, to a user who may be anywhere, also in another home. */
export function* tellOfAbsence(
  { homeId, name }: Arrival,
  text: typeof messages.lostAccess | typeof messages.notInvited,
) {
  const home = (yield* select(getHomeItems)).find(({ id }) => id === homeId);
  if (!home) return;
  yield* put(
    requestAlert({
      text: { ...text, values: { name, home: home.name } },
      type: alertTypes.ERROR,
      isPersistent: true,
      cta: (yield* isStillAt(homeId)) ? [openPeople] : [],
      dismissLabel: general.close,
    }),
  );
}

/** As long as an invitation holds. */
const LONGEST_WAY = 48 * 60 * 60 * 1000;

/**
 * Whoever was on the way for so long may have been taken out by somebody else since. So they come in only if the user asks
 * for it again. Answers whether it is so.
 */
export function* endOldArrival(
  home: HomeOfUser,
  arrival: Arrival,
  text: Parameters<typeof tellOfAbsence>[1],
): SagaGenerator<boolean> {
  if (realNow() - arrival.begunAt < LONGEST_WAY) return false;
  if (yield* hasArrived(home, arrival)) return true;
  const [people] = yield* keepTrying(() => call(() => answerOf(() => fetchPeople(home))));
  const isInOldRole = people?.some(({ id }) => id === arrival.userId);
  if (!isInOldRole) yield* tellOfAbsence(arrival, text);
  return true;
}
