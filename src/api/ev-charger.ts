import { fetchAccountService } from "./account-service";
import { handleApi } from "./request";
import { session } from "./session-access";
import { decimal, filledText, flag, listOf, record, type Shape, tableOf, text } from "./shapes";

// The charger of an electric car. Times of day are in seconds after midnight.

/** By when the car is to be charged: on each day of the week, or on every day. */
export interface ReadyByTimes {
  mondaySeconds: number;
  tuesdaySeconds: number;
  wednesdaySeconds: number;
  thursdaySeconds: number;
  fridaySeconds: number;
  saturdaySeconds: number;
  sundaySeconds: number;
  readyBySeconds: number;
  everyDay: boolean;
}

/** When the car charges, if that is between two times. */
export interface SchedulePeriod {
  startSeconds?: number;
  endSeconds?: number;
}

export interface ChargingSchedule extends SchedulePeriod, Partial<ReadyByTimes> {
  type: string;
}
const chargingSchedule: Shape<ChargingSchedule> = record(
  { type: filledText },
  {
    startSeconds: decimal,
    endSeconds: decimal,
    mondaySeconds: decimal,
    tuesdaySeconds: decimal,
    wednesdaySeconds: decimal,
    thursdaySeconds: decimal,
    fridaySeconds: decimal,
    saturdaySeconds: decimal,
    sundaySeconds: decimal,
    readyBySeconds: decimal,
    everyDay: flag,
  },
);

/** A car that charges here. */
export interface Vehicle {
  id: string;
  vehicleType: string;
  name?: string;
}
const vehicle: Shape<Vehicle> = record({ id: filledText, vehicleType: filledText }, { name: text });

/** How far the car goes, in one of several units. */
export interface Efficiency {
  units: string;
  value: number;
}

interface OfCharger {
  id: string;
}

const pathOf = (name: string, id: string) => `evcharger/${name}/${encodeURIComponent(id)}`;
const get = (name: string) => (id: string) => fetchAccountService("GET", pathOf(name, id));

/** The answer may not name the new charger yet. */
export const registerCharger = handleApi<[physicalChargerId: string, pin: string], { id?: string }>(
  (physicalChargerId, pin) =>
    fetchAccountService("POST", "evcharger/register", {
      homeId: session().getCurrentHomeId(),
      physicalChargerId,
      pin,
    }),
  { read: record({}, { id: filledText }) },
);

// What has been charged.

const joinIds = (ids: readonly string[]) => ids.map(encodeURIComponent).join(",");

export const getTransactionsDetail = handleApi<[chargerId: string, mergedTransactionIds?: readonly string[]]>(
  (chargerId, mergedTransactionIds = []) => {
    const query = `mergedTransactionIds=${joinIds(mergedTransactionIds)}&transactionType=HOME`;
    return fetchAccountService("GET", `${pathOf("transaction", chargerId)}?${query}`);
  },
);

/** The service joins charges that belong together. */
type TransactionId = string | number;

/** What a charge has taken at one price. */
export interface ChargingRate {
  type: string;
  kwhEnergy?: number;
  /** In pounds. */
  cost?: number;
}

export interface ChargingTransaction {
  transactionId: TransactionId;
  /** In milliseconds. */
  startTime: number;
  /** Missing or 0 as long as the car charges. */
  endTime?: number;
  rates?: ChargingRate[];
  /** In kWh. */
  totalKWhEnergy?: number;
  mergedTransactionIds?: TransactionId[];
  /** Where the car was charged. */
  transactionType?: string;
  vehicleData?: Pick<Vehicle, "id" | "vehicleType">;
}

const transactionId: Shape<TransactionId> = (value) =>
  typeof value === "string" || typeof value === "number" ? value : undefined;

const transaction: Shape<ChargingTransaction> = record(
  { transactionId, startTime: decimal },
  {
    endTime: decimal,
    rates: listOf(record({ type: filledText }, { kwhEnergy: decimal, cost: decimal })),
    totalKWhEnergy: decimal,
    mergedTransactionIds: listOf(transactionId),
    transactionType: text,
    vehicleData: record({ id: filledText, vehicleType: filledText }),
  },
);
const transactions = listOf(transaction);

