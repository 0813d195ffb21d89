import { configurationReaders, modeReaders } from "@/nodes/alarm/alarm-readers";
import { type HotWaterMode, hotWaterModeOf } from "@/nodes/heating/hot-water";
import { childLockReaders } from "@/nodes/heating/trv-attributes";
import { lightReaders } from "@/nodes/lights/attributes";
import { heatingThermostatReaders, onOffReaders, standbyReaders } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { listDays } from "@/nodes/weekly";

/** What a user changes of a device. Where several things are written as one, `part` names one of them. */
export type DeviceChange =
  | { kind: "target"; id: string; value: number | "OFF" }
  | { kind: "power"; id: string; value: "ON" | "OFF" }
  | { kind: "brightness"; id: string; value: number }
  /** All events of one day get the same target. */
  | { kind: "day"; id: string; part: (typeof listDays)[number]; value: number }
  /** Whether a sensor sets the alarm off while everybody is away. */
  | { kind: "trigger"; id: string; part: string; value: boolean }
  | { kind: "alarm"; id: string; value: "home" | "away" | "asleep" }
  /** Whether a valve's own buttons are locked. */
  | { kind: "valve"; id: string; value: boolean }
  | { kind: "hot water"; id: string; value: HotWaterMode }
  /** A holiday that is still to come: its temperature, or the day of the month on which it ends. */
  | { kind: "holiday"; id: string; part: "temperature" | "end"; value: number | typeof NO_HOLIDAY };

/** What a user changes at a service. */
export type ServiceChange =
  | { kind: "camera"; id: string; value: "ARMED" | "PRIVACY" }
  /** How the user hears of something. */
  | { kind: "alerts"; id: "alarm" | "heating" | "leak-sensor"; part: Channel; value: boolean }
  /** Whether the alarm tells a person in a mode. */
  | { kind: "told"; id: "away" | "asleep"; part: string; value: boolean }
  /** In pence. */
  | { kind: "gas tariff"; id: string; part: "rate" | "standingCharge"; value: number }
  /** Whether a charge waits to be approved. */
  | { kind: "charger"; id: string; value: boolean }
  /** When the car begins and ends to charge, in seconds after midnight. */
  | { kind: "charging"; id: string; part: "startSeconds" | "endSeconds"; value: number }
  /** The PIN of somebody with that name, who may be new. Without one they have no access any more. */
  | { kind: "guest"; id: string; value: string }
  /**
   * What somebody with that name is in the home. Guests and members turn into each other; a new member is invited. The PIN
   * is for who comes now.
   */
  | { kind: "person"; id: string; value: Role; pin: string }
  /** How many automations have that name. */
  | { kind: "new automation"; id: string; value: 1 }
  | { kind: "automation"; id: string; part: "enabled"; value: boolean }
  | { kind: "automation"; id: string; part: "name"; value: string }
  /** What one of its events does. */
  | { kind: "automation"; id: string; part: "brightness" | "sunset"; value: number }
  | { kind: "setting"; id: string; value: number }
  /** Where something lies on the dashboard. */
  | { kind: "tile"; id: string; value: string };

export type Change = DeviceChange | ServiceChange;
export type Channel = "push" | "email" | "sms";

export const NO_PIN = "none";
export const NO_HOLIDAY = "no holiday";
export type Role = "GUEST" | "FAMILY" | "PARTNER" | "nobody";

const OF_DEVICES: string[] = [
  "target",
  "power",
  "brightness",
  "day",
  "trigger",
  "alarm",
  "valve",
  "hot water",
  "holiday",
] satisfies DeviceChange["kind"][];
export const isOfDevice = (change: Change): change is DeviceChange => OF_DEVICES.includes(change.kind);

const partOf = (change: Change) => ("part" in change ? change.part : undefined);

/** Names what is changed: two changes with the same name concern the same thing. */
export const nameOf = (change: Change) => [change.kind, change.id, partOf(change)].filter(Boolean).join(" ");

/** What keeps the holidays of Elm Road, the first one to be asked first. */
export const HOLIDAY_KEEPERS = [
  "downstairs-receiver",
  "upstairs-receiver",
  "annexe-thermostat",
  "study-valve-control",
];

/** The same change at each device that has to take it. */
export const changesOfDevices = (change: Change): Change[] =>
  change.kind === "holiday" ? HOLIDAY_KEEPERS.map((id) => ({ ...change, id })) : [change];

/** Names what is written as one; nothing for what is written by itself. */
export function wholeOf(change: Change): string | undefined {
  if (change.kind === "target" || change.kind === "day") return `week of ${change.id}`;
  if (change.kind === "tile") return "dashboard";
  return partOf(change) && `${change.kind} ${change.id}`;
}

/** Whether that is what was wanted. Where the browser has sent a creation twice by itself, the user gets to see both. */
export const isHeld = (change: Change, value: unknown) =>
  change.kind === "new automation" ? Number(value) >= change.value : value === change.value;

const OTHERS = new Map<unknown, unknown>([
  ["ON", "OFF"],
  ["OFF", "ON"],
  ["ARMED", "PRIVACY"],
  ["PRIVACY", "ARMED"],
  ["0:0", "0:1"],
  ["0:1", "0:0"],
  ["1:2", "1:3"],
  ["1:3", "1:2"],
  [true, false],
  [false, true],
  [NO_HOLIDAY, 12],
]);

/** They are chosen by name, and "OFF" is one of several. */
const MODES: Change["kind"][] = ["hot water", "target"];

/** Whoever presses a switch wants what it doesn't show, and a tile goes back and forth between two places. */
export const turnSwitch = (change: Change, shown: unknown): Change =>
  !MODES.includes(change.kind) && OTHERS.has(change.value) && OTHERS.has(shown)
    ? ({ ...change, value: OTHERS.get(shown) } as Change)
    : change;

/** What a node holds of that which is changed. */
export function readNode(change: DeviceChange, node?: Node): unknown {
  const attributes = node?.featureAttributes;
  switch (change.kind) {
    case "target":
      if (onOffReaders.mode(attributes) === "OFF") return "OFF";
      return heatingThermostatReaders.targetHeatTemperature(attributes);
    case "power":
      return onOffReaders.mode(attributes);
    case "brightness":
      return lightReaders.brightness(attributes);
    case "day": {
      const dayIndex = listDays.indexOf(change.part) + 1;
      const { setpoints = [] } = heatingThermostatReaders.heatSchedule(attributes) ?? {};
      const ofDay = setpoints.filter((setpoint) => setpoint.dayIndex === dayIndex);
      const targets = ofDay.map(({ actions }) => heatingThermostatReaders.targetHeatTemperature(actions));
      return targets.every((target) => target === targets[0]) ? targets[0] : targets.join();
    }
    case "trigger":
      return modeReaders.away.triggeringDevices(attributes)?.includes(change.part) ?? false;
    case "alarm":
      return configurationReaders.mode(attributes)?.toLowerCase();
    case "valve":
      return childLockReaders.childLockActive(attributes);
    case "hot water":
      return hotWaterModeOf(attributes);
    case "holiday": {
      const holiday = standbyReaders.enabled(attributes) && standbyReaders.schedule(attributes);
      if (!holiday) return NO_HOLIDAY;
      return change.part === "end" ? Number(holiday.endDateTime.slice(8, 10)) : holiday.temperature;
    }
  }
}
