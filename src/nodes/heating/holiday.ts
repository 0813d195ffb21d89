import { type Attributes, standbyReaders } from "../readers";
import { DEFAULT_FROST_PROTECTION } from "./weeks";

export interface HolidayMode {
  /** A holiday is set. */
  isEnabled: boolean;
  /** It has begun. */
  isActive: boolean;
  schedule?: { startDateTime: string; endDateTime: string; temperature: number };
}

/** The holiday that a receiver keeps; an empty record for one that can't. */
export function getHolidayModeState(
  frostProtection: number | undefined,
  attributes: Attributes,
): Partial<HolidayMode> {
  const isEnabled = standbyReaders.enabled(attributes);
  if (isEnabled === undefined) return {};
  const schedule = standbyReaders.schedule(attributes);
  const temperature = Number(schedule?.temperature ?? frostProtection ?? DEFAULT_FROST_PROTECTION);
  return {
    isEnabled,
    isActive: standbyReaders.active(attributes) ?? false,
    schedule: schedule && { ...schedule, temperature },
  };
}
