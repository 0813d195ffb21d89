import type { Store } from "@reduxjs/toolkit";
import type { RootState } from "./root-reducer";

type Readable = Pick<Store<RootState>, "getState" | "subscribe">;

/** For whoever has the store and no workflow: waits until something is there, or true, if need be for a limited time. */
export const untilStored = (
  { getState, subscribe }: Readable,
  read: (state: RootState) => unknown,
  longest?: number,
): Promise<void> =>
  new Promise((resolve) => {
    const isThere = () => Boolean(read(getState()));
    if (isThere()) {
      resolve();
      return;
    }
    const end = () => {
      clearTimeout(timer);
      unsubscribe();
      resolve();
    };
    const unsubscribe = subscribe(() => isThere() && end());
    const timer = longest === undefined ? undefined : setTimeout(end, longest);
  });

/** The same for one field of a slice. */
export const asyncReduxListener = <Slice extends keyof RootState>(
  store: Readable,
  slice: Slice,
  field: keyof RootState[Slice],
) => untilStored(store, (state) => state[slice]?.[field]);
