import { findById } from "../lookups";
import { lastReport } from "../nodes-adapter";
import { linksReaders } from "../readers";
import type { Node } from "../types";
import { formatAlarmEvent } from "./alarm-event";
import {
  activityReaders,
  configurationReaders as configuration,
  modeReaders,
  pinScheduleReaders,
} from "./alarm-readers";
import { SECURITY_MODES, SECURITY_SYSTEM_STATE, type SecurityState } from "./security-state";

const { ARMING_GRACE, ALARMING_GRACE, ALARMING, INVALID } = SECURITY_SYSTEM_STATE;
const { home, away, asleep, sos } = modeReaders;
const SECOND = 1000;

/** Only the home decides whether it is armed. A mode that it was merely asked for doesn't count. */
export function readMode({ featureAttributes }: Node) {
  const reports = featureAttributes.flatMap((attribute) => lastReport(attribute) ?? []);
  const word = configuration.mode(reports);
  return {
    mode: Object.values(SECURITY_MODES).find((mode) => mode === word?.toLowerCase()),
    /** When it has last changed, by the home's clock. */
    since: configuration.modeTimestamp(reports) ?? 0,
    /** Whether another one is still expected of the home. */
    isAwaited: configuration.mode(featureAttributes) !== word,
    isAlarming: configuration.securitySystemState(reports) === ALARMING,
  };
}

function readReport({ featureAttributes }: Node): SecurityState["alarmReport"] {
  const events = activityReaders.events(featureAttributes) ?? [];
  return {
    start: activityReaders.startTime(featureAttributes) ?? 0,
    end: activityReaders.endTime(featureAttributes),
    events: events.map(formatAlarmEvent),
  };
}

/** The alarm of a home as its node holds it. Nothing while the home hasn't told a mode that the app knows. */
export function decode(node: Node, nodes: readonly Node[]): SecurityState | undefined {
  const { featureAttributes: attributes } = node;
  const securitySystemState = configuration.securitySystemState(attributes) ?? INVALID;
  const isGoingOff = securitySystemState === ALARMING || securitySystemState === ALARMING_GRACE;
  // An alarm that goes off has to show and be stopped, whatever its mode is called.
  const mode = readMode(node).mode ?? (isGoingOff ? SECURITY_MODES.away : undefined);
  if (!mode) return undefined;

  const filterMissingNodes = (ids: string[] = []) => ids.filter((id) => findById(id, nodes));
  const links = linksReaders.links(attributes) ?? [];
  const since = configuration.securitySystemStateTimestamp(attributes) ?? 0;
  const armingGracePeriod = configuration.armingGracePeriod(attributes) ?? 0;
  const alarmingGracePeriod = configuration.alarmingGracePeriod(attributes) ?? 0;
  const endOf = (grace: string, period: number) =>
    securitySystemState === grace ? since + period * SECOND : undefined;

  return {
    mode,
    securitySystemState,
    armingGracePeriod,
    alarmingGracePeriod,
    armingGraceEnd: endOf(ARMING_GRACE, armingGracePeriod),
    alarmingGraceEnd: endOf(ALARMING_GRACE, alarmingGracePeriod),
    devices: filterMissingNodes(links.map(({ boundNode }) => boundNode)),
    triggers: {
      home: filterMissingNodes(home.triggeringDevices(attributes)),
      away: filterMissingNodes(away.triggeringDevices(attributes)),
      asleep: filterMissingNodes(asleep.triggeringDevices(attributes)),
    },
    actions: {
      away: filterMissingNodes(away.alarmingDevices(attributes)),
      asleep: filterMissingNodes(asleep.alarmingDevices(attributes)),
      sos: filterMissingNodes(sos.alarmingDevices(attributes)),
    },
    monitoringCameras: {
      home: filterMissingNodes(home.monitoringCameras(attributes)),
      away: filterMissingNodes(away.monitoringCameras(attributes)),
      asleep: filterMissingNodes(asleep.monitoringCameras(attributes)),
    },
    alarmingGraceChirp: {
      away: away.alarmingGraceChirp(attributes),
      asleep: asleep.alarmingGraceChirp(attributes),
    },
    numberOfTriggersToAlarm: {
      away: away.numberOfTriggeredDevicesToStartAlarming(attributes),
      asleep: asleep.numberOfTriggeredDevicesToStartAlarming(attributes),
    },
    alarmReport: securitySystemState === ALARMING ? readReport(node) : undefined,
    modeValid: {
      home: home.isValid(attributes) ?? true,
      away: away.isValid(attributes) ?? true,
      asleep: asleep.isValid(attributes) ?? true,
    },
    pinSchedules: pinScheduleReaders.schedules(attributes) ?? {},
    enableMimicMode: away.enableMimicMode(attributes) ?? false,
    alexaGuardTriggeringEvents: {
      away: away.alexaGuardTriggeringEvents(attributes),
      asleep: asleep.alexaGuardTriggeringEvents(attributes),
    },
    enableAlarmingGraceLightFlashing: configuration.enableAlarmingGraceLightFlashing(attributes) ?? false,
    securityCycleId: configuration.securityCycleId(attributes),
  };
}

/** The lists of each mode without what doesn't belong to the alarm any more. */
export function keepMembers(state: SecurityState): SecurityState {
  const keep = <Lists extends Record<string, string[]>>(lists: Lists): Lists =>
    Object.fromEntries(
      Object.entries(lists).map(([mode, ids]) => [mode, ids.filter((id) => state.devices.includes(id))]),
    ) as Lists;
  return {
    ...state,
    triggers: keep(state.triggers),
    actions: keep(state.actions),
    monitoringCameras: keep(state.monitoringCameras),
  };
}
