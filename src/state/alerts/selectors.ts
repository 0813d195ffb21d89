import type { RootState } from "@/state/root-reducer";

export const getAlertItems = (state: RootState) => state.alerts.alertItems;
export const getAlertById = (state: RootState, id: string) =>
  getAlertItems(state).find((item) => item.id === id);
export const getToasts = (state: RootState) => state.alerts.toasts;
