import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import * as actions from "./actions";

export interface CADSettingsState {
  /** A new budget is on its way. */
  isSettingBudget: boolean;
  /** The last one hasn't arrived. */
  hasFailed?: boolean;
  /** Nobody can tell whether it has. */
  isOpen?: boolean;
}

export const initialState: CADSettingsState = { isSettingBudget: false };

export const cadSettings = createReducer(initialState, (builder) => {
  builder
    .addMatcher(isAnyOf(actions.setGasBudget, actions.setElectricityBudget), () => ({
      isSettingBudget: true,
    }))
    .addMatcher(actions.setBudgetSuccess.match, () => initialState)
    .addMatcher(actions.setBudgetError.match, (_, { payload: { isOpen } }) => ({
      isSettingBudget: false,
      hasFailed: true,
      isOpen,
    }));
});
