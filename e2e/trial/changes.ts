import { modeReaders } from "@/nodes/alarm/alarm-readers";
import { lightReaders } from "@/nodes/lights/attributes";
import { heatingThermostatReaders, onOffReaders } from "@/nodes/readers";
import type { FeatureAttribute } from "@/nodes/types";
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
  | { kind: "setting"; id: string; value: number }
  /** Where something lies on the dashboard. */
  | { kind: "tile"; id: string; value: string };

/** Names what is changed: two changes with the same name concern the same thing. */
export const nameOf = (change: Change) =>
  [change.kind, change.id, "day" in change && change.day, "sensor" in change && change.sensor]
    .filter(Boolean)
    .join(" ");

/** What a node holds of that which is changed. */
export function readValue(change: Change, attributes: readonly FeatureAttribute[] | undefined): unknown {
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
  }
}
