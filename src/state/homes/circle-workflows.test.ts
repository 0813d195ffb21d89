import { expect, it, vi } from "vitest";
import type { Circle } from "@/api/home-service";
import { createTestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { fetchCircles, toggleUserInCircle, updateCircles } from "./actions";
import { getCircleUsersForHomeMode } from "./feature-selectors";
import { homesSagas } from "./workflows";

const circle = (...users: string[]): Circle => ({ circleOrder: 1, users, proResponseProviders: [] });

/** A home whose alarm calls two people when it is away. */
async function openHome() {
  const store = createTestStore();
  store.goTo("home");
  const kept: Record<string, Circle[]> = { sos: [], asleep: [], away: [circle("ann", "ben")] };
  const answers = { reads: Number.POSITIVE_INFINITY };
  store.platform.answer.mockImplementation(async (request, body) => {
    if (!request.includes("home/home/home/circles")) return Response.json({}, { status: 404 });
    if (request.startsWith("GET")) {
      answers.reads -= 1;
      return answers.reads < 0 ? Response.json({}, { status: 500 }) : Response.json(structuredClone(kept));
    }
    const { homeMode, circles } = body as { homeMode: string; circles: Circle[] };
    kept[homeMode.toLowerCase()] = circles;
    return Response.json({});
  });
  await store.runWorkflow(startWatcherLists, [homesSagas]);
  const toggle = (userId: string) =>
    store.dispatch(toggleUserInCircle({ homeMode: "away", userId, home: "home" }));
  return {
    ...store,
    answers,
    kept,
    toggle,
    getUsers: () => getCircleUsersForHomeMode(store.getState(), { mode: "away" }),
  };
}

it("takes nobody else off the alarm calls, also when changes overlap and can't be read back", async () => {
  const { answers, kept, toggle, getUsers, dispatch } = await openHome();
  answers.reads = 1;
  toggle("cleo");
  toggle("ann");
  await vi.waitFor(() => expect(getUsers()).toEqual(["ben", "cleo"]));
  dispatch(updateCircles({ home: "home", homeMode: "away", circles: [circle("ann")] }));
  toggle("dan");
  await vi.waitFor(() => expect(getUsers()).toEqual(["ann", "dan"]));
  expect(kept.away).toEqual([circle("ann", "dan")]);
});

it("changes nothing on a list that can't be read, and says so", async () => {
  const { answers, kept, toggle, getState } = await openHome();
  answers.reads = 0;
  toggle("cleo");
  await vi.waitFor(() => expect(getState().alerts.alertItems).toHaveLength(1));
  expect(kept.away).toEqual([circle("ann", "ben")]);
});

it("changes no list of which it can't read a part", async () => {
  const { kept, toggle, getUsers, dispatch, platform } = await openHome();
  const stored = { sos: null, away: [circle("ann"), { users: "odd" }] };
  Object.assign(kept, stored);
  toggle("ben");
  await vi.waitUntil(() => platform.answer.mock.calls.length > 0);
  Object.assign(kept, { away: [circle("ann")] });
  dispatch(fetchCircles());
  await vi.waitFor(() => expect(getUsers()).toEqual(["ann"]));
  expect(platform.answer.mock.calls.filter(([request]) => !request.startsWith("GET"))).toEqual([]);
});
