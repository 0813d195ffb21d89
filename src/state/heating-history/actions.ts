import { createAction } from "@reduxjs/toolkit";
import type { EfficiencyPeriod } from "@/api/measurements";

const PREFIX = "corvel/heatingHistory";

/** Of a heating product. */
interface OfZone {
  id: string;
}

/** How soon the zone gets warm. */
export const getHeatingEfficiency = createAction<OfZone>(`${PREFIX}/GET_HEATING_EFFICIENCY`);
export const getHeatingEfficiencySuccess = createAction<OfZone & { heatingEfficiency: EfficiencyPeriod[] }>(
  `${PREFIX}/GET_HEATING_EFFICIENCY_SUCCESS`,
);
export const getHeatingEfficiencyError = createAction<OfZone>(`${PREFIX}/GET_HEATING_EFFICIENCY_ERROR`);
