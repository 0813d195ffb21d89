import { getHomeState } from "@/state/homes/feature-selectors";
import { getPropsForProduct, getStateForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { targetChargeSources } from "./constants";

interface ById {
  /** Of the tank. */
  id: string;
}

export const getIsUpdating = (state: RootState) => getHomeState(state).mixergy.isUpdating;

/** In whole per cent; 0 as long as the tank has told nothing. */
const percentOf = (name: "charge" | "targetCharge") => (state: RootState, props: ById) =>
  Math.round(Number(getStateForProduct(state, props)?.[name]) || 0);
export const getCharge = percentOf("charge");
export const getTargetCharge = percentOf("targetCharge");
export const getTargetChargeSource = (state: RootState, props: ById) =>
  getStateForProduct(state, props)?.targetChargeSource;

const temperatureAt = (name: "topTemperature" | "bottomTemperature") => (state: RootState, props: ById) =>
  getPropsForProduct(state, props)?.[name] as number | undefined;
export const getTopTemperature = temperatureAt("topTemperature");
export const getBottomTemperature = temperatureAt("bottomTemperature");

/** Also when it is as full as the schedule wants it. */
export const getIsScheduledHeating = (state: RootState, props: ById) =>
  getTargetChargeSource(state, props) === targetChargeSources.SCHEDULE;
export const getIsBoostHeating = (state: RootState, props: ById) =>
  getTargetChargeSource(state, props) === targetChargeSources.BOOST &&
  getTargetCharge(state, props) > getCharge(state, props);
export const getIsHeating = (state: RootState, props: ById) =>
  getIsScheduledHeating(state, props) || getIsBoostHeating(state, props);
