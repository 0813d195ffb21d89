import { DateTime } from "luxon";
import { expect, it, vi } from "vitest";
import { asAction, heatingThermostatEncoders } from "@/nodes/encoders";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import { encodeWeekly, weekOf } from "@/nodes/weekly";
import { dateTimeInterval, receiveNodesSuccess } from "@/state/hub/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { getProductsIsLoaded } from "@/state/products/selectors";
import { getHeatingStatus, getHeatingTarget } from "./readers";

const ZONE = "zone1-heating";
const { targetHeatTemperature } = heatingThermostatEncoders;

/** From 06:00 the day's number as target, from 22:00 the same and ten more. */
const week = encodeWeekly(
  weekOf((day) => [
    { start: 360, value: day + 10 },
    { start: 1320, value: day + 20 },
  ]),
  6,
  (target) => [asAction(targetHeatTemperature(target))],
);
const bySchedule = {
  "heating_thermostat_v1.operatingMode": "SCHEDULE",
  "heating_thermostat_v1.heatSchedule": week,
};

async function openZone(values: Record<string, unknown>, time = "2026-01-06T12:00") {
  const store = createTestStore();
  const nodes = testHome().map((node) => (node.id === ZONE ? withAttributes(node, reported(values)) : node));
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes }));
  const location = { country: "IT", latitude: 45.5, longitude: 9.2, timeZone: "Europe/Rome" };
  store.dispatch(receiveNodesSuccess({ homes: { homes: [{ id: "home", name: "Home", location }] } }));
  store.signIn();
  store.dispatch(dateTimeInterval(DateTime.fromISO(time, { zone: "Europe/Rome" }).toMillis()));
  await vi.waitUntil(() => getProductsIsLoaded(store.getState()));
  return store.getState();
}

it.each([
  ["a zone that heats", {}, 20, "HEATING"],
  ["a warm zone", { "heating_thermostat_v1.targetHeatTemperature": 19 }, 19, "HEATING_REACHED"],
  [
    "a zone that prepares",
    { "heating_thermostat_v1.operatingStateReason": "OPTIMUM_START" },
    20,
    "PREHEATING",
  ],
  ["a zone that is off", { "on_off_device_v1.mode": "OFF" }, 7, "OFF"],
  [
    "a zone that is off and heats for its valves",
    { "on_off_device_v1.mode": "OFF", "heating_thermostat_v1.operatingStateReason": "BM_INTERLOCK" },
    7,
    "HEATING",
  ],
  [
    "a zone held at frost protection",
    { "heating_thermostat_v1.targetHeatTemperature": 1, "frost_protect_v1.frostProtectTemperature": 8 },
    8,
    "FROST",
  ],
  ["a schedule", bySchedule, 12, "HEATING_REACHED"],
  [
    "a schedule without an event in force",
    { ...bySchedule, "heating_thermostat_v1.heatSchedule": { ...week, setpoints: [] } },
    20,
    "HEATING",
  ],
  [
    "a schedule that gives way to a target set by hand",
    { ...bySchedule, "heating_thermostat_v1.heatSchedule": { ...week, setpointOverridden: true } },
    20,
    "HEATING",
  ],
])("knows target and status of %s", async (_, values, target, status) => {
  const state = await openZone(values);
  expect(getHeatingTarget(state, ZONE)).toBe(target);
  expect(getHeatingStatus(state, ZONE)).toBe(status);
});

it.each([
  ["2026-01-06T05:59", 21],
  ["2026-01-06T06:00", 12],
  ["2026-01-06T23:30", 22],
  ["2026-01-05T00:10", 27],
])("follows the schedule by the home's clock at %s", async (time, target) => {
  expect(getHeatingTarget(await openZone(bySchedule, time), ZONE)).toBe(target);
});
