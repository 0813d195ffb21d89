import type { ThunkAction, UnknownAction } from "@reduxjs/toolkit";
import { call, put } from "typed-redux-saga";
import type { RootState } from "./root-reducer";

/** Starts an operation of the store. The store takes it like an action, but the effect's type doesn't. */
export function* start<T>(operation: ThunkAction<T, RootState, unknown, UnknownAction>) {
  return (yield* put(operation as never)) as T;
}

/** The same, and waits for its result. */
export function* run<T>(operation: ThunkAction<Promise<T>, RootState, unknown, UnknownAction>) {
  const result = yield* start(operation);
  return yield* call(() => result);
}
