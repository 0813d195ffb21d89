import { expect, it } from "vitest";
import { asAction, heatingThermostatEncoders } from "@/nodes/encoders";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import { encodeWeekly, weekOf } from "@/nodes/weekly";
import { FROST_VALUE } from "@/state/heating-control/constants";
import { openTestHome } from "@/state/nodes/test-store";
import {
  getHolidayModeDisplayTemperature,
  getHolidayModeEnd,
  getIsActive,
  getIsHolidayModeEnabled,
  getIsHomeOutOfReach,
  getReturningHeatingSubtext,
  showZoneOfflineAlert,
} from "./selectors";

const ZONE = "zone1-heating";

const holidayUntil = (endDateTime: string, values = {}) => ({
  "standby_v1.isEnabled": true,
  "standby_v1.isActive": false,
  "standby_v1.schedule": { startDateTime: "2024-07-01T12:00:00+01:00", endDateTime, temperature: "12" },
  ...values,
});
/** On a Monday. */
const HOLIDAY = holidayUntil("2024-07-08T18:30:00+01:00");

async function openHome(values: Record<string, Record<string, unknown>>, zones = 2) {
  const nodes = testHome(zones).map((node) => withAttributes(node, reported(values[node.id] ?? {})));
  return (await openTestHome(nodes)).getState();
}

/** From 06:00 the day's number and ten more, from 22:00 twenty more. */
const week = encodeWeekly(
  weekOf((day) => [
    { start: 360, value: day + 10 },
    { start: 1320, value: day + 20 },
  ]),
  6,
  (target) => [asAction(heatingThermostatEncoders.targetHeatTemperature(target))],
);
const bySchedule = {
  "heating_thermostat_v1.operatingMode": "SCHEDULE",
  "heating_thermostat_v1.heatSchedule": week,
};
/** While something else holds, the zone keeps what it comes back to. */
const cameFrom = (values: Record<string, unknown>) => ({
  "heating_thermostat_v1.previousConfiguration": reported({ "on_off_device_v1.mode": "ON", ...values }),
});
const frugal = { ...HOLIDAY["standby_v1.schedule"], temperature: "7" };

it.each([
  { zone: "by hand", leaving: 12, returning: 20, mode: "Manual" },
  {
    zone: "off",
    heating: { "on_off_device_v1.mode": "OFF" },
    leaving: 12,
    returning: FROST_VALUE,
    mode: "Off",
  },
  { zone: "by its schedule", heating: bySchedule, leaving: 12, returning: 11, mode: "Schedule" },
  {
    zone: "by a schedule without events",
    heating: { ...bySchedule, "heating_thermostat_v1.heatSchedule": { ...week, setpoints: [] } },
    leaving: 12,
    returning: 20,
    mode: "Schedule",
  },
  {
    zone: "without the holiday",
    receiver: { "standby_v1.isEnabled": false },
    leaving: 20,
    returning: 20,
    mode: "Manual",
  },
  {
    zone: "as warm as its frost protection",
    receiver: { "standby_v1.schedule": frugal },
    leaving: FROST_VALUE,
    returning: 20,
    mode: "Manual",
  },
  {
    zone: "in its holiday",
    heating: {
      "heating_thermostat_v1.targetHeatTemperature": 12,
      ...cameFrom({
        "heating_thermostat_v1.operatingMode": "MANUAL",
        "heating_thermostat_v1.targetHeatTemperature": 18,
      }),
    },
    receiver: { "standby_v1.isActive": true },
    leaving: 12,
    returning: 18,
    mode: "Manual",
  },
  {
    zone: "in a boost",
    heating: {
      ...bySchedule,
      "heating_thermostat_v1.temporaryOperatingModeOverride": "TRANSIENT",
      "heating_thermostat_v1.targetHeatTemperature": 25,
      ...cameFrom({ "heating_thermostat_v1.operatingMode": "SCHEDULE" }),
    },
    leaving: 12,
    returning: 11,
    mode: "Schedule",
  },
])("a zone $zone holds $leaving° while away, and then $returning°", async (row) => {
  const state = await openHome({
    zone1: { ...HOLIDAY, ...row.receiver },
    zone2: HOLIDAY,
    [ZONE]: row.heating ?? {},
  });
  expect(getHolidayModeDisplayTemperature(state, ZONE, true)).toBe(row.leaving);
  expect(getHolidayModeDisplayTemperature(state, ZONE)).toBe(row.returning);
  expect(getReturningHeatingSubtext(state, ZONE)?.defaultMessage).toBe(row.mode);
});

it("the home has a holiday for as long as one of its zones has", async () => {
  const later = "2024-07-09T08:00:00+01:00";
  const state = await openHome({
    zone1: HOLIDAY,
    zone2: holidayUntil(later, { "standby_v1.isActive": true }),
  });
  expect(getIsHolidayModeEnabled(state)).toBe(true);
  expect(getIsActive(state)).toBe(true);
  expect(getHolidayModeEnd(state)?.toMillis()).toBe(Date.parse(later));
});

it.each([
  { zone: "has ended its own", receiver: { "standby_v1.isEnabled": false }, isActive: false },
  { zone: "has its own still to begin", receiver: HOLIDAY, isActive: true },
  { zone: "can't keep one by itself", receiver: {}, isActive: true },
])("a zone that $zone is on holiday with another one: $isActive", async ({ receiver, isActive }) => {
  const state = await openHome({ zone1: receiver, zone2: { ...HOLIDAY, "standby_v1.isActive": true } });
  for (const id of [ZONE, "zone1-hot-water"]) expect(getIsActive(state, id)).toBe(isActive);
  expect(getIsActive(state, "zone2-heating")).toBe(true);
});

it.each([
  {
    home: "of which a zone can be reached",
    ids: ["zone1-heating", "zone1-hot-water", "zone2-heating"],
    isOut: false,
  },
  {
    home: "of which no zone can be reached",
    ids: ["zone1-heating", "zone1-hot-water"],
    zones: 1,
    isOut: true,
  },
  { home: "without zones", zones: 0, isOut: false },
])("a home $home is out of reach: $isOut", async ({ ids = [], zones, isOut }) => {
  const absent = { "physical_device_v1.presence": "ABSENT" };
  const state = await openHome(Object.fromEntries(ids.map((id) => [id, absent])), zones);
  expect(getIsHomeOutOfReach(state)).toBe(isOut);
});

it("an offline zone stands in the way of a holiday, and of its own settings", async () => {
  const state = await openHome({ "zone2-heating": { "physical_device_v1.presence": "ABSENT" } });
  const isBarred = (id: string, item: string) => showZoneOfflineAlert(state, { id, item });
  expect(isBarred("zone1-thermostat", "HOLIDAY_MODE")).toBe(true);
  expect(isBarred("zone1-thermostat", "HEATING_AUTOBOOST")).toBe(false);
  expect(isBarred("zone2-thermostat", "HEATING_AUTOBOOST")).toBe(true);
});
