import { createAction } from "@reduxjs/toolkit";
import type { HubAccessory } from "@/phone/homekit";
import { createHomeEnd, createHomeResult } from "@/state/home-result";

const named = (name: string) => `corvel/homekit/${name}`;

/** Has the hub get ready for the phone's Home app. Whoever waits for that is told, unless it fails. */
export const enableHomeKit = createAction(named("ENABLE_HOMEKIT"), (onEnabled?: () => void) => ({
  payload: undefined,
  meta: { onEnabled },
}));
/** Adds the hub to the chosen home of the phone's Home app. */
export const addAndSetupAccessories = createAction(named("ADD_AND_SETUP_ACCESSORIES"));
/** Without an accessory the hub wasn't added. */
export const addAndSetupAccessoriesComplete = createHomeResult<HubAccessory | undefined>(
  named("ADD_AND_SETUP_ACCESSORIES_COMPLETE"),
);
export const unlink = createAction(named("UNLINK"));
export const unlinkFailed = createHomeEnd(named("UNLINK_FAILED"));
/** Chooses one of the homes in the phone's Home app. */
export const selectHome = createAction<{ id: string }>(named("SELECT_HOME"));
export const validateHomeKit = createAction<unknown>(named("VALIDATE_HOMEKIT"));
export const setLoading = createHomeResult<boolean>(named("SET_LOADING"));
