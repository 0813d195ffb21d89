/*
 * Checks what a hub offers and shows, from its firmware and readiness for several zones to its
 * signal, its pairing codes and mimic mode. Homes are built from testHome or nodeOf, and
 * withValues lays the reported values of a case over them. The mimic mode test goes full circle:
 * what is encoded is applied to a node, which is then decoded again.
 */
import { expect, it } from "vitest";
import { toAttributes } from "../../../simulator/attributes";
import { nodeToFeatureAttributeList } from "../encoders";
import { nodeClassType } from "../features";
import { keptNode } from "../kept-node";
import { findById } from "../lookups";
import { withAttributes } from "../nodes-adapter";
import type { Capability } from "../profile";
import { reported, testHome } from "../test-home";
import type { Node } from "../types";
import { capabilities } from "./capabilities";
import { hubFields } from "./hub";
import { DEFAULT_MIMIC_MODE, encodeMimicMode, type MimicMode } from "./mimic-mode";
import { decodeVersion } from "./multi-zone";
import { fakeOccupancy, securityDevice } from "./synthetic-nodes";

const MODEL = "physical_device_v1.model";
const VERSION = "physical_device_v1.softwareVersion";
const LIST = "corvel_hub_v1.capabilities";
const SYNTHETIC = "corvel_hub_v1.supportedSyntheticDevices";
const HUE_BRIDGE = nodeClassType("synthetic.philips.hue.bridge");
/**
 * The lowest version that supportsMimicMode accepts, so it also tests the limit itself.
 */
const MIMIC_FIRMWARE = { [VERSION]: "1.0.0-5465-14.0" };

const nodeOf = (id: string, nodeType: string, values = {}): Node => ({
  id,
  nodeType,
  parentNodeId: "hub",
  featureAttributes: reported(values),
});
/**
 * Nodes that the values don't name are passed on as the same objects.
 */
const withValues = (nodes: Node[], values: Record<string, Record<string, unknown>>) =>
  nodes.map((node) => (values[node.id] ? withAttributes(node, reported(values[node.id] ?? {})) : node));
const hubOf = (nodes: Node[]) => findById("hub", nodes) as Node;

// The versions lie on either side of a limit: 4514 is enough for PMZ and 4513 isn't, while
// 5465-14.0 is enough for mimic mode and 5465-13.9 isn't.
it.each<[values: Record<string, unknown>, has: Capability[], lacks: Capability[]]>([
  [{ [VERSION]: "1.0.0-4514-0.0" }, ["PMZ", "REBOOT_HUB"], ["MIMIC_MODE"]],
  [{ [VERSION]: "1.0.0-4513-0.0" }, [], ["PMZ"]],
  [MIMIC_FIRMWARE, ["PMZ", "MIMIC_MODE"], []],
  [{ [VERSION]: "1.0.0-5465-13.9" }, ["PMZ"], ["MIMIC_MODE"]],
  [{}, ["ACTIONS_1", "QPX5_INSTALL"], ["PMZ", "MIMIC_MODE", "ACTIONS_2", "CHANGE_WIFI", "HOMEKIT"]],
  [
    { [MODEL]: "TAVIK1", "physical_device_v1.hardwareVersion": "TAVIK2", [LIST]: ["migrationSource"] },
    ["ACTIONS_2", "MIGRATE_TAVIK1"],
    ["ACTIONS_1", "ACTIONS_DAYLIGHT", "ACTIONS_MULTI_OUTPUT", "QPX5_INSTALL"],
  ],
  [{ [MODEL]: "QUENTA" }, ["ACTIONS_2", "DATA_SHARING", "NOTIFICATIONS", "CHANGE_WIFI"], ["MIGRATE_TAVIK1"]],
  [{ [LIST]: ["actions2.0-beta", "homeKit"] }, ["ACTIONS_2", "HOMEKIT"], ["ACTIONS_1"]],
  [
    { [SYNTHETIC]: [HUE_BRIDGE, securityDevice.NODE_TYPE, nodeClassType("synthetic.group")] },
    ["INSTALL_PHILIPS_HUE", "SECURITY_LITE", "PRODUCT_GROUP"],
    ["SECURITY_LITE_INSTALLED"],
  ],
])("a hub with %o offers %o but not %o", (values, has, lacks) => {
  const offered = capabilities(nodeOf("hub", nodeClassType("hub"), values), []);
  expect(offered).toEqual(expect.arrayContaining(has));
  // Keeps just the unwanted names that were offered after all, so a failure shows which they are.
  expect(offered.filter((name) => lacks.includes(name))).toEqual([]);
});

