import isEqual from "lodash/isEqual";
import { call, put, select } from "typed-redux-saga";
import { changeHeld, type Place } from "@/api/held";
import * as homeService from "@/api/home-service";
import { circlesFetched } from "./actions";
import { getCirclesOfHome } from "./feature-selectors";
import { getCurrentHomeId } from "./selectors";

/** Reads whom the alarm calls in a home. A failed read keeps what was known. */
export function* fetchCirclesSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const [results] = yield* call(homeService.fetchCircles, homeId);
  yield* put(circlesFetched(results ? { results, homeId } : {}));
}

/** Changes whom the alarm calls in a mode: each of these people, or no longer. Answers why that has failed. */
export function* changePeopleTold(homeId: string, homeMode: string, people: Record<string, boolean>) {
  const mode = homeMode.toLowerCase();
  const place: Place<homeService.Circles> = {
    name: `people told ${mode} ${homeId}`,
    known: (yield* select(getCirclesOfHome, homeId)) ?? undefined,
    read: () => homeService.fetchCircles(homeId),
    write: ({ [mode]: circles = [] }) =>
      homeService.updateCircles(homeId, { home: homeId, homeMode, circles }),
  };
  const [results, error] = yield* call(() =>
    changeHeld(place, (held) => {
      const before = held[mode]?.flatMap(({ users }) => users) ?? [];
      const users = [...new Set([...before, ...Object.keys(people)])].filter((id) => people[id] ?? true);
      // A service may leave out a mode in which nobody is chosen.
      if (isEqual(users, before)) return held;
      const circle = { circleOrder: 1, users, proResponseProviders: [] };
      return { ...held, [mode]: users.length > 0 ? [circle] : [] };
    }),
  );
  if (results) yield* put(circlesFetched({ results, homeId }));
  return error;
}
