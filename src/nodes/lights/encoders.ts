import { encodeLightBridge } from "./light-bridge-encoder";
import { encodeLight } from "./light-encoder";

/** How the products and devices of this family are changed, by their type. */
export const lightsEncoders = {
  warmwhitelight: encodeLight,
  tuneablelight: encodeLight,
  colourtuneablelight: encodeLight,
  colourlight: encodeLight,
  productgroup: encodeLight,
  philipshuebridge: encodeLightBridge,
};
