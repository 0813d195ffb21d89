import { DateTime } from "luxon";
import type { ChargingTransaction } from "@/api/ev-charger";
import { devConsole, TAGS } from "@/log/dev-console";
import { DEFAULT_TIMEZONE } from "@/state/hub/selectors";
import {
  formatDate,
  formatDayOfWeek,
  formatMonth,
  formatShortMonth,
  formatShortWeekday,
  formatTime,
  inSentence,
} from "@/texts/dates";
import { dayMessages } from "@/texts/days";
import { formatMessage } from "@/texts/format-message";
import type { ChargingView } from "./constants";
import { addTransactionToItem, noBreakdown, type PeriodItem } from "./figures";

// The history in pages, the newest first. All times are in milliseconds.

export interface ChargingPeriod {
  /** Newest first. */
  items: PeriodItem[];
  label: string;
  start: number;
  end: number;
}

/** Without a zone the phone's own days and months count. */
const at = (time: number, zone?: string) => DateTime.fromMillis(time, { zone });

const DAY_MS = 86_400_000;
/** So far ahead, no page reaches it. */
const FAR = 400 * DAY_MS;
/** When everything began, in the zone of the present time. That can be the latest moment of all. */
const beginningOf = (earliest: number, now: DateTime) =>
  DateTime.fromMillis(Math.min(earliest, now.toMillis() + FAR), { zone: now.zone });

const pages = <Page>(count: number, create: (page: number) => Page) =>
  Array.from({ length: Math.max(count, 0) }, (_, page) => create(page));

/** The month of the first moment has a page, and mostly the one before it, too. */
const countMonths = (now: DateTime, earliest: number) =>
  Math.trunc(now.diff(beginningOf(earliest, now), "months").months) + 2;

const lastMomentOf = (page: number, now: DateTime) =>
  page === 0 ? now : now.minus({ months: page }).endOf("month");

interface DaysOf {
  finalDate: DateTime;
  now: number;
  length: number;
  /** What each day begins with. */
  itemProps: Pick<PeriodItem, "kWh" | "cost" | "detail">;
}

/** So many days, back from the last one. Today is that of the phone. */
export function generateItemDataArray({ finalDate, now, length, itemProps }: DaysOf): PeriodItem[] {
  const today = at(now).toISODate();
  return pages(length, (place) => {
    const day = finalDate.minus({ days: place });
    return {
      ...itemProps,
      label:
        day.toISODate() === today
          ? formatMessage(dayMessages.today)
          : ([formatShortWeekday(day), String(day.day)] as const),
      start: day.startOf("day").toMillis(),
      end: Math.min(day.endOf("day").toMillis(), now),
    };
  });
}

/** A page for each month, with its days. */
export function getMonthViewData(zone: string, now: number, earliest: number): ChargingPeriod[] {
  const present = at(now, zone);
  return pages(countMonths(present, earliest), (page) => {
    const finalDate = lastMomentOf(page, present);
    const itemProps = { kWh: 0, cost: 0, detail: noBreakdown };
    return {
      items: generateItemDataArray({ finalDate, now, length: finalDate.day, itemProps }),
      label: formatMonth(finalDate, "MMMM yy"),
      start: finalDate.startOf("month").toMillis(),
      end: finalDate.toMillis(),
    };
  });
}

/** What the clock shows, as a number of milliseconds. */
const readClock = (time: DateTime) => time.toMillis() + time.offset * 60_000;

/** A page for every seven days, back from now. */
export function getWeekViewData(zone: string, now: number, earliest: number): ChargingPeriod[] {
  const present = at(now, zone);
  const dayCount = 1 + Math.ceil((readClock(present) - readClock(beginningOf(earliest, present))) / DAY_MS);
  const count = Math.ceil(dayCount / 7);
  return pages(count, (page) => {
    const finalDate = present.minus({ weeks: page });
    const length = page === count - 1 ? dayCount - 7 * page : 7;
    const items = generateItemDataArray({ finalDate, now, length, itemProps: { kWh: 0, cost: 0 } });
    const first = finalDate.minus({ days: length - 1 });
    const label = first.hasSame(finalDate, "month")
      ? `${first.day}-${formatDate(finalDate)}`
      : `${formatDate(first)} - ${formatDate(finalDate)}`;
    return { items, label, start: items.at(-1)?.start ?? now, end: items[0]?.end ?? now };
  });
}

