import { keypad, siren } from "../alarm/devices";
import type { Attributes } from "../attributes";
import type { Device } from "../device";
import { allInOne, receiver, thermostat, valve } from "../heating/devices";
import { COLOUR, COLOUR_TUNEABLE, light, TUNEABLE, WHITE } from "../lights/devices";
import { plug, signalBooster } from "../plugs/devices";
import { contactSensor, motionSensor } from "../sensors/devices";

export interface Kind {
  name: string;
  model?: string;
  /** What it becomes at a hub. The first device is the thing itself. */
  devices(hubId: string, id: string, name: string, model: string): Device[];
}

const PET_FRIENDLY = "PFMVX001";
const motionSensorOf = (name: string, usualModel?: string): Kind => ({
  name,
  model: usualModel,
  devices: (hubId, id, given, model) => [
    motionSensor(hubId, id, given, 100, {
      "motion_v1.inMotion": false,
      ...(model && { "physical_device_v1.model": model }),
      // The pet-friendly one shows with a light what it sees.
      ...(model === PET_FRIENDLY && { "sensor_led_v1.enabled": true }),
    }),
  ],
});

const lightOf = (name: string, nodeClass: string, attributes: Attributes): Kind => ({
  name,
  devices: (hubId, id, given) => [light(hubId, id, given, nodeClass, attributes)],
});

/** Whatever finds its way into a home by the hub's radio, and the bridge that a hub finds on the home's network. */
export const kinds = {
  light: lightOf("Light", "light", WHITE),
  tunableLight: lightOf("Tunable light", "tunable.light", TUNEABLE),
  colourLight: lightOf("Colour light", "colour.light", COLOUR),
  colourTunableLight: lightOf("Colour and white light", "colour.tunable.light", COLOUR_TUNEABLE),
  plug: { name: "Plug", model: "PLG004", devices: (hubId, id, name) => [plug(hubId, id, name, {})] },
  contactSensor: {
    name: "Contact sensor",
    devices: (hubId, id, name) => [
      contactSensor(hubId, id, name, 100, { "contact_sensor_v1.isOpen": false }),
    ],
  },
  motionSensor: motionSensorOf("Motion sensor"),
  petFriendlySensor: motionSensorOf("Pet-friendly motion sensor", PET_FRIENDLY),
  /** Comes with its light. */
  siren: {
    name: "Siren",
    devices: (hubId, id, name) => [
      siren(hubId, id, name),
      light(id, `${id}-light`, `${name} light`, "light", WHITE),
    ],
  },
  keypad: { name: "Keypad", devices: (hubId, id, name) => [keypad(hubId, id, name)] },
  signalBooster: { name: "Signal booster", devices: (hubId, id, name) => [signalBooster(hubId, id, name)] },
  thermostat: {
    name: "Thermostat",
    model: "QPX3d",
    devices: (hubId, id, name, model) => [
      model === "QPX5" ? allInOne(hubId, id, name) : thermostat(hubId, id, name, model),
    ],
  },
  /** Gets its control once it has joined. It doesn't heat until it is told that it is on its radiator. */
  valve: {
    name: "Radiator valve",
    model: "YVA001",
    devices: (hubId, id, name) => [valve(hubId, id, name, { "mounting_mode_v1.mountingModeActive": true })],
  },
  /** A receiver, which finds its channels once it has joined, and the thermostat that comes with it. */
  zone: {
    name: "Heating",
    model: "ZDW1d",
    devices: (hubId, id, name, model) => [
      receiver(hubId, id, name, model),
      thermostat(id, `${id}-thermostat`, name, "QPX3d"),
    ],
  },
  /** Its lights show once somebody has pressed its button. */
  hueBridge: { name: "Philips Hue bridge", devices: () => [] },
} satisfies Record<string, Kind>;

export type KindName = keyof typeof kinds;
