/*
 * Checks the sums, efficiencies, scale limits and period names of the heat pump history, with
 * small records for which the results can be worked out by hand. Times are read in a fixed zone,
 * so the outcome doesn't depend on the machine's own.
 */
import { DateTime } from "luxon";
import { expect, it } from "vitest";
import { buildHourlyAvg, getAverageEfficiency, getTotal } from "./figures";
import { getEnergyDomain } from "./long/energy-chart";
import { formatWeek, formatYear } from "./long/headers";

const zone = "Europe/London";
const at = (text: string) => DateTime.fromISO(text, { zone });

it.each([
  ["a part without energy", [{ energyUsed: 1.04, energyProduced: 2 }, { energyUsed: 2 }, {}], 3, 0.7],
  [
    "halves",
    [
      { energyUsed: 2, energyProduced: 3 },
      { energyUsed: 2, energyProduced: 4 },
    ],
    4,
    1.8,
  ],
  ["heat from nothing", [{ energyProduced: 3 }], 0, 0],
  ["what is no number", [{ energyUsed: Number.NaN, energyProduced: Number.NaN }, { energyUsed: 1 }], 1, 0],
])("sums up energy with %s", (_, data, total, efficiency) => {
  // In the first case 1.04 + 2 is 3.04, written as 3, and 2 / 3.04 gives 0.7. The efficiency comes
  // from the unrounded sum.
  expect([getTotal(data), getAverageEfficiency(data)]).toEqual([total, efficiency]);
});

it("tells the efficiency of the hours that have one, in the hours of the home", () => {
  const hour = (text: string, energyUsed?: number) => ({
    timestamp: at(text).toMillis(),
    energyUsed,
    energyProduced: 3,
  });
  // In July this zone is an hour ahead of UTC, so hours read in UTC would miss their records.
  const records = [hour("2024-07-01T06:00", 1.1), hour("2024-07-01T07:00", 0), hour("2024-07-01T08:00")];
  // Only 6 has an efficiency: 3 / 1.1 is 2.7. Hour 7 used nothing, 8 lacks the value and 9 has no
  // record.
  const told = buildHourlyAvg(records, [6, 7, 8, 9], zone);
  expect(told.map(([, efficiency]) => efficiency)).toEqual([2.7, Number.NaN, Number.NaN, Number.NaN]);
});

it.each([
  [[{ energyUsed: 2, energyProduced: 5 }, { energyProduced: 9 }], 5],
  [[{ energyUsed: 0, energyProduced: 0 }, { energyUsed: 3 }], 1],
])("scales energy by what has both values: %j", (data, most) => {
  // The 9 doesn't count, as its record lacks the used energy.
  expect(getEnergyDomain(data.map((record) => ({ timestamp: 0, ...record })))).toEqual([0, most]);
});

it("names weeks and years by their parts", () => {
  const last = at("2024-01-08").setLocale("en");
  expect([formatWeek(last, last), formatYear(last, last)]).toEqual([
    "Tue 2 Jan - Mon 8 Jan",
    "Feb '23 - Jan '24",
  ]);
});
