/*
 * Plays short stories on a fresh simulated home and checks which attributes a device ends up with.
 * Each row of the table names a device, its steps and the expected attributes; a step moves a
 * halted clock, lets the home live, and may then change that device or another one. Before the
 * steps, the downstairs zone gets a small week on which the zone rows build. While a row runs,
 * changed attributes also pass through toChangeEvent, and a second test does the same for the
 * values with which a home starts.
 */
import { expect, it } from "vitest";
import type { FeatureAttribute } from "@/nodes/types";
import { type Attributes, attributesOf } from "../attributes";
import { toChangeEvent } from "../hub-messages";
import { SimulatedHome } from "../simulated-home";
import { heatingDevices } from "./devices";
import { toActions } from "./week";
import { connectZones } from "./zones";

/**
 * Keys join a feature and its attribute with a dot, the form in which home.change takes values and
 * attributesOf gives them back.
 */
const MODE = "heating_thermostat_v1.operatingMode";
const OVERRIDE = "heating_thermostat_v1.temporaryOperatingModeOverride";
const TARGET = "heating_thermostat_v1.targetHeatTemperature";
const WEEK = "heating_thermostat_v1.heatSchedule";
const STATE = "heating_thermostat_v1.operatingState";
const REASON = "heating_thermostat_v1.operatingStateReason";
/**
 * Holds ids of valves, not of their control: the rows set target and room on kitchen-valve-control
 * and expect kitchen-valve here.
 */
const COLD_VALVES = "boilermodule_interlock_v1.callingForHeatUUIDs";
const HEAT_ON_DEMAND = "boilermodule_interlock_v1.enableControlState";
const READY_BY = "heating_temperature_control_v1.optimumStartEnabled";
/**
 * Shared by zones, valve controls and hot water, so one key switches whichever of them a step
 * addresses.
 */
const POWER = "on_off_device_v1.mode";
const ROOM = "temperature_sensor_v1.temperature";
/**
 * The outcome of power, mode and override: the rows expect it but never set it.
 */
const WATER = "water_heater_v1.isOn";
const WATER_MODE = "water_heater_v1.operatingMode";
const WATER_OVERRIDE = "water_heater_v1.temporaryOperatingModeOverride";
const CALIBRATION = "trv_calibration_v1.status";

/**
 * dayIndex 1 has to be the weekday of the date in moveTo, a Monday, or the events wouldn't fall on
 * the day that is played.
 */
const event = (time: string, target: number) => ({
  dayIndex: 1,
  time,
  actions: toActions({ [TARGET]: target }),
});
/**
 * With only two events a week, the one at 10:00 holds until the next Monday at 08:00. That is why
 * the zone is expected at 16 at 07:59.
 */
const week = { setpointOverridden: false, setpoints: [event("08:00", 21), event("10:00", 16)] };
/**
 * Lasts 1800 seconds, so a boost given at 08:30 still runs at 08:59 and is over at 09:00. It
 * switches the power on as well, which is why one row starts from OFF and expects OFF again at
 * 09:01.
 */
const boost = {
  [OVERRIDE]: "TRANSIENT",
  [POWER]: "ON",
  [TARGET]: 25,
  "transient_mode_v1.duration": 1800,
};
/**
 * Has no target, as hot water is only on or off. Given at 05:01, it is over at 05:31.
 */
const waterBoost = { [WATER_OVERRIDE]: "TRANSIENT", [POWER]: "ON", "transient_mode_v1.duration": 1800 };
/**
 * Uses the same offset as moveTo, so steps can meet its exact edges: the rows expect STANDBY from
 * 09:00 and NONE at 12:00. The temperature is text here, yet the rows expect the number 12 as
 * target.
 */
const holiday = {
  "standby_v1.isEnabled": true,
  "standby_v1.schedule": {
    startDateTime: "2024-07-01T09:00:00+01:00",
    endDateTime: "2024-07-01T12:00:00+01:00",
    temperature: "12",
  },
};

