/*
 * Pairs the test for each kind of energy node with its decoder, in one list for products and one
 * for devices. The meters appear as devices only, while the display and the charger have a decoder
 * in both lists.
 */
import type { Registry } from "../decoder";
import { charger, chargerDevice, chargerProduct } from "./charger";
import {
  electricityMeter,
  electricityMeterDevice,
  energyDisplay,
  energyDisplayDevice,
  energyDisplayProduct,
  gasMeter,
  gasMeterDevice,
} from "./energy-display";

export const energyProducts: Registry = [
  { profile: energyDisplay.isProfile, decode: energyDisplayProduct },
  { profile: charger.isProfile, decode: chargerProduct },
];

export const energyDevices: Registry = [
  { profile: energyDisplay.isProfile, decode: energyDisplayDevice },
  { profile: electricityMeter.isProfile, decode: electricityMeterDevice },
  { profile: gasMeter.isProfile, decode: gasMeterDevice },
  { profile: charger.isProfile, decode: chargerDevice },
];
