import type { Store } from "@reduxjs/toolkit";
import type { ActionEvent } from "@/api/actions-service";
import { actionTypes } from "@/nodes/automations/kinds";
import type { RootState } from "@/state/root-reducer";
import { untilStored } from "@/state/store-listener";
import { getActionOfAnyHome, getAreActionsLoaded } from "./selectors";

const LONGEST_READ = 10_000;

const isBlinding = ({ group, type, settings }: ActionEvent) =>
  group === "then" && type === actionTypes.CORVEL_CAMERA && settings?.status === "PRIVACY";

/** Whether an automation keeps a camera from seeing anything. As long as it isn't known, it may. */
export async function mayBlindCamera(
  store: Pick<Store<RootState>, "getState" | "subscribe">,
  actionId: string,
): Promise<boolean> {
  await untilStored(store, getAreActionsLoaded, LONGEST_READ);
  const state = store.getState();
  if (!getAreActionsLoaded(state)) return true;
  return getActionOfAnyHome(state, { actionId })?.events.some(isBlinding) ?? false;
}
