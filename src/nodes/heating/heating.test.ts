/*
 * Sends wanted states through the encoders, lays what they write over a simulated home and decodes
 * that home to see whether it shows the same states. The usual path is encode, written, homeWith
 * and readBack, so encoders and decoders are held against each other as well as against fixed
 * attribute names. The home is built once and shared, and a changed one is a new array beside it.
 * Timers are faked before each test, which lets the boost test move the clock by hand.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { now } from "@/phone/clock";
import { toAttributes } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { encode } from "../encode";
import { createHomeDecoder } from "../home-decoder";
import { findById } from "../lookups";
import { optimisticallyUpdateNodeState, withAttributes } from "../nodes-adapter";
import { deviceRegistry, productRegistry } from "../registries";
import { reported } from "../test-home";
import type { Node, NodeChange, NodeUpdate } from "../types";
import { type PlatformWeek, weekOf } from "../weekly";
import type { heatingEncoders } from "./encoders";
import { encodeTrvCalibration, encodeTrvMembers } from "./trv-encoders";

type Encoders = typeof heatingEncoders;
type Values = Record<string, unknown>;

const ZONE = "downstairs-heating";
const RECEIVER = "downstairs-receiver";
const WATER = "hot-water";
const CONTROL = "kitchen-valve-control";
const VALVE = "kitchen-valve";

const MODE = "heating_thermostat_v1.operatingMode";
const OVERRIDE = "heating_thermostat_v1.temporaryOperatingModeOverride";
const TARGET = "heating_thermostat_v1.targetHeatTemperature";
const WEEK = "heating_thermostat_v1.heatSchedule";
const WATER_MODE = "water_heater_v1.operatingMode";
const WATER_OVERRIDE = "water_heater_v1.temporaryOperatingModeOverride";
const POWER = "on_off_device_v1.mode";
const NAME = "device_management_v1.deviceName";
const LINKS = "links_v1.links";
const ANGLE = "display_orientation_v1.viewingAngle";
const MOUNTING = "mounting_mode_v1.mountingDirection";
/**
 * A boost of 30 minutes as the node holds it: the duration is in seconds, so 30 × 60 = 1800.
 */
const BOOST = { "transient_mode_v1.duration": 1800, "transient_mode_v1.isEnabled": true };

beforeEach(() => void vi.useFakeTimers());

/**
 * Shared by the tests, so nothing here may change its nodes in place; homeWith swaps one node and
 * passes on the others as they are.
 */
const home = new SimulatedHome().graph.all("elm-road");
const homeWith = (id: string, values: Values) =>
  home.map((node) => (node.id === id ? withAttributes(node, reported(values)) : node));

/** What is written to each node, update by update. */
const written = (items: NodeUpdate[]): Values[] =>
  items.map(({ payload }) => toAttributes((payload as NodeChange).updates));

/**
 * One id can give several items, as "annexe-thermostat" is shown both as heating and as a
 * boilermodule. A search by id alone takes the first, and products come before devices.
 */
const itemsOf = (nodes: Node[]) =>
  [productRegistry, deviceRegistry].flatMap((registry) => createHomeDecoder(registry)(nodes));

function readBack(id: string, nodes: Node[]) {
  const item = itemsOf(nodes).find((other) => other.id === id);
  if (!item) throw new Error(`The home shows no ${id}`);
  return item;
}

/**
 * The mapped type makes one tuple for each encoder, and indexing it with the same keys turns them
 * into a union. A row's state is therefore checked against the encoder that its first element
 * names. Without a fifth element, the wanted state itself is what must read back.
 */
type Case = {
  [T in keyof Encoders]: [
    type: T,
    id: string,
    state: Parameters<Encoders[T]>[0]["state"],
    written: Values[],
    read?: object,
  ];
}[keyof Encoders];

