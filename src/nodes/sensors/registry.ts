/*
 * Pairs the check that recognises each kind of sensor with the profile that decodes it, once for
 * products and once for devices.
 */
import type { Registry } from "../decoder";
import { contactSensor, contactSensorDevice, contactSensorProduct } from "./contact-sensor";
import { leakSensor, leakSensorDevice, leakSensorProduct } from "./leak-sensor";
import { motionSensor, motionSensorDevice, motionSensorProduct } from "./motion-sensor";

export const sensorProducts: Registry = [
  { profile: contactSensor.isProfile, decode: contactSensorProduct },
  { profile: motionSensor.isProfile, decode: motionSensorProduct },
  { profile: leakSensor.isProfile, decode: leakSensorProduct },
];

/**
 * The checks are those of the products, so a new kind of sensor needs an entry in both lists.
 */
export const sensorDevices: Registry = [
  { profile: contactSensor.isProfile, decode: contactSensorDevice },
  { profile: motionSensor.isProfile, decode: motionSensorDevice },
  { profile: leakSensor.isProfile, decode: leakSensorDevice },
];
