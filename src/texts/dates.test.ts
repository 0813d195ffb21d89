import { DateTime } from "luxon";
import { afterEach, beforeEach, expect, it } from "vitest";
import { moveClock, resetClock } from "@/phone/clock";
import { phoneProfile } from "@/phone/profile";
import {
  formatDate,
  formatDay,
  formatDayOfWeek,
  formatDays,
  formatDayTime,
  formatLongDate,
  formatMonth,
  formatMonths,
  formatPastDay,
  formatShortDay,
  formatShortMonth,
  formatTime,
  formatWeekday,
  inSentence,
} from "./dates";

const profile = phoneProfile.get();
const speak = (locale: string) => phoneProfile.set({ ...profile, locales: [locale] });

const zone = "Europe/London";
const at = (text: string) => DateTime.fromISO(text, { zone });
const TODAY = at("2026-12-24T14:05");

beforeEach(() => moveClock(TODAY.toMillis()));
afterEach(() => {
  resetClock();
  phoneProfile.set(profile);
});

it.each([
  [formatTime, "2026-09-24T00:05", "00:05", "00:05"],
  [formatWeekday, "2026-09-24", "Thursday", "Giovedì"],
  [formatDay, "2026-09-24", "Thursday 24 September", "Giovedì 24 settembre"],
  [formatDay, "2027-01-01", "Friday 1 January 2027", "Venerdì 1 gennaio 2027"],
  [formatShortDay, "2026-09-24", "Thu 24 Sep", "Gio 24 set"],
  [formatLongDate, "2025-12-31", "31 December 2025", "31 dicembre 2025"],
  [formatDate, "2025-12-31", "31 Dec", "31 dic"],
  [formatDayTime, "2026-09-24T14:05", "Thu 24 Sep, 14:05", "Gio 24 set, 14:05"],
  [formatDayOfWeek, "2026-09-24", "Thu 24", "Gio 24"],
  [formatMonth, "2026-09-24", "September 2026", "Settembre 2026"],
  [formatShortMonth, "2026-09-24", "Sep", "Set"],
] as const)("%o writes %s as %s, and as %s", (format, moment, english, italian) => {
  speak("en-GB");
  expect(format(at(moment))).toBe(english);
  speak("it-IT");
  expect(format(at(moment))).toBe(italian);
});

it.each([
  ["2026-12-24", "Today"],
  ["2026-12-23", "Yesterday"],
  ["2026-12-18", "Friday"],
  ["2026-12-17", "17 Dec"],
  ["2025-12-31", "31 December 2025"],
])("looks back on %s as %s", (day, name) => {
  expect(formatPastDay(at(day), TODAY)).toBe(name);
});

it("writes a range as one text", () => {
  const [first, last] = [at("2026-01-26"), at("2026-02-01")];
  expect([formatDays(first, last), formatMonths(first, last)]).toEqual([
    "Mon 26 Jan - Sun 1 Feb",
    "Jan 26 - Feb 26",
  ]);
  speak("it-IT");
  expect([formatDays(first, last), formatMonths(first, last)]).toEqual([
    "Lun 26 gen - dom 1 feb",
    "Gen 26 - feb 26",
  ]);
});

it("keeps a page's own way to English", () => {
  const write = () => formatMonths(at("2025-02-01"), at("2026-01-01"), "MMM ''yy");
  expect(write()).toBe("Feb '25 - Jan '26");
  expect(inSentence(formatWeekday(TODAY))).toBe("Thursday");
  speak("it-IT");
  expect(write()).toBe("Feb 25 - gen 26");
  expect(inSentence(formatWeekday(TODAY))).toBe("giovedì");
});
