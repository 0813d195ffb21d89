import { beforeEach, expect, it, vi } from "vitest";
import { now } from "@/phone/clock";
import { decode } from "../decoder";
import { encode } from "../encode";
import { findById } from "../lookups";
import { withAttributes } from "../nodes-adapter";
import { reported, testHome } from "../test-home";
import type { FeatureUpdate, Node, NodeUpdate, ProductItem } from "../types";
import { weekOf } from "../weekly";
import { heatingProfile } from "./heating";
import type { HeatingState } from "./heating-encoder";

const ZONE = "zone1-heating";
const MODE = "heating_thermostat_v1.operatingMode";
const OVERRIDE = "heating_thermostat_v1.temporaryOperatingModeOverride";
const TARGET = "heating_thermostat_v1.targetHeatTemperature";
const POWER = "on_off_device_v1.mode";
const WEEK = "heating_thermostat_v1.heatSchedule";

beforeEach(() => void vi.useFakeTimers());

const zoneWith = (values: Record<string, unknown>) =>
  testHome().map((node) => (node.id === ZONE ? withAttributes(node, reported(values)) : node));
const updatesOf = (items: NodeUpdate[]) =>
  items.flatMap((item) => (item.type === "NODE_UPDATE" ? item.payload.updates : []));
const byName = (updates: FeatureUpdate[]) =>
  Object.fromEntries(
    updates.map(({ featureName, attribute, value }) => [`${featureName}.${attribute}`, value]),
  );
const readBack = (nodes: Node[]) =>
  decode(heatingProfile, findById(ZONE, nodes) as Node, nodes) as ProductItem;

const warmNights = weekOf((day) => [{ start: 0, value: { target: 15 + day } }]);

it.each<[HeatingState, written: Record<string, unknown>, read?: object]>([
  [
    { mode: "MANUAL", target: 21.5 },
    { [OVERRIDE]: "NONE", [MODE]: "MANUAL", [POWER]: "ON", [TARGET]: 21.5 },
  ],
  [{ mode: "SCHEDULE" }, { [OVERRIDE]: "NONE", [MODE]: "SCHEDULE", [POWER]: "ON" }],
  [{ mode: "OFF" }, { [OVERRIDE]: "NONE", [POWER]: "OFF" }],
  [
    { mode: "BOOST", boost: 30, target: 22 },
    {
      [OVERRIDE]: "TRANSIENT",
      "transient_mode_v1.duration": 1800,
      "transient_mode_v1.isEnabled": true,
      [POWER]: "ON",
      [TARGET]: 22,
    },
    { mode: "BOOST", target: 22 },
  ],
  [{ mode: "BOOST", target: 23 }, { [TARGET]: 23 }, { target: 23 }],
  [{ boost: 0 }, { [OVERRIDE]: "NONE" }, { mode: "MANUAL" }],
  [{ frostProtection: 8 }, { "frost_protect_v1.frostProtectTemperature": 8 }],
  [{ optimumStart: false }, { "heating_temperature_control_v1.optimumStartEnabled": false }],
  [{ autoBoost: "PAUSED" }, { "boilermodule_interlock_v1.enableControlState": "DISABLED_TEMPORARILY" }],
  [{ autoBoostTarget: 19 }, { "autoboost_v1.autoBoostTargetHeatTemperature": 19 }],
  [{ failureStatus: "ACKNOWLEDGED" }, { "failure_alert_v1.failureStatus": "ACKNOWLEDGED" }],
  [{ name: "Attic" }, { "device_management_v1.deviceName": "Attic" }],
  [{ reset: true }, { "reset_v1.reset": true }, {}],
  [{}, {}],
])("writes %o so that it reads back", (state, written, read = state) => {
  const updates = byName(updatesOf(encode(ZONE, "heating", state, testHome())));
  expect(updates).toEqual(written);
  expect(readBack(zoneWith(updates)).state).toMatchObject(read);
});

it("changes only the given parts of the week that a zone holds", () => {
  const held = { name: "Winter", setpointOverridden: false, maxNumSetpointsPerDay: 4, setpoints: [] };
  const nodes = zoneWith({ [WEEK]: held });
  const override = byName(updatesOf(encode(ZONE, "heating", { scheduleOverride: true }, nodes)));
  expect(override[WEEK]).toEqual({ ...held, setpointOverridden: true });
  expect(readBack(zoneWith(override)).props.scheduleOverride).toBe(true);

  const week = byName(updatesOf(encode(ZONE, "heating", { schedule: warmNights }, nodes)));
  expect(week[WEEK]).toMatchObject({ name: "Winter", setpointOverridden: false, maxNumSetpointsPerDay: 4 });
  expect(readBack(zoneWith(week)).state.schedule).toEqual(warmNights);

  expect(encode(ZONE, "heating", { scheduleOverride: true }, zoneWith({ [WEEK]: null }))).toEqual([]);
});

it("knows the end of a boost and what it returns to", () => {
  const previous = updatesOf(encode(ZONE, "heating", { mode: "SCHEDULE", target: 18 }, testHome()));
  const { props, state } = readBack(
    zoneWith({
      [OVERRIDE]: "TRANSIENT",
      [POWER]: "OFF",
      "heating_thermostat_v1.previousConfiguration": previous,
      "transient_mode_v1.endDatetime": new Date(now() + 90_000).toISOString(),
    }),
  );
  expect(state).toMatchObject({ mode: "BOOST", boostEnd: now() + 90_000 });
  expect(props.previous).toEqual({ mode: "SCHEDULE", target: 18 });
});
