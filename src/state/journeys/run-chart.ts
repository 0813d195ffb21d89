import { type AnyActorRef, createActor } from "xstate";
import { createEvent, log } from "@/log/log";
import {
  type Chart,
  type ChartState,
  ChosenChild,
  type Effect,
  escapeName,
  type Implementations,
  type Invocation,
  type JourneyEvent,
  Lasting,
  namesOf,
  type Send,
  type Step,
} from "./chart";
import { BEGIN, LEAVE, toMachine } from "./to-machine";

// A step of a journey changes the context first. The actions follow, of the state that is left, of the transition and of
// the state that is entered, then that state's services.

export interface JourneyState<Context = unknown> {
  /** The active states from the outermost to the innermost, joined by dots. */
  value: string;
  /** The innermost active state. */
  name: string;
  context: Context;
  /** What the innermost active state holds that holds anything. */
  meta?: unknown;
  /** What has led here. */
  event?: JourneyEvent;
  isDone: boolean;
  /** Running children by the ids of their services. */
  children: Readonly<Record<string, { state: JourneyState; send: Send }>>;
}

/** Whether the state of that path is active, by itself or through one within it. */
export const isIn = ({ value }: Pick<JourneyState, "value">, path: string): boolean =>
  value === path || value.startsWith(`${path}.`);

interface Options<Context> {
  /** Told of each transition, also of one that leads nowhere. */
  onStep?: (state: JourneyState<Context>, previous: JourneyState<Context> | undefined) => void;
  onEnd?: () => void;
  sendToParent?: Send;
}

/** Each event that a state of the chart names. */
function eventsOf({ on = {}, states = {} }: Pick<ChartState<never>, "on" | "states">): string[] {
  return [...Object.keys(on), ...Object.values(states).flatMap(eventsOf)];
}

/** The active states along a path, and from its end on the first ones. */
export function* statesAlong<Context>({ states }: Chart<Context>, path: string) {
  let level: ChartState<Context>["states"] = states;
  const names = namesOf(path);
  while (level) {
    const name: string | undefined = names.shift();
    const state: ChartState<Context> | undefined = name === undefined ? undefined : level[name];
    if (!state) return;
    yield [name ?? "", state] as const;
    if (names.length === 0 && state.initial) names.push(state.initial);
    level = state.states;
  }
}

/** The library writes the states within states as {outer: inner}. */
const toPath = (value: string | Record<string, unknown>): string =>
  typeof value === "string"
    ? escapeName(value)
    : Object.entries(value)
        .map(([outer, inner]) => `${escapeName(outer)}.${toPath(inner as string)}`)
        .join();

/** A journey that runs from its start until it has reached a final state, or is left. A new start begins anew. */
export class Run<Context extends object = object> {
  private readonly known: Set<string>;
  private readonly listeners = new Set<() => void>();
  private actor?: AnyActorRef;
  private state: JourneyState<Context>;
  private previous?: JourneyState<Context>;
  private children = new Map<string, Run>();
  /** What the move that is under way has left to do. */
  private taken?: JourneyEvent;
  private due: { effect: Effect<Context>; event: JourneyEvent }[] = [];

  constructor(
    private readonly chart: Chart<Context>,
    private readonly implementations: Implementations<Context> = {},
    private readonly options: Options<Context> = {},
  ) {
    this.known = new Set(eventsOf(chart as Pick<ChartState<never>, "on" | "states">));
    // So that something can be shown before the start.
    this.state = this.toState(chart.initial, chart.context);
  }

  getState = (): JourneyState<Context> => this.state;
  /** The state before the last transition; none before the second one. */
  getPrevious = (): JourneyState<Context> | undefined => this.previous;

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  /** An event that the present state doesn't take is passed over, as is every one before the start and after the end. */
  send: Send = (type, payload) => this.sendTo(this.actor, type, payload);

  /** Whether an event would lead anywhere now. */
  takes = (type: string): boolean => this.actor?.getSnapshot().can({ type }) ?? false;

  start = (): void => {
    if (this.actor) return;
    const { chart, implementations } = this;
    const machine = toMachine(chart, implementations, {
      note: (event) => {
        this.taken ??= event;
      },
      defer: (effect, event) => this.due.push({ effect, event }),
      serve: this.serve,
      attempt: this.attempt,
    });
    const actor = createActor(machine);
    this.actor = actor;
    this.previous = undefined;
    this.state = this.toState(chart.initial, chart.context);
    actor.subscribe((snapshot) => {
      this.settle();
      const hasEnded = snapshot.status === "done" && this.actor === actor;
      if (hasEnded) this.actor = undefined;
      this.tellListeners();
      if (hasEnded) this.attempt("end", () => this.options.onEnd?.());
    });
    actor.start();
    actor.send({ type: BEGIN });
  };

