import { expect, it, vi } from "vitest";
import type { Circle } from "@/api/home-service";
import { createTestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { toggleUserInCircle, updateCircles } from "./actions";
import { changePeopleTold } from "./circle-workflows";
import { getCircleUsersForHomeMode } from "./feature-selectors";
import { homesSagas } from "./workflows";

const circle = (...users: string[]): Circle => ({ circleOrder: 1, users, proResponseProviders: [] });

/** A home whose alarm calls two people when it is away. */
function openHome() {
  const store = createTestStore();
  store.goTo("home");
  const kept: Record<string, unknown> = { sos: [], asleep: [], away: [circle("ann", "ben")] };
  store.platform.answer.mockImplementation(async (request, body) => {
    if (request.startsWith("GET")) return Response.json(kept);
    const { homeMode, circles } = body as { homeMode: string; circles: Circle[] };
    kept[homeMode.toLowerCase()] = circles;
    return Response.json({});
  });
  const change = (people: Record<string, boolean>) =>
    store.runWorkflow(() => changePeopleTold("home", "away", people));
  return { ...store, kept, change };
}

it("takes nobody else off the alarm calls", async () => {
  const { kept, change, getState } = openHome();
  expect(await change({ cleo: true })).toBeNull();
  expect(await change({ ann: false })).toBeNull();
  expect(kept.away).toEqual([circle("ben", "cleo")]);
  expect(getCircleUsersForHomeMode(getState(), { mode: "away" })).toEqual(["ben", "cleo"]);
});

it("changes no list of which it can't read a part", async () => {
  const { kept, change, platform } = openHome();
  kept.away = [circle("ann"), { users: "odd" }];
  expect(await change({ ben: true })).toBeInstanceOf(Error);
  expect(platform.answer.mock.calls.filter(([request]) => !request.startsWith("GET"))).toEqual([]);
});

it("knows that nobody is chosen any more from a service that leaves the mode out", async () => {
  const { kept, change, platform } = openHome();
  platform.answer.mockImplementation(async (request) => {
    if (request.startsWith("GET")) return Response.json(kept);
    delete kept.away;
    throw new Error("The answer got lost");
  });
  expect(await change({ ann: false, ben: false })).toBeNull();
});

it("turns somebody in a mode on and off, and takes whole lists", async () => {
  const { kept, dispatch, runWorkflow } = openHome();
  await runWorkflow(startWatcherLists, [homesSagas]);
  dispatch(toggleUserInCircle({ homeMode: "away", userId: "cleo" }));
  await vi.waitFor(() => expect(kept.away).toEqual([circle("ann", "ben", "cleo")]));
  dispatch(updateCircles({ home: "home", homeMode: "away", circles: [circle("ann")] }));
  await vi.waitFor(() => expect(kept.away).toEqual([circle("ann")]));
  dispatch(toggleUserInCircle({ homeMode: "away", userId: "ann" }));
  await vi.waitFor(() => expect(kept.away).toEqual([]));
});

it("shows what was changed in another mode meanwhile", async () => {
  const { runWorkflow, getState, platform } = openHome();
  const take = platform.answer.getMockImplementation();
  let release = () => {};
  platform.answer.mockImplementation(async (request, body) => {
    const isAway = (body as { homeMode?: string } | undefined)?.homeMode === "AWAY";
    if (isAway) await new Promise<void>((resolve) => (release = resolve));
    return (take as NonNullable<typeof take>)(request, body);
  });
  const tell = (mode: string) => runWorkflow(() => changePeopleTold("home", mode, { cleo: true }));
  const away = tell("away");
  await vi.waitFor(() => expect(platform.answer).toHaveBeenCalledTimes(2));
  await tell("sos");
  release();
  await away;
  const told = ["away", "sos"].map((mode) => getCircleUsersForHomeMode(getState(), { mode }));
  expect(told).toEqual([["ann", "ben", "cleo"], ["cleo"]]);
});

it("takes no change back with an answer from before it", async () => {
  const { dispatch, runWorkflow, platform, kept, getState } = openHome();
  await runWorkflow(startWatcherLists, [homesSagas]);
  let release = () => {};
  platform.answer.mockImplementationOnce(async () => {
    const early = structuredClone(kept);
    await new Promise<void>((resolve) => {
      release = resolve;
    });
    return Response.json(early);
  });
  dispatch({ type: "corvel/homes/FETCH_CIRCLES" });
  await vi.waitFor(() => expect(platform.answer).toHaveBeenCalled());
  dispatch(toggleUserInCircle({ homeMode: "away", userId: "cleo" }));
  await vi.waitFor(() => expect(getCircleUsersForHomeMode(getState(), { mode: "away" })).toContain("cleo"));
  release();
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(getCircleUsersForHomeMode(getState(), { mode: "away" })).toContain("cleo");
});
