import { createAction } from "@reduxjs/toolkit";

export const showEstimatedCostModal = createAction("corvel/power-consumption/SHOW_ESTIMATED_COST_MODAL");
export const hideEstimatedCostModal = createAction("corvel/power-consumption/HIDE_ESTIMATED_COST_MODAL");
export const receivePowerConsumption = createAction<{ average: number } | Error>(
  "corvel/power-consumption/RECEIVE_POWER_CONSUMPTION",
);
