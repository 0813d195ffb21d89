import type { Tariff, UnitRate } from "@/api/energy-tariffs";

/** The cheapest rate; of several, the first. Nothing for a tariff without prices. */
export const findCheapestRate = (unitRates: readonly UnitRate[] = []): UnitRate | undefined =>
  unitRates.reduce<UnitRate | undefined>(
    (cheapest, rate) => (cheapest && Number(cheapest.rate) <= Number(rate.rate) ? cheapest : rate),
    undefined,
  );

/** The hours in which electricity is cheap, if they are part of the day. */
export function findCheapHours(tariff?: Tariff): { start: number; duration: number } | undefined {
  const { unitRates = [] } = tariff ?? {};
  const { start = 0, duration = 0 } = findCheapestRate(unitRates) ?? {};
  return unitRates.length > 1 ? { start, duration } : undefined;
}
