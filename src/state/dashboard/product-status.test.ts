import { expect, test } from "vitest";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import type { ProductItem } from "@/nodes/types";
import { openTestHome } from "@/state/nodes/test-store";
import { getProductItemById } from "@/state/products/selectors";
import { rootReducer } from "@/state/root-reducer";
import { getHeatingTarget, getHotwaterStatus, isProductActive } from "./product-status";

const store = rootReducer(undefined, { type: "start" });

const product = (type: string, state = {}, props = {}, rest = {}): ProductItem => ({
  id: "product",
  type,
  sortOrder: 0,
  props: { online: true, ...props },
  state,
  ...rest,
});
const event = (value: Record<string, unknown>) => ({ start: 0, value });

test.each([
  ["the week's target", { mode: "SCHEDULE" }, {}, event({ target: 19 }), 19],
  ["nothing without a week", { mode: "SCHEDULE" }, {}, undefined, undefined],
  [
    "the user's target over the week",
    { mode: "SCHEDULE", target: 23 },
    { scheduleOverride: true },
    event({ target: 19 }),
    23,
  ],
  [
    "the holiday's target over the week",
    { mode: "SCHEDULE", target: 9 },
    { holidayMode: { isActive: true } },
    event({ target: 19 }),
    9,
  ],
  ["frost protection for an event that turns off", { mode: "SCHEDULE" }, {}, event({ target: 1 }), 7],
  ["frost protection while off", { mode: "OFF", target: 20, frostProtection: 5 }, {}, undefined, 5],
  ["the boost's target", { mode: "BOOST", target: 24 }, {}, event({ target: 19 }), 24],
])("heats to %s", (_, state, props, current, target) => {
  expect(getHeatingTarget(product("heating", state, props), current)).toBe(target);
});

test.each([
  ["SCHEDULE", event({ status: "ON" }), "ON"],
  ["SCHEDULE", undefined, "OFF"],
  ["OFF", event({ status: "ON" }), "OFF"],
  ["BOOST", undefined, "ON"],
])("has hot water in mode %s with %o: %s", (mode, current, status) => {
  expect(getHotwaterStatus(product("hotwater", { mode }), current)).toBe(status);
});

test.each([
  ["a plug that is on", product("activeplug", { status: "ON" }), true],
  ["a plug that can't be reached", product("activeplug", { status: "ON" }, { online: false }), false],
  ["a plug with a fault", product("activeplug", { status: "ON" }, {}, { error: "FAULT" }), false],
  ["a light that is off", product("warmwhitelight", { status: "OFF" }), false],
  ["an open door", product("contactsensor", {}, { status: "OPEN" }), true],
  ["somebody in the hall", product("motionsensor", {}, { motion: { status: true } }), true],
  ["an armed camera", product("corvelcamera", { mode: "ARMED" }), true],
  ["a cold room", product("heating", { mode: "MANUAL", target: 21 }, { temperature: 19 }), true],
  ["a warm room", product("heating", { mode: "MANUAL", target: 21 }, { temperature: 22 }), false],
  ["an energy display", product("cad"), false],
])("tells whether %s is active", (_, item, isActive) => {
  expect(isProductActive(item, store)).toBe(isActive);
});

test("a zone that is off, but heats for its valves, is active", async () => {
  const values = {
    "on_off_device_v1.mode": "OFF",
    "heating_thermostat_v1.operatingStateReason": "BM_INTERLOCK",
  };
  const nodes = testHome().map((node) =>
    node.id === "zone1-heating" ? withAttributes(node, reported(values)) : node,
  );
  const state = (await openTestHome(nodes)).getState();
  const zone = getProductItemById(state, { id: "zone1-heating" });
  expect(zone && isProductActive(zone, state)).toBe(true);
});
