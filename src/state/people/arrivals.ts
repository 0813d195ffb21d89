import { call, put, type SagaGenerator } from "typed-redux-saga";
import { answerOf } from "@/api/held";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { type Absence, keepTrying } from "@/state/kept-work";
import { pinReleased } from "@/state/security/people-actions";
import { cancelInvitation, findNewcomers } from "./add-person";
import { type Arrival, findNew } from "./kept-arrival";
import { messages } from "./messages";
import { fetchPeople, lookFor, selectHome } from "./read-people";

const page: Absence["page"] = {
  label: messages.people,
  open: () => corvelNavigate.pushOrPopToRoute(screenIds.securityPeople),
};

function* look(arrival: Arrival) {
  const home = yield* selectHome(arrival.homeId);
  const read = () =>
    answerOf(async () => {
      const newcomers = await findNewcomers(home, arrival, arrival.known);
      return { newcomers, people: await fetchPeople(home) };
    });
  const [found] = yield* keepTrying(() => call(read));
  const { newcomers = [], people = [] } = found ?? {};
  for (const { id, accepted } of newcomers) {
    if (!accepted) yield* call(cancelInvitation, home, id);
  }
  // Also a session that has just ended may have cancelled one.
  yield* put(pinReleased({ pin: arrival.pinText ?? "" }));
  const { userId, userType, step } = arrival;
  const next = findNew(people, arrival).find(({ accepted }) => accepted);
  if (next) return next.userType === userType ? undefined : messages.otherRole;
  if (!userId) return messages.notInvited;
  if (people.some(({ id }) => id === userId)) return messages.roleKept;
  return step ? messages.lostAccess : messages.hasGone;
}

/**
 * Looks whether somebody has come into a home, until anybody answers. An invitation that was sent is cancelled, since nobody
 * has its link.
 */
export function* findAbsence(arrival: Arrival): SagaGenerator<Absence | undefined> {
  const { name, step } = arrival;
  // Another phone may have taken them out to give them a role.
  const isByOthers = !step || step === "removing";
  const text = yield* lookFor(
    () => look(arrival),
    (seen) => isByOthers && (seen === messages.hasGone || seen === messages.lostAccess),
  );
  return text && { text, name, page, isSettled: text === messages.otherRole };
}
