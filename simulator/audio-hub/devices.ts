import type { Device } from "../device";

const SOUNDS = ["SMOKE_CO", "GLASS_BREAK", "DOG_BARK"];

/** The part of the hub that listens, with a software sensor for each kind of sound. Nobody has switched it on yet. */
export const audioHubDevices = (hubId: string, id = "audio-hub"): Device[] => [
  {
    id,
    name: "Audio hub",
    productType: "QUENTA",
    nodeClass: "audio.quenta",
    parentNodeId: hubId,
    attributes: { "mute_v1.mute": true },
  },
  ...SOUNDS.map((sound) => ({
    id: `${id}-${sound.toLowerCase().replace("_", "-")}`,
    name: sound,
    productType: "QUENTA_SENSOR",
    nodeClass: "audio.quenta.software.sensor",
    parentNodeId: id,
    attributes: {
      "on_off_device_v1.mode": "OFF",
      "audio_quenta_software_sensor_config_v1.softwareSensorName": sound,
      "audio_quenta_software_sensor_activity_v1.isActive": false,
    },
  })),
];