// A boost of 0 writes just the override NONE, and the zone then reads as SCHEDULE, the operating
// mode it held all along. A BOOST without minutes writes no override: with a target only the
// target is sent, and hot water gets no update at all. One change can also need several updates,
// as the valve control's OFF with a child lock and a name gives three.
it.each<Case>([
  [
    "heating",
    ZONE,
    { mode: "MANUAL", target: 21.5 },
    [{ [OVERRIDE]: "NONE", [MODE]: "MANUAL", [POWER]: "ON", [TARGET]: 21.5 }],
  ],
  ["heating", ZONE, { mode: "SCHEDULE" }, [{ [OVERRIDE]: "NONE", [MODE]: "SCHEDULE", [POWER]: "ON" }]],
  ["heating", ZONE, { mode: "OFF" }, [{ [OVERRIDE]: "NONE", [POWER]: "OFF" }]],
  [
    "heating",
    ZONE,
    { mode: "BOOST", boost: 30, target: 22 },
    [{ [OVERRIDE]: "TRANSIENT", ...BOOST, [POWER]: "ON", [TARGET]: 22 }],
    { mode: "BOOST", target: 22 },
  ],
  ["heating", ZONE, { mode: "BOOST", target: 23 }, [{ [TARGET]: 23 }], { target: 23 }],
  ["heating", ZONE, { boost: 0 }, [{ [OVERRIDE]: "NONE" }], { mode: "SCHEDULE" }],
  ["heating", ZONE, { frostProtection: 8 }, [{ "frost_protect_v1.frostProtectTemperature": 8 }]],
  ["heating", ZONE, { optimumStart: true }, [{ "heating_temperature_control_v1.optimumStartEnabled": true }]],
  [
    "heating",
    ZONE,
    { autoBoost: "PAUSED" },
    [{ "boilermodule_interlock_v1.enableControlState": "DISABLED_TEMPORARILY" }],
  ],
  [
    "heating",
    ZONE,
    { autoBoost: true },
    [{ "boilermodule_interlock_v1.enableControlState": "ENABLED" }],
    { autoBoost: "ENABLED" },
  ],
  ["heating", ZONE, { autoBoostTarget: 19 }, [{ "autoboost_v1.autoBoostTargetHeatTemperature": 19 }]],
  [
    "heating",
    ZONE,
    { failureStatus: "ACKNOWLEDGED" },
    [{ "failure_alert_v1.failureStatus": "ACKNOWLEDGED" }],
  ],
  ["heating", ZONE, { name: "Attic" }, [{ [NAME]: "Attic" }]],
  ["heating", ZONE, { reset: true }, [{ "reset_v1.reset": true }], {}],
  ["heating", ZONE, {}, []],
  [
    "hotwater",
    WATER,
    { mode: "BOOST", boost: 30 },
    [{ [WATER_OVERRIDE]: "TRANSIENT", ...BOOST, [POWER]: "ON" }],
    { mode: "BOOST" },
  ],
  ["hotwater", WATER, { mode: "MANUAL" }, [{ [WATER_OVERRIDE]: "NONE", [WATER_MODE]: "ON", [POWER]: "ON" }]],
  [
    "hotwater",
    WATER,
    { mode: "SCHEDULE" },
    [{ [WATER_OVERRIDE]: "NONE", [WATER_MODE]: "SCHEDULE", [POWER]: "ON" }],
  ],
  [
    "hotwater",
    WATER,
    { mode: "OFF", name: "Tank" },
    [{ [WATER_OVERRIDE]: "NONE", [POWER]: "OFF", [NAME]: "Tank" }],
  ],
  ["hotwater", WATER, { boost: 0 }, [{ [WATER_OVERRIDE]: "NONE" }], { mode: "MANUAL" }],
  ["hotwater", WATER, { mode: "BOOST" }, [], {}],
  [
    "trvcontrol",
    CONTROL,
    { mode: "OFF", childLock: true, name: "Pantry" },
    [
      { [OVERRIDE]: "NONE", [POWER]: "OFF", [NAME]: "Pantry" },
      { "child_lock_v1.childLockActive": true },
      { [NAME]: "Pantry" },
    ],
  ],
  [
    "trvcontrol",
    CONTROL,
    { zone: "upstairs-receiver" },
    [
      {
        [LINKS]: [
          { bindingGroupId: "trvs", boundNode: VALVE },
          { bindingGroupId: "trvbm", boundNode: "upstairs-receiver" },
        ],
      },
    ],
    { zoneName: "Upstairs" },
  ],
  [
    "trvcontrol",
    CONTROL,
    { zone: "" },
    [{ [LINKS]: [{ bindingGroupId: "trvs", boundNode: VALVE }] }],
    { zoneName: "Kitchen" },
  ],
  [
    "trv",
    VALVE,
    { name: "Pantry", childLock: true, mountingModeActive: true, calibrationStatus: "CALIBRATING" },
    [
      { [NAME]: "Pantry" },
      {
        "child_lock_v1.childLockActive": true,
        "mounting_mode_v1.mountingModeActive": true,
        "trv_calibration_v1.status": "CALIBRATING",
      },
    ],
  ],
  [
    "trv",
    VALVE,
    { mountingMode: "VERTICAL" },
    [{ [ANGLE]: "ANGLE_180", [MOUNTING]: "VERTICAL" }],
    { mountingMode: "VERTICAL", viewingAngle: "ANGLE_180" },
  ],
  [
    "trv",
    VALVE,
    { viewingAngle: "ANGLE_0" },
    [{ [ANGLE]: "ANGLE_0", [MOUNTING]: "HORIZONTAL" }],
    { mountingMode: "HORIZONTAL", viewingAngle: "ANGLE_0" },
  ],
  ["boilermodule", RECEIVER, { zoneName: "Cellar" }, [{ [NAME]: "Cellar" }]],
  [
    "thermostatui",
    "downstairs-thermostat",
    { name: "Stairs", zoneName: "Cellar" },
    [{ [NAME]: "Stairs" }],
    { name: "Stairs" },
  ],
])("writes a %s, %s, as %o so that it reads back", (type, id, state, updates, read = state) => {
  const items = encode(id, type, state, home);
  // Compared in full: an extra attribute or update fails the row, and the updates must come in the
  // order given.
  expect(written(items)).toEqual(updates);
  // The row's updates are merged and all laid on the one node that is read, even where there are
  // several. The match is partial, so a read value of {} asks only that the item still exists.
  expect(readBack(id, homeWith(id, Object.assign({}, ...updates))).state).toMatchObject(read);
});

