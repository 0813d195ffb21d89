import type { ThunkAction, UnknownAction } from "@reduxjs/toolkit";
import { call, put } from "typed-redux-saga";
import type { RootState } from "./root-reducer";

interface Reading<T> extends PromiseLike<T> {
  unsubscribe: () => void;
}

/**
 * Reads something for a caller that doesn't follow it. The cache would forget what was read a while ago, and end a request
 * for the same with it, if nobody held on to it meanwhile.
 */
export const readOnce =
  <T>(
    read: ThunkAction<Reading<T>, RootState, unknown, UnknownAction>,
  ): ThunkAction<Promise<T>, RootState, unknown, UnknownAction> =>
  async (dispatch) => {
    const reading = dispatch(read);
    try {
      return await reading;
    } finally {
      reading.unsubscribe();
    }
  };

/** Starts an operation of the store. The store takes it like an action, but the effect's type doesn't. */
export function* start<T>(operation: ThunkAction<T, RootState, unknown, UnknownAction>) {
  return (yield* put(operation as never)) as T;
}

/** The same, and waits for its result. */
export function* run<T>(operation: ThunkAction<Promise<T>, RootState, unknown, UnknownAction>) {
  const result = yield* start(operation);
  return yield* call(() => result);
}
