/*
 * Lists the boiler monitor twice under the same check, once decoded as a product and once as a
 * device.
 */
import type { Registry } from "../decoder";
import { boilerMonitorDevice, boilerMonitorProduct, heatSage } from "./boiler-monitor";

export const boilerMonitorProducts: Registry = [
  { profile: heatSage.isProfile, decode: boilerMonitorProduct },
];
export const boilerMonitorDevices: Registry = [{ profile: heatSage.isProfile, decode: boilerMonitorDevice }];
