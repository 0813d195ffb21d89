import { createReducer } from "@reduxjs/toolkit";
import type { ChargerDetails, ChargerPreferences, Efficiency, Vehicle } from "@/api/ev-charger";
import * as actions from "./actions";
import { isOutOfReach } from "./statuses";

/** What is known of a charger besides its node. What is missing hasn't been read. */
export interface Charger {
  /** Why its status can't be told. */
  trouble?: string;
  details?: ChargerDetails;
  settings?: actions.ChargerSettings;
  isSmart?: boolean;
  efficiency?: Efficiency;
  vehicles?: Vehicle[];
  /** By when the user wants this charge to end. It holds until the charger tells it itself. */
  newReadyBySeconds?: number;
  /** The data of its page has been asked for and has come, as far as it could. */
  isScreenDataRead?: boolean;
  /** What couldn't be read the last time. */
  failed: Partial<Record<"details" | "settings" | "smartCharging" | "efficiency", boolean>>;
}

export interface EvChargerState {
  chargers: Record<string, Charger>;
  notifications?: ChargerPreferences;
  hasNotificationsError: boolean;
  customerSupportNo?: string;
}

export const initialState: EvChargerState = { chargers: {}, hasNotificationsError: false };

interface OfCharger {
  payload: { id: string };
}

/** The chargers of a home. */
export const evCharger = createReducer(initialState, (builder) => {
  const chargerOf = (state: EvChargerState, id = ""): Charger => {
    state.chargers[id] ??= { failed: {} };
    return state.chargers[id];
  };
  const begin =
    (what: keyof Charger["failed"]) =>
    (state: EvChargerState, { payload: { id } }: OfCharger) => {
      chargerOf(state, id).failed[what] = false;
    };
  builder
    .addCase(actions.getChargerDetails, begin("details"))
    .addCase(actions.getChargerSettings, begin("settings"))
    .addCase(actions.getSmartCharging, begin("smartCharging"))
    .addCase(actions.getEfficiency, begin("efficiency"))
    .addCase(actions.getEVChargerNotifications, (state) => {
      state.hasNotificationsError = false;
    })
    .addCase(actions.pollEVChargerStatusReceived, (state, { payload: { id, props } }) => {
      const charger = chargerOf(state, id);
      charger.trouble = isOutOfReach(props.status) ? String(props.status) : undefined;
      if (!charger.trouble) charger.newReadyBySeconds = undefined;
    })
    // Nobody asks any more, so that nobody knows whether it lasts.
    .addCase(actions.pollEVChargerStop, (state, { payload: { id } }) => {
      const charger = state.chargers[id];
      if (charger) charger.trouble = undefined;
    })
    .addCase(actions.getChargerScreenDataDone, (state, { payload: { id } }) => {
      chargerOf(state, id).isScreenDataRead = true;
    })
    .addCase(actions.getChargerDetailsSuccess, (state, { payload }) => {
      const charger = chargerOf(state, payload.id);
      charger.details = payload;
    })
    .addCase(actions.getChargerDetailsError, (state, { payload: { id } }) => {
      chargerOf(state, id).failed.details = true;
    })
    .addCase(actions.getChargerSettingsSuccess, (state, { payload }) => {
      const charger = chargerOf(state, payload.id);
      charger.settings = payload;
    })
    .addCase(actions.getChargerSettingsError, (state, { payload: { id } }) => {
      chargerOf(state, id).failed.settings = true;
    })
    .addCase(actions.getVehiclesSuccess, (state, { payload: { vehicles }, meta: { id } }) => {
      chargerOf(state, id).vehicles = vehicles;
    })
    .addCase(actions.getCustomerSupportNoSuccess, (state, { payload: { customerSupportNo } }) => {
      state.customerSupportNo = customerSupportNo;
    })
    .addCase(actions.getSmartChargingSuccess, (state, { payload: { enabled }, meta: { id } }) => {
      const charger = chargerOf(state, id);
      charger.isSmart = enabled;
    })
    .addCase(actions.getSmartChargingError, (state, { payload: { id } }) => {
      chargerOf(state, id).failed.smartCharging = true;
    })
    .addCase(actions.putSmartChargingSuccess, (state, { payload: { id, enabled } }) => {
      chargerOf(state, id).isSmart = enabled;
    })
    .addCase(actions.postScheduleSuccess, (state, { payload: { isSmart, ...schedule } }) => {
      const charger = chargerOf(state, schedule.id);
      charger.isSmart = isSmart;
      if (charger.settings) Object.assign(charger.settings, schedule);
    })
    .addCase(actions.postScheduleOverrideSuccess, (state, { payload: { id, newReadyBySeconds } }) => {
      chargerOf(state, id).newReadyBySeconds = newReadyBySeconds;
    })
    .addCase(actions.putSecureChargingSuccess, (state, { payload: { id, enabled } }) => {
      const { settings } = chargerOf(state, id);
      if (settings) settings.secureChargingEnabled = enabled;
    })
    .addCase(actions.getEfficiencySuccess, (state, { payload: { id, units, value } }) => {
      const charger = chargerOf(state, id);
      charger.efficiency = { units, value };
    })
    .addCase(actions.getEfficiencyError, (state, { payload: { id } }) => {
      chargerOf(state, id).failed.efficiency = true;
    })
    .addCase(actions.putEfficiencySuccess, (state, { payload: { id, units, value } }) => {
      chargerOf(state, id).efficiency = { units, value };
    })
    .addCase(actions.EVChargerNotificationsSuccess, (state, { payload }) => {
      state.notifications = payload;
      state.hasNotificationsError = false;
    })
    .addCase(actions.EVChargerNotificationsError, (state) => {
      state.hasNotificationsError = true;
    });
});
