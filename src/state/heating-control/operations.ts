import { useStore } from "react-redux";
import type { HeatingState } from "@/nodes/heating/heating-encoder";
import { BOOST_TARGET } from "@/state/app-settings/keys";
import { useGeofenceNotificationsSetup } from "@/state/geolocation/use-notifications-setup";
import { useOperation } from "@/state/nodes/use-commit-updates";
import type { RootState } from "@/state/root-reducer";
import { BOOST_DEFAULT_TARGET } from "./constants";
import {
  type Boost,
  boostHeating,
  changeHeatingMode,
  type HeatingModeChoice,
  setHeatingTarget,
  stopHeatingBoost,
  updateHeating,
} from "./heating-changes";
import { getMode } from "./readers";
import { recall } from "./remembered";

// The changes of a heating zone as screens make them. Each resolves to whether the home has taken it.

export function useChangeMode(productId: string) {
  const { run, ...flags } = useOperation<boolean>(Boolean);
  return { changeMode: (mode: HeatingModeChoice) => run(changeHeatingMode(productId, mode)), ...flags };
}

export function useSetHeatingTarget(productId: string) {
  const { run, ...flags } = useOperation<boolean>(Boolean);
  const setUpReminders = useGeofenceNotificationsSetup();
  const write = async (target: number) => {
    const isDone = await run(setHeatingTarget(productId, target));
    if (isDone) void setUpReminders();
    return isDone;
  };
  return { setHeatingTarget: write, ...flags };
}

export function useSetBoost(productId: string) {
  const { getState } = useStore<RootState>();
  const { run, ...flags } = useOperation<boolean>(Boolean);

  /** A new boost starts with the target of the last one; a running one keeps its own. */
  const setBoost = ({ duration, target }: Boost) => {
    const isRunning = getMode(getState(), productId) === "BOOST";
    const lastTarget = recall(getState(), BOOST_TARGET, productId) ?? BOOST_DEFAULT_TARGET;
    const startTarget = isRunning ? undefined : lastTarget;
    return run(boostHeating(productId, { duration, target: target ?? startTarget }));
  };
  return { setBoost, stopBoost: () => run(stopHeatingBoost(productId)), ...flags };
}

export function useUpdateHeating(productId: string) {
  const { run, ...flags } = useOperation<boolean>(Boolean);
  return { updateHeating: (state: HeatingState) => run(updateHeating(productId, state)), ...flags };
}
