/*
 * Builds the tables of readers that turn the reported attributes of the energy features into typed
 * values. Each call of readersOf ties one feature to a shape per attribute, and the keys are the
 * attribute names as the home spells them, not the constants of the feature. What both meters
 * share stands in a table of its own, so the electricity and gas tables hold only what is
 * particular to them.
 */
import { anything, decimal, flag, moment, oneOf, record, tableOf, text, word } from "@/api/shapes";
import * as features from "../features";
import { readersOf, selectFeatureAttributeReportReceivedTime } from "../readers";

/** What was used or paid since the start of each period. */
const thisPeriod = record({}, { day: decimal, week: decimal, month: decimal });

/** How far figures can be trusted. */
const trust = { elementValidity: oneOf("VALID", "INVALID", "MISSING"), lastUpdated: decimal };
/** Whether spending keeps to the budget. */
const rag = oneOf("GREEN", "AMBER", "RED");

/**
 * The validity and time from trust lie beside the amounts in the same record, so they speak for
 * the whole budget and not for a single amount.
 */
const yearlyBudget = record(
  {},
  {
    budgetToC: moment,
    budgetTargetToC: moment,
    costAmountGBP: decimal,
    costAmountGBPTarget: anything,
    ...trust,
  },
);
/**
 * Seven periods are rated separately, but one validity and one time cover them all.
 */
const ragStatus = record(
  {},
  {
    currDay: rag,
    currWeek: rag,
    currMth: rag,
    yesterDay: rag,
    lastWeek: rag,
    lastMth: rag,
    thisYear: rag,
    ...trust,
  },
);

/** What both meters tell. */
export const meterReaders = readersOf(features.smartMeter, {
  tariffName: text,
  activeTariffPrice: decimal,
  standingCharge: decimal,
  billingMode: decimal,
  supplyStatus: decimal,
  statusType: decimal,
  errorCode: decimal,
  hubStatusType: decimal,
  hubErrorCode: decimal,
  zigbeeNetworkStatusType: decimal,
  zigbeeNetworkErrorCode: decimal,
  siteId: text,
  powerThresholdLowMedium: decimal,
  powerThresholdMediumHigh: decimal,
  powerThresholdHigh: decimal,
  lowCreditThreshold: decimal,
  billToDate: decimal,
  billStartUTC: decimal,
  billValidUTC: decimal,
  billDuration: decimal,
  costsThisPeriod: thisPeriod,
  energyThisPeriod: thisPeriod,
  normalUsageProfile: tableOf(decimal),
});

/**
 * Merges readers of two features into one flat table. The names must stay distinct across both,
 * since a later spread replaces an earlier reader of the same name.
 */
export const electricityMeterReaders = {
  ...readersOf(features.smartMeter, {
    activePower: decimal,
    yearlyBudget,
    ragStatus,
  }),
  ...readersOf(features.electricityMeter, {
    currentSummationEnergyImport: decimal,
    currentSummationEnergyExport: decimal,
  }),
};

export const gasMeterReaders = readersOf(features.gasMeter, {
  currentSummationImportWh: decimal,
  currentSummationImportM3: decimal,
  calorificValue: decimal,
  conversionFactor: decimal,
});

/** What the household has reported of itself. */
export const circumstanceReaders = readersOf(features.changeOfCircumstances, {
  circumstance: text,
  historyAvailableUntil: moment,
});

/**
 * Takes the feature type and attribute directly, because it is after the time of the report and
 * not the reported value.
 */
export const reportReceivedTime = selectFeatureAttributeReportReceivedTime(
  features.changeOfCircumstances.featureType,
  features.changeOfCircumstances.CIRCUMSTANCE,
);

/**
 * Exists for the compiler only: word gets no list at run time, unlike oneOf. COMPLETE and
 * COMPLETED are separate words, so code that looks for a finished charge has to consider both.
 */
type ChargerStatus =
  | "OFFLINE"
  | "AVAILABLE"
  | "CHARGING"
  | "FINISHING"
  | "FAULTED"
  | "UNKNOWN"
  | "UNAVAILABLE"
  | "READY"
  | "COMPLETE"
  | "COMPLETED"
  | "PAUSED"
  | "SCHEDULED"
  | "WAITING_TO_START"
  | "WAITING_TO_RESUME"
  | "WAITING_FOR_VEHICLE"
  | "WAITING_FOR_VEHICLE_NOT_CHARGING";

export const chargerReaders = readersOf(features.evCharger, {
  plugged: flag,
  status: word<ChargerStatus>(),
  chargingRate: decimal,
  totalEnergy: decimal,
  /** Whether a charge starts by itself or waits to be allowed. */
  authorizationMode: word<"PLUG_AND_CHARGE" | "SECURE">(),
  timeFromCompletion: decimal,
  timeFromStart: decimal,
  hasEfficiencySettings: flag,
  milesAdded: decimal,
  milesAddedRate: decimal,
  readyByTime: moment,
  scheduleToResume: moment,
});
