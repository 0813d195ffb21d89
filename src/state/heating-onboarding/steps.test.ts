import { configureStore } from "@reduxjs/toolkit";
import { expect, it } from "vitest";
import { receiveAppSettings } from "@/state/app-settings/actions";
import {
  getGasAnnualConsumptionResponse as consumption,
  getTariffsResponse as tariffs,
} from "@/state/energy-tariffs/actions";
import { receiveFeatureFlags } from "@/state/feature-flags/actions";
import { getSavingsTargetsSuccess } from "@/state/heating-costs/actions";
import { getHomeProfileSuccess } from "@/state/home-profile/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { rootReducer } from "@/state/root-reducer";
import { getOnboardingSteps, getShowWarmWiseOnboarding } from "./steps";

const done = { HCT_ONBOARDING_COMPLETE: true, "HFA_ONBOARDING_COMPLETE-home": true };
const gas = { energyType: "GAS", supplier: "other" };

function openHome(type: string) {
  const store = configureStore({
    reducer: rootReducer,
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  store.dispatch(receiveNodesSuccess({ homes: { homes: [{ id: "home", name: "Home", type }] } }));
  store.dispatch(receiveFeatureFlags({ HeatingOnboarding: true }));
  return store;
}

const [fuel, number] = [["GAS"], "TWO"];
const profile = {
  ...{ type: "FLAT", age: "PRE_1919", bedrooms: number, occupants: number },
  ...{ heatingFuel: fuel, hotWaterFuel: fuel, cookingFuel: fuel },
};

it("invites to the set-up only once it is known that something is missing", () => {
  const store = openHome("OWNER");
  const isInvited = () => getShowWarmWiseOnboarding(store.getState());
  const known = [isInvited()];
  for (const news of [
    receiveAppSettings(done),
    tariffs([]),
    tariffs([gas]),
    consumption({}),
    consumption({ annual: 12_000 }),
    getSavingsTargetsSuccess({}),
    getSavingsTargetsSuccess({ savingPercentage: 0 }),
    getHomeProfileSuccess({}),
    getHomeProfileSuccess({ type: "FLAT" }),
    getHomeProfileSuccess(profile),
  ]) {
    store.dispatch(news);
    known.push(isInvited());
  }
  expect(known).toEqual([false, false, true, false, true, false, true, false, true, true, false]);
  expect(Object.values(getOnboardingSteps(store.getState()))).toEqual([true, true, true, true]);
});

it("invites nobody who doesn't manage the home", () => {
  const store = openHome("FAMILY");
  store.dispatch(tariffs([]));
  expect(getShowWarmWiseOnboarding(store.getState())).toBe(false);
});
