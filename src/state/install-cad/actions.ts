import { createAction } from "@reduxjs/toolkit";

/** What the energy display's bridge has told over its own access point. */
export const receiveCADData = createAction<Record<string, unknown>>("corvel/install-cad/RECEIVE_CAD_DATA");
export const receiveNetworkInfo = createAction<Record<string, unknown>>(
  "corvel/install-cad/RECEIVE_NETWORK_INFO",
);
export const showPermissionPrompt = createAction("corvel/install-cad/SHOW_PERMISSION_PROMPT");
export const dismissPermissionPrompt = createAction("corvel/install-cad/DISMISS_PERMISSION_PROMPT");
