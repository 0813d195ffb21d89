import { enumeration, message } from "./message";

export const Timestamp = message("google.protobuf.Timestamp", {
  seconds: [1, "int64"],
  nanos: [2, "int32"],
});

/** A wanted value of one attribute, as JSON. */
export const DeviceAction = message("schemas.Configuration_device_action_generic_v1", {
  actionType: [1, "string"],
  featureType: [2, "string"],
  attribute: [3, "string"],
  value: [4, "string"],
});

const WeeklySetpoint = message("schemas.Configuration_device_schedule_weekly_setpoint_v1", {
  dayIndex: [1, "int32"],
  time: [2, "string"],
  actions: [3, DeviceAction, "list"],
});

export const WeeklySchedule = message("schemas.Configuration_device_schedule_weekly_v1", {
  name: [1, "string"],
  setpointOverridden: [2, "bool"],
  maxNumSetpointsPerDay: [3, "double"],
  setpoints: [4, WeeklySetpoint, "list"],
});

export const Presence = enumeration("UNKNOWN", "PRESENT", "ABSENT");

export const ThermostatOperatingMode = enumeration("SCHEDULE", "MANUAL");

export const ThermostatOverride = enumeration("NONE", "TRANSIENT", "STANDBY", "EMERGENCY_HEAT", "ADVANCE");

export const UpgradeStatus = enumeration(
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
