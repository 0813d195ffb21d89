/*
 * Turns what a home has underspent into kilograms of CO2e and everyday equivalents. The forecasts
 * of past months less their spending give pence, the gas price turns these into kWh, and a fixed
 * factor turns those into kilograms. The community's part follows from the days since its start
 * alone. One table feeds the numbers, the texts and the choice of what is displayed, so its order
 * matters: the first four names go to the personal part, the rest to the community's.
 */
import { DateTime } from "luxon";
import type { CarbonSavings } from "@/api/carbon-savings";
import type { Home } from "../first-state";
import type { HeatingCosts } from "./costs";

/** What burning gas for a kWh sets free. */
const KG_PER_KWH = 0.183;
/** All the other homes, which save the same every day. */
const COMMUNITY = { since: "2023-10-01", kgPerDay: 11_300, pencePerDay: 457_000 };

/** How much of each thing a kilogram stands for, and what is said of it. */
const equivalences: Record<string, [perKg: number, summary: string, desc: string]> = {
  URBAN_TREE_SEQUESTRATION_SYCAMORE: [
    0.046,
    "$saving trees",
    "Sycamores that grow in a city for a year take as much out of the air.",
  ],
  WASTE_RECOVERED_BINS: [
    0.11,
    "$saving bins",
    "Recycling what is in them saves as much as burying it costs.",
  ],
  VEHICLE_MILES: [3.66, "$saving miles by car", "An average petrol car blows out as much on the way."],
  SMARTPHONE_CHARGE_IPHONE13: [121, "$saving phone charges", "From empty to full, each time."],
  WASTE_RECOVERED_TRUCKS: [
    0.00007,
    "$saving refuse trucks",
    "Full of waste that is recycled and not buried.",
  ],
  HOME_ENERGY_USE: [0.00037, "$saving homes", "All the energy that they use in a year."],
  YEARLY_PASSENGER_VEHICLES_PETROL: [0.00022, "$saving cars", "Off the road for a whole year."],
  FLIGHTS_LONGHAUL_LHRJFK_ECONOMY: [
    0.0033,
    "$saving flights",
    "From London to New York, in an economy seat.",
  ],
};
const names = Object.keys(equivalences);

const savingsOf = (kgco2e: number, gbpp: number) => ({
  kgco2e,
  gbpp,
  equivalencies: Object.fromEntries(names.map((name) => [name, kgco2e * (equivalences[name]?.[0] ?? 0)])),
});

/** What a home has spent less than it would have without caring, as the carbon that this has saved. */
export function describeCarbon(costs: HeatingCosts, home: Home, pricePerKwh: number): CarbonSavings {
  const now = costs.timeIn(home);
  // The running month stays out, as its forecast covers all its days but its spending doesn't yet.
  // In November a home with 3 months in use counts August to October; with 0 the range is reversed
  // and yields nothing.
  const first = now.minus({ months: home.monthsInUse }).toFormat("yyyy-MM");
  const last = now.minus({ months: 1 }).toFormat("yyyy-MM");
  // A price of 0 stands for no tariff. Without months the saving stays 0, which also keeps the
  // division below from being reached.
  const months = pricePerKwh > 0 ? Object.values(costs.describeMonths(home, first, last)) : [];
  const pence = months.reduce(
    (sum, { forecasts, actual }) => sum + (forecasts?.budgetPence ?? 0) - (actual?.spendPence ?? 0),
    0,
  );
  // Months offset one another before the floor at 0: 1000 saved and 260 overspent leave 740 pence,
  // which at 7.4 a kWh is 100 kWh or 18.3 kg.
  const saved = Math.max(pence, 0);
  const days = now.diff(DateTime.fromISO(COMMUNITY.since), "days").days;
  return {
    savings: {
      WARM_WISE: {
        personal: savingsOf(saved && (saved / pricePerKwh) * KG_PER_KWH, saved),
        community: savingsOf(days * COMMUNITY.kgPerDay, days * COMMUNITY.pencePerDay),
      },
    },
    display: { WARM_WISE: { personal: names.slice(0, 4), community: names.slice(4) } },
    i18n: {
      WARM_WISE: {
        en: Object.fromEntries(
          Object.entries(equivalences).map(([name, [, summary, desc]]) => [name, { summary, desc }]),
        ),
      },
    },
  };
}
