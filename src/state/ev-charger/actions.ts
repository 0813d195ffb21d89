import { createAction } from "@reduxjs/toolkit";
import type {
  ChargerDetails,
  ChargerPreferences,
  ChargingSchedule,
  Efficiency,
  ReadyByOverride,
  ReadyByTimes,
  SchedulePeriod,
  Switched,
  Vehicle,
} from "@/api/ev-charger";
import type { ProductItem } from "@/nodes/types";
import type { ToldBefore } from "@/state/hub/actions";

interface ById {
  /** Of the charger. */
  id: string;
}
/** Whoever waits for the end of a change. Told of the failure, if it has failed. */
interface Awaited {
  resolve?: (error?: Error) => void;
}
/** Of which home and charger a result is, as far as it doesn't say so itself. */
interface Asked {
  homeId?: string;
  id?: string;
}

const ask = <Payload = ById>(name: string) => createAction<Payload>(`corvel/evCharger/${name}`);
const result = <Payload = ById>(name: string) =>
  createAction(`corvel/evCharger/${name}`, (payload: Payload, meta: Asked = {}) => ({ payload, meta }));

// The status is read again and again while a page shows it.

export const pollEVChargerStart = ask("POLL_EVCHARGER_START");
export const pollEVChargerStop = ask("POLL_EVCHARGER_STOP");
/** Has it read at once. */
export const pollEVChargerRestart = ask<void>("POLL_EVCHARGER_RESTART");
export const pollEVChargerError = result("POLL_EVCHARGER_ERROR");
export const pollEVChargerStatusReceived = createAction(
  "corvel/evCharger/POLL_EVCHARGER_STATUS_RECEIVED",
  (product: ProductItem, meta: { homeId?: string } & ToldBefore = {}) => ({
    payload: product,
    meta,
  }),
);

// What a page shows.

/** Has the details, the cars and the settings read together. */
export const getChargerScreenData = ask("GET_CHARGER_SCREEN_DATA");
export const getChargerScreenDataDone = result("GET_CHARGER_SCREEN_DATA_DONE");

export const getChargerDetails = ask("GET_CHARGER_DETAILS");
export const getChargerDetailsSuccess = result<ById & ChargerDetails>("GET_CHARGER_DETAILS_SUCCESS");
export const getChargerDetailsError = result("GET_CHARGER_DETAILS_ERROR");

interface Schedule {
  schedule: string;
  schedulePeriod: SchedulePeriod;
  readyByTimeScheduler: Partial<ReadyByTimes>;
}
export interface ChargerSettings extends ById, Schedule {
  chargerId?: string;
  rfidSupported?: boolean;
  secureChargingEnabled: boolean;
}
export const getChargerSettings = ask("GET_CHARGER_SETTINGS");
export const getChargerSettingsSuccess = result<ChargerSettings>("GET_CHARGER_SETTINGS_SUCCESS");
export const getChargerSettingsError = result("GET_CHARGER_SETTINGS_ERROR");

export const getVehicles = ask("GET_VEHICLES");
export const getVehiclesSuccess = result<{ vehicles: Vehicle[] }>("GET_VEHICLES_SUCCESS");

export const getCustomerSupportNo = ask("GET_CUSTOMER_SUPPORT_NO");
export const getCustomerSupportNoSuccess = result<ById & { customerSupportNo: string }>(
  "GET_CUSTOMER_SUPPORT_NO_SUCCESS",
);

// When the car charges.

export const getSmartCharging = ask("GET_SMART_CHARGING");
export const getSmartChargingSuccess = result<Switched>("GET_SMART_CHARGING_SUCCESS");
export const getSmartChargingError = result("GET_SMART_CHARGING_ERROR");
export const putSmartCharging = ask<ById & Switched & Awaited>("PUT_SMART_CHARGING");
export const putSmartChargingSuccess = result<ById & Switched>("PUT_SMART_CHARGING_SUCCESS");
export const putSmartChargingError = result("PUT_SMART_CHARGING_ERROR");

/** Gets what the user has touched. Smart charging follows the mode. */
export const postSchedule = ask<ById & Awaited & { wanted: Partial<ChargingSchedule> }>("POST_SCHEDULE");
export const postScheduleSuccess = result<ById & Schedule & { isSmart: boolean }>("POST_SCHEDULE_SUCCESS");

export const chargeNow = ask<ById & Awaited>("CHARGE_NOW");
/** Has the charge that is under way end at another time. */
export const postScheduleOverride = ask<ReadyByOverride & Awaited>("POST_SCHEDULE_OVERRIDE");
export const postScheduleOverrideSuccess = result<ReadyByOverride>("POST_SCHEDULE_OVERRIDE_SUCCESS");

// Whether a charge waits to be approved.

export const putSecureCharging = ask<ById & Switched & Awaited>("PUT_SECURE_CHARGING");
export const putSecureChargingSuccess = result<ById & Switched>("PUT_SECURE_CHARGING_SUCCESS");
export const putSecureChargingError = result("PUT_SECURE_CHARGING_ERROR");

interface Approval extends ById {
  vehicleId: string;
  vehicleType: string;
}
export const putAuthoriseCharge = ask<Approval & Required<Awaited>>("PUT_AUTHORISE_CHARGE");
export const putAuthoriseChargeSuccess = result<Approval>("PUT_AUTHORISE_CHARGE_SUCCESS");
export const putAuthoriseChargeError = result<Approval>("PUT_AUTHORISE_CHARGE_ERROR");

// How far the car goes.

export const getEfficiency = ask("GET_EFFICIENCY");
export const getEfficiencySuccess = result<ById & Efficiency>("GET_EFFICIENCY_SUCCESS");
export const getEfficiencyError = result("GET_EFFICIENCY_ERROR");
export const putEfficiency = ask<ById & Efficiency & Awaited>("PUT_EFFICIENCY");
export const putEfficiencySuccess = result<ById & Efficiency>("PUT_EFFICIENCY_SUCCESS");
export const putEfficiencyError = result("PUT_EFFICIENCY_ERROR");

// How the users of the current home hear of its chargers.

export const getEVChargerNotifications = ask<void>("GET_EV_CHARGER_NOTIFICATIONS");
/** Gets what the user has touched. */
export const putEVChargerNotifications = createAction(
  "corvel/evCharger/PUT_EV_CHARGER_NOTIFICATIONS",
  (preferences: ChargerPreferences, resolve?: Awaited["resolve"]) => ({
    payload: preferences,
    meta: { resolve },
  }),
);
export const EVChargerNotificationsSuccess = result<ChargerPreferences>("EV_CHARGER_NOTIFICATIONS_SUCCESS");
export const EVChargerNotificationsError = result<void>("EV_CHARGER_NOTIFICATIONS_ERROR");
