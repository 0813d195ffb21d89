import {
  FULLWEEK,
  ONE_DAY_IN_MINUTES,
  RATE_NAMES,
  type Tariff,
  WEEKDSAYS,
  WEEKENDS,
} from "@/api/energy-tariffs";
import type { OffPeakPeriod } from "@/state/energy-tariffs/tariff-body";
import { formatTime } from "@/state/ev-charger/times";
import { formatMessage } from "@/texts/format-message";
import { writeNumber } from "@/texts/numbers";
import { periodMessages as messages } from "./messages";

// When electricity is cheap. Times of day and durations are in minutes.

interface Times {
  from: number;
  to: number;
}

/** The value of an off-peak period that runs every day. */
export const EVERYDAY = "EVERYDAY";

/** From one time to the next time at which the clock shows the other. */
export const getStartDuration = ({ from, to }: Times) => ({
  start: from,
  duration: (to - from + ONE_DAY_IN_MINUTES) % ONE_DAY_IN_MINUTES,
});

/** As a schedule has them. Midnight as an end is that of the next day, as 0 counts as none. */
export const getStartEndSeconds = ({ from, to }: Times) => ({
  startSeconds: from * 60,
  endSeconds: (to || ONE_DAY_IN_MINUTES) * 60,
});

export const startDurationToTimes = ({ start, duration }: { start: number; duration: number }) => ({
  startTime: formatTime(start),
  endTime: formatTime(start + duration),
});

/** Of the first off-peak rate; nothing for a tariff without one. */
export function getOffPeakTimes({ unitRates = [] }: Tariff): { startTime?: string; endTime?: string } {
  const { start = 0, duration = 0 } = unitRates.find(({ name }) => name === RATE_NAMES.OFF_PEAK) ?? {};
  const hasOffPeak = unitRates.some(({ name }) => name === RATE_NAMES.OFF_PEAK);
  return hasOffPeak ? startDurationToTimes({ start, duration }) : {};
}

export interface Periods {
  offPeakPeriods: OffPeakPeriod[];
  offPeakPeriodsAsText: string;
  peakPeriodsAsText: string;
}

/** What an off-peak period means for the week. One of weekdays alone leaves the whole weekend off-peak. */
export function formatOffPeakPeriods({
  start,
  duration,
  daysOfTheWeek = [],
  from = start,
  to = start + duration,
}: Partial<Times> & Omit<OffPeakPeriod, "daysOfTheWeek"> & { daysOfTheWeek?: string[] }): Periods {
  const period = { daysOfTheWeek, start, duration };
  const [begin, end] = [formatTime(from), formatTime(to)];
  if (daysOfTheWeek.length === 0 || daysOfTheWeek.length === FULLWEEK.length) {
    const everyDay = formatMessage(messages.everyDay);
    return {
      offPeakPeriods: [period],
      offPeakPeriodsAsText: `${everyDay} ${begin} - ${end}`,
      peakPeriodsAsText: `${everyDay} ${end} - ${begin}`,
    };
  }
  const weekdays = formatMessage(messages.weekdays);
  return {
    offPeakPeriods: [period, { daysOfTheWeek: WEEKENDS, start: 0, duration: ONE_DAY_IN_MINUTES }],
    offPeakPeriodsAsText: `${weekdays} ${begin} - ${end} & ${formatMessage(messages.allWeekend)}`,
    peakPeriodsAsText: `${weekdays} ${end} - ${begin}`,
  };
}

export const formatOffPeakPeriodsFromTs = ({ occurs, ...times }: Times & { occurs: string }) =>
  formatOffPeakPeriods({
    ...times,
    ...getStartDuration(times),
    daysOfTheWeek: occurs === EVERYDAY ? FULLWEEK : WEEKDSAYS,
  });

/** A price, and under it the times at which it applies. */
export const formatPricePeriod = (price?: number | string, period?: string) =>
  `${writeNumber(price ?? "")}p/kWh \n${period ?? ""}`;

/** The end of a contract as it shows: "2025-01-31" is "31/01/2025". */
export const formatDate = (date: string) => date.split("-").reverse().join("/");
