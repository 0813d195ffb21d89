import { enumeration, message } from "../message";
import { HourlySchedule, WeeklySchedule } from "../schedules";
import { DeviceAction, Timestamp } from "../shared-types";

const ThermostatOperatingMode = enumeration("SCHEDULE", "MANUAL");
const ThermostatOverride = enumeration("NONE", "TRANSIENT", "STANDBY", "EMERGENCY_HEAT", "ADVANCE");

const HeatingState = enumeration("OFF", "HEAT");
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
    operatingState: [6, HeatingState],
    heatSchedule: [7, WeeklySchedule],
    previousConfiguration: [8, DeviceAction, "list"],
    operatingStateReason: [9, OperatingStateReason],
  },
  { OperatingState: HeatingState, OperatingStateReason },
);

const CoolingState = enumeration("OFF", "COOL");
export const CoolingThermostat = message(
  "schemas.Node_feature_cooling_thermostat_v1",
  {
    minCoolTargetTemperature: [1, "double"],
    maxCoolTargetTemperature: [2, "double"],
    targetCoolTemperature: [3, "double"],
    operatingMode: [4, ThermostatOperatingMode],
    temporaryOperatingModeOverride: [5, ThermostatOverride],
    operatingState: [6, CoolingState],
    coolSchedule: [7, WeeklySchedule],
    previousConfiguration: [8, DeviceAction, "list"],
  },
  { OperatingState: CoolingState },
);

const HeatCoolState = enumeration("OFF", "HEAT", "COOL");
export const HeatCoolThermostat = message(
  "schemas.Node_feature_heat_cool_thermostat_v1",
  {
    minHeatTargetTemperature: [1, "double"],
    maxHeatTargetTemperature: [2, "double"],
    minCoolTargetTemperature: [3, "double"],
    maxCoolTargetTemperature: [4, "double"],
    minSetpointDeadBand: [5, "double"],
    targetHeatTemperature: [6, "double"],
    targetCoolTemperature: [7, "double"],
    temperatureControlMode: [8, "int32"],
    operatingMode: [9, ThermostatOperatingMode],
    temporaryOperatingModeOverride: [10, ThermostatOverride],
    operatingState: [11, HeatCoolState],
    heatSchedule: [12, WeeklySchedule],
    coolSchedule: [13, WeeklySchedule],
    autoSchedule: [14, WeeklySchedule],
    previousConfiguration: [15, DeviceAction, "list"],
  },
  { OperatingState: HeatCoolState },
);

const ControlMode = enumeration("ON_OFF", "TPI");
export const HeatingTemperatureControl = message(
  "schemas.Node_feature_heating_temperature_control_v1",
  {
    controlMode: [1, ControlMode],
    optimumStartEnabled: [2, "bool"],
    delayCompensationTime: [3, "double"],
    delayCompensatedTemperature: [4, "double"],
    proportionalThreshold: [5, "double"],
    errorIntegral: [6, "double"],
    heatingRateEstimate: [7, "double"],
    minimumOffCycles: [8, "double"],
    optimumStartMaximumAdvanceTime: [9, "double"],
    optimumStartMinimumTemperatureChange: [10, "double"],
    optimumStartAdvanceTimeOffset: [11, "double"],
    optimumStartAdvanceTimeFactor: [12, "double"],
  },
  { ControlMode },
);

const BoilerModuleOperatingState = enumeration("BM_OFF", "BM_HEAT");
export const HeatingTemperatureControlDevice = message(
  "schemas.Node_feature_heating_temperature_control_device_v1",
  {
    absoluteMinHeatTargetTemperature: [1, "double"],
    minHeatTargetTemperature: [2, "double"],
    absoluteMaxHeatTargetTemperature: [3, "double"],
    maxHeatTargetTemperature: [4, "double"],
    targetHeatTemperature: [5, "double"],
    operatingState: [6, HeatingState],
    fastHeatCommand: [7, "bool"],
    callingForHeat: [8, "bool"],
    permanentFastHeatOverride: [9, "bool"],
    boilerModuleOperatingState: [10, BoilerModuleOperatingState],
    callForHeatOffset: [11, "double"],
  },
  { OperatingState: HeatingState, BoilerModuleOperatingState },
);

