import type { Store } from "@reduxjs/toolkit";
import type { ActionEvent } from "@/api/actions-service";
import { actionTypes } from "@/nodes/automations/kinds";
import type { RootState } from "@/state/root-reducer";
import { untilStored } from "@/state/store-listener";
import { getActionOfAnyHome, getAreActionsLoaded } from "./selectors";

const LONGEST_READ = 10_000;

const isBlinding = ({ group, type, settings }: ActionEvent) =>
  group === "then" && type === actionTypes.CORVEL_CAMERA && settings?.status === "PRIVACY";

/** Whether an automation keeps a camera from seeing anything. One that isn't known, such as that of another home, may. */
export const getMayBlindCamera = (state: RootState, actionId: string) =>
  getActionOfAnyHome(state, { actionId })?.events.some(isBlinding) ?? true;

/** The same once the automations are known. */
export async function mayBlindCamera(
  store: Pick<Store<RootState>, "getState" | "subscribe">,
  actionId: string,
): Promise<boolean> {
  await untilStored(store, getAreActionsLoaded, LONGEST_READ);
  return getMayBlindCamera(store.getState(), actionId);
}
