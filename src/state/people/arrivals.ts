import { call, put, type SagaGenerator } from "typed-redux-saga";
import { answerOf } from "@/api/held";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { type Absence, keepTrying } from "@/state/kept-work";
import { pinReleased } from "@/state/security/people-actions";
import { cancelInvitation, findNewcomers } from "./add-person";
import { type Arrival, findNew } from "./kept-arrival";
import { messages } from "./messages";
import { fetchPeople, selectHome } from "./read-people";

const page: Absence["page"] = {
  label: messages.people,
  open: () => corvelNavigate.pushOrPopToRoute(screenIds.securityPeople),
};

/**
 * Looks whether somebody has come into a home, until anybody answers. An invitation that was sent is cancelled, since nobody
 * has its link.
 */
export function* findAbsence(arrival: Arrival): SagaGenerator<Absence | undefined> {
  const home = yield* selectHome(arrival.homeId);
  const look = () =>
    answerOf(async () => {
      const newcomers = await findNewcomers(home, arrival, arrival.known);
      return { newcomers, people: await fetchPeople(home) };
    });
  const [found] = yield* keepTrying(() => call(look));
  const { newcomers = [], people = [] } = found ?? {};
  for (const { id, accepted } of newcomers) {
    if (!accepted) yield* call(cancelInvitation, home, id);
  }
  // Also a session that has just ended may have cancelled one.
  yield* put(pinReleased({ pin: arrival.pinText ?? "" }));
  if (findNew(people, arrival).some(({ accepted }) => accepted)) return undefined;
  const { name, userId } = arrival;
  const isInOldRole = people.some(({ id }) => id === userId);
  const text = isInOldRole ? messages.roleKept : userId ? messages.lostAccess : messages.notInvited;
  return { text, name, page };
}
