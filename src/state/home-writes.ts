import type { Action } from "@reduxjs/toolkit";
import { buffers, channel } from "redux-saga";
import { call, fork, select, take } from "typed-redux-saga";
import { getCurrentHomeId } from "./homes/selectors";
import { alone, answering, type Pattern, type Watcher } from "./workflow-runner";

/**
 * Runs the worker for each action of the given kinds, one after the other. Each is for the home that the user was in
 * then, also when its turn comes after a switch.
 */
export function watchHomeWrites<A extends Action>(
  pattern: Pattern<A>,
  // biome-ignore lint/suspicious/noExplicitAny: what a workflow waits for doesn't concern its caller
  worker: (action: A, homeId: string) => Generator<any, unknown, any>,
): Watcher {
  return answering([pattern], function* () {
    const waiting = channel<{ action: A; homeId: string }>(buffers.expanding());
    yield* fork(function* () {
      while (true) {
        const action = (yield* take(pattern.type)) as unknown as A;
        waiting.put({ action, homeId: yield* select(getCurrentHomeId) });
      }
    });
    while (true) {
      const { action, homeId } = yield* take(waiting);
      yield* call(alone(worker), action, homeId);
    }
  });
}
