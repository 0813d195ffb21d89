/*
 * Reads the account link slices for both makers through one factory. A slice that isn't in the
 * state reads as the initial one, so callers get empty values and no error.
 */
import type { RootState } from "@/state/root-reducer";
import type { LinkName } from "./actions";
import { type AccountLinkState, initialState } from "./reducer";

const createLinkSelectors = (slice: "installHeatPump" | "installMixergy") => {
  // Takes the field first and the state later. The type parameter gives each selector the exact
  // type of its field.
  const read =
    <Name extends keyof AccountLinkState>(name: Name) =>
    (state: Partial<RootState>) =>
      (state[slice] ?? initialState)[name];
  const getRegisteredDevices = read("registeredDevices");
  return {
    getAuthUrl: read("authUrl"),
    getIsFetchingAuthUrl: read("isFetchingAuthUrl"),
    getIsRegisteringDevice: read("isRegisteringDevice"),
    getHasRegisterSucceded: read("registerSucceded"),
    getHasRegisterFailed: read("registerFailed"),
    /** Only the first device of an account gets a place on the dashboard. */
    getRegisteredDeviceId: (state: Partial<RootState>) => getRegisteredDevices(state)[0]?.id,
  };
};

/**
 * Fails to compile when a link has no selectors, yet keeps their precise types.
 */
export const linkSelectors = {
  heatPump: createLinkSelectors("installHeatPump"),
  tank: createLinkSelectors("installMixergy"),
} satisfies Record<LinkName, unknown>;
