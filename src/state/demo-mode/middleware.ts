import type { Middleware } from "@reduxjs/toolkit";
import type { RootState } from "@/state/root-reducer";
import { getIsDemoMode } from "./selectors";

/** What would ask a service for the data of an account. */
const FETCHES = [
  "corvel/app-settings/GET_APP_SETTINGS",
  "corvel/actions/GET_TEMPLATES",
  "corvel/actions/GET_ACTIONS",
  "corvel/dashboard/GET_DASHBOARD_CUSTOMISATION",
  "corvel/hub/REFRESH_NODES",
  "corvel/application/REFRESH_TOKENS",
  "corvel/application/ATTEMPT_LOG_IN",
];

/** The sample home has no account behind it, so nothing is fetched for it. */
export const dropFetchesInDemoMode: Middleware<object, RootState> =
  ({ getState }) =>
  (next) =>
  (action) =>
    getIsDemoMode(getState()) && FETCHES.includes((action as { type: string }).type)
      ? undefined
      : next(action);
