import { createSelector } from "@reduxjs/toolkit";
import { CORVEL_BETA_LABS_FEATURE_TOGGLE } from "@/state/app-settings/keys";
import { getAppSetting, getAppSettingsMap } from "@/state/app-settings/selectors";
import { FLAGS, getFlags, getIsBetaLabsEnabled } from "@/state/feature-flags/selectors";
import type { RootState } from "@/state/root-reducer";

interface Entry {
  key: string;
  value: unknown;
}

const FEATURE = "BetaLabsFeature";
const TOGGLE = "corvel-beta-labs-";

/** The app setting that keeps the user's choice for a beta feature. */
export const getToggleKey = (featureName: string) =>
  CORVEL_BETA_LABS_FEATURE_TOGGLE.replace("$featureName", featureName);

/** The features that are tried out, those included that are held back at the moment. */
export const getBetaLabFeatures = createSelector([getFlags], (flags): Entry[] =>
  Object.entries(flags)
    .filter(([key]) => key.includes(FEATURE))
    .map(([key, value]) => ({ key, value })),
);

/** What the user has chosen. */
export const getBetaLabsAppSettings = createSelector([getAppSettingsMap], (settings): Entry[] =>
  [...settings.entries()].filter(([key]) => key.includes(TOGGLE)).map(([key, value]) => ({ key, value })),
);

/** Whether the user tries the new dashboard. */
export const getIsBetaLabsDashboardEnabled = (state: RootState) => {
  const name = FLAGS.BetaLabsFeatureDashboardEvolution;
  return (
    getIsBetaLabsEnabled(state) &&
    getFlags(state)[name] === true &&
    getAppSetting(state, getToggleKey(name)) === true
  );
};
