import { createAction } from "@reduxjs/toolkit";
import type { CarbonSavings } from "@/api/carbon-savings";
import { createHomeEnd, createHomeResult } from "@/state/home-result";

export const GET_CARBON_SAVINGS = "corvel/carbon-savings/GET_CARBON_SAVINGS";
export const GET_CARBON_SAVINGS_SUCCESS = "corvel/carbon-savings/GET_CARBON_SAVINGS_SUCCESS";
export const GET_CARBON_SAVINGS_ERROR = "corvel/carbon-savings/GET_CARBON_SAVINGS_ERROR";

export const getCarbonSavingsData = createAction(GET_CARBON_SAVINGS);
export const getCarbonSavingsSuccess = createHomeResult<CarbonSavings>(GET_CARBON_SAVINGS_SUCCESS);
export const getCarbonSavingsError = createHomeEnd(GET_CARBON_SAVINGS_ERROR);
