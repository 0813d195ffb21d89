import type { RootState } from "@/state/root-reducer";

export const getIsDemoMode = (state: RootState) => state.demoMode.active;
