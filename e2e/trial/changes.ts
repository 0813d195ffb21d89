import { configurationReaders, modeReaders } from "@/nodes/alarm/alarm-readers";
import { type HotWaterMode, hotWaterModeOf } from "@/nodes/heating/hot-water";
import { childLockReaders } from "@/nodes/heating/trv-attributes";
import { lightReaders } from "@/nodes/lights/attributes";
import { heatingThermostatReaders, onOffReaders, standbyReaders } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { listDays } from "@/nodes/weekly";

/** What a user does in a trial. */
export type Change =
  | { kind: "target"; id: string; value: number }
  | { kind: "power"; id: string; value: "ON" | "OFF" }
  | { kind: "brightness"; id: string; value: number }
  /** All events of one day get the same target. */
  | { kind: "day"; id: string; day: (typeof listDays)[number]; value: number }
  /** Whether a sensor sets the alarm off while everybody is away. */
  | { kind: "trigger"; id: string; sensor: string; value: boolean }
  | { kind: "alarm"; id: string; value: "home" | "away" | "asleep" }
  | { kind: "camera"; id: string; value: "ARMED" | "PRIVACY" }
  /** Whether a valve's own buttons are locked. */
  | { kind: "valve"; id: string; value: boolean }
  | { kind: "hot water"; id: string; value: HotWaterMode }
  /** The temperature of a holiday that is still to come. All receivers keep it; this is the first of them. */
  | { kind: "holiday"; id: string; value: number }
  | { kind: "automation"; id: string; value: boolean }
  /** Whether a charge waits to be approved. */
  | { kind: "charger"; id: string; value: boolean }
  | { kind: "setting"; id: string; value: number }
  /** Where something lies on the dashboard. */
  | { kind: "tile"; id: string; value: string };

/** Names what is changed: two changes with the same name concern the same thing. */
export const nameOf = (change: Change) =>
  [change.kind, change.id, "day" in change && change.day, "sensor" in change && change.sensor]
    .filter(Boolean)
    .join(" ");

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
]);

/** A switch is asked for what it doesn't hold yet, and so is a tile that goes between two places. */
export const turnSwitch = (change: Change, held: unknown): Change =>
  change.kind !== "hot water" && OTHERS.has(change.value) && OTHERS.has(held)
    ? ({ ...change, value: OTHERS.get(held) } as Change)
    : change;

/** What a node holds of that which is changed; nothing of what other services keep. */
export function readValue(change: Change, node?: Node): unknown {
  const attributes = node?.featureAttributes;
  switch (change.kind) {
    case "target":
      return heatingThermostatReaders.targetHeatTemperature(attributes);
    case "power":
      return onOffReaders.mode(attributes);
    case "brightness":
      return lightReaders.brightness(attributes);
    case "day": {
      const dayIndex = listDays.indexOf(change.day) + 1;
      const { setpoints = [] } = heatingThermostatReaders.heatSchedule(attributes) ?? {};
      const ofDay = setpoints.filter((setpoint) => setpoint.dayIndex === dayIndex);
      const targets = ofDay.map(({ actions }) => heatingThermostatReaders.targetHeatTemperature(actions));
      return targets.every((target) => target === targets[0]) ? targets[0] : targets.join();
    }
    case "trigger":
      return modeReaders.away.triggeringDevices(attributes)?.includes(change.sensor) ?? false;
    case "alarm":
      return configurationReaders.mode(attributes)?.toLowerCase();
    case "valve":
      return childLockReaders.childLockActive(attributes);
    case "hot water":
      return hotWaterModeOf(attributes);
    case "holiday":
      return standbyReaders.enabled(attributes) && standbyReaders.schedule(attributes)?.temperature;
  }
}
