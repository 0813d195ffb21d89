import { call, put } from "typed-redux-saga";
import { untilInFront } from "@/state/alerts/workflows";
import { changeUserType, finishInvitation } from "@/state/security/people-actions";
import { getIsUnderWay } from "@/state/security/people-selectors";
import { getUserId } from "@/state/user/selectors";
import { waitUntil } from "@/state/waiting";
import { keptArrival, listArrivals } from "./kept-arrival";

/** Whoever was on the way into a home isn't there yet, if the last session has ended too soon. */
function* finishArrivals() {
  const addedBy = yield* waitUntil(getUserId);
  if (listArrivals(addedBy).length === 0) return;
  yield* call(untilInFront);
  for (const id of listArrivals(addedBy)) {
    const arrival = keptArrival(addedBy, id).get();
    if (!arrival?.userId) {
      yield* put(finishInvitation({ id }));
      continue;
    }
    const { userId, userType, smsCopy } = arrival;
    // Roles change one after the other.
    yield* waitUntil((state) => !getIsUnderWay(state, "changeUserType"));
    yield* put(changeUserType({ userId, userType, smsCopy }));
  }
}

export const arrivalHomeSagas = [finishArrivals];