it("offers what a home can have once only until it has it", () => {
  const hub = nodeOf("hub", nodeClassType("hub"), { [SYNTHETIC]: [HUE_BRIDGE] });
  // The hub's list names only the bridge. That SECURITY_LITE_INSTALLED is offered must therefore
  // come from the alarm node, not from the list.
  const others = [nodeOf("bridge", HUE_BRIDGE), nodeOf("alarm", securityDevice.NODE_TYPE)];
  expect(capabilities(hub, others)).toContain("SECURITY_LITE_INSTALLED");
  expect(capabilities(hub, others)).not.toContain("INSTALL_PHILIPS_HUE");
});

/**
 * Splits into 07.05 and 4.6.4.0. The second part is just enough for a ZDW1, but the first is one
 * step below the 07.06 it needs.
 */
const OLD = { [MODEL]: "ZDW1", [VERSION]: "07054640" };

// The same old firmware gives OK with one zone, PMZ_FIRMWARE with two and OK again under a TAVIK1
// hub, because the number of zones and the hub's model are looked at before any firmware. Two ZDW2
// receivers give PMZ_WRONG_PRODUCT, since products are also judged before firmware.
it.each<[string, zones: number, values: Record<string, Record<string, unknown>>, status: string]>([
  ["one zone only", 1, { zone1: OLD }, "OK"],
  ["the oldest firmware that will do", 2, { zone1: { ...OLD, [VERSION]: "07064640" } }, "OK"],
  ["older firmware", 2, { zone1: OLD }, "PMZ_FIRMWARE"],
  ["an unknown thermostat", 2, { "zone1-thermostat": { [MODEL]: "X" } }, "PMZ_FIRMWARE"],
  ["a QPX5", 2, { zone1: { [MODEL]: "QPX5" } }, "OK"],
  [
    "receivers for two each",
    2,
    { zone1: { [MODEL]: "ZDW2" }, zone2: { [MODEL]: "ZDW2" } },
    "PMZ_WRONG_PRODUCT",
  ],
  ["a first hub, which doesn't care", 2, { zone1: OLD, hub: { [MODEL]: "TAVIK1" } }, "OK"],
])("with %s, several zones are as ready as they can be", (_, zones, values, status) => {
  // What was never there can't be judged, and counts as ready.
  const absent = { "physical_device_v1.presence": "ABSENT" };
  const home = testHome(zones).map((node) => withAttributes(node, reported(absent)));
  // The devices that a case names are made present again, so that they are judged even where their
  // model or version can't be read.
  const present = Object.entries(values).map(([id, own]) => [
    id,
    { "physical_device_v1.presence": "PRESENT", ...own },
  ]);
  const nodes = withValues(home, Object.fromEntries(present));
  expect(hubFields.pmz(hubOf(nodes), nodes)).toBe(status);
});

it("splits a firmware version into those of two processors", () => {
  expect(decodeVersion("07064640")).toEqual({ mcu: "07.06", zb: "4.6.4.0" });
  // Seven characters can't be split into the two versions, so the result is false rather than a
  // guess.
  expect(decodeVersion("0706464")).toBe(false);
});

