import type { RootState } from "@/state/root-reducer";

export const getRehydrationCompleted = (state: RootState) => state.persistence.rehydrationCompleted;
