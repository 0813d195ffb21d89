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

/** As it is told in a country: short ones in the smaller unit, and no more exactly than a phone knows its place. */
export function metresToDistance(metres: number, country: string): Distance {
  const [small, large, step]: [MetricUnit, MetricUnit, number] =
    country === "GB" ? ["FEET", "MILES", 50] : ["METRES", "KILOMETRES", 10];
  const inUnit = (unit: MetricUnit) => metres * (UNITS_IN_METRE[unit] ?? 1);
  if (metres < 500) return { value: Math.round(inUnit(small) / step) * step, unit: small };
  return { value: Math.round(inUnit(large) * 10) / 10, unit: large };
}

interface Place {
  latitude: number;
  longitude: number;
}

const EARTH_RADIUS = 6_371_000;

export function metresBetween(one: Place, other: Place): number {
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const halfSine = (from: number, to: number) => Math.sin(radians(to - from) / 2) ** 2;
  const width =
    Math.cos(radians(one.latitude)) *
    Math.cos(radians(other.latitude)) *
    halfSine(one.longitude, other.longitude);
  return 2 * EARTH_RADIUS * Math.asin(Math.sqrt(halfSine(one.latitude, other.latitude) + width));
}

/** In whole metres. What is in metres already stays as it is. */
export function distanceToMetres({ value, unit }: Distance): number {
  const units = UNITS_IN_METRE[unit];
  return units ? Math.round(value / units) : value;
}
