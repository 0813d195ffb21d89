import {
  flag,
  listOf,
  moment,
  record,
  type Shape,
  tableOf,
  text,
  time,
  wholeNumber,
  withDefault,
  word,
} from "@/api/shapes";
import * as features from "../features";
import { clockTime } from "../node-shapes";
import { readersOf, selectFeatureAttributeTimestamp } from "../readers";
import type { ActivityEvent } from "./alarm-event";
import type { AlexaGuardEvent, GraceChirp, PinSchedule, SecuritySystemState } from "./security-state";

const { securityConfiguration } = features;

export const configurationReaders = {
  ...readersOf(securityConfiguration, {
    mode: text,
    securitySystemState: word<SecuritySystemState>(),
    armingGracePeriod: wholeNumber,
    alarmingGracePeriod: wholeNumber,
    numberOfTriggeredDevicesToStartAlarming: wholeNumber,
    enableMimicMode: flag,
    securityCycleId: text,
    enableAlarmingGraceLightFlashing: flag,
  }),
  modeTimestamp: selectFeatureAttributeTimestamp(
    securityConfiguration.featureType,
    securityConfiguration.MODE,
  ),
  /** Since when the alarm is in its state. */
  securitySystemStateTimestamp: selectFeatureAttributeTimestamp(
    securityConfiguration.featureType,
    securityConfiguration.SECURITY_SYSTEM_STATE,
  ),
};

const nodeIds = listOf(text);
const ofMode = {
  triggeringDevices: nodeIds,
  alarmingDevices: nodeIds,
  monitoringCameras: nodeIds,
  numberOfTriggeredDevicesToStartAlarming: wholeNumber,
  isValid: flag,
};
const ofGrace = {
  alarmingGraceChirp: word<GraceChirp>(),
  alexaGuardTriggeringEvents: listOf(word<AlexaGuardEvent>()),
};

/** What the alarm does in each mode. */
export const modeReaders = {
  home: readersOf(features.homeModeConfiguration, ofMode),
  away: readersOf(features.awayModeConfiguration, { ...ofMode, ...ofGrace, enableMimicMode: flag }),
  asleep: readersOf(features.asleepModeConfiguration, { ...ofMode, ...ofGrace }),
  sos: readersOf(features.sosModeConfiguration, { alarmingDevices: nodeIds }),
};

const orEmpty = withDefault(text, "");
const activityEvent: Shape<ActivityEvent> = record(
  {
    deviceNodeID: orEmpty,
    deviceName: orEmpty,
    eventType: orEmpty,
    deviceNodeType: orEmpty,
    deviceNodeAddress: orEmpty,
  },
  { timestamp: moment },
);

export const activityEvents = listOf(activityEvent);

export const activityReaders = readersOf(features.alarmingActivity, {
  startTime: time,
  endTime: time,
  events: activityEvents,
});

const disarmPeriods = listOf(record({ dayIndex: wholeNumber, time: clockTime, duration: wholeNumber }));
const pinSchedule: Shape<PinSchedule> = record(
  { useSchedule: withDefault(flag, false), disarmSchedule: withDefault(disarmPeriods, []) },
  { startTimeStamp: moment, endTimeStamp: moment },
);

export const pinScheduleReaders = readersOf(features.pinSchedules, {
  schedules: tableOf(pinSchedule),
});
