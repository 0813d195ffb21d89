/*
 * Reads from the store how one light shines, fills the gaps with defaults and works out which
 * picker fits what it shows now. The result is a new object at each call, so a component that
 * selects it has to compare contents rather than references.
 */
import { typeNames } from "@/nodes/profile";
import { bulbModes } from "@/parts/schedule/light-modes";
import { getBrightnessForBulb, getColourTemperature, getHue } from "@/state/bulbs/selectors";
import { getConfig } from "@/state/config/selectors";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { lightDefaults } from "@/state/schedules/defaults";
import { getColourToShow, minBrightness } from "./picker-conversions";
import { pickerTypes } from "./pickers";

/** The white of a light that has only colours. */
export const OFF_WHITE = {
  hue: lightDefaults.COLOUR_LIGHT.offWhiteHue,
  saturation: lightDefaults.COLOUR_LIGHT.offWhiteSaturation,
};

/** How a light shines, with what stands for values that it doesn't report. */
export function getLightValues(state: RootState, productId: string) {
  // An unknown product leaves both undefined, and the choice below then ends at BRIGHTNESS.
  const { type, state: light } = getProductItemById(state, { id: productId }) ?? {};
  const brightness = getBrightnessForBulb(state, productId);
  const bulbHue = getHue(state, productId) || 0;
  const minTemperature = Number(getConfig(state, "products:bulbs:minTemperature"));
  const maxTemperature = Number(getConfig(state, "products:bulbs:maxTemperature"));
  // A missing temperature, or 0, becomes the lower limit, the warm end of the scale.
  const bulbTemperature = getColourTemperature(state, productId) || minTemperature;
  // Hue and saturation must both match exactly; the hue alone is still a colour.
  const isOffWhite = bulbHue === OFF_WHITE.hue && light?.saturation === OFF_WHITE.saturation;
  const isColoured = light?.colourMode === bulbModes.colour;
  const isColourLight = type === typeNames.COLOR_LIGHT;
  const hasTone = type === typeNames.TUNEABLE_LIGHT || type === typeNames.COLOR_TUNEABLE_LIGHT;
  const { COLOUR, WHITE, TONE, BRIGHTNESS } = pickerTypes;
  // A light with only colours is judged by its off-white and not by colourMode. For the others
  // colour mode goes before tone: a COLOR_TUNEABLE_LIGHT gives COLOUR in that mode and TONE
  // outside it.
  const kind = isColourLight
    ? isOffWhite
      ? WHITE
      : COLOUR
    : isColoured
      ? COLOUR
      : hasTone
        ? TONE
        : BRIGHTNESS;
  const values = { bulbHue, bulbTemperature, minTemperature, maxTemperature };
  // A brightness of 42.7 becomes 42. For BRIGHTNESS no currentColor is passed on, so the colour is
  // the fixed one of a dimmable lamp.
  return {
    ...values,
    bulbBrightness: typeof brightness === "number" ? Math.floor(brightness) : minBrightness,
    isOffWhite,
    isColoured,
    /** The colour in which the light shines now, and by which control that was chosen. */
    currentColor: getColourToShow({ ...values, pickerType: kind }),
    kind,
  };
}
