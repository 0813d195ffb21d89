import { type Action, isAnyOf } from "@reduxjs/toolkit";
import { delay, put, race, type SagaGenerator, select, take } from "typed-redux-saga";
import { receiveNodesFailure, receiveNodesSuccess, refreshedNodes, refreshNodes } from "./hub/actions";
import type { RootState } from "./root-reducer";

/** As long as a user would wait for the home. */
const LONGEST_WAIT = 10_000;

/** Waits for an action, but not for ever. Answers nothing if it hasn't come by then. */
export function* waitFor<A extends Action>(
  action: { match: (action: Action) => action is A },
  isWanted: (action: A) => boolean = () => true,
) {
  const { answer } = yield* race({
    answer: take((other: Action) => action.match(other) && isWanted(other)),
    isOver: delay(LONGEST_WAIT),
  });
  return answer as A | undefined;
}

/** Reads the home again. Goes on when that has ended, whether it worked or not, or takes too long. */
export function* refreshHome() {
  yield* put(refreshNodes());
  yield* waitFor(refreshedNodes);
}

/** Waits until a read of products or devices has ended, whether it worked or not. */
export const waitForNodes = () => waitFor({ match: isAnyOf(receiveNodesSuccess, receiveNodesFailure) });

type Read<Value> = (state: RootState) => Value;

/** Waits until something is in the store, or is as wanted there, for as long as that takes. Answers it. */
export function waitUntil<Value>(read: Read<Value>): SagaGenerator<NonNullable<Value>>;
export function waitUntil<Value>(
  read: Read<Value>,
  isWanted: (value: Value) => boolean,
): SagaGenerator<Value>;
export function* waitUntil<Value>(read: Read<Value>, isWanted: (value: Value) => boolean = Boolean) {
  while (true) {
    const value = yield* select(read);
    if (isWanted(value)) return value;
    yield* take("*");
  }
}

/** Waits until something is in the store, but not for ever. Answers whether it has come by then. */
export function* waitAtMost(time: number, read: Read<unknown>) {
  const { isOver } = yield* race({ value: waitUntil(read), isOver: delay(time) });
  return !isOver;
}
