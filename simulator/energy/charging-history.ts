/*
 * Builds records of car charges and makes up a past of them. beginCharge opens an empty record,
 * bill adds energy to it in place, one stretch at a time, and toAnswer gives a rounded copy.
 * createPastCharges takes the first two steps for each vehicle, billing quarter by quarter so that
 * a charge can cross from one price into another.
 */
import type { DateTime } from "luxon";
import type { Tariff } from "@/api/energy-tariffs";
import type { ChargingRate, ChargingTransaction, Vehicle } from "@/api/ev-charger";
import { findRate, KILOWATTS } from "./charging";

/** A charge as the service keeps it. */
export interface Charge extends ChargingTransaction {
  transactionId: string;
  rates: Required<ChargingRate>[];
  totalKWhEnergy: number;
  mergedTransactionIds: string[];
  vehicleData: Pick<Vehicle, "id" | "vehicleType">;
}

export const beginCharge = (startTime: number, { id, vehicleType }: Vehicle): Charge => {
  const transactionId = `${id}-${startTime}`;
  return {
    transactionId,
    mergedTransactionIds: [transactionId],
    startTime,
    transactionType: "HOME",
    vehicleData: { id, vehicleType },
    rates: [],
    totalKWhEnergy: 0,
  };
};

/** Adds energy at the price of its time. Without a tariff nobody knows what it costs. */
export function bill(charge: Charge, moment: DateTime, energy: number, tariff?: Tariff): void {
  // Energy that no rate covers still counts, as SINGLE at price 0. With a rate of 9, 1.8 kWh add
  // 0.162 to the cost.
  const { name = "SINGLE", rate: price = 0 } = findRate(moment, tariff) ?? {};
  const type = tariff?.tariffType === "MULTI" ? name : "SINGLE";
  const rate = charge.rates.find((other) => other.type === type) ?? { type, kwhEnergy: 0, cost: 0 };
  if (!charge.rates.includes(rate)) charge.rates.push(rate);
  rate.kwhEnergy += energy;
  rate.cost += (energy * Number(price)) / 100;
  charge.totalKWhEnergy += energy;
}

/**
 * Rounding waits for the answer, so that small amounts don't each lose a fraction while they add
 * up.
 */
const round = (value: number) => Math.round(value * 100) / 100;
/** As the service tells it. */
export const toAnswer = ({ rates, totalKWhEnergy, ...charge }: Charge): ChargingTransaction => ({
  ...charge,
  rates: rates.map(({ type, kwhEnergy, cost }) => ({ type, kwhEnergy: round(kwhEnergy), cost: round(cost) })),
  totalKWhEnergy: round(totalKWhEnergy),
});

const MONTHS = 14;
const MONTHS_WITHOUT_TARIFF = 2;
/**
 * In minutes, the two windows fill the day: 23:30 to 6:30 and 6:30 to 23:30. A charge from 22:45
 * pays PEAK for three quarters, then OFF_PEAK.
 */
const pastTariff: Tariff = {
  energyType: "ELECTRICITY",
  tariffType: "MULTI",
  unitRates: [
    { name: "OFF_PEAK", rate: 9, start: 1410, duration: 420 },
    { name: "PEAK", rate: 28.4, start: 390, duration: 1020 },
  ],
};

/** When each car comes home, and after how many days again. */
const habits = [
  { days: 3, hour: 22, minute: 45 },
  { days: 5, hour: 17, minute: 30 },
];

/** What the cars of a home have charged until yesterday. */
export function createPastCharges(now: DateTime, vehicles: readonly Vehicle[]): Charge[] {
  const first = now.minus({ months: MONTHS }).startOf("day");
  const firstWithTariff = first.plus({ months: MONTHS_WITHOUT_TARIFF });
  const charges = vehicles.flatMap((vehicle, place) => {
    const { days = 7, hour = 20, minute = 0 } = habits[place] ?? {};
    // Rounding down keeps the last start a whole interval before today: 10 days at every 3 give
    // charges on days 0, 3 and 6.
    const count = Math.floor(now.startOf("day").diff(first, "days").days / days);
    return Array.from({ length: count }, (_, turn) => {
      const start = first.plus({ days: turn * days }).set({ hour, minute });
      const charge = beginCharge(start.toMillis(), vehicle);
      const tariff = start < firstWithTariff ? undefined : pastTariff;
      // Varied but repeatable, from 6 to 16 quarters: turn 1 gives 13, turn 2 gives 9. The longest
      // takes 28.8 kWh, less than FULL.
      const quarters = 6 + ((turn * 7) % 11);
      for (let quarter = 0; quarter < quarters; quarter += 1)
        bill(charge, start.plus({ minutes: 15 * quarter }), KILOWATTS / 4, tariff);
      charge.endTime = start.plus({ minutes: 15 * quarters }).toMillis();
      return charge;
    });
  });
  return charges.toSorted((a, b) => b.startTime - a.startTime);
}
