import type { UnknownAction } from "@reduxjs/toolkit";
import type { RootState } from "@/state/root-reducer";

/** What a journey is told: by its screens, a service, a delay or a child. */
export interface JourneyEvent {
  type: string;
  /** What a service has brought, or why it has failed. */
  data?: unknown;
  // biome-ignore lint/suspicious/noExplicitAny: each event has fields of its own
  [field: string]: any;
}

export type Send = (type: string, payload?: object) => void;

/** What an action or a service may ask and do. */
export interface Step {
  /** The name of the state that was entered; without a move, of the one that stands. */
  state: string;
  /** Reaches the running journey, and nobody once that has ended. */
  send: Send;
  /** Of a child: reaches the journey that has started it. */
  sendToParent: Send;
}

export type Effect<Context> = (context: Context, event: JourneyEvent, step: Step) => void;

/** Changes the context. All changes of a step come before its other actions. */
export class Update<Context> {
  constructor(readonly change: (context: Context, event: JourneyEvent) => Partial<Context>) {}
}
export const update = <Context>(change: (context: Context, event: JourneyEvent) => Partial<Context>) =>
  new Update(change);

export type ActionOf<Context> = string | Effect<Context> | Update<Context>;
export type Guard<Context> = (context: Context, event: JourneyEvent) => boolean;

interface Transition<Context> {
  /** A sibling, ".child" or "#<id of the chart>.<path>". Without one the journey stays where it is. */
  target?: string;
  guard?: string | Guard<Context>;
  actions?: ActionOf<Context> | readonly ActionOf<Context>[];
}
/** Of several, the first whose guard holds is taken. */
export type Transitions<Context> = string | Transition<Context> | readonly Transition<Context>[];

/** A service that lasts as long as its state. */
export interface Invocation<Context> {
  src: string;
  /** The name in its events. Without one it is that of the service. */
  id?: string;
  /** What a child begins with, over its own context. */
  context?: (context: Context, event: JourneyEvent) => object;
  onDone?: Transitions<Context>;
  onError?: Transitions<Context>;
}

export interface ChartState<Context> {
  type?: "final";
  initial?: string;
  states?: Readonly<Record<string, ChartState<Context>>>;
  /** Whatever the state's screen shows. */
  meta?: unknown;
  on?: Readonly<Record<string, Transitions<Context>>>;
  /** By the name of a delay, or by milliseconds. */
  after?: Readonly<Record<string, Transitions<Context>>>;
  /** Taken at once. */
  always?: Transitions<Context>;
  /** Once a final state within this one is reached. */
  onDone?: Transitions<Context>;
  entry?: ActionOf<Context> | readonly ActionOf<Context>[];
  exit?: ActionOf<Context> | readonly ActionOf<Context>[];
  invoke?: Invocation<Context> | readonly Invocation<Context>[];
}

/** The name of a state as targets and paths have it, where dots part the names. */
export const escapeName = (name: string) => name.replace(/[.\\]/g, "\\$&");
export const namesOf = (path: string) =>
  (path.match(/(?:\\.|[^.\\])+/g) ?? []).map((name) => name.replace(/\\(.)/g, "$1"));

/** The states of a journey and the ways between them. */
export interface Chart<Context> extends Pick<ChartState<Context>, "on"> {
  id: string;
  initial: string;
  context: Context;
  states: Readonly<Record<string, ChartState<Context>>>;
}

/** Ends with a result. */
type Errand<Context> = (context: Context, event: JourneyEvent, step: Step) => Promise<unknown>;

/** Goes on until its state is left. */
export class Lasting<Context> {
  constructor(
    readonly start: (context: Context, event: JourneyEvent, step: Step) => (() => void) | undefined,
  ) {}
}
/** A service that goes on until its state is left; then it runs the clean-up that it was started with. */
export const lasting = <Context>(start: Lasting<Context>["start"]) => new Lasting(start);

/** A journey within a state of another. It is done when it reaches a final state, and then brings its context. */
export interface Child {
  // biome-ignore lint/suspicious/noExplicitAny: a child has a context of its own
  chart: Chart<any>;
  // biome-ignore lint/suspicious/noExplicitAny: see above
  implementations?: Implementations<any>;
}

/** A child that goes by what is known once its state is entered. Without one the journey is there alone. */
export class ChosenChild<Context> {
  constructor(readonly choose: (context: Context) => Child | undefined) {}
}
export const childFor = <Context>(choose: ChosenChild<Context>["choose"]) => new ChosenChild(choose);

export type Service<Context> = Errand<Context> | Lasting<Context> | Child | ChosenChild<Context>;

/** What the names in a chart do. A name that lacks here does nothing. */
export interface Implementations<Context> {
  actions?: Readonly<Record<string, Effect<Context> | Update<Context>>>;
  guards?: Readonly<Record<string, Guard<Context>>>;
  services?: Readonly<Record<string, Service<Context>>>;
  /** In milliseconds. */
  delays?: Readonly<Record<string, number | ((context: Context) => number)>>;
}

export const listOf = <Item>(items: Item | readonly Item[] | undefined): readonly Item[] =>
  items === undefined ? [] : ([items].flat() as readonly Item[]);

export type Dispatch = (action: UnknownAction) => unknown;

/** Every journey's context has the store's dispatch function. Without it the journey tells the store nothing. */
export interface JourneyContext {
  dispatch: Dispatch | null;
}

/** A journey that goes by what the store holds. */
export interface StoreContext extends JourneyContext {
  getState?: () => RootState;
}
export const inStore =
  (test: (state: RootState) => boolean): Guard<StoreContext> =>
  ({ getState }) =>
    getState !== undefined && test(getState());

export interface Answers {
  resolve: (result?: unknown) => void;
  reject: (error?: unknown) => void;
  /** For what happens in between. It reaches only the journey that has asked. */
  send: Send;
}

/** A service that a workflow carries out: the action brings it the means to answer. */
export const byWorkflow =
  <Context extends JourneyContext>(
    ask: (answers: Answers, context: Context, event: JourneyEvent) => UnknownAction,
  ): Errand<Context> =>
  (context, event, { send }) =>
    new Promise((resolve, reject) => context.dispatch?.(ask({ resolve, reject, send }, context, event)));
