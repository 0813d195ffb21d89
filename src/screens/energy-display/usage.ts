/*
 * Turns the raw status of a meter into what the page can say: a usage band with its colour and
 * title, and a text for the age of the last report. The functions are pure, and the caller passes
 * in the current time.
 */
import { DateTime } from "luxon";
import { STATUS_TYPES } from "@/components/status/status-types";
import type { MeterType } from "@/state/energy-display/constants";
import type { MeterStatus } from "@/state/energy-display/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { statusMessages as messages } from "./messages";

/**
 * Names and values are the same, so the type of the names also fits the values.
 */
export const usageBands = { OFFLINE: "OFFLINE", LOW: "LOW", MEDIUM: "MEDIUM", HIGH: "HIGH" } as const;
export type UsageBand = keyof typeof usageBands;

/** How much the home uses now. Nothing where the meter doesn't say what is much. */
export function getUsage({
  activePower,
  powerThresholdLowMedium: medium,
  powerThresholdMediumHigh: high,
}: MeterStatus): UsageBand | undefined {
  // Comes first, so a meter without a reading is offline even if it has no thresholds. A reading
  // of 0 is a real one.
  if (activePower === undefined) return usageBands.OFFLINE;
  if (medium === undefined && high === undefined) return undefined;
  if (medium !== undefined && activePower < medium) return usageBands.LOW;
  // A threshold belongs to the band above it: with 500 and 2000, 499 is LOW, 500 is MEDIUM and
  // 2000 is HIGH. With only the lower threshold, 500 is already HIGH; with only the upper one,
  // nothing is LOW.
  return high !== undefined && activePower < high ? usageBands.MEDIUM : usageBands.HIGH;
}

export const bandStatuses = {
  OFFLINE: STATUS_TYPES.OFFLINE,
  LOW: STATUS_TYPES.NORMAL,
  MEDIUM: STATUS_TYPES.WARNING,
  HIGH: STATUS_TYPES.FAILURE,
} as const;

export const bandTitles: Record<MeterType, Record<UsageBand, MessageDescriptor>> = {
  ELECTRICITY: {
    OFFLINE: messages.offline,
    LOW: messages.lowElectricity,
    MEDIUM: messages.mediumElectricity,
    HIGH: messages.highElectricity,
  },
  GAS: {
    OFFLINE: messages.offline,
    LOW: messages.lowGas,
    MEDIUM: messages.mediumGas,
    HIGH: messages.highGas,
  },
};

/** How long ago the meter has reported; nothing for a fresh report, and without any. */
export function getLastUpdatedMessage(
  now: DateTime,
  lastReportedTime?: number,
): MessageDescriptor | undefined {
  if (!lastReportedTime) return undefined;
  // The report is in seconds, unlike the milliseconds of the clock. Sharing the zone of `now`
  // makes both fall on the days of the same calendar.
  const report = DateTime.fromSeconds(lastReportedTime, { zone: now.zone });
  const countOf = (unit: "minutes" | "hours" | "days") => Math.trunc(now.diff(report, unit).as(unit));
  const minutes = countOf("minutes");
  // A report dated after `now` counts below 1 too and gets no text.
  if (minutes < 1) return undefined;
  if (minutes < 60) return { ...messages.updatedMinutes, values: { minutes } };
  // Must come before the hours: at 09:00, a report from 23:00 the evening before is 10 hours old
  // but reads as yesterday.
  if (report.hasSame(now.minus({ days: 1 }), "day")) return messages.updatedYesterday;
  const hours = countOf("hours");
  if (hours < 24) return { ...messages.updatedHours, values: { hours } };
  return { ...messages.updatedDays, values: { days: countOf("days") } };
}
