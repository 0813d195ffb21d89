import type { ReadyByTimes, SchedulePeriod } from "@/api/ev-charger";

export const chargerStatuses = {
  AVAILABLE: "AVAILABLE",
  CHARGING: "CHARGING",
  COMPLETED: "COMPLETED",
  FAULTED: "FAULTED",
  /** Set by the app: the home can't be asked for the charger. */
  FETCH_NODE_ERROR: "FETCH_NODE_ERROR",
  FINISHING: "FINISHING",
  /** Set by the app: the phone has no connection. */
  NO_NETWORK: "NO_NETWORK",
  OPTIMISED: "OPTIMISED",
  OFFLINE: "OFFLINE",
  READY: "READY",
  PAUSED: "PAUSED",
  SCHEDULED: "SCHEDULED",
  UNAVAILABLE: "UNAVAILABLE",
  UNKNOWN: "UNKNOWN",
  WAITING_FOR_CHARGER: "WAITING_FOR_CHARGER",
  WAITING_FOR_VEHICLE: "WAITING_FOR_VEHICLE",
  WAITING_FOR_VEHICLE_NOT_CHARGING: "WAITING_FOR_VEHICLE_NOT_CHARGING",
  WAITING_TO_RESUME: "WAITING_TO_RESUME",
  WAITING_TO_START: "WAITING_TO_START",
} as const;

/** When a plugged-in car charges: at once, between two times, in the cheapest hours, or so that it is ready in time. */
export const CHARGING_SCHEDULES = {
  OFF: "OFF",
  MANUAL: "MANUAL",
  ECO: "ECO",
  OPTIMISATION: "OPTIMISATION",
} as const;

/** Between one reading of the status and the next, in milliseconds. */
export const POLL_EVCHARGER_INTERVAL = 10_000;
/** After so many failed readings the charger counts as out of reach. */
export const MAX_POLL_RETRIES = 3;

/** The makers of chargers. */
export const vendors = Object.freeze({ ALFEN: "Alfen BV", AVT: "AVT-Company", EASEE: "Easee" });

/** The steps of the times that the service takes, in minutes. */
export const EV_TARIFF_API_TIME_INTERVAL = 15;
export const EV_SCHEDULE_API_TIME_INTERVAL = 15;

/** 08:00. Times of day are in seconds after midnight. */
export const DEFAULT_READY_BY_SECONDS = 28_800;
export const DEFAULT_SCHEDULE_PERIOD: Required<SchedulePeriod> = { startSeconds: 0, endSeconds: 28_800 };

export const EVERYDAY = "everyDay";
/** Of a charger that has none. */
export const EMPTY_READY_BY: ReadyByTimes = {
  mondaySeconds: DEFAULT_READY_BY_SECONDS,
  tuesdaySeconds: DEFAULT_READY_BY_SECONDS,
  wednesdaySeconds: DEFAULT_READY_BY_SECONDS,
  thursdaySeconds: DEFAULT_READY_BY_SECONDS,
  fridaySeconds: DEFAULT_READY_BY_SECONDS,
  saturdaySeconds: DEFAULT_READY_BY_SECONDS,
  sundaySeconds: DEFAULT_READY_BY_SECONDS,
  readyBySeconds: DEFAULT_READY_BY_SECONDS,
  [EVERYDAY]: false,
};

/** The charges of a commercial car can be claimed back. */
export const VEHICLE_TYPE = { PRIVATE: "PRIVATE", COMMERCIAL: "COMMERCIAL" } as const;
export const TRANSACTION_TYPE = { HOME: "HOME", WORK: "WORK", ROAMING: "ROAMING", PUBLIC: "PUBLIC" } as const;
export const CONSUMPTION_RATES = { SINGLE: "SINGLE", PEAK: "PEAK", OFF_PEAK: "OFF_PEAK" } as const;
/** How the user hears of something that the charger does. */
export const NOTIFICATION_CHANNELS = { PUSH: "PUSH", EMAIL: "EMAIL", NONE: "NONE" } as const;
