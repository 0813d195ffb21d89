import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { anyScreen } from "@/navigation/screen-props";
import { screens } from "@/navigation/screen-table";
import { setSentryStateMachineHistory } from "@/state/sentry/actions";
import type { JourneyContext } from "./chart";
import { defineJourney } from "./journey";

const own = ["intro", "search", "not-found", "alarm"];
const stop = vi.fn();
const dispatch = vi.fn();

const journey = defineJourney<JourneyContext>(
  {
    id: "lamps",
    initial: "INTRO",
    context: { dispatch: null },
    states: {
      INTRO: {
        on: { NEXT: { target: "SEARCH", actions: "navigatePush" }, BACK: { actions: "navigatePop" } },
      },
      SEARCH: {
        screen: anyScreen("search"),
        exit: "stop",
        on: {
          NEXT: { target: "OVER", actions: "navigatePopToRoot" },
          BACK: { target: "INTRO", actions: "navigatePop" },
        },
        after: { TIMEOUT: { target: "NOT_FOUND", actions: "navigatePush" } },
      },
      NOT_FOUND: {
        screen: anyScreen("not-found"),
        on: { BACK: { target: "SEARCH", actions: "navigatePopTo" } },
      },
      OVER: { type: "final" },
    },
  },
  {
    entry: "intro",
    actions: { stop },
    delays: { TIMEOUT: 1000 },
  },
);

const getStack = () => corvelNavigate.screenIdStack.slice(1);
const wait = (time = 0) => vi.advanceTimersByTimeAsync(time);

beforeEach(async () => {
  vi.useFakeTimers();
  for (const id of own) screens.set(id, async () => () => null);
  await corvelNavigate.setRoot(screenIds.postAuth);
  await corvelNavigate.push(anyScreen("intro"));
  journey.create({ dispatch });
});
afterEach(async () => {
  await corvelNavigate.setRoot(screenIds.login);
  for (const id of own) screens.delete(id);
  vi.useRealTimers();
  vi.clearAllMocks();
});

test("shows a screen for each state, also after a double tap", async () => {
  journey.sendFrom("intro", "NEXT");
  journey.sendFrom("intro", "NEXT");
  await wait();
  expect(getStack()).toEqual(["intro", "search"]);
  await wait(1000);
  expect(getStack()).toEqual(["intro", "search", "not-found"]);
  journey.sendFrom("not-found", "BACK");
  await wait();
  expect(getStack()).toEqual(["intro", "search"]);
});

test("doesn't push its page over another one, but once it is in front again", async () => {
  journey.send("NEXT");
  await wait();
  await corvelNavigate.showModal(anyScreen("alarm"));
  await wait(1000);
  expect(getStack()).toEqual(["intro", "search", "alarm"]);
  await corvelNavigate.dismissModal();
  await wait();
  expect(getStack()).toEqual(["intro", "search", "not-found"]);
});

test.each([
  ["the way back", () => corvelNavigate.popToRoot()],
  ["another home", () => corvelNavigate.setRoot(screenIds.postAuth)],
])("ends with its first screen, by %s, and begins anew", async (_, leave) => {
  journey.send("NEXT");
  await wait();
  const send = journey.getSend();
  await leave();
  expect(stop).toHaveBeenCalledOnce();

  await corvelNavigate.push(anyScreen("intro"));
  const run = journey.create({ dispatch });
  send("NEXT");
  await wait();
  expect(run.getState().value).toBe("INTRO");
});

test("tells crash reports what it has left, without what was typed in", async () => {
  journey.send("NEXT", { payload: "ABC123", password: "sesame" });
  await wait(1000);
  const told = dispatch.mock.calls.map(([action]) => action).filter(setSentryStateMachineHistory.match);
  expect(told.map(({ payload }) => payload && JSON.parse(payload).value)).toEqual(["", "INTRO", "SEARCH"]);
  expect(JSON.parse(told[2]?.payload ?? "")).toMatchObject({
    event: { type: "NEXT", payload: "***", password: "***" },
  });
});
