import type { Tariff } from "@/api/energy-tariffs";
import { GAS_TARIFF_SUPPLIER } from "./tariff-body";

export const TYPED_GAS = "typed gas";
export const placeOfTariff = (homeId: string, kind: string) => `${kind} tariff ${homeId}`;
/** Of the one that the user sees. */
export const placeOfShownGas = (homeId: string, tariff?: Tariff) =>
  placeOfTariff(homeId, tariff?.supplier === GAS_TARIFF_SUPPLIER.OTHER ? TYPED_GAS : "gas");
export const placeOfConsumption = (homeId: string) => `gas consumption ${homeId}`;
