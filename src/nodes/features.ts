/** The text in front of every schema path. Nodes and features are named by such addresses, compared as a whole. */
const SCHEMA_BASE = "https://schema.corvel.example";

export const schemaType = (path: string) => `${SCHEMA_BASE}/schema/json/${path}`;

export const nodeClassType = (kind: string) => schemaType(`node.class.${kind}.json#`);

type FeatureDescriptor<A> = A & { featureName: string; featureType: string };

const typesByName = new Map<string, string>();

/** Declares a feature: its name, the word in its schema path and the attributes that the app uses. */
function feature<const A extends Record<string, string>>(
  featureName: string,
  pathWord: string,
  attributes: A,
): FeatureDescriptor<A> {
  const featureType = schemaType(`feature/node.feature.${pathWord}.v1.json#`);
  typesByName.set(featureName, featureType);
  return { ...attributes, featureName, featureType };
}

export const deviceManagement = feature("device_management_v1", "device_management", {
  DEVICE_NAME: "deviceName",
  PRODUCT_TYPE: "productType",
  PARENT_NODE_ID: "parentNodeId",
  SUPPORTED_FEATURES: "supportedFeatures",
  INITIALISED_STATUS: "initialisedStatus",
});

export const lifecycleState = feature("lifecycle_state_v1", "lifecycle_state", {
  LIFE_CYCLE_STATE: "lifeCycleState",
});

export const relationship = feature("relationship_v1", "relationship", { RELATIONSHIPS: "relationships" });

export const linksFeature = feature("links_v1", "links", { LINKS: "links", REVERSE_LINKS: "reverseLinks" });

export const physicalDevice = feature("physical_device_v1", "physical_device", {
  PRESENCE: "presence",
  MODEL: "model",
  SOFTWARE_VERSION: "softwareVersion",
  MANUFACTURER: "manufacturer",
  HARDWARE_IDENTIFIER: "hardwareIdentifier",
  HARDWARE_FAULT: "hardwareFault",
  HARDWARE_VERSION: "hardwareVersion",
  POWER_SUPPLY: "powerSupply",
  LAST_SEEN: "lastSeen",
  LATEST_SOFTWARE_VERSION: "latestSoftwareVersion",
  UPGRADE_PROGRESS: "upgradeProgress",
  UPGRADE_STATUS: "upgradeStatus",
  NATIVE_IDENTIFIER: "nativeIdentifier",
});

export const zigbeeDevice = feature("zigbee_device_v1", "zigbee_device", {
  LAST_KNOWN_LQI: "lastKnownLQI",
  EUI64: "eui64",
  ZIGBEE_BINDING_TABLE: "zigBeeBindingTable",
});

export const batteryDevice = feature("battery_device_v1", "battery_device", {
  BATTERY_LEVEL: "batteryLevel",
  BATTERY_STATE: "batteryState",
});

export const onOffDevice = feature("on_off_device_v1", "on_off_device", { MODE: "mode" });

export const failureAlert = feature("failure_alert_v1", "failure_alert", {
  FAILURE_SOURCE: "failureSource",
  FAILURE_STATUS: "failureStatus",
  FAILURE_CODE: "failureCode",
  FAILURE_TIMESTAMP: "failureTimestamp",
  ACKNOWLEDGED_TIMESTAMP: "acknowledgedTimestamp",
});

export const temperatureSensor = feature("temperature_sensor_v1", "temperature_sensor", {
  TEMPERATURE: "temperature",
});

export const heatingThermostat = feature("heating_thermostat_v1", "heating_thermostat", {
  OPERATING_MODE: "operatingMode",
  TEMPORARY_OPERATING_MODE_OVERRIDE: "temporaryOperatingModeOverride",
  TARGET_HEAT_TEMPERATURE: "targetHeatTemperature",
  MIN_HEAT_TARGET_TEMPERATURE: "minHeatTargetTemperature",
  MAX_HEAT_TARGET_TEMPERATURE: "maxHeatTargetTemperature",
  HEAT_SCHEDULE: "heatSchedule",
  OPERATING_STATE: "operatingState",
  OPERATING_STATE_REASON: "operatingStateReason",
  PREVIOUS_CONFIGURATION: "previousConfiguration",
});

export const standby = feature("standby_v1", "standby", {
  IS_ACTIVE: "isActive",
  IS_ENABLED: "isEnabled",
  SCHEDULE: "schedule",
});

export const heatingTemperatureControl = feature(
  "heating_temperature_control_v1",
  "heating_temperature_control",
  { CONTROL_MODE: "controlMode", OPTIMUM_START_ENABLED: "optimumStartEnabled" },
);

export const frostProtect = feature("frost_protect_v1", "frost_protect", {
  FROST_PROTECT_TEMPERATURE: "frostProtectTemperature",
});

export const boilerModuleInterlock = feature("boilermodule_interlock_v1", "boilermodule_interlock", {
  ENABLE_CONTROL_STATE: "enableControlState",
  CALLING_FOR_HEAT_UUIDS: "callingForHeatUUIDs",
});

export const autoboost = feature("autoboost_v1", "autoboost", {
  AUTO_BOOST_TARGET_HEAT_TEMPERATURE: "autoBoostTargetHeatTemperature",
  AUTO_BOOST_DURATION: "autoBoostDuration",
});

export const transientMode = feature("transient_mode_v1", "transient_mode", {
  IS_ENABLED: "isEnabled",
  DURATION: "duration",
  START_DATETIME: "startDatetime",
  END_DATETIME: "endDatetime",
  ACTIONS: "actions",
});

export const waterHeater = feature("water_heater_v1", "water_heater", {
  OPERATING_MODE: "operatingMode",
  TEMPORARY_OPERATING_MODE_OVERRIDE: "temporaryOperatingModeOverride",
  IS_ON: "isOn",
  SCHEDULE: "schedule",
  PREVIOUS_CONFIGURATION: "previousConfiguration",
});

export const reset = feature("reset_v1", "reset", { RESET: "reset" });

/** The type of a feature that is known by its name, as in what the platform takes over HTTP. */
export const featureTypeOf = (featureName: string) => typesByName.get(featureName);
