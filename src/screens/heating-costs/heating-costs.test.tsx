import { cleanup, render, screen } from "@testing-library/react";
import { DateTime } from "luxon";
import { afterEach, beforeEach, expect, it, test } from "vitest";
import { moveClock, resetClock } from "@/phone/clock";
import { formatMessage } from "@/texts/format-message";
import { theme } from "@/theme/theme";
import { formatTitleForDate, splitPrice, toDegrees } from "./breakdown/texts";
import { listPages } from "./tracker-pages";
import { getTrackerStatus } from "./wheel/tracker-status";
import { SummaryChart } from "./year/summary-chart";
import { getYearFigures } from "./year/year-figures";

const ZONE = "Europe/London";
const at = (date: string) => DateTime.fromISO(date, { zone: ZONE }).toMillis();

beforeEach(() => moveClock(at("2025-03-10"), 0));
afterEach(() => {
  cleanup();
  resetClock();
});

const { slate, cranberry, merigold, emerald } = theme.colors;

test.each([
  ["No figures yet", slate, true, { budgetPence: 5000 }],
  ["£12 over budget", cranberry, true, { budgetPence: 5000, actual: { spendPence: 6200 } }],
  // The forecast is the budget where there is no other.
  ["£2 over budget", cranberry, false, { forecasts: { budgetPence: 1000 }, actual: { spendPence: 1200 } }],
  [
    "You may go over budget",
    merigold,
    true,
    { budgetPence: 5000, actual: { spendPence: 3000 }, monthEnd: { spendPence: 6000 } },
  ],
  [
    "On track",
    emerald,
    true,
    { budgetPence: 5000, actual: { spendPence: 3000 }, monthEnd: { spendPence: 5000 } },
  ],
  [
    "Within budget",
    emerald,
    false,
    { budgetPence: 5000, actual: { spendPence: 5000 }, monthEnd: { spendPence: 9000 } },
  ],
])("a month's status can be %s", (text, colour, isCurrentMonth, budget) => {
  const { statusMessage, statusColour } = getTrackerStatus({ budget, isCurrentMonth, currency: "£" });
  expect([formatMessage(statusMessage), statusColour]).toEqual([text, colour]);
});

it("has a page for each month from the first to the last one with a record, and for this one", () => {
  const month = (date: string, isKnown = true) => ({
    timestamp: at(date),
    value: isKnown ? { budgetPence: 1 } : undefined,
  });
  expect(listPages([month("2024-11-01", false)], ZONE)).toEqual([at("2025-03-01")]);
  const some = [month("2024-11-01", false), month("2024-12-01"), month("2025-01-01", false)];
  const pages = ["2024-12-01", "2025-01-01", "2025-02-01", "2025-03-01"].map(at);
  expect(listPages(some, ZONE)).toEqual(pages);
  expect(listPages([...some, month("2025-04-01")], ZONE)).toEqual([...pages, at("2025-04-01")]);
});

test.each([
  [130, "£0 £35 £70 £105 £140"],
  [20, "£0 £5 £10 £15 £20"],
  [101, "£0 £30 £60 £90 £120"],
])("the chart of a year whose largest month has £%d names %s", (pounds, names) => {
  const data = [{ timestamp: at("2025-01-01"), value: { budgetPence: pounds * 100 } }];
  render(<SummaryChart data={data} year={2025} timezone={ZONE} screenWidth={700} horizontalMargin={24} />);
  expect(screen.getAllByText(/^£/).map(({ textContent }) => textContent)).toEqual(names.split(" "));
});

it("tells a year's months apart: kept, passed, running and to come", () => {
  const value = (budget: number, spend?: number) => ({
    budgetPence: budget * 100,
    actual: spend === undefined ? undefined : { spendPence: spend * 100 },
  });
  const data = [
    { timestamp: at("2024-12-01"), value: value(70, 70) },
    { timestamp: at("2025-01-01"), value: value(50, 40) },
    { timestamp: at("2025-02-01"), value: value(50, 60) },
    { timestamp: at("2025-03-01"), value: value(50, 20) },
    { timestamp: at("2025-04-01"), value: value(30) },
  ];
  render(<SummaryChart data={data} year={2025} timezone={ZONE} screenWidth={390} horizontalMargin={24} />);
  const chart = screen.getByRole("img", {
    name: [
      "January, 2025: budget £50, actual spend , £40,",
      "February, 2025: budget £50, actual spend , £60,",
      "March, 2025: budget £50, actual spend so far, £20,",
      "April, 2025: budget £30, .",
    ].join(" "),
  });
  const count = (selector: string) => chart.querySelectorAll(selector).length;
  expect([count("polyline"), count(`line[stroke="${cranberry}"]`)]).toEqual([1, 2]);
  expect(screen.getAllByText("-")).toHaveLength(1);
  expect(getYearFigures(2025, data, ZONE)).toEqual({
    total: 120,
    // This month isn't over.
    average: 50,
    isKnown: true,
    isToCome: false,
  });
});

it("writes the days, degrees and prices of a month", () => {
  // The home's day has begun, though it is still the one before elsewhere.
  const second = at("2025-01-03") / 1000;
  expect(formatTitleForDate(second, { min: -0.4, max: 4.6 }, ZONE)).toBe("3rd Jan L:0° H:5°");
  expect([0, -1.6].map(toDegrees)).toEqual(["0°", "-2°"]);
  expect([undefined, 3.5, 12.07].map(splitPrice)).toEqual([
    { pounds: "0", pence: ".00" },
    { pounds: "3", pence: ".50" },
    { pounds: "12", pence: ".07" },
  ]);
});
