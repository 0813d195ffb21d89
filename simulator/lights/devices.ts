/*
 * Builds the lights, groups, scheduler and bridge with which a simulated home begins, as plain
 * device records. Small sets of attributes are spread into larger ones, and the makers of devices
 * lay them over common defaults, so that whatever comes later wins. Devices refer to each other by
 * id alone, as parents, links or relationships, so an id that changes must change wherever it is
 * named. `lightDevices` puts it all together for one hub, while `hueLights` and `relatedTo` also
 * serve for a bridge that is found later.
 */
import { encodeSchedule } from "@/nodes/scheduler";
import { weekOf } from "@/nodes/weekly";
import type { Attributes } from "../attributes";
import { type Device, linkAs } from "../device";
import { toActions } from "../heating/week";

/**
 * The names in these sets decide what a light can do, since its behaviour refuses a value whose
 * name isn't held. Taking one out takes the ability away.
 */
export const WHITE: Attributes = { "on_off_device_v1.mode": "OFF", "dimmable_light_v1.brightness": 80 };
/**
 * The light tells its own limits here, and its temperature has to lie between them. It begins at
 * the lower one, 2700.
 */
export const TUNEABLE: Attributes = {
  ...WHITE,
  "temperature_tunable_light_v1.colourTemperature": 2700,
  "temperature_tunable_light_v1.minColourTemperature": 2700,
  "temperature_tunable_light_v1.maxColourTemperature": 6500,
};
export const COLOUR: Attributes = {
  ...WHITE,
  "colour_light_v1.hsvHue": 200,
  "colour_light_v1.hsvSaturation": 90,
};
/**
 * Both sets bring the values of `WHITE`, which are the same, so their order makes no difference.
 */
export const COLOUR_TUNEABLE: Attributes = {
  ...TUNEABLE,
  ...COLOUR,
  "colour_tunable_light_v1.mode": "TUNABLE",
};

/**
 * Both names have to be held from the start, or a request to flash would be refused.
 */
const flashing: Attributes = {
  "identify_device_v1.identifyModeActive": false,
  "identify_device_v1.identifyModeActiveDurationInSeconds": 0,
};

/** A light that is paired with the hub, or that is built into another device. */
export const light = (
  parentNodeId: string,
  id: string,
  name: string,
  nodeClass: string,
  attributes: Attributes,
): Device => ({
  id,
  name,
  productType: "LIGHT",
  nodeClass,
  parentNodeId,
  attributes: {
    "physical_device_v1.manufacturer": "Corvel",
    "physical_device_v1.softwareVersion": "11460002",
    "physical_device_v1.powerSupply": "AC",
    "radio_device_v1.signalStrength": 85,
    ...flashing,
    ...attributes,
  },
});

/**
 * The members are only linked by id. The attributes are the group's own and have to be handed in
 * to suit what its members can do.
 */
const group = (
  hubId: string,
  id: string,
  name: string,
  members: string[],
  attributes: Attributes,
): Device => ({
  id,
  name,
  productType: "GROUP",
  nodeClass: "synthetic.group",
  parentNodeId: hubId,
  attributes: { "links_v1.links": members.map(linkAs("consumers")), ...attributes },
});

/** Keeps a device on, day and night, so that a fresh home doesn't depend on the hour. */
export const schedulerOf = (hubId: string, deviceId: string, isEnabled: boolean): Device => ({
  id: `${deviceId}-scheduler`,
  name: "",
  productType: "SCHEDULE",
  nodeClass: "synthetic.binary.control.device.uniform.scheduler",
  parentNodeId: hubId,
  attributes: {
    "enable_actions_v1.enabled": isEnabled,
    "schedule_v1.schedule": encodeSchedule(
      weekOf(() => [{ start: 390, value: "ON" }]),
      (mode) => toActions({ "on_off_device_v1.mode": mode }),
    ),
    "links_v1.links": [linkAs("CONSUMER")(deviceId)],
  },
});

/** What devices of another maker tell of themselves. */
const fromPhilips = (serialNumber: string): Attributes => ({
  "physical_device_v1.manufacturer": "PHILIPS",
  "physical_device_v1.hardwareIdentifier": serialNumber,
});

/**
 * The bridge's id goes in front, so that lights behind two bridges don't share an id:
 * `hue-bridge-desk-light`. A `kind` must be empty or end in a dot, as "colour.tunable." does to
 * give `philips.hue.colour.tunable.light`.
 */
const hueLight = (
  bridgeId: string,
  id: string,
  name: string,
  kind: string,
  attributes: Attributes,
): Device => ({
  id: `${bridgeId}-${id}`,
  name,
  productType: "PHILIPS_LIGHTS",
  nodeClass: `philips.hue.${kind}light`,
  parentNodeId: bridgeId,
  attributes: { ...fromPhilips(`${id}-serial`), ...flashing, ...attributes },
});

/** What hangs behind a bridge. */
export const hueLights = (bridgeId: string): Device[] => [
  hueLight(bridgeId, "desk-light", "Desk light", "", WHITE),
  hueLight(bridgeId, "shelf-light", "Shelf light", "colour.tunable.", COLOUR_TUNEABLE),
];

/**
 * Holds the whole list of ids, so whoever reports it again has to pass all devices, not just the
 * new ones.
 */
export const relatedTo = (devices: readonly Device[]): Attributes => ({
  "relationship_v1.relationships": {
    boundNodes: { name: devices.map(({ id }) => ({ type: "NODE", id })) },
  },
});

/**
 * The bridge's own id and the parent of its lights have to be the same.
 */
const HUE_BRIDGE = "hue-bridge";

/**
 * The siren light has the device `siren` as its parent instead of the hub. The garden light is
 * absent, which gives the landing group one member that is there and one that isn't.
 */
export const lightDevices = (hubId: string): Device[] => [
  light(hubId, "living-room-light", "Living room light", "light", {
    ...WHITE,
    "on_off_device_v1.mode": "ON",
    "descriptor_v1.labels": ["Living room"],
  }),
  light(hubId, "kitchen-light", "Kitchen light", "tunable.light", TUNEABLE),
  light(hubId, "bedroom-light", "Bedroom light", "colour.tunable.light", COLOUR_TUNEABLE),
  light(hubId, "hallway-light", "Hallway light", "colour.light", COLOUR),
  light(hubId, "garden-light", "Garden light", "light", {
    ...WHITE,
    "physical_device_v1.presence": "ABSENT",
  }),
  light("siren", "siren-light", "Siren light", "light", WHITE),
  schedulerOf(hubId, "living-room-light", true),
  group(hubId, "upstairs-lights", "Upstairs lights", ["bedroom-light", "hallway-light"], COLOUR_TUNEABLE),
  group(hubId, "landing-lights", "Landing lights", ["siren-light", "garden-light"], WHITE),
  ...hueLights(HUE_BRIDGE),
  {
    id: HUE_BRIDGE,
    name: "Hue Bridge",
    productType: "PHILIPS_HUE_BRIDGE",
    nodeClass: "synthetic.philips.hue.bridge",
    parentNodeId: hubId,
    attributes: {
      ...fromPhilips("001788FFFE4A2B10"),
      "philips_hue_bridge_v1.bridgeState": "FOUND",
      "philips_hue_bridge_v1.authenticationState": "AUTHENTICATED",
      "philips_hue_bridge_v1.ipAddress": "192.168.1.20",
      "philips_hue_bridge_v1.username": "simulated-user",
      ...relatedTo(hueLights(HUE_BRIDGE)),
    },
  },
];