const nights = (value: (day: number) => object) => weekOf((day) => [{ start: 0, value: value(day) }]);
/**
 * No two days get the same target, 16 on day 1 and 22 on day 7, so days that change places would
 * show.
 */
const warmNights = nights((day) => ({ target: 15 + day }));
/**
 * Day 7 is ON and the others are OFF, so the status has to survive the way into on/off actions and
 * back.
 */
const wetSundays = nights((day) => ({ status: day === 7 ? "ON" : "OFF" }));

it("changes only the given parts of the week that a zone holds", () => {
  // The name, the limit and the override flag would be lost if a write held only the new part;
  // encodeWeek has to carry them over.
  const held: PlatformWeek = {
    name: "Winter",
    setpointOverridden: false,
    maxNumSetpointsPerDay: 4,
    setpoints: [],
  };
  const nodes = homeWith(ZONE, { [WEEK]: held });
  const [override = {}] = written(encode(ZONE, "heating", { scheduleOverride: true }, nodes));
  expect(override[WEEK]).toEqual({ ...held, setpointOverridden: true });
  expect(readBack(ZONE, homeWith(ZONE, override)).props.scheduleOverride).toBe(true);

  const [week = {}] = written(encode(ZONE, "heating", { schedule: warmNights }, nodes));
  // A partial match, because the empty setpoints give way to the new week while the other fields
  // stay.
  expect(week[WEEK]).toMatchObject({ name: "Winter", setpointOverridden: false, maxNumSetpointsPerDay: 4 });
  expect(readBack(ZONE, homeWith(ZONE, week)).state.schedule).toEqual(warmNights);

  // Without a held week there is nothing to override, so the flag alone gives no update.
  expect(encode(ZONE, "heating", { scheduleOverride: true }, homeWith(ZONE, { [WEEK]: null }))).toEqual([]);
});

