/*
 * Builds the sensors of a simulated home as plain device records. Those paired with the hub share
 * a curried builder: the first call fixes type, class and model, the second supplies the single
 * device. The leak sensor has a builder of its own, as it has no parent node and carries a
 * hardware identifier instead. One function puts a whole set together for a given hub.
 */
import { DateTime } from "luxon";
import type { Attributes } from "../attributes";
import type { Device } from "../device";

/** A device that runs on a battery and was paired with the hub. */
const sensor =
  (productType: string, nodeClass: string, model: string) =>
  (parentNodeId: string, id: string, name: string, battery: number, attributes: Attributes): Device => ({
    id,
    name,
    productType,
    nodeClass,
    parentNodeId,
    attributes: {
      "physical_device_v1.model": model,
      "physical_device_v1.softwareVersion": "00070310",
      "physical_device_v1.powerSupply": "BATTERY",
      "battery_device_v1.batteryLevel": battery,
      "battery_device_v1.batteryState": battery < 20 ? "LOW" : "NORMAL",
      "radio_device_v1.signalStrength": 80,
      "temperature_sensor_v1.temperature": 18.5,
      ...attributes,
    },
  });

/**
 * The caller's attributes are spread last, so they can replace a default such as the temperature
 * of 18.5. A battery of 12 yields the state LOW; from 20 on it is NORMAL.
 */
export const contactSensor = sensor("CONTACT_SENSOR", "contact.sensor", "DWS003");
export const motionSensor = sensor("MOTION_SENSOR", "motion.sensor", "MOT003");

/** Has a connection of its own. The service knows it by its hardware identifier. */
export const leakSensor = (id: string, name: string, hardwareIdentifier: string): Device => ({
  id,
  name,
  productType: "LEAK_DETECTOR",
  nodeClass: "water.leak.detector",
  isHubless: true,
  attributes: {
    "physical_device_v1.model": "LDS001",
    "physical_device_v1.softwareVersion": "1.2.0",
    "physical_device_v1.powerSupply": "BATTERY",
    "physical_device_v1.hardwareIdentifier": hardwareIdentifier,
    "battery_device_v1.batteryLevel": 55,
    "battery_device_v1.batteryState": "NORMAL",
    "liquid_leak_detector_v1.isLeaking": "NONE",
    "liquid_leak_detector_configuration_v1.minimumLeakDuration": 60,
    "liquid_leak_detector_configuration_v1.lowLeakSuppressionDuration": 24,
  },
});

/**
 * Each call makes new records and reads the clock, so the leak sensor dates from 14 months before
 * the call. The garage sensor has no hysteresis attribute, and the motion behaviour doesn't add
 * one when it ends a motion.
 */
export const sensorDevices = (hubId: string): Device[] => [
  contactSensor(hubId, "front-door-sensor", "Front door", 90, {
    "contact_sensor_v1.isOpen": false,
    "contact_sensor_device_classifier_v1.customDeviceClass": "Door",
    "descriptor_v1.labels": ["Hallway"],
  }),
  contactSensor(hubId, "kitchen-window-sensor", "Kitchen window", 12, {
    "contact_sensor_v1.isOpen": true,
    "contact_sensor_device_classifier_v1.customDeviceClass": "Window",
  }),
  motionSensor(hubId, "hallway-motion-sensor", "Hallway", 75, {
    "motion_v1.inMotion": false,
    "motion_hysteresis_v1.inMotionHysteresis": false,
    "sensor_led_v1.enabled": true,
    "descriptor_v1.labels": ["Hallway"],
  }),
  motionSensor(hubId, "garage-motion-sensor", "Garage", 60, {
    "motion_v1.inMotion": false,
    "physical_device_v1.presence": "ABSENT",
  }),
  {
    ...leakSensor("leak-sensor", "Leak sensor", "LDS-000417"),
    since: DateTime.now().minus({ months: 14 }).toMillis(),
  },
];
