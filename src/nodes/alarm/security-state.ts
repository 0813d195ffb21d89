import type { AlarmEvent } from "./alarm-event";

/** What the alarm watches over. The hub writes the same words in upper case. */
export const SECURITY_MODES = {
  home: "home",
  away: "away",
  sleep: "asleep",
  sos: "sos",
  /** Nothing raises the alarm. */
  unarmed: "unarmed",
} as const;
export type SecurityMode = (typeof SECURITY_MODES)[keyof typeof SECURITY_MODES];

export const SECURITY_SYSTEM_STATE = {
  /** The household has a moment to leave. */
  ARMING_GRACE: "ARMING_GRACE",
  ARMED: "ARMED",
  /** Something was triggered, and the household has a moment to disarm. */
  ALARMING_GRACE: "ALARMING_GRACE",
  ALARMING: "ALARMING",
  INVALID: "INVALID",
} as const;
export type SecuritySystemState = keyof typeof SECURITY_SYSTEM_STATE;

/** How notifications name an alarm. */
export const SECURITY_NOTIFICATION_TYPE = {
  alarming: "alarming",
  alarmingMotion: "alarmingMotion",
  alarmingSOS: "alarmingSOS",
} as const;

/** What a voice assistant hears. */
export const alexaGuardEvents = { GLASS_BREAK: "GLASS_BREAK", SMOKE_CO_ALARM: "SMOKE_CO_ALARM" } as const;
export type AlexaGuardEvent = keyof typeof alexaGuardEvents;

export type GraceChirp = "OFF" | "ON_GRACE_START";

export interface AlarmReport {
  /** In milliseconds. */
  start: number;
  /** Missing while the alarm goes on. */
  end?: number;
  events: AlarmEvent[];
}

/** When somebody's PIN disarms the alarm. */
export interface PinSchedule {
  startTimeStamp?: string | number;
  endTimeStamp?: string | number;
  useSchedule: boolean;
  /** Monday is 1; the duration is in minutes. */
  disarmSchedule: { dayIndex: number; time: string; duration: number }[];
}

/** The alarm of a home. Lists hold node ids. */
export interface SecurityState {
  mode: SecurityMode;
  securitySystemState: SecuritySystemState;
  /** In seconds. */
  armingGracePeriod: number;
  alarmingGracePeriod: number;
  /** In milliseconds, and only while that grace runs. */
  armingGraceEnd?: number;
  alarmingGraceEnd?: number;
  /** All that belong to the alarm. */
  devices: string[];
  triggers: Record<"home" | "away" | "asleep", string[]>;
  actions: Record<"away" | "asleep" | "sos", string[]>;
  monitoringCameras: Record<"home" | "away" | "asleep", string[]>;
  alarmingGraceChirp: { away?: GraceChirp; asleep?: GraceChirp };
  numberOfTriggersToAlarm: { away?: number; asleep?: number };
  alarmReport?: AlarmReport;
  /** Whether the alarm can work in a mode. */
  modeValid: Record<"home" | "away" | "asleep", boolean>;
  /** By the person's user id. */
  pinSchedules: Record<string, PinSchedule>;
  /** Whether the empty home looks lived in. */
  enableMimicMode: boolean;
  alexaGuardTriggeringEvents: { away?: AlexaGuardEvent[]; asleep?: AlexaGuardEvent[] };
  /** Whether lights flash while the household has its moment to disarm. */
  enableAlarmingGraceLightFlashing: boolean;
  /** Names the running alarm, else the last one. */
  securityCycleId?: string;
}

/** How many devices have to notice something before the alarm goes off, with the two-step trigger and without it. */
export const TWO_TRIGGER_ON_VALUE = 2;
export const TWO_TRIGGER_OFF_VALUE = 1;

/** Whether the alarm goes off when somebody comes in, or will in a moment. In a mode that it can't work in, it won't. */
export const isArmed = ({ mode, modeValid, securitySystemState }: SecurityState) =>
  (mode === SECURITY_MODES.away || mode === SECURITY_MODES.sleep) &&
  modeValid[mode] &&
  securitySystemState !== SECURITY_SYSTEM_STATE.INVALID;
