import { createSelector } from "@reduxjs/toolkit";
import type { EquivalenceTexts } from "@/api/carbon-savings";
import { convertPenceToPound } from "@/state/heating-costs/month-costs";
import { getHomeState } from "@/state/homes/feature-selectors";
import type { RootState } from "@/state/root-reducer";

// All of this is about the current home.

export const getCarbonSavings = (state: RootState) => getHomeState(state).carbonSavings;
export const getIsLoadingData = (state: RootState) => getCarbonSavings(state).loadingData;

/** The service has told them once, if only that there are none. */
export const getAreSavingsKnown = (state: RootState) => getCarbonSavings(state).savings !== undefined;

/** An everyday thing that does as much for the air. */
export interface Equivalence {
  equivalence: string;
  text?: EquivalenceTexts;
  /** Its amount. */
  savings: number;
}

const getSavings = (whose: "personal" | "community") =>
  createSelector([getCarbonSavings], ({ savings, display, i18n }) => {
    const { gbpp = 0, kgco2e = 0, equivalencies = {} } = savings?.WARM_WISE?.[whose] ?? {};
    const texts = i18n?.WARM_WISE?.en ?? {};
    const iconList = (display?.WARM_WISE?.[whose] ?? []).map(
      (equivalence): Equivalence => ({
        equivalence,
        text: texts[equivalence],
        savings: Math.round(equivalencies[equivalence] ?? 0),
      }),
    );
    return { gbpp: convertPenceToPound(gbpp), kgco2e: Math.round(kgco2e), iconList };
  });

/** What the home has saved, in pounds and kilograms. */
export const getPersonalSavings = getSavings("personal");
/** The same of all homes together. */
export const getCommunitySavings = getSavings("community");
