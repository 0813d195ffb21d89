import { decimal, text, wholeNumber } from "@/api/shapes";
import { encoderOf, encodersOf } from "../encoders";
import * as features from "../features";
import { readerOf, readersOf } from "../readers";

export const lightReaders = {
  hue: readerOf(features.colourLight, "hsvHue", wholeNumber),
  saturation: readerOf(features.colourLight, "hsvSaturation", wholeNumber),
  mode: readerOf(features.colourTunableLight, "mode", text),
  ...readersOf(features.dimmableLight, { brightness: wholeNumber, brightnessTransitionTime: wholeNumber }),
  ...readersOf(features.temperatureTunableLight, {
    colourTemperature: decimal,
    minColourTemperature: decimal,
    maxColourTemperature: decimal,
  }),
};

export const lightEncoders = {
  hue: encoderOf(features.colourLight, "hsvHue"),
  saturation: encoderOf(features.colourLight, "hsvSaturation"),
  mode: encoderOf(features.colourTunableLight, "mode"),
  ...encodersOf(features.dimmableLight, "brightness", "brightnessTransitionTime"),
  ...encodersOf(features.temperatureTunableLight, "colourTemperature"),
};
