import { createAction } from "@reduxjs/toolkit";

const named = (name: string) => `corvel/install-cad/${name}`;

/** Waits until the phone reaches the bridge in the bridge's own network. */
export const startPollCADData = createAction(named("START_POLL_CAD_DATA"));
export const stopPollCADData = createAction(named("STOP_POLL_CAD_DATA"));
/** What the energy display's bridge has told over its own access point. */
export const receiveCADData = createAction<Record<string, unknown>>(named("RECEIVE_CAD_DATA"));
export const fetchNetworkInfo = createAction(named("FETCH_NETWORK_INFO"));
export const receiveNetworkInfo = createAction<Record<string, unknown>>(named("RECEIVE_NETWORK_INFO"));

/** Has the bridge tell which networks it hears. */
export const startPollWifiList = createAction(named("START_POLL_WIFI_LIST"));
export const stopPollWifiList = createAction(named("STOP_POLL_WIFI_LIST"));
export const sendWifiCredentials = createAction<{ name: string; password: string }>(
  named("SEND_WIFI_CREDENTIALS"),
);

/** Has the home get the bridge, as soon as that is online. */
export const startPollRegisterCAD = createAction(named("START_POLL_REGISTER_CAD"));
export const stopPollRegisterCAD = createAction(named("STOP_POLL_REGISTER_CAD"));
/** The bridge is registered for that home. Its display gets a place on the dashboard once it is there. */
export const awaitDisplay = createAction<{ homeId: string }>(named("AWAIT_DISPLAY"));

/** The phone is about to ask for its location. The user learns why first. */
export const showPermissionPrompt = createAction(named("SHOW_PERMISSION_PROMPT"));
export const dismissPermissionPrompt = createAction(named("DISMISS_PERMISSION_PROMPT"));
