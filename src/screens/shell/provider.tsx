import type { Store } from "@reduxjs/toolkit";
import { type ReactNode, useEffect, useState } from "react";
import { Provider as StoreProvider } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { useIsScreenVisible } from "@/navigation/screen-context";

/** The store for one screen: a covered screen isn't told of changes, but `getState` always gives the latest state. */
function gate(store: Store) {
  const listeners = new Set<() => void>();
  const notify = () => {
    for (const listener of [...listeners]) listener();
  };
  let isOpen = true;
  let seen = store.getState();
  const onChange = () => {
    if (!isOpen) return;
    seen = store.getState();
    notify();
  };
  const catchUp = () => {
    if (seen !== store.getState()) onChange();
  };
  return {
    store: {
      ...store,
      subscribe(listener: () => void) {
        listeners.add(listener);
        return () => listeners.delete(listener);
      },
    },
    connect() {
      const disconnect = store.subscribe(onChange);
      catchUp();
      return disconnect;
    },
    setOpen(next: boolean) {
      if (next === isOpen) return;
      isOpen = next;
      catchUp();
    },
  };
}

/** Only the visible screen follows the store. One that shows again draws once, with the latest state. */
export function Provider({ store, children }: { store: Store; children: ReactNode }) {
  const [gated] = useState(() => gate(store));
  const isVisible = useIsScreenVisible();
  // The screen's own first steps have run by now, and may have changed the store.
  useEffect(() => gated.connect(), [gated]);
  useEffect(
    () => gated.setOpen(isVisible || corvelNavigate.shouldPreventReduxUnsubscription),
    [gated, isVisible],
  );
  return <StoreProvider store={gated.store}>{children}</StoreProvider>;
}