it("keeps the week of hot water", () => {
  const [week = {}] = written(encode(WATER, "hotwater", { schedule: wetSundays }, home));
  expect(readBack(WATER, homeWith(WATER, week)).state.schedule).toEqual(wetSundays);
});

it("changes no part of a value that isn't known", () => {
  // With no attributes at all, expectKnown misses the device management feature that it takes as
  // the sign of known values.
  const cleared = home.map((node) => ({ ...node, featureAttributes: [] }));
  expect(() => encode(ZONE, "heating", { schedule: warmNights }, cleared)).toThrow("aren't known");
  expect(() => encode(CONTROL, "trvcontrol", { zone: "" }, cleared)).toThrow("aren't known");
  // A target is a whole value with nothing held beside it to lose, so it may be written blind.
  expect(encode(ZONE, "heating", { target: 20 }, cleared)).toHaveLength(1);
});

it.each([
  ["heating", ZONE, { mode: "SCHEDULE", target: 20 }],
  ["trvcontrol", CONTROL, { mode: "MANUAL", target: 18 }],
  ["hotwater", WATER, { mode: "MANUAL", status: "ON" }],
] as const)("foresees the end of a boost of %s %s and what it returns to", (type, id, before) => {
  const updates = encode(id, type, { mode: "BOOST", boost: 30 }, home).flatMap((item) =>
    item.type === "NODE_UPDATE" ? item.payload.updates : [],
  );
  const boosted = home.map((node) =>
    node.id === id ? optimisticallyUpdateNodeState(node, updates, "boost") : node,
  );
  // 90 seconds of the 1800 pass, which leaves 1710 seconds or 28.5 minutes: boost shows the whole
  // minutes, 28, while boostEnd keeps the exact moment.
  vi.advanceTimersByTime(90_000);
  const { props, state } = readBack(id, boosted);
  expect(state).toMatchObject({ mode: "BOOST", boost: 28, boostEnd: now() + 28.5 * 60_000 });
  // No platform answers here, so what to go back to must be noted by the optimistic update itself.
  expect(props.previous).toEqual(before);
});

/**
 * The expected items are partial: a field that isn't listed isn't checked. Arrays are compared
 * whole and in order, so a list of capabilities also says what must be missing, as in the annexe
 * boilermodule's INFORMATION and DELETE.
 */
