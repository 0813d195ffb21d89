import pickBy from "lodash/pickBy";
import { assign, createMachine, fromCallback } from "xstate";
import {
  type ActionOf,
  type Chart,
  type ChartState,
  type Effect,
  type Implementations,
  type Invocation,
  type JourneyEvent,
  listOf,
  type Transitions,
  Update,
} from "./chart";

/** Where a journey stands before its first state, and after its last one. */
export const BEGIN = "$begin";
export const LEAVE = "$leave";

/** What the machine leaves to whoever runs it. */
export interface Host<Context> {
  /** A transition is taken. */
  note: (event: JourneyEvent) => void;
  /** An action is due, once the journey has moved. */
  defer: (effect: Effect<Context>, event: JourneyEvent) => void;
  /** A state was entered that has a service. Answers how to end it. */
  serve: (invocation: Invocation<Context>, context: Context, event: JourneyEvent) => () => void;
  /** Runs what the chart brings. It may fail without harm. */
  attempt: <Result>(what: string, run: () => Result) => Result | undefined;
}

interface Moment<Context> {
  context: Context;
  event: JourneyEvent;
}

/** The library gives the events of delays long names. */
function toJourneyEvent(event: JourneyEvent): JourneyEvent {
  const delay = /^xstate\.after\.([^.]+)/.exec(event.type)?.[1];
  return delay === undefined ? event : { type: `after.${delay}` };
}

/** Puts a chart into the words of the state-chart library, which only decides which state follows. */
export function toMachine<Context extends object>(
  chart: Chart<Context>,
  { actions: effects = {}, guards = {}, delays = {} }: Implementations<Context>,
  { note, defer, serve, attempt }: Host<Context>,
) {
  const noteTransition = ({ event }: Moment<Context>) => note(toJourneyEvent(event));

  function toAction(action: ActionOf<Context>): object[] {
    const does = typeof action === "string" ? effects[action] : action;
    if (!does) return [];
    if (!(does instanceof Update)) {
      return [({ event }: Moment<Context>) => defer(does, toJourneyEvent(event))];
    }
    const change = ({ context, event }: Moment<Context>) =>
      attempt("update", () => does.change(context, toJourneyEvent(event))) ?? {};
    return [assign(change as object)];
  }
  const toActions = (actions: ChartState<Context>["entry"]) => listOf(actions).flatMap(toAction);

  const toTransitions = (transitions: Transitions<Context> | undefined) =>
    listOf(transitions).map((transition) => {
      const { target, guard, actions } = typeof transition === "string" ? { target: transition } : transition;
      const holds = typeof guard === "string" ? guards[guard] : guard;
      return {
        target,
        // Whoever names the state in which the journey stands wants to enter it anew.
        reenter: target !== undefined && !target.startsWith("."),
        actions: [noteTransition, ...toActions(actions)],
        ...(guard && {
          guard: ({ context, event }: Moment<Context>) =>
            attempt("guard", () => holds?.(context, toJourneyEvent(event))) === true,
        }),
      };
    });

  const mapped = (ways: ChartState<Context>["on"] = {}) =>
    Object.fromEntries(Object.entries(ways).map(([name, way]) => [name, toTransitions(way)]));

  const toInvocation = (invocation: Invocation<Context>) => ({
    id: invocation.id ?? invocation.src,
    src: fromCallback<JourneyEvent, Moment<Context>>(({ input: { context, event } }) =>
      serve(invocation, context, toJourneyEvent(event)),
    ),
    input: (moment: Moment<Context>) => moment,
  });

  function toNode(node: ChartState<Context>): object {
    const services = listOf(node.invoke);
    const answers = services.flatMap(({ src, id = src, onDone, onError }) => [
      [`done.${id}`, toTransitions(onDone)],
      [`error.${id}`, toTransitions(onError)],
    ]);
    return {
      type: node.type,
      initial: node.initial,
      states: toNodes(node.states),
      meta: node.meta,
      on: { ...mapped(node.on), ...Object.fromEntries(answers) },
      after: mapped(pickBy(node.after, (_, delay) => delay in delays || Number(delay) >= 0)),
      always: toTransitions(node.always),
      onDone: toTransitions(node.onDone),
      entry: toActions(node.entry),
      exit: toActions(node.exit),
      invoke: services.map(toInvocation),
    };
  }
  const toNodes = (nodes: ChartState<Context>["states"]) =>
    nodes && Object.fromEntries(Object.entries(nodes).map(([name, node]) => [name, toNode(node)]));

  const config = {
    id: chart.id,
    context: chart.context,
    initial: BEGIN,
    on: { ...mapped(chart.on), [LEAVE]: { target: `.${LEAVE}`, actions: noteTransition } },
    states: {
      ...toNodes(chart.states),
      // So the first state is entered in the same way as all others.
      [BEGIN]: { on: { [BEGIN]: { target: chart.initial, actions: noteTransition } } },
      [LEAVE]: { type: "final" },
    },
  };
  const durations = Object.entries(delays).map(([name, time]) => [
    name,
    typeof time === "number" ? time : ({ context }: Moment<Context>) => time(context),
  ]);
  // biome-ignore lint/suspicious/noExplicitAny: the chart's own types stand in place of the library's
  return createMachine(config as any, { delays: Object.fromEntries(durations) });
}