/**
 * Drops the result, so a value fails the test only when toChangeEvent throws.
 */
const expectReportable = (attribute: FeatureAttribute) => void toChangeEvent(attribute);

/** What is done at which time of a Monday in London, in summer. */
type Step = [time: string, given?: Attributes, to?: string];

const ZONE = "downstairs-heating";
/**
 * Zone rows give a holiday to the receiver, not to the zone itself, and expect the zone to follow.
 */
const RECEIVER = "downstairs-receiver";
const CONTROL = "kitchen-valve-control";

// Rows are independent, as each gets its own home. The expected attributes are a subset, but lists
// in them must match in full, so an empty COLD_VALVES means that no valve is left. Hot water keeps
// the week it was made with, on from 06:30 to 22:00: an advance at 05:01 brings that on-time
// forward, still holds at 21:59 and is gone at 22:00.
it.each<[id: string, does: string, steps: Step[], expected: Attributes]>([
  [ZONE, "keeps the last event until the next one", [["07:59"]], { [TARGET]: 16 }],
  [ZONE, "follows its week", [["07:59"], ["08:00"]], { [TARGET]: 21, [STATE]: "HEAT", [REASON]: "SCHEDULE" }],
  [
    ZONE,
    "heats ahead of the next event",
    [["07:00", { [READY_BY]: true, [ROOM]: 16 }], ["07:20"]],
    { [TARGET]: 16, [STATE]: "HEAT", [REASON]: "OPTIMUM_START" },
  ],
  [ZONE, "keeps a target set by hand", [["08:30", { [TARGET]: 23 }], ["09:59"]], { [TARGET]: 23 }],
  [ZONE, "drops it at the next event", [["08:30", { [TARGET]: 23 }], ["10:00"]], { [TARGET]: 16 }],
  [
    ZONE,
    "returns to its week",
    [
      ["08:30", { [MODE]: "MANUAL", [TARGET]: 23 }],
      ["08:40", { [MODE]: "SCHEDULE" }],
    ],
    { [TARGET]: 21 },
  ],
  [
    ZONE,
    "follows a new week at once",
    [
      ["08:30", { [TARGET]: 23 }],
      ["08:40", { [TARGET]: 21, [WEEK]: { ...week, setpointOverridden: true } }],
    ],
    { [WEEK]: { setpointOverridden: false } },
  ],
  [
    ZONE,
    "boosts",
    [["08:30", boost], ["08:59"]],
    { [OVERRIDE]: "TRANSIENT", [TARGET]: 25, [REASON]: "BOOST" },
  ],
  [ZONE, "ends a boost by itself", [["08:30", boost], ["09:00"]], { [OVERRIDE]: "NONE", [TARGET]: 21 }],
  [
    ZONE,
    "is off again after a boost",
    [["08:30", { [POWER]: "OFF" }], ["08:31", boost], ["09:01"]],
    { [POWER]: "OFF" },
  ],
  [
    ZONE,
    "lets a boost be ended",
    [
      ["08:30", boost],
      ["08:31", { [OVERRIDE]: "NONE" }],
    ],
    { [TARGET]: 21 },
  ],
  [ZONE, "warms the room up to the target", [["08:00"], ["09:59"]], { [ROOM]: 21, [STATE]: "OFF" }],
  [
    ZONE,
    "cools down to the frost protection",
    [["08:00", { [POWER]: "OFF" }], ["12:00"]],
    { [ROOM]: 7, [STATE]: "OFF" },
  ],
  [
    ZONE,
    "rests during a holiday, whatever it is told",
    [["08:00", holiday, RECEIVER], ["09:00"], ["10:00", boost]],
    { [OVERRIDE]: "STANDBY", [TARGET]: 12 },
  ],
  [
    ZONE,
    "returns from a holiday to what was before",
    [["08:00", { [MODE]: "MANUAL", [TARGET]: 18.5 }], ["08:10", holiday, RECEIVER], ["09:00"], ["12:00"]],
    { [OVERRIDE]: "NONE", [MODE]: "MANUAL", [TARGET]: 18.5 },
  ],
  [
    ZONE,
    "heats for a valve that is too cold, up to the limit",
    [["08:00", { [TARGET]: 32, [ROOM]: 10 }, CONTROL], ["09:59"], ["10:00", { [ROOM]: 16 }]],
    { [COLD_VALVES]: ["kitchen-valve"], [STATE]: "HEAT", [REASON]: "BM_INTERLOCK", [TARGET]: 16 },
  ],
  [
    ZONE,
    "doesn't while heat on demand is off",
    [
      ["08:00", { [TARGET]: 32, [ROOM]: 10 }, CONTROL],
      ["10:00", { [ROOM]: 16, [HEAT_ON_DEMAND]: "DISABLED_TEMPORARILY" }],
    ],
    { [COLD_VALVES]: ["kitchen-valve"], [STATE]: "OFF" },
  ],
  [
    ZONE,
    "forgets a valve that is bound to no zone any more",
    [
      ["08:00", { [TARGET]: 32, [ROOM]: 10 }, CONTROL],
      ["08:01", { "links_v1.links": [{ bindingGroupId: "trvs", boundNode: "kitchen-valve" }] }, CONTROL],
    ],
    { [COLD_VALVES]: [] },
  ],
  ["hot-water", "follows its week", [["05:00", { [WATER_MODE]: "SCHEDULE" }], ["06:30"]], { [WATER]: true }],
  ["hot-water", "is off between", [["05:00"], ["05:01", { [WATER_MODE]: "SCHEDULE" }]], { [WATER]: false }],
  [
    "hot-water",
    "advances to the next event until that ends",
    [["05:00", { [WATER_MODE]: "SCHEDULE" }], ["05:01", { [WATER_OVERRIDE]: "ADVANCE" }], ["21:59"]],
    { [WATER]: true, [WATER_OVERRIDE]: "ADVANCE" },
  ],
  [
    "hot-water",
    "follows its week again after an advance",
    [["05:00", { [WATER_MODE]: "SCHEDULE" }], ["05:01", { [WATER_OVERRIDE]: "ADVANCE" }], ["22:00"]],
    { [WATER]: false, [WATER_OVERRIDE]: "NONE", [WATER_MODE]: "SCHEDULE" },
  ],
  [
    "hot-water",
    "boosts",
    [
      ["05:00", { [POWER]: "OFF" }],
      ["05:01", waterBoost],
    ],
    { [WATER]: true },
  ],
  [
    "hot-water",
    "is off again after a boost",
    [["05:00", { [POWER]: "OFF" }], ["05:01", waterBoost], ["05:31"]],
    { [WATER]: false, [WATER_OVERRIDE]: "NONE", [POWER]: "OFF" },
  ],
  ["hot-water", "rests during a holiday", [["08:00", holiday, RECEIVER], ["09:00"]], { [WATER]: false }],
  [CONTROL, "ends a boost by itself", [["08:30", boost], ["09:00"]], { [OVERRIDE]: "NONE", [TARGET]: 18 }],
  [
    "study-valve-control",
    "keeps holidays of its own without a zone",
    [["08:00", holiday], ["09:00"]],
    { [OVERRIDE]: "STANDBY", [TARGET]: 12 },
  ],
  [
    "kitchen-valve",
    "calibrates on the order of the controller",
    [
      [
        "08:00",
        {
          "trv_calibration_controller_v1.trvsToCalibrate": ["kitchen-valve"],
          "trv_calibration_controller_v1.command": "START_CALIBRATION",
        },
        "elm-road-hub-valve-calibration",
      ],
      ["08:01"],
    ],
    { [CALIBRATION]: "CALIBRATING" },
  ],
  [
    "kitchen-valve",
    "is calibrated",
    [["08:00", { [CALIBRATION]: "CALIBRATING" }], ["08:02"]],
    { [CALIBRATION]: "CALIBRATED" },
  ],
  ...(
    [
      ["it can't be reached", { "physical_device_v1.presence": "ABSENT" }, "kitchen-valve"],
      ["its battery is low", { "battery_device_v1.batteryLevel": 20 }, "kitchen-valve"],
      ["it is off", { [POWER]: "OFF" }, CONTROL],
      ["its zone is off", { [POWER]: "OFF" }, ZONE],
    ] as const
  ).map(([why, given, to]): [string, string, Step[], Attributes] => [
    "kitchen-valve",
    `can't calibrate while ${why}`,
    [["08:00", { [CALIBRATION]: "CALIBRATING" }], ["08:01", given, to], ["08:02"]],
    { [CALIBRATION]: "NOT_CALIBRATED", "trv_calibration_v1.failureReason": "FAILED" },
  ]),
  [
    "kitchen-valve",
    "stops calibrating",
    [
      ["08:00", { [CALIBRATION]: "CALIBRATING" }],
      ["08:01", { [CALIBRATION]: "CANCEL_CALIBRATION" }],
    ],
    { [CALIBRATION]: "NOT_CALIBRATED", "trv_calibration_v1.failureReason": "CANCELED" },
  ],
  [
    "kitchen-valve",
    "warns of its battery",
    [["08:00", { "battery_device_v1.batteryLevel": 20 }]],
    { "battery_device_v1.batteryState": "LOW" },
  ],
  [
    "spare-valve",
    "knows the control that it joins",
    [["08:00", { "links_v1.links": [{ bindingGroupId: "trvs", boundNode: "spare-valve" }] }, CONTROL]],
    { "links_v1.reverseLinks": [{ bindingGroupIds: ["trvs"], boundNode: CONTROL }] },
  ],
])("%s %s", (id, _, steps, expected) => {
  const home = new SimulatedHome();
  connectZones(home);
  // Each value must be one that the hub can report.
  home.graph.subscribe((event) => event.type === "changed" && event.attributes.forEach(expectReportable));
  // Throws with the id in the message, so a misspelt device in a row isn't taken for a missing
  // attribute.
  const find = (to: string) => {
    const node = home.graph.get(to);
    if (!node) throw new Error(`The home has no ${to}`);
    return node;
  };
  const moveTo = (time: string) => {
    // Speed 0 keeps the clock where it is put, so the duration of the test has no influence. The
    // written offset makes 08:00 mean London summer time on a machine in any time zone.
    home.clock.set({ now: Date.parse(`2024-07-01T${time}:00+01:00`), speed: 0 });
    // Steps that change nothing rely on this call alone to let the home act on the time that has
    // passed, such as by ending a boost.
    home.live();
  };
  // Earlier than the first step of any row, which is at 05:00, so the clock never runs backwards.
  moveTo("04:00");
  home.change(find(ZONE), { [WEEK]: week });
  for (const [time, given, to = id] of steps) {
    moveTo(time);
    // Comes after the home has lived up to this time, so the change counts from the step's own
    // time. What the last step changes has to show without another call of live.
    if (given) home.change(find(to), given);
  }
  expect(attributesOf(find(id))).toMatchObject(expected);
});

it("starts with values that the hub can report", () => {
  const { graph } = new SimulatedHome();
  // Takes only the ids from the list and reads the attributes from the graph, so the state of the
  // home is checked and not the definitions.
  const attributes = heatingDevices("elm-road-hub").flatMap(
    ({ id }) => graph.get(id)?.featureAttributes ?? [],
  );
  // Ids that the graph doesn't know add nothing, so without this line an empty list would pass.
  expect(attributes.length).toBeGreaterThan(0);
  attributes.forEach(expectReportable);
});
