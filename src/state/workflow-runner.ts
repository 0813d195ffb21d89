import { type Action, isAction } from "@reduxjs/toolkit";
import {
  actionChannel,
  call,
  delay,
  spawn,
  take,
  takeEvery,
  takeLatest,
  takeLeading,
} from "typed-redux-saga";
import { createEvent, log } from "@/log/log";
import { follow, followNothing } from "./alerts/attempts";

/** A workflow that waits for actions for as long as the app runs. */
export type Watcher = (() => Generator<unknown, unknown, unknown>) & {
  /** The types of the actions that it answers, where that is all it does. */
  answers?: readonly string[];
};

export type Pattern<A extends Action> = { type: string; match(action: unknown): action is A };
// biome-ignore lint/suspicious/noExplicitAny: what a workflow waits for doesn't concern its caller
type Worker<Given extends unknown[]> = (...given: Given) => Generator<any, unknown, any>;

/** A failing run is logged and ends alone: other runs of the same watcher go on. */
export function alone<Given extends unknown[]>(worker: Worker<Given>) {
  return function* (...given: Given) {
    const [wish] = given;
    if (isAction(wish)) yield* follow(wish);
    try {
      yield* worker(...given);
    } catch (error) {
      log.event(createEvent(error, { location: worker.name }));
    }
  };
}

export const answering = (patterns: readonly { type: string }[], watcher: Watcher): Watcher =>
  Object.assign(watcher, { answers: patterns.map(({ type }) => type) });

/** Runs the worker for each action of the given kind. */
export function watchEvery<A extends Action>(pattern: Pattern<A>, worker: Worker<[A]>): Watcher {
  return answering([pattern], function* () {
    yield* takeEvery(pattern.type, alone(worker));
  });
}

/** Runs the worker for the latest action of the given kinds; a new one ends the run before. */
export function watchLatest<A extends Action>(
  pattern: Pattern<A> | readonly Pattern<A>[],
  worker: Worker<[A]>,
): Watcher {
  const patterns = [pattern].flat();
  return answering(patterns, function* () {
    yield* takeLatest(
      patterns.map(({ type }) => type),
      alone(worker),
    );
  });
}

/** Runs the worker for an action of the given kinds. Others that come meanwhile are passed over. */
export function watchLeading<A extends Action>(
  pattern: Pattern<A> | readonly Pattern<A>[],
  worker: Worker<[A]>,
): Watcher {
  const patterns = [pattern].flat();
  return answering(patterns, function* () {
    yield* takeLeading(
      patterns.map(({ type }) => type),
      alone(worker),
    );
  });
}

/** Runs the worker for each action of the given kinds, one after the other. */
export function watchInTurn<A extends Action>(
  pattern: Pattern<A> | readonly Pattern<A>[],
  worker: Worker<[A]>,
): Watcher {
  const patterns = [pattern].flat();
  return answering(patterns, function* () {
    const waiting = yield* actionChannel(patterns.map(({ type }) => type));
    while (true) yield* call(alone(worker), (yield* take(waiting)) as A);
  });
}

const RESTART_PAUSE = 1000;

/** Starts a watcher again whenever it fails. */
export function* keepRunning(watcher: Watcher) {
  // It may have come with the code of a page that was just asked for.
  yield* followNothing();
  while (true) {
    try {
      yield* call(watcher);
      return;
    } catch (error) {
      log.event(createEvent(error, { location: watcher.name }));
      // A watcher that fails at once must not hold up the event thread by failing again and again.
      yield* delay(RESTART_PAUSE);
    }
  }
}

/** Starts every watcher by itself, in order. One that fails is started again; the others notice nothing. */
export function* startWatcherLists(lists: readonly (readonly Watcher[])[]) {
  for (const watcher of lists.flat()) yield* spawn(keepRunning, watcher);
}
