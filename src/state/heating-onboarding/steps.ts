import { createSelector } from "@reduxjs/toolkit";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { buildKey, HCT_ONBOARDING_COMPLETE, HFA_ONBOARDING_COMPLETE } from "@/state/app-settings/keys";
import { getAppSetting, getAppSettingsLoaded } from "@/state/app-settings/selectors";
import {
  getAnnualGasConsumption,
  getAreTariffsRead,
  getHasConsumptionFailed,
  getHasGasTariffData,
  getHaveTariffsFailed,
} from "@/state/energy-tariffs/selectors";
import { getIsHeatingOnboardingOn } from "@/state/feature-flags/selectors";
import {
  getAreSavingsTargetsRead,
  getHaveSavingsTargetsFailed,
  getSavingsTarget,
} from "@/state/heating-costs/selectors";
import {
  getHasHomeProfileFailed,
  getIsHomeProfileComplete,
  getIsHomeProfileRead,
} from "@/state/home-profile/selectors";
import { getCurrentHomeId, getIsUserTypeOwnerOrPartner } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";

/** Each is done, or not, or nobody knows yet. */
type Reader = (state: RootState) => boolean | undefined;

const getIsTariffDone: Reader = (state) => {
  if (!getAreTariffsRead(state)) return undefined;
  const consumption = getAnnualGasConsumption(state);
  return getHasGasTariffData(state) && (consumption ? Boolean(consumption.annual) : undefined);
};

const getIsProfileDone: Reader = (state) =>
  getIsHomeProfileRead(state) ? getIsHomeProfileComplete(state) : undefined;

const hasSetting = (state: RootState, key: string) =>
  getAppSettingsLoaded(state) ? Boolean(getAppSetting(state, key)) : undefined;

/** Under which it is kept that the user has chosen how to hear of the home's heating. */
export const getAlertsDoneKey = (state: RootState) =>
  buildKey(HFA_ONBOARDING_COMPLETE, getCurrentHomeId(state));
const getAreAlertsDone: Reader = (state) => hasSetting(state, getAlertsDoneKey(state));

const getIsTargetDone: Reader = (state) => {
  const isFinished = hasSetting(state, HCT_ONBOARDING_COMPLETE);
  if (!isFinished) return isFinished;
  return getAreSavingsTargetsRead(state) ? getSavingsTarget(state) !== undefined : undefined;
};

/** What a household does before the app can tell what its heating will cost, in order. */
export const getOnboardingSteps = createSelector(
  [getIsTariffDone, getIsProfileDone, getAreAlertsDone, getIsTargetDone],
  (gasTariff, homeProfile, heatingAlerts, savingsTarget) => ({
    gasTariff,
    // As long as there is no page for it, nobody can do it.
    homeProfile: screens.has(screenIds.homeProfile) ? homeProfile : true,
    heatingAlerts,
    savingsTarget,
  }),
);

/** Whether a read of what they follow from has gone wrong. */
export const getHaveStepsFailed = (state: RootState) =>
  getHaveTariffsFailed(state) ||
  getHasConsumptionFailed(state) ||
  getHasHomeProfileFailed(state) ||
  getHaveSavingsTargetsFailed(state);

/** Whether the heating page invites to the set-up. What isn't known yet counts as done. */
export const getShowWarmWiseOnboarding = (state: RootState) =>
  getIsHeatingOnboardingOn(state) &&
  getIsUserTypeOwnerOrPartner(state) &&
  Object.values(getOnboardingSteps(state)).includes(false);
