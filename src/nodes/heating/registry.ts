import { boilerModule, heating, hotWater, thermostatUI } from "../classes";
import type { Registry } from "../decoder";
import { heatPumpDeviceProfile, heatPumpProductProfile, tankProductProfile } from "./appliances";
import { heatPump, hotWaterTank, trv, trvControl } from "./classes";
import { heatingProfile } from "./heating";
import { hotWaterProfile } from "./hot-water";
import { trvProfile } from "./trv";
import { trvControlProfile } from "./trv-control";
import { boilerModuleProfile, thermostatUIProfile } from "./zone-devices";

export const heatingProducts: Registry = [
  { profile: trvControl.isProfile, decode: trvControlProfile },
  { profile: heating.isProfile, decode: heatingProfile },
  { profile: hotWater.isProfile, decode: hotWaterProfile },
  { profile: hotWaterTank.isProfile, decode: tankProductProfile },
  { profile: heatPump.isProfile, decode: heatPumpProductProfile },
];

export const heatingDevices: Registry = [
  { profile: boilerModule.isProfile, decode: boilerModuleProfile },
  { profile: thermostatUI.isProfile, decode: thermostatUIProfile },
  { profile: trv.isProfile, decode: trvProfile },
  { profile: heatPump.isProfile, decode: heatPumpDeviceProfile },
  { profile: hotWaterTank.isProfile, decode: tankProductProfile },
];
