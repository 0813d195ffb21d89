import { boilerModule, heating, hotWater, thermostatUI } from "../classes";
import type { Registry } from "../decoder";
import { heatingProfile } from "./heating";
import { hotWaterProfile } from "./hot-water";
import { boilerModuleProfile, thermostatUIProfile } from "./zone-devices";

export const heatingProducts: Registry = [
  { profile: heating.isProfile, decode: heatingProfile },
  { profile: hotWater.isProfile, decode: hotWaterProfile },
];

export const heatingDevices: Registry = [
  { profile: boilerModule.isProfile, decode: boilerModuleProfile },
  { profile: thermostatUI.isProfile, decode: thermostatUIProfile },
];
