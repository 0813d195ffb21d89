/*
 * Declares the messages for device schedules and for the times at which an alarm is armed,
 * disarmed or opened by a PIN. Weekly and hourly setpoints carry device actions, while a
 * ScheduleDay carries transitions that arm or disarm. The monitor trigger in rules.ts holds a list
 * of ScheduleDay, so a change to that message also changes rules.
 */
import { enumeration, message } from "./message";
import { DeviceAction, Timestamp } from "./shared-types";

const WeeklySetpoint = message("schemas.Configuration_device_schedule_weekly_setpoint_v1", {
  /** Monday is 1. */
  dayIndex: [1, "int32"],
  /** "HH:mm" */
  time: [2, "string"],
  actions: [3, DeviceAction, "list"],
});
/**
 * A maxNumSetpointsPerDay of 0 is dropped by values.ts on reading, so the app finds no such key,
 * while 4 stays 4.
 */
export const WeeklySchedule = message("schemas.Configuration_device_schedule_weekly_v1", {
  name: [1, "string"],
  setpointOverridden: [2, "bool"],
  maxNumSetpointsPerDay: [3, "double"],
  setpoints: [4, WeeklySetpoint, "list"],
});

/**
 * Has no fields, so whatever a sender puts in it is skipped by number on reading.
 */
export const HourlySchedule = message("schemas.Configuration_device_schedule_hourly_v1", {});
export const HourlySetpoint = message("schemas.Configuration_device_schedule_hourly_setpoint_v1", {
  secondsPastHour: [1, "double"],
  actions: [2, DeviceAction, "list"],
});

export const Schedule = message("schemas.Configuration_device_schedule_v1", {
  name: [1, "string"],
  setpointOverridden: [2, "bool"],
});

// When a device is armed and disarmed.

const State = enumeration("ARM", "DISARM");
const ArmDisarmAction = message(
  "schemas.Configuration_device_action_arm_disarm",
  { state: [1, State] },
  { State },
);
const Transition = message("schemas.Configuration_device_schedule_day.Transition", {
  time: [1, "string"],
  offset: [2, "int32"],
  action: [3, ArmDisarmAction],
});
export const ScheduleDay = message(
  "schemas.Configuration_device_schedule_day",
  { dayIndex: [1, "int32"], transitions: [2, Transition, "list"] },
  { Transition },
);

export const MonitoringPeriod = message("schemas.Attribute_monitoring_period_v1", {
  armTime: [1, "string"],
  disarmTime: [2, "string"],
});

const DisarmPeriod = message("schemas.Configuration_security_disarm_period_v1", {
  /** Monday is 1. */
  dayIndex: [1, "int32"],
  /** "HH:mm" */
  time: [2, "string"],
  /** In minutes. */
  duration: [3, "int32"],
});
/** When a PIN opens the alarm. */
export const PinSchedule = message("schemas.Configuration_security_pin_schedule_v1", {
  startTimeStamp: [1, Timestamp],
  endTimeStamp: [2, Timestamp],
  useSchedule: [3, "bool"],
  disarmSchedule: [4, DisarmPeriod, "list"],
});
