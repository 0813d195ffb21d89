import type { DateTime } from "luxon";
import type { Node } from "../types";
import { findCurrentEvent, type ScheduleEvent } from "../weekly";
import { lightReaders } from "./attributes";
import { type BulbState, type ColourMode, type LightWeek, toColourMode } from "./light-state";
import { DEFAULT_MAX_COLOUR_TEMPERATURE, DEFAULT_MIN_COLOUR_TEMPERATURE } from "./light-types";

// How a light shines now. Nothing for what it doesn't report.

export const brightness = ({ featureAttributes }: Node) => lightReaders.brightness(featureAttributes);
export const hue = ({ featureAttributes }: Node) => lightReaders.hue(featureAttributes);
export const saturation = ({ featureAttributes }: Node) => lightReaders.saturation(featureAttributes);

/** The brightness of a colour. */
export const value = (node: Node) =>
  Number.isInteger(hue(node)) && Number.isInteger(saturation(node)) ? brightness(node) : undefined;

export const colourMode = ({ featureAttributes }: Node): ColourMode =>
  toColourMode(lightReaders.mode(featureAttributes));

export function colourTemperature({ featureAttributes }: Node): number | undefined {
  const reported = lightReaders.colourTemperature(featureAttributes);
  return reported
    ? Math.min(Math.max(reported, DEFAULT_MIN_COLOUR_TEMPERATURE), DEFAULT_MAX_COLOUR_TEMPERATURE)
    : undefined;
}

export const minColourTemperature = ({ featureAttributes }: Node) =>
  lightReaders.minColourTemperature(featureAttributes) ?? DEFAULT_MIN_COLOUR_TEMPERATURE;
export const maxColourTemperature = ({ featureAttributes }: Node) =>
  lightReaders.maxColourTemperature(featureAttributes) ?? DEFAULT_MAX_COLOUR_TEMPERATURE;

/** The event of a light's week that is in force at a time of the home. */
export const getCurrentScheduleFromParams = (
  { weekday }: DateTime,
  minutesSinceMidnight: number,
  schedule: LightWeek | undefined,
): ScheduleEvent<BulbState> | undefined =>
  schedule && findCurrentEvent(schedule, weekday - 1, minutesSinceMidnight);
