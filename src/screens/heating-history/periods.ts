import { DateTime } from "luxon";
import { getStartOfMonth } from "@/state/heating-costs/months";
import type { Figures } from "@/state/heating-history/readings";

// A page of the history is named by the beginning of its last day or month. Lists have the newest one first.

/** How many days are read at once. */
export const DAYS_TO_REQUEST = 1;
/** How far from the page on view others are read, too. */
export const OLDER_DATA_THRESHOLD = 2;
export const NEWER_DATA_THRESHOLD = 2;

const at = (time: number, zone: string) => DateTime.fromMillis(time, { zone });

/** Pages back to the one that holds the first day or month. There is always one. */
function listPages(last: DateTime, first: DateTime, step: "days" | "weeks" | "years"): number[] {
  const pages = [last.toMillis()];
  for (let page = last.minus({ [step]: 1 }); page >= first; page = last.minus({ [step]: pages.length })) {
    pages.push(page.toMillis());
  }
  return pages;
}

export const buildDays = (today: number, historyStart: number, timezone: string) =>
  listPages(at(today, timezone), at(historyStart, timezone).startOf("day"), "days");

/** Weeks end with the weekday of today. */
export const buildWeeks = (today: number, historyStart: number, timezone: string) =>
  listPages(at(today, timezone), at(historyStart, timezone).startOf("day"), "weeks");

/** Years end with the month of this one. */
export const buildYears = (startOfMonth: number, historyStart: number, timezone: string) =>
  listPages(at(startOfMonth, timezone), at(historyStart, timezone).startOf("month"), "years");

/** The beginning of a month, and how long the zone has heated in it, or what that has cost. */
type YearEntry = readonly [month: number, value: number];

/** The years for which there is a page: back to the beginning of the history or, where that is unknown, of the data. */
export function getExistingPeriods(
  entries: readonly YearEntry[],
  timezone: string,
  historyStart?: number,
): number[] {
  const thisMonth = getStartOfMonth(timezone);
  const [oldest = thisMonth] = entries.at(-1) ?? [];
  if (historyStart && historyStart < oldest) return buildYears(thisMonth, historyStart, timezone);
  const periods = [thisMonth];
  for (const [month] of entries) {
    const next = at(periods.at(-1) ?? thisMonth, timezone)
      .minus({ years: 1 })
      .toMillis();
    if (month <= next) periods.push(next);
  }
  return periods;
}

/** A day or a month of a page. */
export interface Part {
  timestamp: number;
  /** In milliseconds, or in pence; not a number where nobody knows. */
  value: number;
}

export interface Limits {
  historyStart: number;
  /** The beginning of the present day or month. */
  present: number;
  timezone: string;
}
const steps = { week: { unit: "day", count: 7 }, year: { unit: "month", count: 12 } } as const;

/** The days or months of a page, newest first, as far as there may be figures of them. */
function listParts(scale: keyof typeof steps, period: number, limits: Limits): number[] {
  const { unit, count } = steps[scale];
  const last = at(period, limits.timezone);
  const first = at(limits.historyStart, limits.timezone).startOf(unit).toMillis();
  return Array.from({ length: count }, (_, place) => last.minus({ [unit]: place }).toMillis()).filter(
    (start) => start >= first && start <= limits.present,
  );
}

/** Whether there is nothing more to learn of a day or month for now. */
export const isFigureRead = (figure: { isFinal: boolean } | undefined, isPresent: boolean) =>
  figure !== undefined && (figure.isFinal || isPresent);

export interface PeriodData {
  /** Those days or months that were read. */
  parts: Part[];
  /** Whether all were. */
  isRead: boolean;
}

export function getDataForPeriod(
  scale: keyof typeof steps,
  figures: Figures,
  period: number,
  limits: Limits,
): PeriodData {
  const starts = listParts(scale, period, limits);
  return {
    parts: starts
      .filter((timestamp) => figures[timestamp])
      .map((timestamp) => ({ timestamp, value: figures[timestamp]?.value ?? Number.NaN })),
    isRead: starts.every((start) => isFigureRead(figures[start], start === limits.present)),
  };
}

type IsRead = (period: number) => boolean;

/** The nearest page that lacks data, from the given one on to older ones. */
export const getOlderOrEqualDataCutoff = (periods: readonly number[], isRead: IsRead, index: number) =>
  periods.slice(index, index + OLDER_DATA_THRESHOLD + 1).find((period) => !isRead(period));
/** The same among newer pages. */
export const getNewDataCutoff = (periods: readonly number[], isRead: IsRead, index: number) =>
  periods.slice(Math.max(0, index - NEWER_DATA_THRESHOLD), index).findLast((period) => !isRead(period));

/** The page to read next: the one on view, or one beside it. */
export function getPeriodToRequest(shown: number, periods: readonly number[], isRead: IsRead) {
  const index = periods.indexOf(shown);
  return getOlderOrEqualDataCutoff(periods, isRead, index) ?? getNewDataCutoff(periods, isRead, index);
}
