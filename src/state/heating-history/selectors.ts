import type { RootState } from "@/state/root-reducer";
import type { Efficiency } from "./reducer";

const NOTHING: Efficiency = {};

/** Whether there was an answer, be it a failure. */
export const getIsHeatingEfficiencyRead = (state: RootState, { id }: { id: string }) =>
  state.heatingHistory.efficiency[id] !== undefined;
export const getHeatingEfficiencyPeriod = (state: RootState, { id }: { id: string }) =>
  state.heatingHistory.efficiency[id] ?? NOTHING;
