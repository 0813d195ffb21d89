import { DateTime, Settings } from "luxon";
import { afterEach, expect, it, vi } from "vitest";
import { MAX_DATE, MONTH, YEAR } from "./constants";
import * as figures from "./figures";
import { fillItemsWithTransactions, getMonthViewData, getWeekViewData, getYearViewData } from "./periods";

const LONDON = "Europe/London";
const at = (time: string, zone = LONDON) => DateTime.fromISO(time, { zone }).toMillis();
const charge = (time: string, ...rates: { type: string; kwhEnergy: number; cost: number }[]) => ({
  transactionId: time,
  startTime: at(time),
  rates,
});
const night = { type: "OFF_PEAK", kwhEnergy: 10, cost: 1 };

afterEach(() => {
  vi.useRealTimers();
  Settings.defaultZone = "system";
});

it.each([
  ["months", getMonthViewData, "2024-01-20T12:00", ["March 24 10", "February 24 29", "January 24 31"]],
  [
    "months",
    getMonthViewData,
    "2024-01-05T12:00",
    ["March 24 10", "February 24 29", "January 24 31", "December 23 31"],
  ],
  ["weeks", getWeekViewData, "2024-03-01T08:00", ["4-10 Mar 7", "29 Feb - 3 Mar 4"]],
  ["years", getYearViewData, "2023-02-20T12:00", ["Apr '23 - Mar '24 12", "Feb - Mar '23 2"]],
  ["years", getYearViewData, "2023-06-20T12:00", ["Jun '23 - Mar '24 10"]],
])("cuts the time since the first charge into %s (%#)", (_, getView, earliest, expected) => {
  Settings.defaultZone = LONDON;
  const now = at("2024-03-10T12:00");
  const pages = getView(LONDON, now, at(earliest));
  expect(pages.map(({ label, items }) => `${label} ${items.length}`)).toEqual(expected);
  expect(pages[0]?.end).toBe(now);
  expect(getView(LONDON, now, MAX_DATE)).toEqual([]);
  // The platform's clock may be ahead of the phone's.
  expect(getView(LONDON, now, now + 1000).length).toBeGreaterThan(0);
});

it("counts a charge for the day on which it began at home, also on a phone abroad", () => {
  Settings.defaultZone = "America/New_York";
  const now = at("2024-03-10T12:00");
  const charges = [charge("2024-03-09T00:30", night), charge("2024-02-29T23:30", night)];
  const [march, february] = getMonthViewData(LONDON, now, at("2024-02-20T12:00"));
  const filledDays = (items: figures.PeriodItem[] = []) =>
    fillItemsWithTransactions(MONTH, items, charges, "")
      .filter(({ kWh }) => kWh > 0)
      .map(({ label, kWh }) => `${label} ${kWh}`);
  expect([filledDays(march?.items), filledDays(february?.items)]).toEqual([["Sat,9 10"], ["Thu,29 10"]]);
});

it("sums a page up by rate", () => {
  const [page] = getMonthViewData(LONDON, at("2024-03-10T12:00"), at("2024-03-01T00:00"));
  const peak = { type: "PEAK", kwhEnergy: 2.5, cost: 0.755 };
  const charges = [
    charge("2024-03-02T22:00", night, peak),
    charge("2024-03-05T22:00", night),
    charge("2024-03-06T22:00"),
  ];
  const items = fillItemsWithTransactions(MONTH, page?.items ?? [], charges, "");
  expect(figures.getAccumulatedStats(items)).toEqual({
    singleBreakdownKWh: "0.00",
    singleBreakdownCurrency: "0.00",
    offPeakBreakdownKWh: "20.00",
    peakBreakdownKWh: "2.50",
    offPeakBreakdownCurrency: "2.00",
    peakBreakdownCurrency: "0.76",
    totalCost: "2.76",
    totalKWh: "22.50",
  });
  const single = charge("2024-03-07T22:00", { type: "SINGLE", kwhEnergy: 1.25, cost: 0.3 });
  expect(figures.getAccumulatedStats(fillItemsWithTransactions(MONTH, items, [single], ""))).toMatchObject({
    singleBreakdownKWh: "1.25",
    singleBreakdownCurrency: "0.30",
    totalKWh: "23.75",
  });
  const average = { items, earliestTimestamp: at("2024-03-05T12:00"), totalKWh: 22.5, totalCost: 2.76 };
  expect(figures.getMovingAverages({ ...average, period: MONTH })).toEqual({
    averageKWh: "4.50",
    averageCost: "0.55",
  });
  expect(figures.getMovingAverages({ ...average, period: YEAR }).averageKWh).toBe("136.88");
  vi.useFakeTimers({ toFake: ["Date"], now: at("2024-03-07T22:00") });
  expect(figures.getAverageKWhCharge(charges)).toBe("4.50");
});

it.each([
  [{ consumption: "KWH", kWh: 7.5 }, "7.50 kWh"],
  [{ consumption: "KWH", kWh: 0, totalKWhEnergy: 3 }, "3.00 kWh"],
  [{ consumption: "KWH", kWh: 0 }, "Unknown"],
  [{ consumption: "CURRENCY", cost: 0.125 }, "£0.13"],
  [{ consumption: "CURRENCY", cost: 0, kWh: 2 }, "Unknown"],
] as const)("writes what was charged as %j", (charged, expected) => {
  expect(figures.formatConsumption(charged)).toBe(expected);
});

it.each([
  [{ hours: 2, minutes: 5 }, "2h 5m"],
  [{ hours: 3 }, "3h "],
  [{ days: 1, minutes: 30 }, "1d 30m"],
  [{ months: 1, seconds: 45 }, "31d "],
])("writes how long %j is", (duration, expected) => {
  expect(figures.compactFormatDuration(duration)).toBe(expected);
});
