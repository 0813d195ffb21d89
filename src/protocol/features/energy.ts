import { enumeration, message } from "../message";

export const EnergyUsageMeasurementDevice = message(
  "schemas.Node_feature_energy_usage_measurement_device_v1",
  { powerConsumption: [1, "double"], energyConsumed: [2, "double"], powerFactor: [3, "double"] },
);

export const ElectricityMeter = message("schemas.Node_feature_electricity_meter_v1", {
  currentSummationEnergyImport: [1, "int32"],
  currentSummationEnergyExport: [2, "int32"],
});

export const GasMeter = message("schemas.Node_feature_gas_meter_v1", {
  currentSummationImportWh: [1, "double"],
  calorificValue: [2, "double"],
  currentSummationImportM3: [3, "double"],
  conversionFactor: [4, "double"],
});

const ByPeriodAmount = message("schemas.Node_feature_smart_meter_v1.ByPeriodAmount", {
  day: [1, "int32"],
  week: [2, "int32"],
  month: [3, "int32"],
});
const NormalUsageProfileRecord = message("schemas.Node_feature_smart_meter_v1.NormalUsageProfileRecord", {});
const NormalUsageProfile = message("schemas.Node_feature_smart_meter_v1.NormalUsageProfile", {
  monday: [1, NormalUsageProfileRecord],
  tuesday: [2, NormalUsageProfileRecord],
  wednesday: [3, NormalUsageProfileRecord],
  thursday: [4, NormalUsageProfileRecord],
  friday: [5, NormalUsageProfileRecord],
  saturday: [6, NormalUsageProfileRecord],
  sunday: [7, NormalUsageProfileRecord],
});
export const SmartMeter = message(
  "schemas.Node_feature_smart_meter_v1",
  {
    tariffName: [1, "string"],
    supplyStatus: [2, "int32"],
    standingCharge: [3, "int32"],
    powerThresholdLowMedium: [4, "int32"],
    powerThresholdMediumHigh: [5, "int32"],
    powerThresholdHigh: [6, "int32"],
    siteId: [7, "string"],
    lowCreditThreshold: [8, "int32"],
    normalUsageProfile: [9, NormalUsageProfile],
    costsThisPeriod: [10, ByPeriodAmount],
    energyThisPeriod: [11, ByPeriodAmount],
    billingMode: [12, "int32"],
    billToDate: [13, "int32"],
    billValidUTC: [14, "int32"],
    billStartUTC: [15, "int32"],
    billDuration: [16, "int32"],
    hanStatus: [17, "int32"],
    statusType: [18, "int32"],
    errorCode: [19, "int32"],
    hubErrorCode: [20, "int32"],
    zigbeeNetworkStatusType: [21, "int32"],
    zigbeeNetworkErrorCode: [22, "int32"],
    activePower: [23, "int32"],
  },
  { ByPeriodAmount, NormalUsageProfile, NormalUsageProfileRecord },
);

const Status = enumeration(
  "OFFLINE",
  "AVAILABLE",
  "CHARGING",
  "FINISHING",
  "FAULTED",
  "UNKNOWN",
  "UNAVAILABLE",
  "READY",
  "COMPLETE",
  "COMPLETED",
  "PAUSED",
  "SCHEDULED",
  "WAITING_TO_START",
  "WAITING_TO_RESUME",
  "WAITING_FOR_VEHICLE",
  "WAITING_FOR_VEHICLE_NOT_CHARGING",
);
const AuthorizationMode = enumeration("PLUG_AND_CHARGE", "SECURE");
export const EvCharger = message(
  "schemas.Node_feature_ev_charger_v1",
  {
    plugged: [1, "bool"],
    status: [2, Status],
    chargingRate: [3, "double"],
    totalEnergy: [4, "double"],
    authorizationMode: [5, AuthorizationMode],
    timeFromCompletion: [6, "int64"],
    timeFromStart: [7, "int64"],
    hasEfficiencySettings: [8, "bool"],
    milesAdded: [9, "double"],
    milesAddedRate: [10, "double"],
  },
  { Status, AuthorizationMode },
);
