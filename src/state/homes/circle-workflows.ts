import isEqual from "lodash/isEqual";
import { call, put, select } from "typed-redux-saga";
import { changeHeld, type Place, readHeld } from "@/api/held";
import * as homeService from "@/api/home-service";
import { tellFailure } from "@/state/alerts/tell-failure";
import { generic } from "@/texts/feedback";
import { circlesFetched, circlesUpdated, type toggleUserInCircle, type updateCircles } from "./actions";
import { getCirclesOfHome, getCircleUsersForHomeMode } from "./feature-selectors";
import { getCurrentHomeId } from "./selectors";

/** Reads whom the alarm calls in a home. A failed read keeps what was known. */
export function* fetchCirclesSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const [results] = yield* call(() => readHeld({ read: () => homeService.fetchCircles(homeId) }));
  yield* put(circlesFetched(results ? { results, homeId } : {}));
}

/** Changes whom the alarm calls in a mode. Answers why that has failed. */
function* changeCircles(
  homeId: string,
  homeMode: string,
  change: (circles: homeService.Circle[]) => homeService.Circle[],
) {
  const mode = homeMode.toLowerCase();
  const place: Place<homeService.Circles> = {
    name: `people told ${mode} ${homeId}`,
    known: (yield* select(getCirclesOfHome, homeId)) ?? undefined,
    isShared: true,
    read: () => homeService.fetchCircles(homeId),
    write: ({ [mode]: circles = [] }) =>
      homeService.updateCircles(homeId, { home: homeId, homeMode, circles }),
  };
  const [results, error] = yield* call(() =>
    changeHeld(place, (held) => {
      // A service may leave out a mode in which nobody is chosen.
      const before = held[mode] ?? [];
      const circles = change(before);
      return isEqual(circles, before) ? held : { ...held, [mode]: circles };
    }),
  );
  if (results) {
    // Other modes may have changed since that was read.
    const latest = yield* select(getCirclesOfHome, homeId);
    yield* put(circlesFetched({ results: { ...results, ...latest, [mode]: results[mode] }, homeId }));
  }
  return error;
}

/** The same for each of these people: from then on, or no longer. */
export const changePeopleTold = (homeId: string, homeMode: string, people: Record<string, boolean>) =>
  changeCircles(homeId, homeMode, (circles) => {
    const before = circles.flatMap(({ users }) => users);
    const users = [...new Set([...before, ...Object.keys(people)])].filter((id) => people[id] ?? true);
    if (isEqual(users, before)) return circles;
    return users.length > 0 ? [{ circleOrder: 1, users, proResponseProviders: [] }] : [];
  });

export function* updateCirclesSaga({ payload }: ReturnType<typeof updateCircles>) {
  const home = yield* select(getCurrentHomeId);
  const error = yield* changeCircles(home, payload.homeMode, () => payload.circles);
  yield* put(circlesUpdated(error ? { home, error } : { home }));
}

export function* toggleUserInCircleSaga({ payload }: ReturnType<typeof toggleUserInCircle>) {
  const { homeMode, userId } = payload;
  const isTold = (yield* select(getCircleUsersForHomeMode, { mode: homeMode })).includes(userId);
  const homeId = yield* select(getCurrentHomeId);
  const error = yield* changePeopleTold(homeId, homeMode, { [userId]: !isTold });
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
}