/** As "Jan - Dec '24", or "Jun '23 - Mar '24". */
export function getYearPeriodLabel(from: number, to: number): string {
  const [first, last] = [at(from), at(to)];
  const yearOf = (month: DateTime) => ` '${month.toFormat("yy")}`;
  const start = formatShortMonth(first) + (first.hasSame(last, "year") ? "" : yearOf(first));
  return `${start} - ${inSentence(formatShortMonth(last))}${yearOf(last)}`;
}

const countMonth = ({ year, month }: DateTime) => 12 * year + month;

/** A page for every twelve months, back from the present one. They are those of the phone's calendar. */
export function getYearViewData(_zone: string, now: number, earliest: number): ChargingPeriod[] {
  const present = at(now);
  const first = beginningOf(earliest, present);
  const isLater = first > present;
  const isNear = first < present.plus({ years: 1 });
  const count = isLater ? Number(isNear) : Math.ceil((countMonth(present) - countMonth(first) + 1) / 12);
  return pages(count, (page) => {
    const items = pages(12, (place): PeriodItem => {
      const month = present.startOf("month").minus({ months: 12 * page + place });
      return {
        kWh: 0,
        cost: 0,
        detail: noBreakdown,
        label: formatShortMonth(month),
        start: month.toMillis(),
        end: Math.min(month.endOf("month").toMillis(), now),
      };
    }).filter(({ end }) => end >= Math.min(earliest, now));
    const [start, end] = [items.at(-1)?.start ?? now, items[0]?.end ?? now];
    return { items, label: getYearPeriodLabel(start, end), start, end };
  });
}

export interface LabelledTransaction extends ChargingTransaction {
  /** When it began, by the clocks at home. */
  label: string;
}
export interface TransactionSlice {
  items: LabelledTransaction[];
  label: string;
  start: number;
  end: number;
}

/** The charges month by month. */
export function sliceMonthly(
  transactions: readonly ChargingTransaction[],
  now: number,
  earliest: number,
): TransactionSlice[] {
  const present = at(now);
  const labelled = transactions.map((transaction) => {
    const began = at(transaction.startTime, DEFAULT_TIMEZONE);
    return { ...transaction, label: `${formatDayOfWeek(began)}, ${formatTime(began)}` };
  });
  return pages(countMonths(present, earliest), (page) => {
    const last = lastMomentOf(page, present);
    const [start, end] = [last.startOf("month").toMillis(), last.toMillis()];
    return {
      items: labelled.filter(({ startTime }) => startTime >= start && startTime <= end),
      label: formatMonth(last, "MMMM yy"),
      start,
      end,
    };
  });
}

/** Adds each charge to the day or month in which it began. The oldest item comes first. */
export function fillItemsWithTransactions(
  period: ChargingView,
  items: readonly PeriodItem[],
  transactions: readonly ChargingTransaction[],
  tag: string,
): PeriodItem[] {
  const filled = items.toSorted((a, b) => a.start - b.start);
  const [start = 0, end = 0] = [filled[0]?.start, filled.at(-1)?.end];
  for (const transaction of transactions) {
    const { startTime } = transaction;
    if (startTime < start || startTime > end) continue;
    const place = filled.findIndex((item) => startTime >= item.start && startTime <= item.end);
    const item = filled[place];
    if (item) filled[place] = addTransactionToItem(item, transaction);
    else devConsole.log(TAGS.EV_CHARGER, `No item for a charge in ${tag}`, period, transaction);
  }
  return filled;
}
