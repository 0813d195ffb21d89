/** The text in front of every schema path. Nodes and features are named by such addresses, compared as a whole. */
const SCHEMA_BASE = "https://schema.corvel.example";

/**
 * Puts the base and the fixed folder in front of a path. The callers here supply the ending with
 * its "#", which is part of the address: without it a comparison of whole addresses would fail.
 */
export const schemaType = (path: string) => `${SCHEMA_BASE}/schema/json/${path}`;

/**
 * For example, "heatpump" becomes the path node.class.heatpump.json# under the schema folder. Node
 * classes carry no version in their path, whereas features do.
 */
export const nodeClassType = (kind: string) => schemaType(`node.class.${kind}.json#`);

/**
 * The two fields that every declared feature has beside its attributes. AttributeOf leaves out
 * exactly these keys, so a further field added here is not mistaken for an attribute.
 */
export interface Feature {
  /**
   * The short name, such as "motion_v1". Updates carry it, and foreseeBoost compares it to find
   * the duration among them.
   */
  featureName: string;
  /**
   * The full schema address. It is the key under which the attributes that may be kept are looked
   * up, so a short name passed to isKept finds nothing.
   */
  featureType: string;
}

/** The names of the attributes that a feature declares. */
export type AttributeOf<F extends Feature> = F[Exclude<keyof F, keyof Feature>];

/**
 * Leads from a short name to the schema address. It fills while this module loads, one declaration
 * after another, and a feature with a path word of its own has two entries that lead to the same
 * address.
 */
const typesByName = new Map<string, string>();
/** The attributes of each feature that may be kept on the phone. */
const keptAttributes = new Map<string, Set<string>>();

/**
 * The secrets are given as attribute values, such as "setupCode", and not as keys such as
 * SETUP_CODE. Their type is the union of the declared values, so a misspelt secret doesn't
 * compile. NoInfer at the call keeps the attributes as the only source of that type.
 */
interface FeatureOptions<A extends Record<string, string>> {
  /** The word in its schema path, where that is another one than in its name. */
  pathWord?: string;
  /** Whoever knows one of these can pair with a device of the home, or switch it. They are never stored or logged. */
  secrets?: A[keyof A][];
}

/** Declares a feature: the word in its name, and the attributes that the app uses. */
function feature<const A extends Record<string, string>>(
  word: string,
  attributes: A,
  { pathWord = word, secrets = [] }: FeatureOptions<NoInfer<A>> = {},
): A & Feature {
  // The version is fixed at 1 here and in the path below. A feature with another version can't be
  // declared by changing its word alone.
  const featureName = `${word}_v1`;
  // With the word "motion" the path is feature/node.feature.motion.v1.json#. Only the path uses
  // pathWord; the feature name keeps the first word.
  const featureType = schemaType(`feature/node.feature.${pathWord}.v1.json#`);
  // Where no path word is given, this entry and the next have the same key, and the second merely
  // writes the same value again.
  typesByName.set(featureName, featureType);
  // The hub names some features by the word in their schema path.
  typesByName.set(`${pathWord}_v1`, featureType);
  // Filters by the home's attribute names, because those are what isKept is asked about. The cast
  // only satisfies the type of includes, as Object.values yields plain strings here; it changes
  // nothing at run time.
  const kept = Object.values(attributes).filter((name) => !secrets.includes(name as A[keyof A]));
  // Keyed by type and not by name, so both names of a feature lead to one set. Two declarations
  // with the same path word would overwrite each other here, and the secrets of the first would no
  // longer be what decides.
  keptAttributes.set(featureType, new Set(kept));
  // The name and type come after the attributes, so an attribute with one of those keys could not
  // displace them.
  return { ...attributes, featureName, featureType };
}

/**
 * The product type can matter as much as the node class: trvControl recognises its nodes by the
 * product type "TRV_GROUP" alone, since they share their class with heating zones.
 */
export const deviceManagement = feature("device_management", {
  DEVICE_NAME: "deviceName",
  PRODUCT_TYPE: "productType",
  PARENT_NODE_ID: "parentNodeId",
  SUPPORTED_FEATURES: "supportedFeatures",
  INITIALISED_STATUS: "initialisedStatus",
});

export const lifecycleState = feature("lifecycle_state", { LIFE_CYCLE_STATE: "lifeCycleState" });

