import { electricityMeterReaders, meterReaders } from "@/nodes/energy/readers";
import * as features from "@/nodes/features";
import { selectFeatureAttributeReportReceivedTime, selectFeatureAttributeTimestamp } from "@/nodes/readers";
import { getCADElectricityId, getCADGasId } from "@/state/devices/field-selectors";
import { getHomeState } from "@/state/homes/feature-selectors";
import { getCurrentTimeWithTimezone, getHomeZone } from "@/state/hub/selectors";
import { selectNodeById } from "@/state/nodes/selectors";
import type { RootState } from "@/state/root-reducer";
import { ELEMENT_VALIDITY, type MeterType } from "./constants";
import { extractBudget, extractRAGStatus } from "./readings";
import { type MeterMeasurements, readMeter } from "./reducer";

// All of this is about the current home.

const NO_MEASUREMENTS: MeterMeasurements = {};

export const getCADData = (state: RootState, { id }: { id: string }) =>
  readMeter(getHomeState(state).cadMeasurements, id) ?? NO_MEASUREMENTS;
/** Whether something is being read, of whichever meter. */
export const getIsLoadingData = (state: RootState, _?: { id: string }) =>
  getHomeState(state).cadMeasurements.loadingData;
export const getHaveMeasurementsFailed = (state: RootState) => getHomeState(state).cadMeasurements.hasFailed;
export const getIsSettingBudget = (state: RootState) => getHomeState(state).cadSettings.isSettingBudget;
export const getHasBudgetFailed = (state: RootState) => Boolean(getHomeState(state).cadSettings.hasFailed);
export const getIsBudgetOpen = (state: RootState) => Boolean(getHomeState(state).cadSettings.isOpen);

const meterIds: Record<MeterType, (state: RootState) => string | undefined> = {
  ELECTRICITY: getCADElectricityId,
  GAS: getCADGasId,
};
export const getMeterId = (state: RootState, type: MeterType) => meterIds[type](state);

/** The node itself: the item that is made of that of a gas meter lacks much of what it tells. */
const getMeter = (state: RootState, type: MeterType) => {
  const id = getMeterId(state, type);
  return id === undefined ? undefined : selectNodeById(state, id);
};

const power = [features.smartMeter.featureType, features.smartMeter.ACTIVE_POWER] as const;
const readReportTime = selectFeatureAttributeReportReceivedTime(...power);
const readChangeTime = selectFeatureAttributeTimestamp(...power);

export interface MeterStatus {
  /** In watts; missing while the meter doesn't tell it. */
  activePower?: number;
  /** What an hour of that costs, in hundred-millionths of a pound. */
  activePowerPerHour?: number;
  /** Where medium and high use begin, in watts. */
  powerThresholdLowMedium?: number;
  powerThresholdMediumHigh?: number;
  /** In seconds. */
  lastReportedTime?: number;
}

export function getMeterStatus(state: RootState, type: MeterType): MeterStatus {
  const attributes = getMeter(state, type)?.featureAttributes;
  const activePower = electricityMeterReaders.activePower(attributes);
  const price = meterReaders.activeTariffPrice(attributes);
  const time = readReportTime(attributes) ?? readChangeTime(attributes);
  return {
    activePower,
    activePowerPerHour: activePower !== undefined && price !== undefined ? activePower * price : undefined,
    powerThresholdLowMedium: meterReaders.powerThresholdLowMedium(attributes),
    powerThresholdMediumHigh: meterReaders.powerThresholdMediumHigh(attributes),
    lastReportedTime: time === undefined ? undefined : Math.floor(time / 1000),
  };
}
export const getCADElectricityStatus = (state: RootState) => getMeterStatus(state, "ELECTRICITY");
export const getCADGasStatus = (state: RootState) => getMeterStatus(state, "GAS");

export const getMeterBudget = (state: RootState, type: MeterType) =>
  extractBudget(getMeter(state, type), getCurrentTimeWithTimezone(state).toMillis(), getHomeZone(state));
export const getCADElectricityBudget = (state: RootState) => getMeterBudget(state, "ELECTRICITY");
export const getCADGasBudget = (state: RootState) => getMeterBudget(state, "GAS");

/** Whether the home has no budget for the meter yet. */
export const isMeterInvalid = (state: RootState, type: MeterType) =>
  getMeterBudget(state, type).elementValidity !== ELEMENT_VALIDITY.VALID;
export const isElectricityElementInvalid = (state: RootState) => isMeterInvalid(state, "ELECTRICITY");
export const isGasElementInvalid = (state: RootState) => isMeterInvalid(state, "GAS");

/** Whether the user can be invited to set a budget. One that was just asked for counts before the meter reports it. */
export function lacksBudget(state: RootState, type: MeterType): boolean {
  const { id, costAmountGBP } = getMeterBudget(state, type);
  return id !== undefined && costAmountGBP === 0 && isMeterInvalid(state, type);
}

/** Whether spending keeps to the budget. */
export const getMeterRAGStatus = (state: RootState, type: MeterType) =>
  extractRAGStatus(getMeter(state, type));

export interface TariffInfo {
  key: "electricity" | "gas";
  /** In thousandths of a penny, for a kWh. */
  unitPrice: number;
  /** The same for a day. */
  standingCharge: number;
}

const getTariffInfo =
  (type: MeterType, key: TariffInfo["key"]) =>
  (state: RootState): TariffInfo | undefined => {
    const meter = getMeter(state, type);
    if (!meter) return undefined;
    const { activeTariffPrice, standingCharge } = meterReaders;
    return {
      key,
      unitPrice: activeTariffPrice(meter.featureAttributes) ?? 0,
      standingCharge: standingCharge(meter.featureAttributes) ?? 0,
    };
  };
export const getCADElectricityTariffInfo = getTariffInfo("ELECTRICITY", "electricity");
export const getCADGasTariffInfo = getTariffInfo("GAS", "gas");
