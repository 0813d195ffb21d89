import { Record as ImmutableRecord } from "immutable";

export const MetricUnits = {
  FEET: "FEET",
  YARDS: "YARDS",
  METRES: "METRES",
  KILOMETRES: "KILOMETRES",
  MILES: "MILES",
} as const;
export type MetricUnit = keyof typeof MetricUnits;

export interface Distance {
  value: number;
  unit: MetricUnit;
}

// Stored snapshots hold the names of these records, so they must not change.

/** How far from home somebody has left it. */
export const LeavingDistanceRecord = ImmutableRecord<Distance>(
  { value: 700, unit: MetricUnits.FEET },
  "LEAVING_DISTANCE_RECORD",
);
/** How near to home somebody arrives. */
export const ArrivingDistanceRecord = ImmutableRecord<Distance>(
  { value: 1, unit: MetricUnits.MILES },
  "ARRIVING_DISTANCE_RECORD",
);
export type DistanceRecord = ReturnType<typeof LeavingDistanceRecord>;

/** Half a distance says nothing: without its value or its unit the default holds. */
export const validateGeoPayload = (distance?: Partial<Distance> | null): Partial<Distance> =>
  distance && Object.hasOwn(distance, "value") && Object.hasOwn(distance, "unit") ? distance : {};

/** How many of a unit make a metre. */
const UNITS_IN_METRE: Partial<Record<MetricUnit, number>> = {
  FEET: 3.2808,
  YARDS: 1.0936,
  KILOMETRES: 0.001,
  MILES: 0.00062137,
};

/** In whole metres. What is in metres already stays as it is. */
export function distanceToMetres({ value, unit }: Distance): number {
  const units = UNITS_IN_METRE[unit];
  return units ? Math.round(value / units) : value;
}
