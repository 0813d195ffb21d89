import { expect, test } from "vitest";
import { anyScreen } from "@/navigation/screen-props";
import type { JourneyContext, Transitions } from "./chart";
import { defineJourney } from "./journey";
import type { RoutedState } from "./routed-chart";

const screen = anyScreen("page");
type States = Record<string, RoutedState<JourneyContext>>;

const define = (way: Transitions<JourneyContext>, states: States, begin: RoutedState<JourneyContext>) =>
  defineJourney<JourneyContext>(
    {
      id: "lamps",
      initial: "BEGIN",
      context: { dispatch: null },
      states: { BEGIN: { on: { NEXT: way }, ...begin }, ...states },
    },
    { entry: "entry" },
  );

const push = (target: string) => ({ target, actions: ["note", "navigatePush"] });
const outer = (states: States): States => ({ OUTER: { initial: "FIRST", states } });

test.each<[string, Transitions<JourneyContext>, States, RoutedState<JourneyContext>?]>([
  ["a press", push("PAGE"), { PAGE: {} }],
  ["one of several ways", [{ target: "BEGIN" }, push("PAGE")], { PAGE: {} }],
  ["a delay", "BEGIN", { PAGE: {} }, { after: { 1000: push("PAGE") } }],
  ["an errand that fails", "BEGIN", { PAGE: {} }, { invoke: { src: "search", onError: push("PAGE") } }],
  ["a state around it", push("OUTER"), outer({ FIRST: {}, PAGE: { screen } })],
  ["a state within another", push("#lamps.OUTER.PAGE"), outer({ FIRST: { screen }, PAGE: {} })],
])("refuses a state without a screen that is to show one after %s", (_, way, states, begin = {}) => {
  expect(() => define(way, states, begin)).toThrow(/The state (PAGE|FIRST) of lamps has no screen/);
});

test("refuses a way to a state that isn't there", () => {
  expect(() => define("PAGE", {}, {})).toThrow("lamps has no state PAGE");
});

test("knows the pages of states within others", () => {
  const states = outer({ FIRST: { screen, trackedAs: "first" }, PAGE: {} });
  const journey = define(
    [push("OUTER"), { target: "#lamps.OUTER.PAGE", actions: "navigatePop" }],
    states,
    {},
  );
  expect(journey.routeMap).toEqual({ FIRST: "page" });
  expect([journey.getScreenName("FIRST"), journey.getScreenName("PAGE")]).toEqual(["first", undefined]);
});