const shownItems: [type: string, id: string, item: object][] = [
  [
    "heating",
    ZONE,
    {
      sortOrder: 1,
      props: {
        zone: RECEIVER,
        model: "ZDW2",
        modelVariant: "ZDW2b",
        version: "00105700",
        online: true,
        working: true,
        autoBoost: { active: false, status: "ENABLED", target: 22, duration: 1800, trvs: [] },
        holidayMode: { isEnabled: false, isActive: false },
        capabilities: ["INFORMATION", "HOLIDAY_MODE", "OPTIMUM_START"],
      },
    },
  ],
  ["heating", "annexe-thermostat", { props: { zone: "annexe-thermostat", model: "QPX5", temperature: 19 } }],
  [
    "hotwater",
    WATER,
    {
      sortOrder: 2,
      props: {
        zone: RECEIVER,
        working: true,
        pmz: "OK",
        capabilities: ["INFORMATION", "HOLIDAY_MODE", "BOOST"],
      },
      state: { status: "ON" },
    },
  ],
  [
    "trvcontrol",
    CONTROL,
    {
      isGroup: false,
      props: { zone: RECEIVER, trvs: [VALVE], autoBoost: { active: false, target: 22 }, online: true },
      state: { zoneName: "Downstairs", childLock: false },
    },
  ],
  [
    "trvcontrol",
    "bedroom-valve-control",
    {
      isGroup: true,
      props: {
        zone: "upstairs-receiver",
        consumers: ["bedroom-window-valve", "bedroom-door-valve"],
        capabilities: ["INFORMATION", "HOLIDAY_MODE"],
      },
    },
  ],
  [
    "trv",
    VALVE,
    {
      props: { capabilities: ["INFORMATION", "RENAME", "DELETE", "TRV_CALIBRATION"] },
      state: {
        control: CONTROL,
        zone: RECEIVER,
        zoneName: "Downstairs",
        calibrationStatus: "NOT_CALIBRATED",
      },
    },
  ],
  ["trv", "spare-valve", { props: { online: false }, state: { zoneName: "Spare valve" } }],
  [
    "boilermodule",
    RECEIVER,
    {
      props: { tui: "downstairs-thermostat", model: "ZDW2", channels: 2, heating: true, hotwater: true },
      state: { zoneName: "Downstairs" },
    },
  ],
  [
    "boilermodule",
    "annexe-thermostat",
    { props: { channels: 1, hotwater: false, capabilities: ["INFORMATION", "DELETE"] } },
  ],
  ["thermostatui", "upstairs-thermostat", { props: { model: "QPX3", zone: "upstairs-receiver" } }],
  ["mixergy", "hot-water-tank", { state: { charge: 65, targetChargeSource: "SCHEDULE" }, sortOrder: 2 }],
  ["heatpump", "heat-pump", { props: { model: "HP8" }, state: { name: "Heat pump" } }],
];
it.each(shownItems)("shows the %s %s", (type, id, item) => {
  // Type and id are both needed, since one id can be shown as several types.
  const items = itemsOf(home).filter((other) => other.type === type && other.id === id);
  expect(items[0]).toMatchObject(item);
});

// Giving a control its valves rewrites its links as one list. What isn't a valve of the home is
// left out: of "bedroom-door-valve", "kitchen-valve" and "front-door-sensor", the first two are
// linked. If nothing is left, as with the sensor and the unknown "gone", no update is made.
it.each<[control: string, change: Parameters<typeof encodeTrvMembers>[0], written: Values[]]>([
  [
    "bedroom-valve-control",
    { consumers: ["bedroom-door-valve", VALVE, "front-door-sensor"] },
    [
      {
        [LINKS]: [
          { bindingGroupId: "trvbm", boundNode: "upstairs-heating" },
          { bindingGroupId: "trvs", boundNode: "bedroom-door-valve" },
          { bindingGroupId: "trvs", boundNode: VALVE },
        ],
      },
    ],
  ],
  [CONTROL, { consumers: [VALVE] }, [{ [LINKS]: [{ bindingGroupId: "trvs", boundNode: VALVE }] }]],
  [CONTROL, { name: "Pantry" }, [{ [NAME]: "Pantry" }]],
  [CONTROL, { consumers: ["front-door-sensor", "gone"] }, []],
])("gives the %s what belongs to it: %o", (id, change, updates) => {
  const control = findById(id, home) as Node;
  expect(written(encodeTrvMembers(change, control, home))).toEqual(updates);
});

it("creates what calibrates valves when it is first needed", () => {
  const state = { command: "START_CALIBRATION", trvsToCalibrate: [VALVE] };
  // Called without a node, the encoder gives an order to create the controller, with its values
  // wrapped as targetValue inside the features.
  const [order] = encodeTrvCalibration({ state });
  expect(order).toMatchObject({
    type: "NODE_CREATE",
    payload: {
      features: {
        trv_calibration_controller_v1: {
          command: { targetValue: "START_CALIBRATION" },
          trvsToCalibrate: { targetValue: [VALVE] },
        },
      },
    },
  });
  // Addressed to a controller by its id, the same state gives a single update instead.
  expect(written(encode("elm-road-hub-valve-calibration", "trv_calibration", state, home))).toHaveLength(1);
  expect(encodeTrvCalibration({ state: {} })).toEqual([]);
});
