import { enumeration, message } from "../message";
import { Timestamp } from "../shared-types";

/** A feature without attributes. */
export const BaseFeature = message("schemas.Node_feature_base", {});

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

const PowerSupply = enumeration("UNKNOWN", "AC", "BATTERY", "DC", "EMERGENCY", "REBOOT");
const Presence = enumeration("UNKNOWN", "PRESENT", "ABSENT");
const UpgradeStatus = enumeration(
  "PENDING",
  "DEFERRED",
  "STARTING",
  "IN_PROGRESS",
  "COMPLETE",
  "FAILED",
  "UNSUPPORTED",
  "INVALID",
  "CANCELLED",
);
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

const LifeCycleState = enumeration("NORMAL", "INITIALISING", "DELETED");
export const LifecycleState = message(
  "schemas.Node_feature_lifecycle_state_v1",
  { lifeCycleState: [1, LifeCycleState] },
  { LifeCycleState },
);

const BatteryState = enumeration("LOW", "NORMAL", "FULL", "CRITICAL");
const NotificationState = enumeration("READY_TO_SEND", "SENT");
export const BatteryDevice = message(
  "schemas.Node_feature_battery_device_v1",
  {
    batteryLevel: [1, "int32"],
    batteryState: [2, BatteryState],
    batteryVoltage: [3, "double"],
    notificationState: [4, NotificationState],
  },
  { BatteryState, NotificationState },
);

const OnOffMode = enumeration("OFF", "ON");
export const OnOffDevice = message(
  "schemas.Node_feature_on_off_device_v1",
  { mode: [1, OnOffMode] },
  { Mode: OnOffMode },
);

const DeviceStatus = enumeration("NORMAL", "FAILURE");
export const DeviceAlerts = message(
  "schemas.Node_feature_device_alerts_v1",
  { deviceStatus: [1, DeviceStatus], deviceAlerts: [3, "int64", "map"] },
  { DeviceStatus },
);

const FailureStatus = enumeration("NORMAL", "FAILURE", "ACKNOWLEDGED");
export const FailureAlert = message(
  "schemas.Node_feature_failure_alert_v1",
  {
    id: [1, "string"],
    failureSource: [2, "string"],
    failureStatus: [3, FailureStatus],
    failureCode: [4, "string"],
    failureTimestamp: [5, Timestamp],
    acknowledgedTimestamp: [6, Timestamp],
  },
  { FailureStatus },
);

const NotificationStatusValue = enumeration(
  "NOTIFICATION_SENT",
  "CLOSABLE_NOTIFICATION_SENT",
  "NO_NOTIFICATION_SENT",
);
export const NotificationStatus = message(
  "schemas.Node_feature_notification_status_v1",
  { notificationStatus: [1, NotificationStatusValue] },
  { NotificationStatus: NotificationStatusValue },
);

export const Descriptor = message("schemas.Node_feature_descriptor_v1", { labels: [1, "string", "list"] });

export const DeviceLockOut = message("schemas.Node_feature_device_lock_out_v1", {
  isActive: [1, "bool"],
  endDateTime: [2, Timestamp],
});

export const DisplayDevice = message("schemas.Node_feature_display_device_v1", {
  displayLanguage: [1, "string"],
});

export const Button = message("schemas.Node_feature_button_v1", { lastPressTimestamp: [1, Timestamp] });

export const DoublePressButton = message("schemas.Node_feature_double_press_button_v1", {
  lastPressTimestamp: [1, Timestamp],
});

const GroupPresence = enumeration("EMPTY", "PRESENT", "ABSENT");
export const Group = message(
  "schemas.Node_feature_group_v1",
  { groupID: [1, "int32"], presence: [2, GroupPresence] },
  { Presence: GroupPresence },
);

export const IdentifyDevice = message("schemas.Node_feature_identify_device_v1", {
  identifyModeActive: [1, "bool"],
  identifyModeActiveDurationInSeconds: [2, "int32"],
});

export const InUse = message("schemas.Node_feature_in_use_v1", { inUse: [1, "bool"] });

export const Reset = message("schemas.Node_feature_reset_v1", {
  reset: [1, "bool"],
  resetTimestamp: [2, Timestamp],
});

export const FeatureFlag = message("schemas.Node_feature_feature_flag_v1", {
  metricReportingEnabled: [1, "bool"],
  verboseMqttLoggingEnabled: [2, "bool"],
  permissionChecksEnabled: [3, "bool"],
  stateCacheEnabled: [4, "bool"],
  allEndpointsStateCacheEnabled: [5, "bool"],
  qmwBridgeBufferLoggingEnabled: [6, "bool"],
});

const Level = enumeration("TRACE", "DEBUG", "INFO", "WARN", "ERROR");
export const LoggingLevel = message(
  "schemas.Node_feature_logging_level_v1",
  { level: [1, Level], duration: [2, "int32"] },
  { Level },
);

const BufferLevel = enumeration("BUFFERED", "LIVE");
export const TunnelData = message(
  "schemas.Node_feature_tunnel_data_v1",
  { bufferLevel: [1, BufferLevel] },
  { BufferLevel },
);
