import { call, type SagaGenerator } from "typed-redux-saga";
import { answerOf } from "@/api/held";
import type { RequestResult } from "@/api/request";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { type Absence, keepTrying } from "@/state/kept-work";
import type { SecurityPerson } from "@/state/security/people";
import { type Arrival, findNew } from "./kept-arrival";
import { messages } from "./messages";
import { fetchPeople, lookFor, selectHome } from "./read-people";

const page: Absence["page"] = {
  label: messages.people,
  open: () => corvelNavigate.pushOrPopToRoute(screenIds.securityPeople),
};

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
  return [reason && { reason, text: messages[reason], name, page, isSettled: reason === "otherRole" }, null];
}
