import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import { DateTime } from "luxon";
import { afterEach, expect, it, vi } from "vitest";
import { moveClock, resetClock } from "@/phone/clock";
import { CalendarDaySelector } from "./calendar-day-selector";
import { customA11YDurationMessage, customDuration } from "./intervals";
import { nameDay } from "./logs-header";

const zone = "Europe/London";
afterEach(() => {
  cleanup();
  resetClock();
});

function openCalendar(today: string, dayLimit: number, props = {}) {
  moveClock(Date.parse(`${today}T12:00Z`), 0);
  const calls = { onChangeCurrentDay: vi.fn(), closeCalendar: vi.fn(), onClickInactiveDay: vi.fn() };
  const currentDay = DateTime.fromISO(today, { zone });
  render(
    <CalendarDaySelector
      {...{ currentDay, timezone: zone, dayLimit, calendar: [today], selectableDates: [today] }}
      {...calls}
      {...props}
    />,
  );
  return calls;
}
const arrow = (name: string) => screen.getByRole("button", { name });
const isClosed = (name: string) => arrow(name).getAttribute("aria-disabled") === "true";

it.each([
  ["2025-03-03", 30, 2],
  ["2025-03-07", 30, 1],
  ["2025-01-05", 30, 1],
])("on %s a calendar of %i days leads back by %i months", (today, dayLimit, months) => {
  openCalendar(today, dayLimit);
  expect(isClosed("Next month")).toBe(true);
  for (let month = 0; month < months; month += 1) {
    expect(isClosed("Previous month")).toBe(false);
    fireEvent.click(arrow("Previous month"));
  }
  expect(isClosed("Previous month")).toBe(true);
});

it.each([
  ["Friday 14 March, with events", "onChangeCurrentDay"],
  ["Monday 10 March", "onChangeCurrentDay"],
  ["Sunday 9 March", "closeCalendar onClickInactiveDay"],
  ["Saturday 15 March", ""],
])("a press on %s runs: %s", (day, expected) => {
  const calls = openCalendar("2025-03-14", 4);
  fireEvent.click(screen.getByRole("button", { name: day }));
  const called = Object.entries(calls).filter(([, call]) => call.mock.calls.length > 0);
  expect(called.map(([name]) => name).join(" ")).toBe(expected);
});

it.each([
  ["2024-03-02", "Yesterday"],
  ["2024-03-03", "Today"],
  ["2024-03-01", "01 Mar 2024"],
])("half an hour after midnight %s is called %s", (day, name) => {
  expect(nameDay(DateTime.fromISO(day, { zone }), DateTime.fromISO("2024-03-03T00:30", { zone }))).toBe(name);
});

it.each([
  [0.4, "less than a second", "less than a second"],
  [25, "0m 25s", "25 seconds"],
  [125, "2m 5s", "2 minutes and 5 seconds"],
  [61, "1m 1s", "1 minute and 1 second"],
  [3600, "more than an hour", "more than an hour"],
  [9000, "more than 2 hours", "more than 2 hours"],
])("%f seconds read %s", (seconds, text, spoken) => {
  expect([customDuration(0, 1000 * seconds), customA11YDurationMessage(0, 1000 * seconds)]).toEqual([
    text,
    spoken,
  ]);
});
