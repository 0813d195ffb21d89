import type { Store } from "@reduxjs/toolkit";
import { createContext, type ReactNode, useContext, useState } from "react";
import { Provider, useStore } from "react-redux";
import { nodesApi } from "@/state/nodes/nodes-api";
import type { RootState } from "@/state/root-reducer";

interface Stillness {
  hold: () => void;
  release: () => void;
}

const StillnessContext = createContext<Stillness>({ hold() {}, release() {} });

/** A store in which the devices of the home can be held as they are. All else goes on. */
function createStillStore(store: Store<RootState>, around: Stillness) {
  const { reducerPath } = nodesApi;
  let held: RootState | undefined;
  let shown: { of: RootState; state: RootState } | undefined;
  function getState(): RootState {
    const state = store.getState();
    if (!held) return state;
    if (shown?.of !== state) {
      const { devices, homes, [reducerPath]: nodes } = held;
      shown = { of: state, state: { ...state, devices, homes, [reducerPath]: nodes } };
    }
    return shown.state;
  }
  return {
    store: { ...store, getState },
    hold() {
      around.hold();
      held = store.getState();
      shown = undefined;
    },
    release() {
      around.release();
      held = undefined;
    },
  };
}

/**
 * Lets a page keep showing a device that is being removed: the home has lost it at once, but the user hasn't left yet.
 */
export function StillHome({ children }: { children: ReactNode }) {
  const store = useStore<RootState>();
  const around = useContext(StillnessContext);
  const [still] = useState(() => createStillStore(store, around));
  return (
    <StillnessContext value={still}>
      <Provider store={still.store}>{children}</Provider>
    </StillnessContext>
  );
}

/** Holds the devices on the page, and lets them go. */
export const useStillHome = () => useContext(StillnessContext);
