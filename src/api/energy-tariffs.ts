import { fetchAccountService } from "./account-service";
import { handleApi } from "./request";
import { anything, decimal, filledText, flag, listOf, record, type Shape, text, wholeNumber } from "./shapes";

// What a home pays for gas and electricity. The service keeps whole records, which go back as they came.

export const ENERGY_TYPES = { ELECTRICITY: "ELECTRICITY", GAS: "GAS" } as const;
/** One price all day, prices by the time of day, or one that the supplier changes as it likes. */
export const TARIFFS = { SINGLE: "SINGLE", MULTI: "MULTI", AGILE: "AGILE" } as const;

/** What a standing charge is paid for. */
export const STANDING_CHARGE_RATES = {
  DAY: "DAY",
  MONTH: "MONTH",
  NONE: "NONE",
  STANDINGCHARGERATE_UNSPECIED: "STANDINGCHARGERATE_UNSPECIFIED",
} as const;
/** Those that the app itself gives. */
export const RATES = {
  DAY: STANDING_CHARGE_RATES.DAY,
  NONE: STANDING_CHARGE_RATES.NONE,
  STANDINGCHARGERATE_UNSPECIFIED: STANDING_CHARGE_RATES.STANDINGCHARGERATE_UNSPECIED,
} as const;
export const RATE_NAMES = { PEAK: "PEAK", OFF_PEAK: "OFF_PEAK" } as const;

export const WEEKDSAYS = ["MONDAY", "TUESDAY", "WEDNESDAY", "THURSDAY", "FRIDAY"];
export const WEEKENDS = ["SATURDAY", "SUNDAY"];
export const FULLWEEK = [...WEEKDSAYS, ...WEEKENDS];
export const ONE_DAY_IN_MINUTES = 1440;

/** A price by the time of day. */
export interface UnitRate {
  name?: string;
  /** Pence for a kWh. A price that somebody has typed is sent as it was typed. */
  rate: number | string;
  unit?: string;
  /** In minutes after midnight. */
  start?: number;
  /** In minutes. */
  duration?: number;
  /** None, like all seven, stands for every day. */
  daysOfTheWeek?: string[];
}

export interface Tariff {
  energyType: string;
  tariffType?: string;
  supplier?: string;
  currency?: string;
  /** In pence. */
  standingCharge?: number;
  standingChargeRate?: string;
  /** As "2025-01-31". */
  contractExpiry?: string;
  /** Missing for a price that changes all the time. */
  unitRates?: UnitRate[];
}

const unitRate: Shape<UnitRate> = record(
  { rate: decimal },
  { name: text, unit: text, start: wholeNumber, duration: wholeNumber, daysOfTheWeek: listOf(text) },
);
const tariff: Shape<Tariff> = record(
  { energyType: filledText },
  {
    tariffType: text,
    supplier: text,
    currency: text,
    standingCharge: decimal,
    standingChargeRate: text,
    contractExpiry: text,
    unitRates: listOf(unitRate),
  },
);

interface OfHome {
  homeId: string;
}
const withoutAnswer = { parseBody: false };
const pathOf = (name: string, { homeId }: OfHome) => `${name}?${new URLSearchParams({ homeId })}`;

export const getEnergySuppliers = handleApi<[OfHome], { energySuppliers: unknown[] }>(
  (home) => fetchAccountService("GET", pathOf("energy-suppliers", home)),
  { read: record({ energySuppliers: listOf(anything) }) },
);

export const getTariffs = handleApi<[OfHome], { tariffs: Tariff[] }>(
  (home) => fetchAccountService("GET", pathOf("tariffs", home)),
  { read: record({ tariffs: listOf(tariff) }) },
);
/** A home has one tariff for each kind of energy and supplier. */
export const putTariff = handleApi<[OfHome & { tariff: Tariff }], Response>(
  ({ tariff: body, ...home }) => fetchAccountService("PUT", pathOf("tariffs", home), body),
  withoutAnswer,
);

export interface AnnualConsumption {
  /** In kWh; missing as long as nobody has told it. */
  annual?: number;
}
export const getAnnualConsumption = handleApi<[OfHome], AnnualConsumption>(
  (home) => fetchAccountService("GET", pathOf("gas-consumption", home)),
  { read: record({}, { annual: decimal }) },
);
export const putConsumption = handleApi<[OfHome & { annual: number }], Response>(
  ({ annual, ...home }) => fetchAccountService("PUT", pathOf("gas-consumption", home), { annual }),
  withoutAnswer,
);

/** Whether the user may change the home's tariffs. */
export interface TariffPermission {
  editTariffEnabled: boolean;
}
export const getTariffsPermision = handleApi<[apiHomeId: string], TariffPermission>(
  (apiHomeId) => fetchAccountService("GET", `evcharger/tariff-permission/${encodeURIComponent(apiHomeId)}`),
  { read: record({ editTariffEnabled: flag }) },
);
