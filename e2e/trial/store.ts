import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import type { RootState } from "@/state/root-reducer";

export interface Store {
  getState(): RootState;
  subscribe(listener: () => void): () => void;
  dispatch: ThunkDispatch<RootState, unknown, UnknownAction>;
}

interface Fiber {
  memoizedProps?: { store?: Store };
  child?: Fiber;
  sibling?: Fiber;
}

/** The app shares its store with its screens only, so the first one that shows is asked for it. */
export function findStore(): Store | undefined {
  const page = document.getElementById("root") ?? {};
  const [, first] = Object.entries(page).find(([key]) => key.startsWith("__reactContainer")) ?? [];
  const waiting = [first as Fiber | undefined];
  for (let fiber = waiting.pop(); fiber; fiber = waiting.pop()) {
    if (fiber.memoizedProps?.store) return fiber.memoizedProps.store;
    waiting.push(fiber.sibling, fiber.child);
  }
  return undefined;
}

/** The first state in which something is so. The next one may be another again. */
export const stateWhen = ({ getState, subscribe }: Store, isSo: (state: RootState) => boolean) =>
  new Promise<RootState>((resolve) => {
    const look = () => {
      const state = getState();
      if (!isSo(state)) return;
      unsubscribe();
      resolve(state);
    };
    const unsubscribe = subscribe(look);
    look();
  });
