import type { AnyScreen, NoProps, PlainScreen, ScreenFor } from "@/navigation/screen-props";
import { type Chart, type ChartState, escapeName, listOf, namesOf, type Transitions } from "./chart";
import { statesAlong } from "./run-chart";

/** A screen that can be opened with what the journey gives its pages. */
export type PageScreen<Props> = PlainScreen | ScreenFor<Props> | AnyScreen;

/** A state of a journey that leads from screen to screen. */
export interface RoutedState<Context, Props = NoProps> extends ChartState<Context> {
  /** The page that the journey opens for it. Without one, the page stays that was there. */
  screen?: PageScreen<Props>;
  /** The page's name in analytics, where the journey's namespace comes before it. */
  trackedAs?: string;
  states?: Readonly<Record<string, RoutedState<Context, Props>>>;
}

export interface RoutedChart<Context, Props = NoProps> extends Chart<Context> {
  states: Readonly<Record<string, RoutedState<Context, Props>>>;
}

type Path = readonly string[];

/** A state and all within it, with their paths. The chart itself is the outermost one. */
const listStates = <Context, Props>(
  state: RoutedState<Context, Props>,
  path: Path = [],
): [Path, RoutedState<Context, Props>][] => [
  [path, state],
  ...Object.entries(state.states ?? {}).flatMap(([name, inner]) => listStates(inner, [...path, name])),
];

/** What the states say of their pages, by the names of the states. */
export function tableOf<Context, Props, Key extends "screen" | "trackedAs">(
  chart: RoutedChart<Context, Props>,
  key: Key,
): Readonly<Record<string, NonNullable<RoutedState<Context, Props>[Key]>>> {
  const told = listStates(chart).flatMap(([path, state]) => (state[key] ? [[path.at(-1), state[key]]] : []));
  return Object.fromEntries(told);
}

/** These show the page of the state to which they lead. */
const showing = ["navigatePush", "navigatePushOrPop", "navigatePopTo", "navigateShowModal"];

const waysOutOf = <Context>({ on = {}, after = {}, always, onDone, invoke }: ChartState<Context>) =>
  [
    ...Object.values(on),
    ...Object.values(after),
    always,
    onDone,
    ...listOf(invoke).flatMap((service) => [service.onDone, service.onError]),
  ].flatMap((ways: Transitions<Context> | undefined) => listOf(ways));

function resolve(target: string, from: Path): Path {
  const names = namesOf(target);
  if (target.startsWith("#")) return names.slice(1);
  return target.startsWith(".") ? [...from, ...names] : [...from.slice(0, -1), ...names];
}

/** Refuses a way that leads to no state, or is to show a page and has none: a press on it would do nothing. */
export function checkWays<Context, Props>(chart: RoutedChart<Context, Props>): void {
  const screens = tableOf(chart, "screen");
  const check = (path: Path, actions: ChartState<Context>["entry"]) => {
    const entered = [...statesAlong(chart, path.map(escapeName).join("."))].map(([name]) => name);
    if (entered.length < path.length) throw new Error(`${chart.id} has no state ${path.join(".")}`);
    const shows = listOf(actions).some((action) => typeof action === "string" && showing.includes(action));
    const name = entered.at(-1) ?? "";
    if (shows && !screens[name]) throw new Error(`The state ${name} of ${chart.id} has no screen`);
  };
  for (const [path, state] of listStates(chart)) {
    check(path, state.entry);
    for (const way of waysOutOf(state)) {
      const { target, actions } = typeof way === "string" ? { target: way } : way;
      if (target !== undefined) check(resolve(target, path), actions);
    }
  }
}