export interface TransactionChange {
  chargerId: string;
  mergedTransactionIds: readonly TransactionId[];
  vehicleId: string;
  transactionType: string;
  vehicleType: string;
}
export const putTransactionsDetail = handleApi<[TransactionChange]>(
  ({ chargerId, mergedTransactionIds, vehicleId, transactionType, vehicleType }) =>
    fetchAccountService("PUT", pathOf("transaction", chargerId), {
      mergedTransactionIds,
      transactionType,
      vehicleData: { id: vehicleId, vehicleType },
    }),
);

/** The service gives all that there is up to a time, wherever the wanted time begins. */
export const getChargingHistory = handleApi<
  [chargerId: string, from?: string | number, to?: string | number],
  { transactionDataList: ChargingTransaction[] }
>(
  (chargerId, _from, to = "") =>
    fetchAccountService("GET", `${pathOf("history", chargerId)}?from=&to=${encodeURIComponent(to)}`),
  // Nobody has charged where the list is missing. One that can't be read says nothing of the kind.
  { read: record({ transactionDataList: (list) => (list === undefined ? [] : transactions(list)) }) },
);

// How the users of a home hear of its chargers: the channel for each kind of news.

export type ChargerPreferences = Record<string, string>;
const preferences = { read: tableOf(filledText) };

export const getPreferences = handleApi<[homeId: string], ChargerPreferences>(
  get("preferences"),
  preferences,
);
export const putPreferences = handleApi<
  [homeId: string, preferences: ChargerPreferences],
  ChargerPreferences
>((homeId, body) => fetchAccountService("PUT", pathOf("preferences", homeId), body), preferences);

// What can be switched.

export interface Switched {
  enabled: boolean;
}
const putSwitch = (name: string) =>
  handleApi<[chargerId: string, enabled: boolean]>((chargerId, enabled) =>
    fetchAccountService("PUT", pathOf(name, chargerId), { enabled }),
  );

export const getSmartCharging = handleApi<[chargerId: string], Switched>(get("smartcharging"), {
  read: record({ enabled: flag }),
});
export const putSmartCharging = putSwitch("smartcharging");
export const putSecureCharging = putSwitch("securecharging");

// Commands for the charge that is due or runs.

export const putAuthoriseCharge = handleApi<[chargerUuid: string, vehicleId: string, vehicleType: string]>(
  (chargerUuid, vehicleId, vehicleType) =>
    fetchAccountService("POST", "evcharger/securecharging/authorize", {
      chargerUuid,
      vehicleData: { id: vehicleId, vehicleType },
    }),
);

export const postEnforceCharging = handleApi<[chargerUuid: string]>((chargerUuid) =>
  fetchAccountService("POST", "evcharger/charge", { chargerUuid }),
);

export interface ReadyByOverride extends OfCharger {
  newReadyBySeconds: number;
}
export const postScheduleOverride = handleApi<[ReadyByOverride]>(({ id, newReadyBySeconds }) =>
  fetchAccountService("POST", `${pathOf("optimisation", id)}/override`, { newReadyBySeconds }),
);

// Settings.

export const postSchedule = handleApi<[chargerId: string, schedule: ChargingSchedule]>((id, schedule) =>
  fetchAccountService("POST", pathOf("schedule", id), schedule),
);

export const getEfficiency = handleApi<[chargerId: string], Efficiency>(get("efficiency"), {
  read: record({ units: filledText, value: decimal }),
});
export const putEfficiency = handleApi<[OfCharger & Efficiency]>(({ id, value, units }) =>
  fetchAccountService("PUT", pathOf("efficiency", id), { units, value }),
);

export interface ChargerDetails {
  firmwareVersion?: string;
}
export const getChargerDetails = handleApi<[chargerId: string], ChargerDetails>(get("details"), {
  read: record({}, { firmwareVersion: text }),
});

export interface WireChargerSettings {
  secureChargingEnabled?: boolean;
  rfidSupported?: boolean;
  chargerId?: string;
  chargingSchedule?: ChargingSchedule;
}
export const getChargerSettings = handleApi<[chargerId: string], WireChargerSettings>(get("settings"), {
  read: record({}, { secureChargingEnabled: flag, rfidSupported: flag, chargerId: text, chargingSchedule }),
});

export const getVehicles = handleApi<[chargerId: string], { data?: Vehicle[] }>(get("vehicles"), {
  read: record({}, { data: listOf(vehicle) }),
});

/** Whom to call when the charger gives trouble. */
export const getCustomerSupportNo = handleApi<[chargerId: string], { customerSupportNo?: string }>(
  get("customer-support"),
  { read: record({}, { customerSupportNo: text }) },
);
