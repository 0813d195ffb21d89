import { createAction } from "@reduxjs/toolkit";
import type { RegisteredDevice } from "@/api/account-links";
import type { Secret } from "@/log/secret";

const createLinkActions = (prefix: string) => ({
  /** Asks for the page on which the user signs in with the maker. */
  fetchAuthUrl: createAction(`${prefix}/FETCH_AUTH_URL`),
  fetchAuthUrlSuccess: createAction<{ url: string }>(`${prefix}/FETCH_AUTH_URL_SUCCESS`),
  fetchAuthUrlError: createAction(`${prefix}/FETCH_AUTH_URL_ERROR`),
  /** Brings the maker's device into the home, with the code that the sign-in has given. */
  registerDevice: createAction<{ code: Secret }>(`${prefix}/REGISTER_DEVICE`),
  registerDeviceSuccess: createAction<readonly RegisteredDevice[]>(`${prefix}/REGISTER_DEVICE_SUCCESS`),
  registerDeviceError: createAction(`${prefix}/REGISTER_DEVICE_ERROR`),
});
export type LinkActions = ReturnType<typeof createLinkActions>;

/** What a household links with its account: by the maker's device. */
export const linkActions = {
  heatPump: createLinkActions("corvel/installHeatPump"),
  tank: createLinkActions("corvel/install-mixergy"),
};
export type LinkName = keyof typeof linkActions;
