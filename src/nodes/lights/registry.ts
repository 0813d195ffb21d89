import type { Registry } from "../decoder";
import { productGroupProduct } from "./group-profile";
import { productGroup } from "./groups";
import { hueLightDevice, hueLightProduct } from "./hue-lights";
import { hueLight, lightBridge, lightBridgeDevice } from "./light-bridge";
import { light, lightDevice, lightProduct } from "./lights";

export const lightProducts: Registry = [
  { profile: productGroup.isProfile, decode: productGroupProduct },
  { profile: hueLight.isProfile, decode: hueLightProduct },
  { profile: light.isProfile, decode: lightProduct },
];

export const lightDevices: Registry = [
  { profile: lightBridge.isProfile, decode: lightBridgeDevice },
  { profile: hueLight.isProfile, decode: hueLightDevice },
  { profile: light.isProfile, decode: lightDevice },
];