  /** Leaves all states, with their actions, and ends. */
  leave = (): void => this.actor?.send({ type: LEAVE });

  private sendTo(actor: AnyActorRef | undefined, type: string, payload: object = {}): void {
    if (!this.known.has(type)) throw new Error(`No state of ${this.chart.id} knows the event ${type}`);
    if (actor && actor === this.actor) actor.send({ ...payload, type });
  }

  /** A failure must not stop the journey: the library would never move it again. */
  private attempt = <Result>(what: string, run: () => Result): Result | undefined => {
    try {
      return run();
    } catch (error) {
      log.event(createEvent(error, { location: "journey", journey: this.chart.id, what }));
      return undefined;
    }
  };

  private tellListeners(): void {
    for (const listener of [...this.listeners]) listener();
  }

  private toState(value: string, context: Context, event?: JourneyEvent): JourneyState<Context> {
    const path = [...statesAlong(this.chart, value)];
    return {
      value: path.map(([name]) => escapeName(name)).join(".") || value,
      name: path.at(-1)?.[0] ?? value,
      context,
      meta: path.findLast(([, { meta }]) => meta !== undefined)?.[1].meta,
      event,
      isDone: false,
      children: this.showChildren(),
    };
  }

  private showChildren(): JourneyState["children"] {
    const shown = [...this.children].map(([id, child]) => [
      id,
      { state: child.getState(), send: child.send },
    ]);
    return Object.fromEntries(shown);
  }

  /** The journey has moved. What is due follows now: before the first service of the new state, if it has any. */
  private settle(): void {
    const { taken, due, actor } = this;
    if (!taken || !actor) return;
    this.taken = undefined;
    this.due = [];
    const { value, context, status } = actor.getSnapshot();
    this.previous = taken.type === BEGIN ? undefined : this.state;
    this.state = { ...this.toState(toPath(value), context, taken), isDone: status === "done" };
    this.attempt("step", () => this.options.onStep?.(this.state, this.previous));
    const step = this.makeStep(actor);
    for (const { effect, event } of due) {
      this.attempt(`action ${effect.name}`, () => effect(context, event, step));
    }
  }

  private makeStep(actor: AnyActorRef): Step {
    const send: Send = (type, payload) => this.sendTo(actor, type, payload);
    return { state: this.state.name, send, sendToParent: this.options.sendToParent ?? (() => undefined) };
  }

  private serve = (invocation: Invocation<Context>, context: Context, event: JourneyEvent) => {
    this.settle();
    const { src, id = src } = invocation;
    const { actor } = this;
    let isWanted = true;
    const answer = (kind: "done" | "error", data?: unknown) => {
      if (isWanted && actor && actor === this.actor) actor.send({ type: `${kind}.${id}`, data });
    };
    const end =
      actor && this.attempt(`service ${src}`, () => this.begin(invocation, context, event, answer, actor));
    return () => {
      isWanted = false;
      this.attempt(`end of ${src}`, () => end?.());
    };
  };

  private begin(
    { src, id = src, context: give }: Invocation<Context>,
    context: Context,
    event: JourneyEvent,
    answer: (kind: "done" | "error", data?: unknown) => void,
    actor: AnyActorRef,
  ): (() => void) | undefined {
    const named = this.implementations.services?.[src];
    const service = named instanceof ChosenChild ? named.choose(context) : named;
    if (!service) return undefined;
    const step = this.makeStep(actor);
    if (service instanceof Lasting) return service.start(context, event, step);
    if (typeof service === "function") {
      const errand = async () => service(context, event, step);
      errand().then(
        (result) => answer("done", result),
        (error) => answer("error", error),
      );
      return undefined;
    }
    const { chart, implementations } = service;
    const child = new Run<object>(
      { ...chart, context: { ...chart.context, ...give?.(context, event) } },
      implementations,
      {
        sendToParent: step.send,
      },
    );
    return this.follow(id, child, answer);
  }

  /** Whoever shows a journey is drawn anew with each step of its children, too. */
  private follow(id: string, child: Run, answer: (kind: "done", context: object) => void): () => void {
    const show = () => {
      this.state = { ...this.state, children: this.showChildren() };
    };
    const stop = child.subscribe(() => {
      show();
      this.tellListeners();
      const { isDone, context } = child.getState();
      if (isDone) answer("done", context);
    });
    this.children.set(id, child);
    child.start();
    show();
    return () => {
      stop();
      child.leave();
      this.children.delete(id);
      show();
    };
  }
}
