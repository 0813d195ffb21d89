import type { Action, UnknownAction } from "@reduxjs/toolkit";
import { buffers, channel, eventChannel } from "redux-saga";
import { call, delay, fork, put, race, select, take } from "typed-redux-saga";
import { getAge, LONGEST_PRESS } from "@/api/press";
import { createEvent, log } from "@/log/log";
import { steadyNow } from "@/phone/clock";
import { whenIdle } from "@/phone/idle";
import { loadCode, loadCodeAhead } from "@/phone/installed-app";
import { splashGone } from "@/phone/splash";
import { generic } from "@/texts/feedback";
import { requestErrorAlert } from "./alerts/actions";
import { keepWish } from "./alerts/attempts";
import { getIsOnline } from "./network/selectors";
import { getProductsIsLoaded } from "./products/selectors";
import { waitUntil } from "./waiting";
import { keepActions } from "./workflow-channel";
import { keepRunning, type Watcher } from "./workflow-runner";

// Workflows that start with their feature and not with the session. Once started, they serve every session until the
// process ends. What they were doing for a user ends with the sign-out.

type WatcherList = readonly Watcher[];

const started = new Map<string, WatcherList>();
/** Has the running session start a list. */
let join: ((watchers: WatcherList) => void) | undefined;

/** Starts lists of workflows by their keys. A feature may ask each time it opens: a key starts once. */
export function injectAsyncSagas(lists: Record<string, WatcherList>): void {
  for (const [key, watchers] of Object.entries(lists)) {
    if (started.has(key)) continue;
    // Two journeys may bring the same list, each under a key of its own.
    const known = new Set([...started.values()].flat());
    const fresh = watchers.filter((watcher) => !known.has(watcher));
    started.set(key, fresh);
    join?.(fresh);
  }
}

function* startAll(watchers: WatcherList) {
  for (const watcher of watchers) yield* fork(keepRunning, watcher);
}

/** Runs what features have started, and what they will start while the session lasts. */
export function* runFeatureWorkflows() {
  yield* startAll([...started.values()].flat());
  const connect = (emit: (watchers: WatcherList) => void) => {
    join = emit;
    return () => {
      join = undefined;
    };
  };
  const lists = yield* call(() => eventChannel<WatcherList>(connect, buffers.expanding()));
  try {
    while (true) yield* startAll(yield* take(lists));
  } finally {
    lists.close();
  }
}

interface Answered {
  type: string;
  /** Ends what a screen waits for when the code can't be had: with an action, or by itself. */
  // biome-ignore lint/suspicious/noExplicitAny: `orElse` checks that it fits the type
  fail?: (error: Error, action: any) => UnknownAction | undefined;
}

/** For an action that a screen waits for. */
export const orElse = <A extends Action>(
  { type }: { type: string; match(action: unknown): action is A },
  fail: (error: Error, action: A) => UnknownAction | undefined,
): Answered => ({ type, fail });

/** Workflows whose code loads with the first action that they answer. */
export interface WorkflowsOnDemand {
  key: string;
  /** Every action that one of them waits for. */
  answers: readonly Answered[];
  load: () => Promise<WatcherList>;
}

/** An action that waits for them. */
interface Kept {
  action: Action;
  deliver: () => void;
}

const ATTEMPTS = 3;
const PAUSE = 1000;
const LONGEST_LOAD = 10_000;

function* tryToLoad({ load }: WorkflowsOnDemand) {
  for (let attempt = 1; ; attempt += 1) {
    try {
      return yield* call(load);
    } catch (error) {
      if (attempt === ATTEMPTS) throw error;
      yield* delay(PAUSE);
    }
  }
}

/** An error if the code can't be had, or not in the time that a user would wait: the phone may sleep meanwhile. */
function* loadWorkflows(feature: WorkflowsOnDemand) {
  const begunAt = steadyNow();
  try {
    const { watchers } = yield* race({ watchers: call(tryToLoad, feature), isLate: delay(LONGEST_LOAD) });
    const isInTime = getAge({ at: begunAt }) < LONGEST_PRESS;
    return watchers && isInTime ? watchers : new Error("The code has not arrived");
  } catch (error) {
    return error as Error;
  }
}

function* giveUp({ key, answers, load }: WorkflowsOnDemand, error: Error, actions: readonly Action[]) {
  log.event(createEvent(error, { location: "workflowsOnDemand", key }));
  const isOnline = yield* select(getIsOnline);
  yield* put(requestErrorAlert(isOnline ? generic.UNEXPECTED_ERROR : generic.NETWORK_ERROR));
  for (const action of actions) {
    const end = answers.find(({ type }) => type === action.type)?.fail?.(error, action);
    if (end) yield* put(end);
  }
  // For the next press.
  loadCode(load).catch(() => undefined);
}

/**
 * Loads each feature's workflows with the first action that they answer, or once the home is there. Until they run, all
 * workflows get what the feature answers later, in order. The store takes every action at once.
 */
export const serveOnDemand = (features: readonly WorkflowsOnDemand[]) =>
  function* serveFeatures() {
    const byAction = new Map(
      features.flatMap((feature) => feature.answers.map(({ type }) => [type, feature] as const)),
    );
    const kept = new Map<WorkflowsOnDemand, Kept[]>();
    const wanted = channel<WorkflowsOnDemand>(buffers.expanding());

    const release = keepActions((action: Action, deliver) => {
      const feature = byAction.get(action.type);
      if (!feature || started.has(feature.key)) return false;
      // A copy lacks the mark of the saga library, so that it waits until the workflows at work now have finished.
      const copy = keepWish(action);
      const waiting = kept.get(feature) ?? [];
      waiting.push({ action, deliver: () => deliver(copy) });
      if (!kept.has(feature)) wanted.put(feature);
      kept.set(feature, waiting);
      return true;
    });

    function* bring(feature: WorkflowsOnDemand) {
      const loaded = yield* loadWorkflows(feature);
      if (!(loaded instanceof Error)) injectAsyncSagas({ [feature.key]: loaded });
      const waiting = kept.get(feature) ?? [];
      kept.delete(feature);
      for (const { deliver } of waiting) deliver();
      if (loaded instanceof Error) {
        const actions = waiting.map(({ action }) => action);
        yield* giveUp(feature, loaded, actions);
      }
    }

    /**
     * What is pressed right before the page ends goes out only if its workflows are there. On a slow line, the home itself
     * would have to wait for them.
     */
    function* bringAhead() {
      yield* call(splashGone);
      yield* waitUntil(getProductsIsLoaded);
      for (const feature of features) {
        yield* call(() => new Promise<void>((resolve) => whenIdle(resolve)));
        if (started.has(feature.key) || kept.has(feature)) continue;
        const watchers = yield* call(() => loadCodeAhead(feature.load));
        if (watchers && !kept.has(feature)) injectAsyncSagas({ [feature.key]: watchers });
      }
    }

    try {
      yield* fork(bringAhead);
      while (true) yield* fork(bring, yield* take(wanted));
    } finally {
      release();
    }
  };
