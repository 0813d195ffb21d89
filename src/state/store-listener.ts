import type { Store } from "@reduxjs/toolkit";
import type { RootState } from "./root-reducer";

/** For whoever has the store and no workflow: waits until something in a slice is there, or true. */
export const asyncReduxListener = <Slice extends keyof RootState>(
  { getState, subscribe }: Pick<Store<RootState>, "getState" | "subscribe">,
  slice: Slice,
  field: keyof RootState[Slice],
): Promise<void> =>
  new Promise((resolve) => {
    const isThere = () => Boolean(getState()[slice]?.[field]);
    if (isThere()) {
      resolve();
      return;
    }
    const unsubscribe = subscribe(() => {
      if (!isThere()) return;
      unsubscribe();
      resolve();
    });
  });
