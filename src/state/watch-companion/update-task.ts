import type { Store } from "@reduxjs/toolkit";
import debounce from "lodash/debounce";
import type { RootState } from "@/state/root-reducer";
import { staleAppContext } from "./actions";
import { type ApplicationContext, getApplicationContext, SIGNED_OUT } from "./selectors";

export type WatchedStore = Pick<Store<RootState>, "dispatch" | "getState" | "subscribe">;

const PAUSE = 1000;

/** One read of the home changes the store many times. */
const pushSoon = debounce(({ store, context }: { store: WatchedStore; context: ApplicationContext }) => {
  store.dispatch(staleAppContext(context));
}, PAUSE);

/** Has the watch told whatever changes of what it shows. Answers the function that ends it. */
export function updateAppleWatchTask(store: WatchedStore): () => void {
  let lastState: RootState | undefined;
  let lastContext: ApplicationContext | undefined;
  const look = () => {
    const state = store.getState();
    if (state === lastState) return;
    lastState = state;
    const context = getApplicationContext(state);
    if (context === lastContext) return;
    lastContext = context;
    pushSoon({ store, context });
    // Nobody else is to see what a user had at home.
    if (context === SIGNED_OUT) pushSoon.flush();
  };
  look();
  return store.subscribe(look);
}
