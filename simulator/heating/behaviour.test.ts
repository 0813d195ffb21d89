import { expect, it } from "vitest";
import { type Attributes, attributesOf } from "../attributes";
import { LocalHome } from "../simulated-home";
import { toActions } from "./behaviour";

const MODE = "heating_thermostat_v1.operatingMode";
const OVERRIDE = "heating_thermostat_v1.temporaryOperatingModeOverride";
const TARGET = "heating_thermostat_v1.targetHeatTemperature";
const WEEK = "heating_thermostat_v1.heatSchedule";
const STATE = "heating_thermostat_v1.operatingState";
const POWER = "on_off_device_v1.mode";
const ROOM = "temperature_sensor_v1.temperature";

const event = (time: string, target: number) => ({
  dayIndex: 1,
  time,
  actions: toActions({ [TARGET]: target }),
});
const week = { setpointOverridden: false, setpoints: [event("08:00", 21), event("10:00", 16)] };
const boost = {
  [OVERRIDE]: "TRANSIENT",
  [POWER]: "ON",
  [TARGET]: 25,
  "transient_mode_v1.duration": 1800,
};

/** What is done at which time of a Monday in London, in summer. */
type Step = [time: string, given?: Attributes];

it.each<[string, Step[], Attributes]>([
  ["keeps the last event until the next one", [["07:59"]], { [TARGET]: 16 }],
  ["follows its week", [["07:59"], ["08:00"]], { [TARGET]: 21, [STATE]: "HEAT" }],
  ["keeps a target set by hand", [["08:30", { [TARGET]: 23 }], ["09:59"]], { [TARGET]: 23 }],
  ["drops it at the next event", [["08:30", { [TARGET]: 23 }], ["10:00"]], { [TARGET]: 16 }],
  [
    "returns to its week",
    [
      ["08:30", { [MODE]: "MANUAL", [TARGET]: 23 }],
      ["08:40", { [MODE]: "SCHEDULE" }],
    ],
    { [TARGET]: 21 },
  ],
  [
    "follows a new week at once",
    [
      ["08:30", { [TARGET]: 23 }],
      ["08:40", { [TARGET]: 21, [WEEK]: { ...week, setpointOverridden: true } }],
    ],
    { [WEEK]: { setpointOverridden: false } },
  ],
  ["boosts", [["08:30", boost], ["08:59"]], { [OVERRIDE]: "TRANSIENT", [TARGET]: 25 }],
  ["ends a boost by itself", [["08:30", boost], ["09:00"]], { [OVERRIDE]: "NONE", [TARGET]: 21 }],
  [
    "is off again after a boost",
    [["08:30", { [POWER]: "OFF" }], ["08:31", boost], ["09:01"]],
    { [POWER]: "OFF" },
  ],
  [
    "lets a boost be ended",
    [
      ["08:30", boost],
      ["08:31", { [OVERRIDE]: "NONE" }],
    ],
    { [TARGET]: 21 },
  ],
  ["warms the room up to the target", [["08:00"], ["09:59"]], { [ROOM]: 21, [STATE]: "OFF" }],
  [
    "cools down to the frost protection",
    [["08:00", { [POWER]: "OFF" }], ["12:00"]],
    { [ROOM]: 7, [STATE]: "OFF" },
  ],
])("a heating zone %s", (_, steps, expected) => {
  const home = new LocalHome();
  const zone = home.graph.get("downstairs-heating");
  if (!zone) throw new Error("The home has no such zone");
  const moveTo = (time: string) => {
    home.clock.set({ now: Date.parse(`2024-07-01T${time}:00+01:00`), speed: 0 });
    home.live();
  };
  moveTo("07:00");
  home.change(zone, { [WEEK]: week });
  for (const [time, given] of steps) {
    moveTo(time);
    if (given) home.change(zone, given);
  }
  expect(attributesOf(zone)).toMatchObject(expected);
});
