import { combineReducers } from "@reduxjs/toolkit";
import { actionsReducer } from "@/state/automations/reducer";
import { carbonSavings } from "@/state/carbon-savings/reducer";
import { chargingHistory } from "@/state/charging-history/reducer";
import { circles } from "@/state/circles/reducer";
import { cadMeasurements } from "@/state/energy-display/reducer";
import { cadSettings } from "@/state/energy-display/settings-reducer";
import { energyTariffs } from "@/state/energy-tariffs/reducer";
import { evCharger } from "@/state/ev-charger/reducer";
import { geolocation } from "@/state/geolocation/reducer";
import { heatingCosts } from "@/state/heating-costs/reducer";
import { heatingStatus } from "@/state/heating-status/reducer";
import { homeProfile } from "@/state/home-profile/reducer";
import { homekit } from "@/state/homekit/reducer";
import { mixergy } from "@/state/mixergy/reducer";
import { notificationSettings } from "@/state/notification-settings/reducer";
import { products } from "@/state/products/reducer";
import { siriShortcuts } from "@/state/siri-shortcuts/reducer";

/** What the features keep for each home by itself. */
export const homeState = combineReducers({
  actions: actionsReducer,
  cadMeasurements,
  cadSettings,
  carbonSavings,
  chargingHistory,
  circles,
  energyTariffs,
  evCharger,
  geolocation,
  heatingCosts,
  heatingStatus,
  homekit,
  homeProfile,
  mixergy,
  notificationSettings,
  products,
  siriShortcuts,
});
export type HomeState = ReturnType<typeof homeState>;
export const initialHomeState: HomeState = homeState(undefined, { type: "@@init" });
