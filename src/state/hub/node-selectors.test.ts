import { expect, it } from "vitest";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome } from "@/state/nodes/test-store";
import { dateTimeInterval, receiveNodesSuccess } from "./actions";
import { getDaylight, getMimicMode, getMinsSinceMidnight } from "./node-selectors";

async function openHome() {
  const store = await openTestHome();
  const report = (id: string, values: Record<string, unknown>) =>
    store.dispatch(changeNodes("home", [id], (node) => withAttributes(node, reported(values))));
  return { ...store, report };
}

it("reads the hub's clock in the home's zone, and the phone's without one", async () => {
  const store = await openHome();
  const read = () => getMinsSinceMidnight(store.getState());
  store.dispatch(dateTimeInterval(Date.parse("2024-07-01T09:30:00Z")));
  expect(read()).toBe(10 * 60 + 30);
  store.report("hub", { "corvel_hub_v1.currentTime": "2024-07-01T12:05:00Z" });
  expect(read()).toBe(13 * 60 + 5);
  const location = { country: "IT", latitude: 45.5, longitude: 9.2, timeZone: "Europe/Rome" };
  store.dispatch(receiveNodesSuccess({ homes: { homes: [{ id: "home", name: "home", location }] } }));
  expect(read()).toBe(14 * 60 + 5);
  // One that no clock knows counts as none.
  const unknown = { timeZone: "Europe/Nowhere" };
  store.dispatch(
    receiveNodesSuccess({ homes: { homes: [{ id: "home", name: "home", location: unknown }] } }),
  );
  expect(read()).toBe(13 * 60 + 5);
});

it("gives the same settings as long as nothing about them changes", async () => {
  const store = await openHome();
  const read = () => getMimicMode(store.getState(), "hub");
  expect([read(), getDaylight(store.getState(), "other")]).toEqual([undefined, undefined]);
  store.report("hub", { "physical_device_v1.softwareVersion": "1.0.0-5465-14.0" });
  const setpoint = (time: string, value: string) => ({
    dayIndex: 1,
    time,
    actions: [{ attribute: "mode", value }],
  });
  store.report("zone1-hot-water", {
    "device_management_v1.productType": "MIMIC_MODE",
    "links_v1.links": [{ bindingGroupId: "CONSUMER", boundNode: "lamp" }],
    "fake_occupancy_v1.schedule": { setpoints: [setpoint("19:00", "ON"), setpoint("23:00", "OFF")] },
  });
  const settings = read();
  expect(settings).toEqual({ consumers: ["lamp"], enabled: false, start: "19:00", end: "23:00" });
  store.report("zone1-heating", { "heating_thermostat_v1.targetHeatTemperature": 21 });
  expect(read()).toBe(settings);
});
