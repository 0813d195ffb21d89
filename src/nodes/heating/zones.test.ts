import { expect, it } from "vitest";
import { nodeClassType } from "../features";
import { createHomeDecoder } from "../home-decoder";
import { withAttributes } from "../nodes-adapter";
import { deviceRegistry } from "../registries";
import { reported } from "../test-home";
import type { Node } from "../types";
import { countChannels, findBoilerModule, findThermostatUI, findZone } from "./heating-zones";
import { deleteZone } from "./zone-device-encoders";

type Values = Record<string, unknown>;

const node = (id: string, kind: string, productType: string, parentNodeId?: string, values: Values = {}) => ({
  id,
  nodeType: nodeClassType(kind),
  parentNodeId,
  featureAttributes: reported({
    "device_management_v1.deviceName": id,
    "device_management_v1.productType": productType,
    "physical_device_v1.presence": "PRESENT",
    ...values,
  }),
});

const HUB = node("hub", "hub", "HUB", undefined, { "corvel_hub_v1.capabilities": ["trvFastCommand"] });
const LINKS = "links_v1.links";
const RELATIONSHIPS = "relationship_v1.relationships";

interface Parts {
  /** What stands above the thermostat, and above the receiver. */
  parents?: [thermostat: string, receiver: string];
  thermostat?: Values;
  receiver?: Values;
  channel?: Values;
}
const zone = ({ parents = ["receiver", "hub"], thermostat, receiver, channel }: Parts): Node[] => [
  HUB,
  node("thermostat", "thermostatui", "THERMOSTAT_UI", parents[0], thermostat),
  node("receiver", "thermostat", "BOILER_MODULE", parents[1], receiver),
  node("heating", "thermostat", "HEATING", "receiver", channel),
  node("water", "thermostat", "HOT_WATER", "receiver"),
];
const find = (id: string, nodes: Node[]) => nodes.find((other) => other.id === id) as Node;
const apart: Parts["parents"] = ["hub", "hub"];

it.each<[string, Parts, isJoined: boolean]>([
  ["stands below the receiver", {}, true],
  ["stands above it", { parents: ["hub", "thermostat"] }, true],
  ["stands below a channel", { parents: ["heating", "hub"] }, true],
  ["is named by its link", { parents: apart, receiver: { [LINKS]: [{ boundNode: "thermostat" }] } }, true],
  [
    "names one of its channels",
    { parents: apart, thermostat: { [LINKS]: [{ boundNode: "heating" }] } },
    true,
  ],
  [
    "has a relationship with it",
    { parents: apart, thermostat: { [RELATIONSHIPS]: { boundNodes: [{ id: "receiver" }] } } },
    true,
  ],
  [
    "is related to by a channel",
    { parents: apart, channel: { [RELATIONSHIPS]: { boundNodes: { name: [{ id: "thermostat" }] } } } },
    true,
  ],
  [
    "is bound to its radio",
    {
      parents: apart,
      thermostat: {
        "zigbee_device_v1.zigBeeBindingTable": [{ destinationAddress: "00:1e:5e:09:02:14:c5:3d" }],
      },
      receiver: { "zigbee_device_v1.eui64": "001E5E090214C53D" },
    },
    true,
  ],
  ["has nothing to do with it", { parents: apart }, false],
])("finds the receiver of a thermostat that %s", (_, parts, isJoined) => {
  const nodes = zone(parts);
  const [thermostat, receiver] = [find("thermostat", nodes), find("receiver", nodes)];
  expect(findBoilerModule(thermostat, nodes)?.id).toBe(isJoined ? "receiver" : undefined);
  expect(findThermostatUI(receiver, nodes)?.id).toBe(isJoined ? "thermostat" : undefined);
  expect(findThermostatUI(find("heating", nodes), nodes)?.id).toBe(isJoined ? "thermostat" : undefined);
  expect(findZone(thermostat, nodes)).toEqual(
    isJoined ? { zone: "receiver", zoneName: "receiver" } : { zone: undefined, zoneName: "thermostat" },
  );
  expect(deleteZone(receiver, nodes)).toHaveLength(isJoined ? 2 : 1);
  expect(countChannels("receiver", nodes)).toBe(2);
});

const MODEL = "physical_device_v1.model";
const OPTIMUM_START = { "heating_temperature_control_v1.optimumStartEnabled": false };
const STANDBY = { "standby_v1.isEnabled": false };

it.each([
  ["QPX1", "ZDW2b", {}, {}, "QPX1", []],
  ["QPX2", "ZDW1", {}, {}, "QPX2", ["CORVEL2_UPGRADE", "QPX_REPLACEMENT"]],
  ["VRKO001TstatFW04.01 BT130521", "ZDW2b", {}, {}, "QPX2", ["QPX_REPLACEMENT"]],
  ["QPX3b", "ZDW2c", STANDBY, {}, "QPX3", ["HOLIDAY_MODE", "QPX3B_REPLACEMENT"]],
  ["QPX3d", "ZDW2", {}, OPTIMUM_START, "QPX3", ["OPTIMUM_START"]],
  ["QPX6b", "ZDW2b", STANDBY, OPTIMUM_START, "QPX6", ["HOLIDAY_MODE", "OPTIMUM_START"]],
  ["OTHER", "ZDW2b", {}, {}, undefined, []],
])("knows what a %s can do with a %s", (model, receiverModel, receiver, channel, family, granted) => {
  const nodes = zone({
    thermostat: { [MODEL]: model },
    receiver: { [MODEL]: receiverModel, ...receiver },
    channel,
  });
  const [device, zoneDevice] = createHomeDecoder(deviceRegistry)(nodes).filter(({ type }) => type !== "hub");
  expect(device?.props.model ?? undefined).toBe(family ?? model);
  const always = ["GEOLOCATION", "HEATING_ALERTS", "INFORMATION"];
  expect(device?.props.capabilities).toEqual([...always, ...granted, "RENAME"]);
  expect(zoneDevice?.props.model).toBe(receiverModel.slice(0, 4));
});

it("offers fast heat where hub and heating can do it", () => {
  const channel = { "autoboost_v1.autoBoostTargetHeatTemperature": 20 };
  const capabilitiesIn = (nodes: Node[]) =>
    createHomeDecoder(deviceRegistry)(nodes).find(({ id }) => id === "receiver")?.props.capabilities;
  expect(capabilitiesIn(zone({ channel }))).toEqual(["INFORMATION", "FAST_HEAT"]);
  expect(capabilitiesIn(zone({}))).toEqual(["INFORMATION"]);
  const oldHub = withAttributes(HUB, reported({ "corvel_hub_v1.capabilities": [] }));
  expect(capabilitiesIn(zone({ channel }).with(0, oldHub))).toEqual(["INFORMATION"]);
});
