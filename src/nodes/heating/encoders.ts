import { encodeHeating } from "./heating-encoder";
import { encodeHotWater } from "./hot-water-encoder";
import { encodeTrv, encodeTrvCalibration, encodeTrvControl } from "./trv-encoders";
import { encodeBoilerModule, encodeThermostatUI } from "./zone-device-encoders";

/** How the products and devices of this family are changed, by their type. */
export const heatingEncoders = {
  heating: encodeHeating,
  hotwater: encodeHotWater,
  trvcontrol: encodeTrvControl,
  trv: encodeTrv,
  trv_calibration: encodeTrvCalibration,
  boilermodule: encodeBoilerModule,
  thermostatui: encodeThermostatUI,
};
