import { enumeration, message } from "./message";
import {
  DeviceAction,
  Presence,
  ThermostatOperatingMode,
  ThermostatOverride,
  Timestamp,
  UpgradeStatus,
  WeeklySchedule,
} from "./shared-types";

// A feature's message has one field for each attribute, under the attribute's name.

const ProductType = enumeration(
  "ACTIONS",
  "ACTIVE_PLUG",
  "HEAT_SAGE",
  "BOILER_MODULE",
  "CONTACT_SENSOR",
  "DAYLIGHT_SD",
  "GROUP",
  "HEATING",
  "CORVEL_CAMERA",
  "HOT_WATER",
  "HUB",
  "LEAK_DETECTOR",
  "LIGHT",
  "MIMIC_MODE",
  "MOTION_SENSOR",
  "PHILIPS_HUE_BRIDGE",
  "PHILIPS_LIGHTS",
  "SCHEDULE",
  "QUENTA",
  "QUENTA_SENSOR",
  "SIGNAL_BOOSTER",
  "HVAC_THERMOSTAT",
  "TEMPERATURE_SENSOR",
  "THERMOSTAT_UI",
  "UNKNOWN",
  "HEATING_BOILER_MODULE",
  "TRV",
  "TRV_GROUP",
  "TRV_CALIBRATION",
  "SECURITY_SERVICE",
  "EV_CHARGER",
  "KEYPAD",
  "SIREN",
  "CORVEL_BUTTON",
);
const Proposition = enumeration("NONE");
const InitialisedStatus = enumeration(
  "NOT_INITIALISED",
  "INITIALISING",
  "INITIALISED",
  "FAILED_TO_INITIALISE",
);
export const DeviceManagement = message(
  "schemas.Node_feature_device_management_v1",
  {
    deviceName: [1, "string"],
    defaultNameFlag: [2, "bool"],
    supportedFeatures: [3, "string", "list"],
    productType: [4, ProductType],
    parentNodeId: [5, "string"],
    proposition: [6, Proposition],
    createdOn: [7, Timestamp],
    initialisedStatus: [8, InitialisedStatus],
    uuid: [9, "string"],
  },
  { ProductType, Proposition, InitialisedStatus },
);

const OperatingState = enumeration("OFF", "HEAT");
const OperatingStateReason = enumeration(
  "NORMAL",
  "SCHEDULE",
  "OPTIMUM_START",
  "BM_INTERLOCK",
  "BOOST",
  "RULE_TRIGGERED_BOOST",
  "TARGET_INCREASED_ABOVE_AMBIENT_IN_MANUAL",
  "SCHEDULE_OVERRIDE",
  "NONE",
  "AMBIENT_FALLEN_BELOW_TARGET",
);
export const HeatingThermostat = message(
  "schemas.Node_feature_heating_thermostat_v1",
  {
    minHeatTargetTemperature: [1, "double"],
    maxHeatTargetTemperature: [2, "double"],
    targetHeatTemperature: [3, "double"],
    operatingMode: [4, ThermostatOperatingMode],
    temporaryOperatingModeOverride: [5, ThermostatOverride],
    operatingState: [6, OperatingState],
    heatSchedule: [7, WeeklySchedule],
    previousConfiguration: [8, DeviceAction, "list"],
    operatingStateReason: [9, OperatingStateReason],
  },
  { OperatingState, OperatingStateReason },
);

const Mode = enumeration("OFF", "ON");
export const OnOffDevice = message("schemas.Node_feature_on_off_device_v1", { mode: [1, Mode] }, { Mode });

const PowerSupply = enumeration("UNKNOWN", "AC", "BATTERY", "DC", "EMERGENCY", "REBOOT");
export const PhysicalDevice = message(
  "schemas.Node_feature_physical_device_v1",
  {
    manufacturer: [1, "string"],
    model: [2, "string"],
    hardwareVersion: [3, "string"],
    softwareVersion: [4, "string"],
    powerSupply: [5, PowerSupply],
    nativeIdentifier: [6, "string"],
    lastSeen: [7, Timestamp],
    hardwareIdentifier: [8, "string"],
    presence: [9, Presence],
    hardwareFault: [10, "string"],
    rebootStatus: [11, "bool"],
    firmwareDownloadUrl: [12, "string"],
    upgradeProgress: [13, "double"],
    upgradeStatus: [14, UpgradeStatus],
  },
  { PowerSupply },
);

export const TemperatureSensor = message("schemas.Node_feature_temperature_sensor_v1", {
  temperature: [1, "double"],
  calibrationValue: [2, "double"],
});

export const TransientMode = message("schemas.Node_feature_transient_mode_v1", {
  isEnabled: [1, "bool"],
  duration: [2, "int32"],
  startDatetime: [3, Timestamp],
  endDatetime: [4, Timestamp],
  actions: [5, DeviceAction, "list"],
  previousConfiguration: [6, DeviceAction, "list"],
});
