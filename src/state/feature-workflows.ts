import type { Action } from "@reduxjs/toolkit";
import { buffers, channel, eventChannel } from "redux-saga";
import { call, delay, fork, put, take } from "typed-redux-saga";
import { createEvent, log } from "@/log/log";
import { generic } from "@/texts/feedback";
import { requestErrorAlert } from "./alerts/actions";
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

/** Workflows whose code loads with the first action that they answer. */
export interface WorkflowsOnDemand {
  key: string;
  /** Every action that one of them waits for. */
  answers: readonly { type: string }[];
  load: () => Promise<WatcherList>;
}

const ATTEMPTS = 3;
const PAUSE = 1000;

/** Nothing if the code can't be had. */
function* load({ key, load: loadWorkflows }: WorkflowsOnDemand) {
  for (let attempt = 1; ; attempt += 1) {
    try {
      return yield* call(loadWorkflows);
    } catch (error) {
      if (attempt === ATTEMPTS) {
        log.event(createEvent(error, { location: "workflowsOnDemand", key }));
        return undefined;
      }
      yield* delay(PAUSE);
    }
  }
}

/**
 * Loads each feature's workflows with the first action that they answer. Until they run, all workflows get what the
 * feature answers later, in order. The store takes every action at once.
 */
export const serveOnDemand = (features: readonly WorkflowsOnDemand[]) =>
  function* serveFeatures() {
    const byAction = new Map(
      features.flatMap((feature) => feature.answers.map(({ type }) => [type, feature] as const)),
    );
    const kept = new Map<WorkflowsOnDemand, (() => void)[]>();
    const wanted = channel<WorkflowsOnDemand>(buffers.expanding());

    const release = keepActions((action: Action, deliver) => {
      const feature = byAction.get(action.type);
      if (!feature || started.has(feature.key)) return false;
      // The copy counts as new, so that workflows which are at work now come to their end first.
      const deliverLater = () => deliver({ ...action });
      const waiting = kept.get(feature);
      if (waiting) waiting.push(deliverLater);
      else {
        kept.set(feature, [deliverLater]);
        wanted.put(feature);
      }
      return true;
    });

    function* bring(feature: WorkflowsOnDemand) {
      const watchers = yield* load(feature);
      if (watchers) injectAsyncSagas({ [feature.key]: watchers });
      else yield* put(requestErrorAlert(generic.UNEXPECTED_ERROR));
      const waiting = kept.get(feature) ?? [];
      kept.delete(feature);
      for (const deliver of waiting) deliver();
    }

    try {
      while (true) yield* fork(bring, yield* take(wanted));
    } finally {
      release();
    }
  };