const WaterHeaterOperatingMode = enumeration("ON", "SCHEDULE", "CUSTOM");
export const WaterHeater = message("schemas.Node_feature_water_heater_v1", {
  operatingMode: [1, WaterHeaterOperatingMode],
  temporaryOperatingModeOverride: [2, ThermostatOverride],
  isOn: [3, "bool"],
  schedule: [4, WeeklySchedule],
  previousConfiguration: [5, DeviceAction, "list"],
});

export const TransientMode = message("schemas.Node_feature_transient_mode_v1", {
  isEnabled: [1, "bool"],
  /** In seconds. */
  duration: [2, "int32"],
  startDatetime: [3, Timestamp],
  endDatetime: [4, Timestamp],
  actions: [5, DeviceAction, "list"],
  previousConfiguration: [6, DeviceAction, "list"],
});

export const Autoboost = message("schemas.Node_feature_autoboost_v1", {
  autoBoostTargetHeatTemperature: [1, "double"],
  autoBoostDuration: [2, "double"],
});

export const FrostProtect = message("schemas.Node_feature_frost_protect_v1", {
  frostProtectTemperature: [1, "double"],
});

export const PiHeatingDemand = message("schemas.Node_feature_pi_heating_demand_v1", {
  featureType: [1, "string"],
  piHeatingDemand: [2, "double"],
});

const ConnectedBoilerState = enumeration(
  "UNKNOWN",
  "NORMAL",
  "INTERNAL_FAULT",
  "COMMS_FAULT",
  "GENERIC_FAULT",
  "DEVICE_FAULT",
);
export const ConnectedBoilerStatus = message(
  "schemas.Node_feature_connected_boiler_status_v1",
  {
    connectedBoilerStatus: [1, ConnectedBoilerState],
    connectedBoilerStatusCode: [2, "int32"],
    connectedBoilerStatusDescription: [3, "string"],
  },
  { ConnectedBoilerStatus: ConnectedBoilerState },
);

const RunningSubState = enumeration(
  "HEAT_STAGE_1",
  "COOL_STAGE_1",
  "FAN_STAGE_1",
  "HEAT_STAGE_2",
  "COOL_STAGE_2",
  "FAN_STAGE_2",
  "FAN_STAGE_3",
  "HEAT_STAGE_3",
  "EMERGENCY_HEAT",
  "ACC_OUTPUT",
);
export const ThermostatRunningState = message("schemas.Node_feature_thermostat_running_state_v1", {
  runningStateRawValue: [1, "int32"],
  activeRunningSubStates: [2, RunningSubState, "list"],
});

const TemperatureUnit = enumeration("CELSIUS", "FAHRENHEIT");
export const ThermostatUi = message(
  "schemas.Node_feature_thermostat_ui_v1",
  { temperatureUnit: [1, TemperatureUnit], language: [2, "string"] },
  { TemperatureUnit },
);

const HvacEquipmentType = enumeration(
  "UNKNOWN_HVAC_EQUIPMENT",
  "SINGLE_STAGE_HEAT_PUMP_WITH_AUX_HEAT",
  "SINGLE_STAGE_HEAT_PUMP_NO_AUX_HEAT",
  "SINGLE_STAGE_NON_HEAT_PUMP_WITH_SINGLE_STAGE_AC",
  "SINGLE_STAGE_NON_HEAT_PUMP_NO_AC",
  "SINGLE_STAGE_AC_NO_CH",
);
export const EnergyStarConnectedThermostatData = message(
  "schemas.Node_feature_energy_star_connected_thermostat_data_v1",
  { hvacEquipmentType: [1, HvacEquipmentType] },
  { HvacEquipmentType },
);

const FanOperatingMode = enumeration("ALWAYS_ON", "AUTO", "SCHEDULE");
const FanSpeed = enumeration("LOW", "MEDIUM", "HIGH");
export const FanController = message("schemas.Node_feature_fan_controller_v1", {
  operatingMode: [1, FanOperatingMode],
  availableOperatingModes: [2, FanOperatingMode, "list"],
  speed: [3, FanSpeed],
  availableSpeeds: [4, FanSpeed, "list"],
  schedule: [5, HourlySchedule],
});

const ControllerType = enumeration("UNKNOWN", "HUMIDIFIER", "DEHUMIDIFIER");
export const HumidityController = message(
  "schemas.Node_feature_humidity_controller_v1",
  {
    controllerType: [1, ControllerType],
    targetHumidity: [2, "double"],
    maxTargetHumidity: [3, "double"],
    minTargetHumidity: [4, "double"],
    targetHumidityIncrement: [5, "double"],
  },
  { ControllerType },
);
