import { createAction } from "@reduxjs/toolkit";

// The widgets' own names for these have no prefix.

export const UPDATE_INFORMATION_WIDGET = "UPDATE_INFORMATION_WIDGET";
export const CONFIGURE_INFORMATION_WIDGET = "CONFIGURE_INFORMATION_WIDGET";
export const UPDATE_ACTION_WIDGET = "UPDATE_ACTION_WIDGET";
export const UPDATE_SECURITY_WIDGET = "UPDATE_SECURITY_WIDGET";

/** Has one widget show its zone, after another read of the home if that is wanted. */
export const updateInformationWidget = createAction<{
  appWidgetId: string;
  thermostatProductId: string;
  isRefresh: boolean;
}>(UPDATE_INFORMATION_WIDGET);
/** Tells a widget that is being placed what it can show. */
export const configureInformationWidget = createAction(CONFIGURE_INFORMATION_WIDGET);
export const updateActionWidget = createAction(UPDATE_ACTION_WIDGET);
export const updateSecurityWidget = createAction(UPDATE_SECURITY_WIDGET);

/** Has every information widget show its zone as the app knows it. */
export const redrawInformationWidgets = createAction("corvel/widgets/REDRAW_INFORMATION_WIDGETS");
