import type { Registry } from "../decoder";
import { plugDevice, plugProduct, smartPlug } from "./plugs";
import { signalBooster, signalBoosterDevice } from "./signal-booster";

export const plugProducts: Registry = [{ profile: smartPlug.isProfile, decode: plugProduct }];

// A plug that hasn't told its model yet could also be a signal booster.
export const plugDevices: Registry = [
  { profile: smartPlug.isProfile, decode: plugDevice },
  { profile: signalBooster.isProfile, decode: signalBoosterDevice },
];
