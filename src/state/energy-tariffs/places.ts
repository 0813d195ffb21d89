import type { Tariff } from "@/api/energy-tariffs";
import { GAS_TARIFF_SUPPLIER } from "./tariff-body";

// What the places are called in which the service keeps tariffs, and how much a home takes.

export const TYPED_GAS = "typed gas";
export const nameOfTariff = (homeId: string, kind: string) => `${kind} tariff ${homeId}`;
/** Of the one that the user sees. */
export const nameOfShownGas = (homeId: string, tariff?: Tariff) =>
  nameOfTariff(homeId, tariff?.supplier === GAS_TARIFF_SUPPLIER.OTHER ? TYPED_GAS : "gas");
export const nameOfConsumption = (homeId: string) => `gas consumption ${homeId}`;