// On Wi-Fi the reading of 20 is ignored and 100 is shown. On a wire a strength of 0 counts as no
// reading, so the link quality of 30 takes its place, and without that 100 does.
it.each([
  [{ "corvel_hub_v1.connection": "WIFI", "radio_device_v1.signalStrength": 20 }, "wifi", 100],
  [{ "radio_device_v1.signalStrength": 20, "zigbee_device_v1.lastKnownLQI": 30 }, "wired", 20],
  [{ "radio_device_v1.signalStrength": 0, "zigbee_device_v1.lastKnownLQI": 30 }, "wired", 30],
  [{ "radio_device_v1.signalStrength": 0 }, "wired", 100],
])("knows the connection and signal of a hub with %o", (values, connection, signal) => {
  const hub = nodeOf("hub", nodeClassType("hub"), values);
  expect([hubFields.connection(hub), hubFields.signal(hub)]).toEqual([connection, signal]);
});

it("keeps the codes that pair a hub off the phone", () => {
  const codes = { "homekit_integration_v1.setupCode": "111", "homekit_integration_v1.setupPayload": "222" };
  const hub = nodeOf("hub", nodeClassType("hub"), { ...codes, "homekit_integration_v1.status": "ENABLED" });
  // The codes are still there for code that asks for them by name, which reveal does.
  expect(hubFields.homeKit(hub)?.setupCode?.reveal()).toBe("111");
  expect(hubFields.homeKit(hub)?.setupPayload?.reveal()).toBe("222");
  // A feature that the code doesn't know might hold a secret as well, so its value must be dropped
  // too.
  const unknown = { featureType: "a feature of tomorrow", attribute: "passphrase", value: "333" };
  const kept = keptNode({ ...hub, featureAttributes: [...hub.featureAttributes, unknown] });
  // The status survives, so the codes are taken out one by one and not with their whole feature.
  // Fields that read as undefined don't count in toEqual.
  expect(hubFields.homeKit(kept)).toEqual({ status: "ENABLED" });
  // Searches the whole node as text, in case a value has stayed somewhere that no reader looks.
  expect(JSON.stringify(kept)).not.toMatch(/111|222|333/);
});

it("writes mimic mode so that it reads back", () => {
  const home = withValues(testHome(), { hub: MIMIC_FIRMWARE });
  const read = (nodes: Node[]) => hubFields.mimicMode(hubOf(nodes), nodes);
  // The firmware is new enough but there is no node for mimic mode yet, which reads as the
  // defaults. The next line has no such firmware, and there the mode isn't shown at all.
  expect(read(home)).toEqual(DEFAULT_MIMIC_MODE);
  expect(read(testHome())).toBeUndefined();

  // Without a node to change, the encoder has to create one.
  const [created] = encodeMimicMode({ consumers: ["lamp"], enabled: true }, undefined, home);
  // Tells TypeScript which kind of update this is, and stops the test with a clear message if it
  // is another.
  if (created?.type !== "NODE_CREATE") throw new Error("Nothing is created");
  const { nodeType, parentNodeId } = created.payload;
  expect([nodeType, parentNodeId]).toEqual([fakeOccupancy.NODE_TYPE, "hub"]);
  // Turns the nested features of the creation back into reported attributes, so that the readers
  // can be tried on what was written.
  let node = nodeOf("mimic", nodeType, toAttributes(nodeToFeatureAttributeList(created.payload)));
  const expected: MimicMode = { ...DEFAULT_MIMIC_MODE, consumers: ["lamp"], enabled: true };
  expect(read([...home, node])).toEqual(expected);

  // The changes build on each other: node and expected are carried along, so the last round still
  // expects the mode to be off and to end at 23:15. A change that reset another field would show.
  for (const change of [{ enabled: false }, { end: "23:15" }, { consumers: ["lamp", "group"] }]) {
    const [update] = encodeMimicMode(change, node, home);
    if (update?.type !== "NODE_UPDATE") throw new Error("Nothing is changed");
    // Each change touches one attribute. A new end rewrites the whole schedule, but that is still
    // a single update, with the start taken from the node.
    expect(update.payload.updates).toHaveLength(1);
    node = withAttributes(node, reported(toAttributes(update.payload.updates)));
    Object.assign(expected, change);
    expect(read([...home, node])).toEqual(expected);
  }
});
