/*
 * Binds the hot water changes to one product id and hands screens plain functions to call. What a
 * function returns is the promise of its run, and the flags of useOperation pass through beside
 * it.
 */
import type { HotWaterMode } from "@/nodes/heating/hot-water";
import { useOperation } from "@/state/nodes/use-commit-updates";
import { advanceHotWater, boostHotWater, changeHotWaterMode, stopHotWaterBoost } from "./hot-water-changes";

// The changes of hot water as screens make them. Each resolves to whether the home has taken it.

export function useChangeHotWaterMode(productId: string) {
  const { run, ...flags } = useOperation<boolean>(Boolean);
  const changeMode = (mode: Exclude<HotWaterMode, "BOOST">) => run(changeHotWaterMode(productId, mode));
  return { changeMode, ...flags };
}

export function useSetHotWaterBoost(productId: string) {
  const { run, ...flags } = useOperation<boolean>(Boolean);
  // Both functions go through one run, so the flags beside them don't tell a start from a stop.
  return {
    setBoost: ({ duration }: { duration: number }) => run(boostHotWater(productId, duration)),
    // Writes the mode from before the boost, or a boost of 0 minutes when that mode isn't known.
    stopBoost: () => run(stopHotWaterBoost(productId)),
    ...flags,
  };
}

export function useAdvanceHotWater(productId: string) {
  const { run, ...flags } = useOperation<boolean>(Boolean);
  return { advance: () => run(advanceHotWater(productId)), ...flags };
}
