/*
 * Keeps what homes pay for energy and gives the gas price that the cost calculations build on.
 * Routes find a home through the account, then read or change its one Prices object, and
 * gasPriceOf reads the same object, so a new tariff counts from the next calculation on. Amounts
 * are in pence. Homes that start with no known prices get an empty list, which means that there is
 * no gas price until a user puts one.
 */
import type { Tariff } from "@/api/energy-tariffs";
import type { Account, Home } from "../first-state";
import { type HomeRequest, Refusal } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";

/** What a home pays for its energy, as its users have told it. */
interface Prices {
  tariffs: Tariff[];
  /** Of gas, in kWh. */
  annual?: number;
}

/**
 * The rate is for a kWh and the standing charge for a day, both in pence.
 */
const gasTariff = (rate: number, standingCharge: number): Tariff => ({
  energyType: "GAS",
  tariffType: "SINGLE",
  supplier: "other",
  currency: "GBPp",
  standingCharge,
  standingChargeRate: "DAY",
  unitRates: [{ name: "Single rate", rate, unit: "kWh", start: 0, duration: 1440, daysOfTheWeek: [] }],
});

/** What the homes have told at first. */
const firstPrices: Record<string, () => Prices> = {
  "elm-road": () => ({ tariffs: [gasTariff(7.4, 29.6)], annual: 12_000 }),
  "oak-farm": () => ({ tariffs: [gasTariff(6.9, 31.2)], annual: 15_000 }),
};

const suppliers = [
  { name: "Beacon Power", isAgileRateEnabled: true },
  { name: "Greenfield Energy", isAgileRateEnabled: true },
  { name: "Kelvane Energy", isAgileRateEnabled: false },
  { name: "Northway Gas", isAgileRateEnabled: false },
];

const isElectric = ({ energyType }: Tariff) => energyType === "ELECTRICITY";

/** A home has one electricity tariff, and one for gas from each supplier. */
const isKnown =
  (prices: Prices, { energyType, supplier }: Tariff) =>
  (other: Tariff) =>
    prices.tariffs.includes(other) &&
    other.energyType === energyType &&
    (isElectric(other) || other.supplier === supplier);

/** Keeps the tariffs. They go with their homes. */
export function energyTariffs(simulated: SimulatedHome) {
  // Keyed by the home object and not by its id, so the prices can be freed together with the home.
  const known = new WeakMap<Home, Prices>();

  function pricesOf(home: Home): Prices {
    // The prices are stored at the first request, even when empty. Otherwise a change would be
    // made to an object that the next call doesn't find.
    const prices = known.get(home) ?? firstPrices[home.id]?.() ?? { tariffs: [] };
    known.set(home, prices);
    return prices;
  }

  // Refuses an unknown home and a guest who wants to write in the same way, with 403.
  function findPrices(account: Account, { query }: HomeRequest, isWrite = false): Prices {
    const home = simulated.homeOf(account, query.get("homeId"));
    if (!home || (isWrite && account.homes[home.id] === "GUEST")) throw new Refusal(403, "NOT_AUTHORIZED");
    return pricesOf(home);
  }

  const routes: SessionRoutes = {
    "GET /account/energy-suppliers": () => ({ energySuppliers: suppliers }),
    "GET /account/tariffs": (account, request) => ({ tariffs: findPrices(account, request).tariffs }),
    "PUT /account/tariffs"(account, request) {
      const prices = findPrices(account, request, true);
      const tariff = (request.body ?? {}) as Tariff;
      // All given rates must be above 0, and text such as "7.4" counts as a number. Without a list
      // of rates only an AGILE tariff is accepted.
      const isPriced =
        tariff.unitRates?.every(({ rate }) => Number(rate) > 0) ?? tariff.tariffType === "AGILE";
      if (!tariff.energyType || !isPriced) throw new Refusal(400, "MALFORMED_REQUEST");
      const isSame = isKnown(prices, tariff);
      // The old tariff is dropped and the new one goes to the end. A second gas tariff from the
      // same supplier replaces the first; one from another supplier joins it.
      prices.tariffs = [...prices.tariffs.filter((other) => !isSame(other)), tariff];
    },
    "GET /account/gas-consumption": (account, request) => {
      const { annual } = findPrices(account, request);
      return { annual };
    },
    "PUT /account/gas-consumption"(account, request) {
      const annual = Number((request.body as { annual?: unknown } | undefined)?.annual);
      // Written as a negation so that NaN, from a missing or unreadable amount, is refused as
      // well.
      if (!(annual > 0)) throw new Refusal(400, "MALFORMED_REQUEST");
      findPrices(account, request, true).annual = annual;
    },
    "GET /account/evcharger/tariff-permission/:homeId"(account, { params: { homeId = "" } }) {
      // A home that the account doesn't have gives false here, and no refusal.
      return { editTariffEnabled: account.homes[homeId] !== undefined && account.homes[homeId] !== "GUEST" };
    },
  };

  return {
    routes,
    findElectricTariff: (home: Home) => pricesOf(home).tariffs.find(isElectric),
    /** In pence; nothing for a home that has told no price. */
    gasPriceOf(home: Home) {
      // With gas from several suppliers, the first in the list sets the price.
      const tariff = pricesOf(home).tariffs.find(({ energyType }) => energyType === "GAS");
      if (!tariff) return undefined;
      const { standingCharge = 0, standingChargeRate, unitRates } = tariff;
      // A monthly charge is spread over 30 days, so 900 pence make 30 a day. For a missing or
      // other period the division by infinity makes the charge 0.
      const days: Record<string, number> = { DAY: 1, MONTH: 30 };
      return {
        perKwh: Number(unitRates?.[0]?.rate ?? 0),
        perDay: standingCharge / (days[standingChargeRate ?? ""] ?? Number.POSITIVE_INFINITY),
      };
    },
  };
}
