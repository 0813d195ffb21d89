/*
 * Builds camera devices from a shared set of attributes and lists two of them through hubless, one
 * on battery and one on mains power.
 */
import type { Attributes } from "../attributes";
import type { Device } from "../device";
import { hubless } from "../hubless";

/**
 * The given attributes are spread last and replace a default of the same name. The serial number
 * follows from the id: garden-camera becomes garden-camera-serial, which requests and tests use to
 * name the camera.
 */
export const camera = (id: string, name: string, model: string, attributes: Attributes): Device => ({
  id,
  name,
  productType: "CORVEL_CAMERA",
  nodeClass: "camera",
  attributes: {
    "physical_device_v1.model": model,
    "physical_device_v1.softwareVersion": "3.4.1",
    "physical_device_v1.hardwareIdentifier": `${id}-serial`,
    "radio_device_v1.signalStrength": 70,
    ...attributes,
  },
});

export const cameraDevices = hubless(
  camera("garden-camera", "Garden", "KTX001", {
    "physical_device_v1.hardwareVersion": "2",
    "physical_device_v1.powerSupply": "BATTERY",
    "battery_device_v1.batteryLevel": 64,
    "battery_device_v1.batteryState": "NORMAL",
    "temperature_sensor_v1.temperature": 11,
    "ethernet_device_v1.internalIPAddress": "192.168.1.31",
    "ethernet_device_v1.macAddress": "00:1C:2B:00:07:31",
  }),
  camera("hallway-camera", "Hallway", "KTR001", {
    "physical_device_v1.powerSupply": "AC",
    "ethernet_device_v1.internalIPAddress": "192.168.1.32",
    "ethernet_device_v1.macAddress": "00:1C:2B:00:07:32",
  }),
);
