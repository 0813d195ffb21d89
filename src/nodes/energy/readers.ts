import * as features from "../features";
import { as, readersOf, selectFeatureAttributeReportReceivedTime, text } from "../readers";

// What these features report is taken as it comes.
const number = as<number>();
const flag = as<boolean>();

/** What was used or paid since the start of each period. */
interface ThisPeriod {
  day: number;
  week: number;
  month: number;
}

type Validity = "VALID" | "INVALID" | "MISSING";
/** Whether spending keeps to the budget. */
type Rag = "GREEN" | "AMBER" | "RED";

interface YearlyBudget {
  budgetToC: number;
  budgetTargetToC: number;
  costAmountGBP: number;
  costAmountGBPTarget: number;
  elementValidity: Validity;
  lastUpdated: number;
}

interface RagStatus {
  currDay: Rag;
  currWeek: Rag;
  currMth: Rag;
  yesterDay: Rag;
  lastWeek: Rag;
  lastMth: Rag;
  thisYear: Rag;
  elementValidity: Validity;
  lastUpdated: number;
}

/** What both meters tell. */
export const meterReaders = readersOf(features.smartMeter, {
  tariffName: text,
  activeTariffPrice: number,
  standingCharge: number,
  billingMode: number,
  supplyStatus: number,
  statusType: number,
  errorCode: number,
  hubStatusType: number,
  hubErrorCode: number,
  zigbeeNetworkStatusType: number,
  zigbeeNetworkErrorCode: number,
  siteId: text,
  powerThresholdLowMedium: number,
  powerThresholdMediumHigh: number,
  powerThresholdHigh: number,
  lowCreditThreshold: number,
  billToDate: number,
  billStartUTC: number,
  billValidUTC: number,
  billDuration: number,
  costsThisPeriod: as<ThisPeriod>(),
  energyThisPeriod: as<ThisPeriod>(),
  normalUsageProfile: as<Record<string, number>>(),
});

export const electricityMeterReaders = {
  ...readersOf(features.smartMeter, {
    activePower: number,
    yearlyBudget: as<YearlyBudget>(),
    ragStatus: as<RagStatus>(),
  }),
  ...readersOf(features.electricityMeter, {
    currentSummationEnergyImport: number,
    currentSummationEnergyExport: number,
  }),
};

export const gasMeterReaders = readersOf(features.gasMeter, {
  currentSummationImportWh: number,
  currentSummationImportM3: number,
  calorificValue: number,
  conversionFactor: number,
});

/** What the household has reported of itself. */
export const circumstanceReaders = readersOf(features.changeOfCircumstances, {
  circumstance: text,
  historyAvailableUntil: as<string | number>(),
});

export const reportReceivedTime = selectFeatureAttributeReportReceivedTime(
  features.changeOfCircumstances.featureType,
  features.changeOfCircumstances.CIRCUMSTANCE,
);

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
  status: as<ChargerStatus>(),
  chargingRate: number,
  totalEnergy: number,
  /** Whether a charge starts by itself or waits to be allowed. */
  authorizationMode: as<"PLUG_AND_CHARGE" | "SECURE">(),
  timeFromCompletion: number,
  timeFromStart: number,
  hasEfficiencySettings: flag,
  milesAdded: number,
  milesAddedRate: number,
  readyByTime: as<string | number>(),
  scheduleToResume: as<string | number>(),
});
