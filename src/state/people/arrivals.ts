import { call, put, type SagaGenerator } from "typed-redux-saga";
import { answerOf } from "@/api/held";
import type { RequestResult } from "@/api/request";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { type Absence, keepTrying } from "@/state/kept-work";
import type { RootState } from "@/state/root-reducer";
import type { SecurityPerson } from "@/state/security/people";
import { pinReleased } from "@/state/security/people-actions";
import { getSecurityPeople } from "@/state/security/people-selectors";
import { type Arrival, findNew } from "./kept-arrival";
import { messages } from "./messages";
import type { NewPerson } from "./new-person";
import { fetchPeople, lookFor, selectHome } from "./read-people";

const openPeople = () => corvelNavigate.pushOrPopToRoute(screenIds.securityPeople);

/** Why somebody isn't in a home as wanted. The text of each has the same name. */
type Reason = "otherRole" | "roleKept" | "invited" | "notInvited" | "lostAccess" | "hasGone";

function findReason(people: readonly SecurityPerson[], arrival: Arrival): Reason | undefined {
  const { userId, userType, step } = arrival;
  const comers = findNew(people, arrival);
  const next = comers.find(({ accepted }) => accepted);
  if (next) return next.userType === userType ? undefined : "otherRole";
  if (people.some(({ id }) => id === userId)) return "roleKept";
  // Whoever adds them by hand sees the link. Else nobody can tell whether anybody has.
  if (comers.length > 0) return step === "adding" ? undefined : "invited";
  if (!userId) return "notInvited";
  return step ? "lostAccess" : "hasGone";
}

/** Where the user sees to it. Whoever has lost their access gets it back with a PIN. */
function findPage({ name, userType, schedule }: Arrival, reason: Reason): Absence["page"] {
  if (reason !== "lostAccess") return { label: messages.people, open: openPeople };
  const newPerson: NewPerson = { name, userType, schedule };
  const open = async () => {
    await openPeople();
    await corvelNavigate.push(screenIds.securityInviteKeypad, { newPerson });
  };
  return { label: messages.addAgain, open };
}

/** Looks whether somebody has come into a home, until anybody answers. */
export function* findAbsence(
  arrival: Arrival,
): SagaGenerator<RequestResult<(Absence & { reason: Reason }) | undefined>> {
  const { name, step } = arrival;
  const home = yield* selectHome(arrival.homeId);
  const read = () => answerOf(async () => findReason(await fetchPeople(home), arrival));
  // Another phone may have taken them out to give them a role.
  const isByOthers = !step || step === "removing";
  const [reason, error] = yield* lookFor(
    () => keepTrying(() => call(read)),
    ([seen]) => isByOthers && (seen === "hasGone" || seen === "lostAccess"),
  );
  if (error) return [null, error];
  if (!reason) return [undefined, null];
  // They may get it back.
  if (reason === "lostAccess") yield* put(pinReleased({ pin: arrival.pinText ?? "" }));
  const page = findPage(arrival, reason);
  const isOvertaken = reason === "otherRole";
  // An open invitation is what the user is told of then.
  const hasCome = (person: SecurityPerson) => person.accepted || reason !== "invited";
  const getIsOver = (state: RootState) =>
    !isOvertaken &&
    getCurrentHomeId(state) === home.homeId &&
    findNew(getSecurityPeople(state), arrival).some(hasCome);
  return [{ reason, text: messages[reason], name, page, isOvertaken, getIsOver }, null];
}
