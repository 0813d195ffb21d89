/*
 * Builds the message classes in which sensors and monitors report readings, states and settings.
 * Each class is made by message() while the module loads, from a table that gives a field its
 * number and kind. The numbers decide the keys on the wire, so changing one breaks the exchange
 * with the other side. Tables that hold other messages take MonitoringPeriod and Timestamp from
 * modules that are loaded before this one.
 */
import { enumeration, message } from "../message";
import { MonitoringPeriod } from "../schedules";
import { Timestamp } from "../shared-types";

export const ContactSensor = message("schemas.Node_feature_contact_sensor_v1", { isOpen: [1, "bool"] });

export const Motion = message("schemas.Node_feature_motion_v1", { inMotion: [1, "bool"] });

export const MotionHysteresis = message("schemas.Node_feature_motion_hysteresis_v1", {
  inMotionHysteresis: [1, "bool"],
  motionWindowDuration: [2, "int32"],
});

export const SensorLed = message("schemas.Node_feature_sensor_led_v1", { enabled: [1, "bool"] });

export const TamperDevice = message("schemas.Node_feature_tamper_device_v1", {
  tampered: [1, "bool"],
  tamperStart: [2, Timestamp],
});

export const TemperatureSensor = message("schemas.Node_feature_temperature_sensor_v1", {
  temperature: [1, "double"],
  calibrationValue: [2, "double"],
});

export const HumiditySensor = message("schemas.Node_feature_humidity_sensor_v1", {
  relativeHumidity: [1, "double"],
});

/**
 * Position is meaning here: NONE is 0 and HIGH_LEAK_FIXED is 8. A name put anywhere but at the end
 * would shift the numbers after it and change how received values read.
 */
const IsLeaking = enumeration(
  "NONE",
  "LOW",
  "HIGH",
  "LEAK_FIXED",
  "USER_INTENDED_USAGE",
  "USER_OVERRIDE_LOW",
  "USER_OVERRIDE_HIGH",
  "LOW_LEAK_FIXED",
  "HIGH_LEAK_FIXED",
);
/**
 * The third argument makes the enumeration reachable as LiquidLeakDetector.IsLeaking, since the
 * constant itself isn't exported.
 */
export const LiquidLeakDetector = message(
  "schemas.Node_feature_liquid_leak_detector_v1",
  {
    isLeaking: [1, IsLeaking],
    leakDetectionAlgorithm: [2, "string"],
    calibratedAt: [3, "string"],
    intendedUsageAt: [4, "string"],
    leakTimestamp: [5, "string"],
    userFixedAt: [6, "string"],
    userOverrideHighAt: [7, "string"],
    userOverrideLowAt: [8, "string"],
    userFixedLowAt: [9, "string"],
    userFixedHighAt: [10, "string"],
  },
  { IsLeaking },
);

export const LiquidLeakDetectorConfiguration = message(
  "schemas.Node_feature_liquid_leak_detector_configuration_v1",
  { minimumLeakDuration: [1, "int32"], lowLeakSuppressionDuration: [2, "int32"] },
);

export const MonitorStatus = message("schemas.Node_feature_monitor_status_v1", {
  activityDetectedInCurrentWindow: [1, "bool"],
  timestamp: [2, Timestamp],
});

export const DailyMonitoringSchedule = message("schemas.Node_feature_daily_monitoring_schedule_v1", {
  schedule: [1, MonitoringPeriod, "list"],
});

export const AssistedLivingMonitoringConfiguration = message(
  "schemas.Node_feature_assisted_living_monitoring_configuration_v1",
  { duration: [1, "int32"] },
);