export const relationship = feature("relationship", { RELATIONSHIPS: "relationships" });

/**
 * Each link names a bound node and the group it belongs to. findThermostatNode needs both: the
 * group "trvs" and the id of the valve, as a control also links to its zone.
 */
export const linksFeature = feature("links", { LINKS: "links", REVERSE_LINKS: "reverseLinks" });

// What devices have in common.

export const physicalDevice = feature("physical_device", {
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

export const radioDevice = feature("radio_device", { SIGNAL_STRENGTH: "signalStrength" });

export const zigbeeDevice = feature("zigbee_device", {
  LAST_KNOWN_LQI: "lastKnownLQI",
  EUI64: "eui64",
  ZIGBEE_BINDING_TABLE: "zigBeeBindingTable",
});

export const batteryDevice = feature("battery_device", {
  BATTERY_LEVEL: "batteryLevel",
  BATTERY_STATE: "batteryState",
});

export const ethernetDevice = feature("ethernet_device", {
  INTERNAL_IP_ADDRESS: "internalIPAddress",
  MAC_ADDRESS: "macAddress",
});

/**
 * The attribute "mode" also occurs in the tunable light, the camera and the alarm configuration.
 * It says nothing without its feature, which is why lookups go by feature type and attribute
 * together.
 */
export const onOffDevice = feature("on_off_device", { MODE: "mode" });

export const descriptor = feature("descriptor", { LABELS: "labels" });

export const enableActions = feature("enable_actions", { ENABLED: "enabled" });

export const failureAlert = feature("failure_alert", {
  FAILURE_SOURCE: "failureSource",
  FAILURE_STATUS: "failureStatus",
  FAILURE_CODE: "failureCode",
  FAILURE_TIMESTAMP: "failureTimestamp",
  ACKNOWLEDGED_TIMESTAMP: "acknowledgedTimestamp",
});

export const deviceAlerts = feature("device_alerts", { DEVICE_STATUS: "deviceStatus" });

export const temperatureSensor = feature("temperature_sensor", { TEMPERATURE: "temperature" });

/**
 * The constants begin with IDENTITY but the values with "identify". The values are what counts in
 * reports and in the kept set.
 */
export const identifyDevice = feature("identify_device", {
  IDENTITY_MODE_ACTIVE: "identifyModeActive",
  IDENTITY_MODE_ACTIVE_DURATION_IN_SECONDS: "identifyModeActiveDurationInSeconds",
});

export const reset = feature("reset", { RESET: "reset" });

// Heating and hot water.

export const heatingThermostat = feature("heating_thermostat", {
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

export const standby = feature("standby", {
  IS_ACTIVE: "isActive",
  IS_ENABLED: "isEnabled",
  SCHEDULE: "schedule",
});

export const heatingTemperatureControl = feature("heating_temperature_control", {
  CONTROL_MODE: "controlMode",
  OPTIMUM_START_ENABLED: "optimumStartEnabled",
});

export const frostProtect = feature("frost_protect", {
  FROST_PROTECT_TEMPERATURE: "frostProtectTemperature",
});

/**
 * The word has no underscore within "boilermodule", and the name and path both follow it. Heat on
 * demand takes its status and the list of cold valves from here; a missing list is read as an
 * empty one.
 */
export const boilerModuleInterlock = feature("boilermodule_interlock", {
  ENABLE_CONTROL_STATE: "enableControlState",
  CALLING_FOR_HEAT_UUIDS: "callingForHeatUUIDs",
});

/**
 * Holds only the target and duration of heat on demand. Whether it is enabled comes from the
 * interlock, and whether it is active now from the operating state reason of the thermostat, so
 * getAutoBoost has to read all three features.
 */
export const autoboost = feature("autoboost", {
  AUTO_BOOST_TARGET_HEAT_TEMPERATURE: "autoBoostTargetHeatTemperature",
  AUTO_BOOST_DURATION: "autoBoostDuration",
});

/**
 * Carries the timing of a boost for both heating and hot water. The duration is in seconds: a
 * boost of 30 minutes is sent as 1800. It can still be present after the boost has ended, so
 * whether one is running is told by the temporary override of the thermostat or water heater.
 */
export const transientMode = feature("transient_mode", {
  IS_ENABLED: "isEnabled",
  DURATION: "duration",
  START_DATETIME: "startDatetime",
  END_DATETIME: "endDatetime",
  ACTIONS: "actions",
});

/**
 * Shares several attribute names with the heating thermostat but is a feature of its own, so boost
 * code first picks the readers by product type. The previous configuration that is foreseen here
 * has two actions, power and mode; that of a heating zone has the target temperature as a third.
 */
export const waterHeater = feature("water_heater", {
  OPERATING_MODE: "operatingMode",
  TEMPORARY_OPERATING_MODE_OVERRIDE: "temporaryOperatingModeOverride",
  IS_ON: "isOn",
  SCHEDULE: "schedule",
  PREVIOUS_CONFIGURATION: "previousConfiguration",
});

export const childLock = feature("child_lock", { CHILD_LOCK_ACTIVE: "childLockActive" });

export const displayOrientation = feature("display_orientation", { VIEWING_ANGLE: "viewingAngle" });

export const mountingMode = feature("mounting_mode", {
  MOUNTING_MODE_ACTIVE: "mountingModeActive",
  MOUNTING_DIRECTION: "mountingDirection",
});

/**
 * The state of a calibration, with its times in "startDatetime" and "endDatetime". A node class in
 * the heating folder is exported under this same name, so mind which of the two an import brings
 * in.
 */
export const trvCalibration = feature("trv_calibration", {
  STATUS: "status",
  START_DATE_TIME: "startDatetime",
  END_DATE_TIME: "endDatetime",
  FAILURE_REASON: "failureReason",
});

/**
 * Has a status too, but its start is called "startTime" and not "startDatetime" as in the
 * calibration feature. The constants of the two can't stand in for each other.
 */
export const trvCalibrationController = feature("trv_calibration_controller", {
  STATUS: "status",
  COMMAND: "command",
  START_TIME: "startTime",
  TRVS_TO_CALIBRATE: "trvsToCalibrate",
});

/**
 * Its name and path differ, so both "trv_error_state_v1" and "trv_error_diagnostics_v1" lead to
 * the type that ends in trv_error_diagnostics.v1.json#.
 */
export const trvErrorState = feature(
  "trv_error_state",
  { TRV_ERROR_STATES: "trvErrorStates" },
  { pathWord: "trv_error_diagnostics" },
);

/**
 * The path writes "hotwater" as one word and the name as two. Without the path word the type would
 * be another address, and reports under the real one would not match.
 */
export const mixergyHotWaterTank = feature(
  "mixergy_hot_water_tank",
  {
    VOLUME: "volume",
    CHARGE: "charge",
    TARGET_CHARGE: "targetCharge",
    TARGET_CHARGE_SOURCE: "targetChargeSource",
    TOP_TEMPERATURE: "topTemperature",
    BOTTOM_TEMPERATURE: "bottomTemperature",
  },
  { pathWord: "mixergy_hotwater_tank" },
);

/**
 * Declared without attributes, so its name can be turned into a type while isKept answers false
 * for whatever it reports. The same holds for the status feature that follows.
 */
export const connectedBoilerConfiguration = feature("connected_boiler_configuration", {});

export const connectedBoilerStatus = feature("connected_boiler_status", {});

// Lights and plugs.

export const dimmableLight = feature("dimmable_light", {
  BRIGHTNESS: "brightness",
  BRIGHTNESS_TRANSITION_TIME: "brightnessTransitionTime",
});

/**
 * The values have an "hsv" prefix that the constants leave out. Brightness is no part of this
 * feature; it belongs to the dimmable light.
 */
export const colourLight = feature("colour_light", { HUE: "hsvHue", SATURATION: "hsvSaturation" });

export const colourTunableLight = feature("colour_tunable_light", { MODE: "mode" });

export const temperatureTunableLight = feature("temperature_tunable_light", {
  COLOUR_TEMPERATURE: "colourTemperature",
  MIN_COLOUR_TEMPERATURE: "minColourTemperature",
  MAX_COLOUR_TEMPERATURE: "maxColourTemperature",
});

/**
 * The user name is withheld from the kept set, while the address, bridge state and authentication
 * state stay in it.
 */
export const philipsHueBridge = feature(
  "philips_hue_bridge",
  {
    IP_ADDRESS: "ipAddress",
    USERNAME: "username",
    BRIDGE_STATE: "bridgeState",
    AUTHENTICATION_STATE: "authenticationState",
  },
  { secrets: ["username"] },
);

/**
 * The word names both the feature and its attribute. Standby, the water heater, fake occupancy and
 * the camera have an attribute "schedule" as well, each under its own feature type.
 */
export const schedule = feature("schedule", { SCHEDULE: "schedule" });

export const energyUsageMeasurementDevice = feature("energy_usage_measurement_device", {
  POWER_CONSUMPTION: "powerConsumption",
});

export const inUse = feature("in_use", { IN_USE: "inUse" });

// Hub and camera.

export const corvelHub = feature("corvel_hub", {
  UPTIME: "uptime",
  CURRENT_TIME: "currentTime",
  OPERATIONAL_MODE: "operationalMode",
  DEVICESTATE: "devicesState",
  SUPPORTED_SYNTHETIC_DEVICES: "supportedSyntheticDevices",
  CAPABILITIES: "capabilities",
  CONNECTION: "connection",
});

/**
 * Both forms of the setup secret are listed, because leaving out either would let it be stored.
 * What remains in the kept set is whether the integration is enabled, its status and whether it is
 * paired.
 */
export const homekitIntegration = feature(
  "homekit_integration",
  {
    ENABLED: "enabled",
    STATUS: "status",
    PAIRED: "paired",
    SETUP_CODE: "setupCode",
    SETUP_PAYLOAD: "setupPayload",
  },
  { secrets: ["setupCode", "setupPayload"] },
);

/**
 * The word begins with "synthetic_device", which the constant leaves out. A lookup by name
 * therefore needs "synthetic_device_daylight_state_v1".
 */
export const daylightState = feature("synthetic_device_daylight_state", {
  DAYLIGHT_STATE: "daylightState",
  NEXT_DARK: "nextDark",
  NEXT_LIGHT: "nextLight",
  NEXT_SUNRISE: "nextSunrise",
  NEXT_SUNSET: "nextSunset",
});

export const fakeOccupancy = feature("fake_occupancy", { SCHEDULE: "schedule" });

/**
 * The leading underscores belong to the word and end up in the name and the path alike.
 */
export const corvelCamera = feature("__internal_corvel_camera", {
  CAMERA_ID: "cameraId",
  ERROR: "error",
  SETTINGS: "settings",
  ACTIVITY_ZONE_SETTINGS: "activityZoneSettings",
  // The settings themselves, as the camera service names them.
  MODE: "mode",
  SCHEDULE: "schedule",
  SCHEDULE_ENABLED: "scheduleEnabled",
  NOTIFICATION_SCHEDULE: "notificationSchedule",
  NOTIFICATION_SCHEDULE_ENABLED: "notificationScheduleEnabled",
  TIME_ZONE: "timeZone",
});

// Sensors and alarm devices.

export const contactSensor = feature("contact_sensor", { IS_OPEN: "isOpen" });

export const contactSensorDeviceClassifier = feature("contact_sensor_device_classifier", {
  CUSTOM_DEVICE_CLASS: "customDeviceClass",
});

export const motion = feature("motion", {
  IN_MOTION: "inMotion",
  MOTION_STARTED: "motionStarted",
  MOTION_ENDED: "motionEnded",
});

export const motionHysteresis = feature("motion_hysteresis", { IN_MOTION_HYSTERESIS: "inMotionHysteresis" });

export const sensorLed = feature("sensor_led", { ENABLED: "enabled" });

export const keypad = feature("keypad", { STATE: "state" });

/**
 * "tamperDetectEnabled" and "tamperDetectionState" are two attributes with similar constants, so
 * check which one is meant before using either.
 */
export const siren = feature("siren", {
  MAX_DURATION: "maxDuration",
  WARNING_MODE: "warningMode",
  SIREN_LEVEL: "sirenLevel",
  WARNING_DURATION: "warningDuration",
  ALARM_ACTIVE: "alarmActive",
  TAMPER_DETECTION: "tamperDetectEnabled",
  POWER_SUPPLY_TYPE: "powerSupplyType",
  TAMPER_DETECTION_STATE: "tamperDetectionState",
  SUPPRESS_TAMPER_ALARM: "suppressTamperAlarm",
});

export const strobeLight = feature("strobe_light", {
  ENABLED: "enabled",
  STROBE_DUTY_CYCLE: "strobeDutyCycle",
  STROBE_LEVEL: "strobeLevel",
});

/**
 * The second constant speaks of sensitivity, but the attribute behind it is a suppression
 * duration. Go by the value when reading or writing it.
 */
export const liquidLeakDetectorConfiguration = feature("liquid_leak_detector_configuration", {
  MINIMUM_LEAK_DURATION: "minimumLeakDuration",
  LOW_LEAK_SENSITIVITY: "lowLeakSuppressionDuration",
});

export const liquidLeakDetector = feature("liquid_leak_detector", {
  IS_LEAKING: "isLeaking",
  LEAK_TIMESTAMP: "leakTimestamp",
  INTENDED_USAGE_AT: "intendedUsageAt",
  USER_FIXED_AT: "userFixedAt",
  USER_FIXED_LOW_AT: "userFixedLowAt",
  USER_FIXED_HIGH_AT: "userFixedHighAt",
  USER_OVERRIDE_HIGH_AT: "userOverrideHighAt",
  USER_OVERRIDE_LOW_AT: "userOverrideLowAt",
});

export const audioSensorActivity = feature("audio_quenta_software_sensor_activity", {
  SOUND_STARTED_DATETIME: "soundStartedDateTime",
  SOUND_ENDED_DATETIME: "soundEndedDateTime",
  IS_ACTIVE: "isActive",
  MOST_RECENT_CLIP_ID: "mostRecentClipId",
});

export const audioSensorConfig = feature("audio_quenta_software_sensor_config", {
  SOFTWARE_SENSOR_NAME: "softwareSensorName",
});

export const mute = feature("mute", { MUTE: "mute" });

// The alarm.

export const securityConfiguration = feature("security_lite_configuration", {
  MODE: "mode",
  SECURITY_SYSTEM_STATE: "securitySystemState",
  ARMING_GRACE_PERIOD: "armingGracePeriod",
  ALARMING_GRACE_PERIOD: "alarmingGracePeriod",
  NUMBER_OF_TRIGGERING_DEVICES_TO_START_ALARMING: "numberOfTriggeredDevicesToStartAlarming",
  ENABLE_MIMIC_MODE: "enableMimicMode",
  SECURITY_CYCLE_ID: "securityCycleId",
  ENABLE_ALARMING_GRACE_LIGHT_FLASHING: "enableAlarmingGraceLightFlashing",
});

/**
 * The const assertion keeps the literal "alarmingDevices". Without it the type would widen to
 * string before the object reaches feature, and AttributeOf would accept any text for the features
 * built from it.
 */
const ALARMING_DEVICES = { ALARMING_DEVICES: "alarmingDevices" } as const;
/**
 * What the home, away and asleep modes have in common. An attribute added here is at once declared
 * for all three and may be kept on the phone for each.
 */
const modeAttributes = {
  ...ALARMING_DEVICES,
  TRIGGERING_DEVICES: "triggeringDevices",
  MONITORING_CAMERAS: "monitoringCameras",
  NUMBER_OF_TRIGGERING_DEVICES_TO_START_ALARMING: "numberOfTriggeredDevicesToStartAlarming",
  IS_VALID: "isValid",
} as const;
/**
 * Only the away and asleep modes take these; home and SOS are declared without them.
 */
const graceAttributes = {
  ALARMING_GRACE_CHIRP: "alarmingGraceChirp",
  ALEXA_GUARD_TRIGGERING_EVENTS: "alexaGuardTriggeringEvents",
} as const;

export const homeModeConfiguration = feature("home_mode_configuration", modeAttributes);
/**
 * Of the four modes only this one has the mimic setting. The general alarm configuration has an
 * attribute of the same name under another feature type.
 */
export const awayModeConfiguration = feature("away_mode_configuration", {
  ...modeAttributes,
  ...graceAttributes,
  ENABLE_MIMIC_MODE: "enableMimicMode",
});
export const asleepModeConfiguration = feature("asleep_mode_configuration", {
  ...modeAttributes,
  ...graceAttributes,
});
/**
 * Takes the alarming devices alone. It has no triggering devices, cameras or validity, so code
 * that treats the modes alike must allow for their absence.
 */
export const sosModeConfiguration = feature("sos_mode_configuration", ALARMING_DEVICES);

export const alarmingActivity = feature("security_alarming_activity", {
  START_TIME: "startTime",
  END_TIME: "endTime",
  EVENTS: "events",
});

/** The one feature whose name carries no version. */
export const pinSchedules = {
  ...feature("security_pin_schedules", { SCHEDULES: "schedules" }),
  featureName: "schedules",
};
// The declaration above has already registered "security_pin_schedules_v1", and replacing
// featureName in the copy doesn't touch the map. This adds "schedules" by hand, after which both
// names lead to the same type.
typesByName.set(pinSchedules.featureName, pinSchedules.featureType);

// Energy: the display with its meters, and the car charger.

export const changeOfCircumstances = feature("change_of_circumstances", {
  CIRCUMSTANCE: "circumstance",
  HISTORY_AVAILABLE_UNTIL: "historyAvailableUntil",
});

/**
 * Holds just the two running totals. The present power of an electricity meter is an attribute of
 * the smart meter feature, which is why its readers draw on both.
 */
export const electricityMeter = feature("electricity_meter", {
  CURRENT_SUMMATION_ENERGY_IMPORT: "currentSummationEnergyImport",
  CURRENT_SUMMATION_ENERGY_EXPORT: "currentSummationEnergyExport",
});

export const gasMeter = feature("gas_meter", {
  CURRENT_SUMMATION_IMPORT_WH: "currentSummationImportWh",
  CURRENT_SUMMATION_IMPORT_M3: "currentSummationImportM3",
  CALORIFIC_VALUE: "calorificValue",
  CONVERSION_FACTOR: "conversionFactor",
});

/**
 * Serves both kinds of meter. Active power, the yearly budget and the ratings are declared here
 * too, but only the electricity table has readers for them.
 */
export const smartMeter = feature("smart_meter", {
  TARIFF_NAME: "tariffName",
  ACTIVE_TARIFF_PRICE: "activeTariffPrice",
  STANDING_CHARGE: "standingCharge",
  BILLING_MODE: "billingMode",
  SUPPLY_STATUS: "supplyStatus",
  STATUS_TYPE: "statusType",
  ERROR_CODE: "errorCode",
  HUB_STATUS_TYPE: "hubStatusType",
  HUB_ERROR_CODE: "hubErrorCode",
  ZIGBEE_NETWORK_STATUS_TYPE: "zigbeeNetworkStatusType",
  ZIGBEE_NETWORK_ERROR_CODE: "zigbeeNetworkErrorCode",
  SITE_ID: "siteId",
  ACTIVE_POWER: "activePower",
  POWER_THRESHOLD_LOW_MEDIUM: "powerThresholdLowMedium",
  POWER_THRESHOLD_MEDIUM_HIGH: "powerThresholdMediumHigh",
  POWER_THRESHOLD_HIGH: "powerThresholdHigh",
  LOW_CREDIT_THRESHOLD: "lowCreditThreshold",
  BILL_TO_DATE: "billToDate",
  BILL_START_UTC: "billStartUTC",
  BILL_VALID_UTC: "billValidUTC",
  BILL_DURATION: "billDuration",
  COSTS_THIS_PERIOD: "costsThisPeriod",
  ENERGY_THIS_PERIOD: "energyThisPeriod",
  NORMAL_USAGE_PROFILE: "normalUsageProfile",
  YEARLY_BUDGET: "yearlyBudget",
  RAG_STATUS: "ragStatus",
});

/**
 * Each attribute here has its reader in chargerReaders, under the same spelling. Keep the two in
 * step when one is added or renamed.
 */
export const evCharger = feature("ev_charger", {
  PLUGGED: "plugged",
  STATUS: "status",
  CHARGING_RATE: "chargingRate",
  TOTAL_ENERGY: "totalEnergy",
  AUTHORIZATION_MODE: "authorizationMode",
  TIME_FROM_COMPLETION: "timeFromCompletion",
  TIME_FROM_START: "timeFromStart",
  HAS_EFFICIENCY_SETTINGS: "hasEfficiencySettings",
  MILES_ADDED: "milesAdded",
  MILES_ADDED_RATE: "milesAddedRate",
  READY_BY_TIME: "readyByTime",
  SCHEDULE_TO_RESUME: "scheduleToResume",
});

/** Whether a value may be kept on the phone: one that the app knows, and that is no secret. */
export const isKept = (featureType: string, attribute: string) =>
  keptAttributes.get(featureType)?.has(attribute) ?? false;

/** The type of a feature that is known by its name, as in what the platform takes over HTTP. */
export const featureTypeOf = (featureName: string) => typesByName.get(featureName);
