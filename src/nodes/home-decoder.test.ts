/*
 * Checks that a decoder which remembers the last home it was given ends up with the same items as
 * one that starts from nothing, and that it reuses items where it can. The tests decode a test
 * home, swap a node for one with other attributes and decode again, with decodeAnew as the
 * reference. The object identity of an item tells whether it was reused or made again.
 */
import { expect, it } from "vitest";
import type { Registry } from "./decoder";
import { createHomeDecoder } from "./home-decoder";
import { withAttributes } from "./nodes-adapter";
import { deviceRegistry, productRegistry } from "./registries";
import { reported, testHome } from "./test-home";
import type { Node } from "./types";

/**
 * Each call gets a decoder of its own, which has no earlier items to reuse, so its result shows
 * what the nodes alone lead to.
 */
const decodeAnew = (registry: Registry, nodes: Node[]) => createHomeDecoder(registry)(nodes);

it("knows the products and devices of a home", () => {
  const home = testHome();
  const [heating, hotWater] = decodeAnew(productRegistry, home);
  expect(heating).toMatchObject({
    type: "heating",
    parent: "zone1",
    props: { online: true, zone: "zone1", temperature: 19.5 },
    state: { name: "zone1-heating", mode: "MANUAL", target: 20 },
  });
  expect(hotWater).toMatchObject({ type: "hotwater", state: { name: "zone1-hot-water", mode: "MANUAL" } });
  expect(decodeAnew(deviceRegistry, home).map(({ id, type }) => [id, type])).toEqual([
    ["hub", "hub"],
    ["zone1", "boilermodule"],
    ["zone1-thermostat", "thermostatui"],
  ]);
});

it("keeps what doesn't depend on a changed node, and nothing that does", () => {
  const home = testHome(2);
  // A changed product type says what a node is and makes the decoder start over, while a name or a
  // temperature only reaches the items that depend on the node. The values cover both ways.
  const changes = {
    "device_management_v1.deviceName": "Attic",
    "device_management_v1.productType": "HOT_WATER",
    "physical_device_v1.presence": "ABSENT",
    "temperature_sensor_v1.temperature": 12,
  };
  for (const registry of [productRegistry, deviceRegistry]) {
    for (const changed of home) {
      for (const [name, value] of Object.entries(changes)) {
        // A new decoder for each case keeps one change from hiding what another has left behind.
        const decodeHome = createHomeDecoder(registry);
        decodeHome(home);
        const next = home.map((node) =>
          node === changed ? withAttributes(node, reported({ [name]: value })) : node,
        );
        expect(decodeHome(next), `${changed.id} ${name}`).toEqual(decodeAnew(registry, next));
      }
    }
  }

  const decodeHome = createHomeDecoder(productRegistry);
  const before = decodeHome(home);
  const warmer = home.map((node) =>
    node.id === "zone2-thermostat"
      ? withAttributes(node, reported({ "temperature_sensor_v1.temperature": 21 }))
      : node,
  );
  // Items are compared by place, which works because a new temperature neither adds, drops nor
  // moves an item.
  const remade = decodeHome(warmer).filter((item, place) => item !== before[place]);
  expect(remade.map(({ id }) => id)).toEqual(["zone2-heating", "zone2-hot-water"]);
});

it.each([
  ["heating_thermostat_v1.heatSchedule", { setpoints: null }],
  ["physical_device_v1.model", 5],
  ["physical_device_v1.softwareVersion", {}],
  ["device_management_v1.supportedFeatures", {}],
  ["links_v1.links", [null]],
])("loses one device at most to a malformed %s, not the home", (name, value) => {
  const home = testHome(2);
  const broken = home.map((node) =>
    node.id === "zone1-heating" ? withAttributes(node, reported({ [name]: value })) : node,
  );
  for (const registry of [productRegistry, deviceRegistry]) {
    // The broken node's own item may differ or be gone, so it is left out on both sides before
    // they are compared.
    const others = (nodes: Node[]) => decodeAnew(registry, nodes).filter(({ id }) => id !== "zone1-heating");
    expect(others(broken)).toEqual(others(home));
  }
});

it("shows no node that is being deleted, and follows the clock where it is asked to", () => {
  const decodeHome = createHomeDecoder(productRegistry);
  const home = testHome();
  const before = decodeHome(home);
  // The nodes are the same as before, so nothing but the predicate can cause the heating to be
  // made again.
  const [heating, hotWater] = decodeHome(home, ({ id }) => id === "zone1-heating");
  expect([heating === before[0], hotWater === before[1]]).toEqual([false, true]);
  const going = reported({ "lifecycle_state_v1.lifeCycleState": "DELETED" }, 2000);
  const next = home.map((node) => (node.id === "zone1-heating" ? withAttributes(node, going) : node));
  expect(decodeHome(next).map(({ id }) => id)).toEqual(["zone1-hot-water"]);
});
