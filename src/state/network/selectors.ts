import type { RootState } from "@/state/root-reducer";

export const getIsOnline = (state: RootState) => state.network.isOnline;
