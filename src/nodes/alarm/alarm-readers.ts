import * as features from "../features";
import {
  as,
  flag,
  listOf,
  readersOf,
  selectFeatureAttributeTimestamp,
  text,
  time,
  wholeNumber,
} from "../readers";
import type { ActivityEvent } from "./alarm-event";
import type { AlexaGuardEvent, GraceChirp, PinSchedule, SecuritySystemState } from "./security-state";

const { securityConfiguration } = features;

export const configurationReaders = {
  ...readersOf(securityConfiguration, {
    mode: text,
    securitySystemState: as<SecuritySystemState>(),
    armingGracePeriod: wholeNumber,
    alarmingGracePeriod: wholeNumber,
  }),
  /** Since when the alarm is in its state. */
  securitySystemStateTimestamp: selectFeatureAttributeTimestamp(
    securityConfiguration.featureType,
    securityConfiguration.SECURITY_SYSTEM_STATE,
  ),
};

const nodeIds = listOf<string>();
const ofMode = {
  triggeringDevices: nodeIds,
  alarmingDevices: nodeIds,
  monitoringCameras: nodeIds,
  numberOfTriggeredDevicesToStartAlarming: wholeNumber,
  isValid: flag,
};
const ofGrace = {
  alarmingGraceChirp: as<GraceChirp>(),
  alexaGuardTriggeringEvents: listOf<AlexaGuardEvent>(),
};

/** What the alarm does in each mode. */
export const modeReaders = {
  home: readersOf(features.homeModeConfiguration, ofMode),
  away: readersOf(features.awayModeConfiguration, { ...ofMode, ...ofGrace, enableMimicMode: flag }),
  asleep: readersOf(features.asleepModeConfiguration, { ...ofMode, ...ofGrace }),
  sos: readersOf(features.sosModeConfiguration, { alarmingDevices: nodeIds }),
};

export const activityReaders = readersOf(features.alarmingActivity, {
  startTime: time,
  endTime: time,
  events: listOf<ActivityEvent>(),
});

export const pinScheduleReaders = readersOf(features.pinSchedules, {
  schedules: as<Record<string, PinSchedule>>(),
});
