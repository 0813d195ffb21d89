import type { RootState } from "@/state/root-reducer";
import { alertTypes } from "./actions";

export const getAlertItems = (state: RootState) => state.alerts.alertItems;
export const getAlertById = (state: RootState, id: string) =>
  getAlertItems(state).find((item) => item.id === id);
/** Whether the user just hears how something has ended. That what a page shows can't be read as well is no news then. */
export const getIsOutcomeShown = (state: RootState) =>
  getAlertItems(state).some(
    ({ type, isPersistent }) => type === alertTypes.SUCCESS || (type === alertTypes.ERROR && !isPersistent),
  );
export const getToasts = (state: RootState) => state.alerts.toasts;
