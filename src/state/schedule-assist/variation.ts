import type { HeatingWeek } from "@/nodes/heating/weeks";
import { listDays } from "@/nodes/weekly";
import {
  FROST_VALUE,
  MAX_TEMPERATURE_CELSIUS,
  MIN_TEMPERATURE_CELSIUS,
} from "@/state/heating-control/constants";

const MINUTES_IN_DAY = 24 * 60;

interface GivenEvent {
  start?: unknown;
  value?: { target?: unknown };
}

const isTarget = (target: unknown) =>
  typeof target === "number" &&
  (target === FROST_VALUE || (target >= MIN_TEMPERATURE_CELSIUS && target <= MAX_TEMPERATURE_CELSIUS));

function isDay(events: unknown, maxEvents: number): boolean {
  if (!Array.isArray(events) || events.length === 0 || events.length > maxEvents) return false;
  return events.every(({ start, value }: GivenEvent, place) => {
    const earliest = place === 0 ? 0 : Number(events[place - 1].start) + 1;
    return (
      Number.isInteger(start) &&
      Number(start) >= earliest &&
      Number(start) < MINUTES_IN_DAY &&
      isTarget(value?.target)
    );
  });
}

/** The week that the service has made, if a zone can follow it. */
export function readVariation(answer: unknown, maxEvents: number): HeatingWeek | undefined {
  const days = (answer ?? {}) as Record<string, unknown>;
  if (!listDays.every((day) => isDay(days[day], maxEvents))) return undefined;
  const week = answer as HeatingWeek;
  return Object.fromEntries(listDays.map((day) => [day, week[day]])) as HeatingWeek;
}

/** Whether a zone heats the same by both. */
export const isSameWeek = (week: HeatingWeek, other: HeatingWeek) =>
  listDays.every((day) => {
    const [events, others] = [week[day], other[day]];
    return (
      events.length === others.length &&
      events.every(
        ({ start, value }, place) =>
          start === others[place]?.start && value.target === others[place].value.target,
      )
    );
  });
