import { createAction } from "@reduxjs/toolkit";

/** Asks for the average price of a kilowatt-hour. */
export const getPowerConsumption = createAction("corvel/power-consumption/get");
export const showEstimatedCostModal = createAction("corvel/power-consumption/SHOW_ESTIMATED_COST_MODAL");
export const hideEstimatedCostModal = createAction("corvel/power-consumption/HIDE_ESTIMATED_COST_MODAL");
/** The price comes from a file of the service, which may hold anything. */
export const receivePowerConsumption = createAction<{ average?: unknown } | Error>(
  "corvel/power-consumption/RECEIVE_POWER_CONSUMPTION",
);
