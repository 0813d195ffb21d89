import {
  ENERGY_TYPES,
  FULLWEEK,
  ONE_DAY_IN_MINUTES,
  RATE_NAMES,
  RATES,
  TARIFFS,
  type Tariff,
  type UnitRate,
} from "@/api/energy-tariffs";

/** Every price is in pence sterling. */
export const CURRENCY = "GBPp";
const UNIT = "kWh";

export const GAS_TARIFF_SUPPLIER = {
  QV: "Kelvane Energy",
  /** Of a tariff that somebody has typed. */
  OTHER: "other",
} as const;

/** How the end of a contract is kept, and how it shows. */
export const PLATFORM_EXPIRY_DATE_FORMAT = "yyyy-MM-dd";
export const UI_DATE_FORMAT = "dd/MM/yyyy";

/** One price for the whole of every day. */
export const createDefaultUnitRate = (rate: number | string): UnitRate => ({
  name: "Single rate",
  rate,
  unit: UNIT,
  start: 0,
  duration: ONE_DAY_IN_MINUTES,
  daysOfTheWeek: [],
});

export interface OffPeakPeriod {
  daysOfTheWeek: string[];
  /** In minutes after midnight. */
  start: number;
  /** In minutes. */
  duration: number;
}

/** What the user has told of an electricity tariff. Prices are as they were typed. */
export interface ElectricityTariffEntry {
  tariffType: string;
  supplier: string;
  peakOrSinglePrice?: string;
  offPeakPrice?: string;
  offPeakPeriods?: OffPeakPeriod[];
  /** As "2025-01-31". */
  contractExpiry?: string;
}

/** A time at the lower price, and the rest of its days at the higher one. */
function toRates(
  { daysOfTheWeek, start, duration }: OffPeakPeriod,
  { offPeakPrice = "", peakOrSinglePrice = "" }: ElectricityTariffEntry,
): UnitRate[] {
  const offPeak = {
    rate: offPeakPrice,
    unit: UNIT,
    start,
    duration,
    daysOfTheWeek,
    name: RATE_NAMES.OFF_PEAK,
  };
  if (duration === ONE_DAY_IN_MINUTES) return [offPeak];
  const peak = {
    rate: peakOrSinglePrice,
    unit: UNIT,
    name: RATE_NAMES.PEAK,
    daysOfTheWeek,
    start: (start + duration) % ONE_DAY_IN_MINUTES,
    duration: ONE_DAY_IN_MINUTES - duration,
  };
  return [offPeak, peak];
}

/** An electricity tariff as the service takes it. */
export function getTariffBody(entry: ElectricityTariffEntry): Tariff {
  const { tariffType, supplier, contractExpiry, peakOrSinglePrice = "", offPeakPeriods = [] } = entry;
  const base = {
    energyType: ENERGY_TYPES.ELECTRICITY,
    currency: CURRENCY,
    standingChargeRate: RATES.NONE,
    tariffType,
    supplier,
    contractExpiry,
  };
  if (tariffType === TARIFFS.SINGLE) {
    const rate = {
      ...createDefaultUnitRate(peakOrSinglePrice),
      name: RATE_NAMES.PEAK,
      daysOfTheWeek: FULLWEEK,
    };
    return { ...base, unitRates: [rate] };
  }
  if (tariffType === TARIFFS.MULTI) {
    return { ...base, unitRates: offPeakPeriods.flatMap((period) => toRates(period, entry)) };
  }
  return { ...base, standingChargeRate: RATES.STANDINGCHARGERATE_UNSPECIFIED };
}
