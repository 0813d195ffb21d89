import { call, put, select } from "typed-redux-saga";
import * as homeService from "@/api/home-service";
import { tellFailure } from "@/state/alerts/tell-failure";
import { generic } from "@/texts/feedback";
import { circlesFetched, circlesUpdated, toggleUserInCircle, type updateCircles } from "./actions";
import { getCirclesOfHome } from "./feature-selectors";
import { getCurrentHomeId } from "./selectors";

/** Reads whom the alarm calls in a home. A failed read keeps what was known. */
function* readCircles(homeId: string) {
  const [results, error] = yield* call(homeService.fetchCircles, homeId);
  yield* put(circlesFetched(results ? { results, homeId } : {}));
  return error;
}

export function* fetchCirclesSaga() {
  yield* readCircles(yield* select(getCurrentHomeId));
}

export function* updateCirclesSaga({ payload }: Pick<ReturnType<typeof updateCircles>, "payload">) {
  const { home, homeMode, circles } = payload;
  const [, error] = yield* call(homeService.updateCircles, home, payload);
  if (!error) {
    // Stored at once, since the read below may fail and the next change builds on this one.
    const known = yield* select(getCirclesOfHome, home);
    const results = known && { ...known, [homeMode.toLowerCase()]: circles };
    if (results) yield* put(circlesFetched({ results, homeId: home }));
    yield* readCircles(home);
  }
  yield* put(circlesUpdated(error ? { home, error } : { home }));
  return error;
}

/** Adds somebody to those whom the alarm calls in a mode, or takes them off. */
export function* toggleUserInCircleSaga({ payload }: ReturnType<typeof toggleUserInCircle>) {
  const { homeMode, userId, home } = payload;
  // On a list that was never read, one tap would take everybody else off.
  const isRead = (yield* select(getCirclesOfHome, home)) !== null;
  const failure = isRead ? null : yield* readCircles(home);
  if (failure) {
    yield* tellFailure(failure, generic.UNEXPECTED_ERROR);
    return;
  }
  const circles = yield* select(getCirclesOfHome, home);
  const users = new Set((circles?.[homeMode.toLowerCase()] ?? []).flatMap((circle) => circle.users));
  if (!users.delete(userId)) users.add(userId);
  const circle = { circleOrder: 1, users: [...users], proResponseProviders: [] };
  const error = yield* updateCirclesSaga({ payload: { home, homeMode, circles: [circle] } });
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
}

export type CirclesChange = ReturnType<typeof toggleUserInCircle> | ReturnType<typeof updateCircles>;

/** Each change starts from what the one before has left. */
export function* changeCirclesSaga(action: CirclesChange) {
  if (toggleUserInCircle.match(action)) yield* toggleUserInCircleSaga(action);
  else yield* updateCirclesSaga(action);
}
