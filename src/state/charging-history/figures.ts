import { DateTime, type DurationLikeObject } from "luxon";
import type { ChargingRate, ChargingTransaction } from "@/api/ev-charger";
import { now } from "@/phone/clock";
import { CONSUMPTION_RATES } from "@/state/ev-charger/constants";
import { DEFAULT_TIMEZONE } from "@/state/hub/selectors";
import { formatMessage } from "@/texts/format-message";
import { writeNumber } from "@/texts/numbers";
import { type ChargingView, type Consumption, KWH, YEAR } from "./constants";
import { messages } from "./messages";

/** Energy is in kWh, and its cost in pounds. */
interface Used {
  kWh: number;
  cost: number;
}

export interface RateBreakdown {
  peak: Used;
  offPeak: Used;
  single: Used;
}

/** A day or a month, with what was charged in it. */
export interface PeriodItem extends Used {
  /** A weekday with the day of the month, or one name. */
  label: string | readonly [weekday: string, day: string];
  /** In milliseconds. */
  start: number;
  end: number;
  detail?: RateBreakdown;
}

const nothing: Used = { kWh: 0, cost: 0 };
export const noBreakdown: RateBreakdown = { peak: nothing, offPeak: nothing, single: nothing };

const add = (a: Used, b: Used): Used => ({ kWh: a.kWh + b.kWh, cost: a.cost + b.cost });
const sum = (all: readonly Used[]) => all.reduce(add, nothing);

const usedAt = (rates: readonly ChargingRate[], type: string): Used => {
  const { kwhEnergy = 0, cost = 0 } = rates.find((rate) => rate.type === type) ?? {};
  return { kWh: kwhEnergy, cost };
};

/** What a charge has taken at each rate. */
export const getBreakdown = ({ rates = [] }: ChargingTransaction): RateBreakdown => ({
  peak: usedAt(rates, CONSUMPTION_RATES.PEAK),
  offPeak: usedAt(rates, CONSUMPTION_RATES.OFF_PEAK),
  single: usedAt(rates, CONSUMPTION_RATES.SINGLE),
});
export const sumBreakdown = ({ peak, offPeak, single }: RateBreakdown) => sum([peak, offPeak, single]);

export function addTransactionToItem(item: PeriodItem, transaction: ChargingTransaction): PeriodItem {
  const { detail = noBreakdown } = item;
  const added = getBreakdown(transaction);
  return {
    ...item,
    ...add(item, sumBreakdown(added)),
    detail: {
      peak: add(detail.peak, added.peak),
      offPeak: add(detail.offPeak, added.offPeak),
      single: add(detail.single, added.single),
    },
  };
}

/** An exact half goes up. */
const fix = (value: number, precision = 2) =>
  (Math.round(value * 10 ** precision) / 10 ** precision).toFixed(precision);

/** The sums of a page. */
export function getAccumulatedStats(items: readonly PeriodItem[]) {
  const details = items.map(({ detail = noBreakdown }) => detail);
  const peak = sum(details.map((detail) => detail.peak));
  const offPeak = sum(details.map((detail) => detail.offPeak));
  const single = sum(details.map((detail) => detail.single));
  const total = sum(items);
  return {
    offPeakBreakdownKWh: fix(offPeak.kWh),
    peakBreakdownKWh: fix(peak.kWh),
    singleBreakdownKWh: fix(single.kWh),
    singleBreakdownCurrency: fix(single.cost),
    offPeakBreakdownCurrency: fix(offPeak.cost),
    peakBreakdownCurrency: fix(peak.cost),
    totalCost: fix(total.cost),
    totalKWh: fix(total.kWh),
  };
}

const DAY_MS = 86_400_000;
const DAYS_A_MONTH = 365 / 12;

const countDays = (from: number, to: number) => Math.max(Math.floor((to - from) / DAY_MS), 1);

interface AveragesOf {
  items: readonly PeriodItem[];
  /** Before it there was nothing to charge at. */
  earliestTimestamp: number;
  period: ChargingView;
  totalKWh: number;
  totalCost: number;
}

/** What was used in each day of the page, or in each month of a year, on average. */
export function getMovingAverages(page: AveragesOf) {
  const { items, earliestTimestamp, period, totalKWh, totalCost } = page;
  const from = Math.max(Math.min(...items.map(({ start }) => start)), earliestTimestamp);
  const to = Math.min(Math.max(...items.map(({ end }) => end)), now());
  const factor = (period === YEAR ? DAYS_A_MONTH : 1) / countDays(from, to);
  const average = (total: number) => fix(Number.isNaN(total) ? 0 : total * factor);
  return { averageKWh: average(totalKWh), averageCost: average(totalCost) };
}

interface Consumed {
  consumption: Consumption;
  kWh?: number;
  /** Stands in for the other. */
  totalKWhEnergy?: number;
  cost?: number;
  precision?: number;
}

export function formatConsumption({ consumption, kWh, totalKWhEnergy, cost, precision }: Consumed): string {
  if (consumption !== KWH)
    return cost ? `£${writeNumber(fix(cost, precision))}` : formatMessage(messages.unknown);
  const energy = kWh || totalKWhEnergy;
  return energy ? `${writeNumber(fix(energy, precision))} kWh` : formatMessage(messages.unknown);
}

/** As "2h 5m". */
export function compactFormatDuration(duration: DurationLikeObject): string {
  const { years = 0, months = 0, days = 0, hours = 0, minutes = 0 } = duration;
  const allDays = days + months * 31 + years * 365;
  return [allDays ? `${allDays}d ` : "", hours ? `${hours}h ` : "", minutes ? `${minutes}m` : ""].join("");
}

/** Empty for nothing. */
export const twoDecimalsString = (value?: number) => (value ? fix(value) : "");

/** A share of a length. */
export const getPercentageValue = (length: number, percentage: number) => (length * percentage) / 100;

/** In kWh. */
const energyOf = (transaction: ChargingTransaction) =>
  sumBreakdown(getBreakdown(transaction)).kWh || (transaction.totalKWhEnergy ?? 0);

/** A charge counts for the day on which it began at home. */
const dayOf = (time: number) => DateTime.fromMillis(time, { zone: DEFAULT_TIMEZONE }).toISODate();
const sumEnergy = (transactions: readonly ChargingTransaction[]) =>
  transactions.reduce((total, transaction) => total + energyOf(transaction), 0);

/** The mean of all days since the first charge, in kWh. */
export function getAverageKWhCharge(transactions: readonly ChargingTransaction[]): string {
  const first = Math.min(...transactions.map(({ startTime }) => startTime));
  return fix(sumEnergy(transactions) / countDays(first, now()));
}

/** What was charged on the day in which a time lies, in kWh. */
export const getTotalKWhCharge = (transactions: readonly ChargingTransaction[], time: number): string =>
  fix(sumEnergy(transactions.filter(({ startTime }) => dayOf(startTime) === dayOf(time))));
