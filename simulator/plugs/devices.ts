/*
 * Builds a hub's plugs and its signal booster as devices. Their product types match the keys of
 * plugBehaviours, so a new type here needs an entry there too.
 */
import type { Attributes } from "../attributes";
import type { Device } from "../device";
import { schedulerOf } from "../lights/devices";

/**
 * The given attributes come last and replace the defaults, which is how the lamp's plug starts as
 * ON although the default is OFF.
 */
export const plug = (hubId: string, id: string, name: string, attributes: Attributes): Device => ({
  id,
  name,
  productType: "ACTIVE_PLUG",
  nodeClass: "smartplug",
  parentNodeId: hubId,
  attributes: {
    "physical_device_v1.softwareVersion": "02115120",
    "physical_device_v1.powerSupply": "AC",
    "radio_device_v1.signalStrength": 90,
    "on_off_device_v1.mode": "OFF",
    ...attributes,
  },
});

export const signalBooster = (hubId: string, id: string, name: string): Device => ({
  id,
  name,
  productType: "SIGNAL_BOOSTER",
  nodeClass: "zigbee.range.extender",
  parentNodeId: hubId,
  attributes: { "physical_device_v1.model": "SGB001", "physical_device_v1.powerSupply": "AC" },
});

/**
 * The scheduler refers to the lamp's plug by its id, so the two texts have to change together.
 */
export const plugDevices = (hubId: string): Device[] => [
  plug(hubId, "lamp-plug", "Lamp", {
    "physical_device_v1.model": "PLG004",
    "physical_device_v1.latestSoftwareVersion": "02125120",
    "on_off_device_v1.mode": "ON",
    "descriptor_v1.labels": ["Living room"],
  }),
  schedulerOf(hubId, "lamp-plug", true),
  plug(hubId, "garage-plug", "Garage plug", {
    "physical_device_v1.model": "PLG004",
    "physical_device_v1.latestSoftwareVersion": "02125120",
  }),
  // So old that it can't be switched.
  plug(hubId, "attic-plug", "Attic plug", { "physical_device_v1.model": "DRQ1" }),
  signalBooster(hubId, "signal-booster", "Signal booster"),
];
