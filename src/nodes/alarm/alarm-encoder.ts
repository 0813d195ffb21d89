import { encodersOf, mordellNodeUpdate } from "../encoders";
import * as features from "../features";
import type { FeatureUpdate, Node, NodeUpdate } from "../types";
import { pinScheduleReaders } from "./alarm-readers";
import type { PinSchedule, SecurityState } from "./security-state";

/** How each value of the alarm itself is written. */
const configuration = encodersOf(
  features.securityConfiguration,
  "mode",
  "securitySystemState",
  "armingGracePeriod",
  "alarmingGracePeriod",
  "numberOfTriggeredDevicesToStartAlarming",
  "enableAlarmingGraceLightFlashing",
);
const ofMode = [
  "triggeringDevices",
  "alarmingDevices",
  "monitoringCameras",
  "numberOfTriggeredDevicesToStartAlarming",
] as const;
const ofGrace = ["alarmingGraceChirp", "alexaGuardTriggeringEvents"] as const;

/** How each value of a mode is written. */
export const modeEncoders = {
  home: encodersOf(features.homeModeConfiguration, ...ofMode),
  away: encodersOf(features.awayModeConfiguration, ...ofMode, ...ofGrace, "enableMimicMode"),
  asleep: encodersOf(features.asleepModeConfiguration, ...ofMode, ...ofGrace),
  sos: encodersOf(features.sosModeConfiguration, "alarmingDevices"),
};
const { home, away, asleep, sos } = modeEncoders;

/** What can be changed about an alarm. What is left out stays as it is. */
export type SecurityChange = {
  [Field in
    | "mode"
    | "securitySystemState"
    | "armingGracePeriod"
    | "alarmingGracePeriod"
    | "enableMimicMode"
    | "enableAlarmingGraceLightFlashing"]?: SecurityState[Field];
} & {
  [Field in
    | "alarmingGraceChirp"
    | "numberOfTriggersToAlarm"
    | "triggers"
    | "actions"
    | "alexaGuardTriggeringEvents"]?: Partial<SecurityState[Field]>;
};

type Value = [value: unknown, write: (value: unknown) => FeatureUpdate];

/** An empty list clears what the mode holds. Neither an empty text nor 0 means anything here. */
const isGiven = ([value]: Value) => Boolean(value);

/** The change of the alarm's node; none when nothing is to be written. What one mode is given leaves the others alone. */
export function encode(change: SecurityChange, { id }: Pick<Node, "id">): NodeUpdate[] {
  const { alarmingGraceChirp, numberOfTriggersToAlarm, triggers, actions, alexaGuardTriggeringEvents } =
    change;
  const values: Value[] = [
    [change.mode?.toUpperCase(), configuration.mode],
    [change.securitySystemState, configuration.securitySystemState],
    [change.armingGracePeriod, configuration.armingGracePeriod],
    [change.alarmingGracePeriod, configuration.alarmingGracePeriod],
    [alarmingGraceChirp?.away, away.alarmingGraceChirp],
    [alarmingGraceChirp?.asleep, asleep.alarmingGraceChirp],
    [numberOfTriggersToAlarm?.away, away.numberOfTriggeredDevicesToStartAlarming],
    [numberOfTriggersToAlarm?.asleep, asleep.numberOfTriggeredDevicesToStartAlarming],
    [triggers?.home, home.triggeringDevices],
    [triggers?.away, away.triggeringDevices],
    [triggers?.asleep, asleep.triggeringDevices],
    [actions?.away, away.alarmingDevices],
    [actions?.asleep, asleep.alarmingDevices],
    [actions?.sos, sos.alarmingDevices],
    [change.enableMimicMode, away.enableMimicMode],
    [alexaGuardTriggeringEvents?.away, away.alexaGuardTriggeringEvents],
    [alexaGuardTriggeringEvents?.asleep, asleep.alexaGuardTriggeringEvents],
  ];
  const flashing = change.enableAlarmingGraceLightFlashing;
  const updates = values.filter(isGiven).map(([value, write]) => write(value));
  if (flashing !== undefined) updates.push(configuration.enableAlarmingGraceLightFlashing(flashing));
  return updates.length > 0 ? [mordellNodeUpdate(id, updates)] : [];
}

const encodeSchedules = encodersOf(features.pinSchedules, "schedules").schedules;

/** Lets a person's PIN disarm the alarm at other times. Those of the others stay. */
export function encodePINSchedules(userId: string, schedule: PinSchedule, node: Node): NodeUpdate[] {
  const held = pinScheduleReaders.schedules(node.featureAttributes);
  return [mordellNodeUpdate(node.id, [encodeSchedules({ ...held, [userId]: schedule })])];
}
