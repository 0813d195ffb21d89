/*
 * Picks the state encoder by the type of sensor; the leak sensor goes by leakdetector.
 */
import { encodeContactSensor } from "./contact-sensor";
import { encodeLeakSensor } from "./leak-sensor";
import { encodeMotionSensor } from "./motion-sensor";

export const sensorEncoders = {
  motionsensor: encodeMotionSensor,
  contactsensor: encodeContactSensor,
  leakdetector: encodeLeakSensor,
};
