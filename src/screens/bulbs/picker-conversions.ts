import { DEFAULT_MAX_COLOUR_TEMPERATURE, DEFAULT_MIN_COLOUR_TEMPERATURE } from "@/nodes/lights/light-types";
import { colourAt } from "@/parts/heating/temperature-colours";
import { getHueColour } from "@/parts/schedule/light-colours";
import { ARCH_SPAN, MIN_ANGLE } from "./arch-geometry";
import { type PickerType, pickerTypes } from "./pickers";

// Values run evenly along the arch, from its left end to its right one.

export const minBrightness = 1;
const maxBrightness = 100;
export const MAX_HUE = 359;

const toValue = (min: number, max: number) => (angle: number) =>
  Math.round(min + ((angle - MIN_ANGLE) / ARCH_SPAN) * (max - min));
const toAngle = (min: number, max: number) => (value: number) =>
  MIN_ANGLE + ((value - min) / (max - min)) * ARCH_SPAN;

export const convertAngleToBulbBrightness = toValue(minBrightness, maxBrightness);
export const convertBulbBrightnessToAngle = toAngle(minBrightness, maxBrightness);
export const convertAngleToBulbHue = toValue(0, MAX_HUE);
export const convertBulbHueToAngle = toAngle(0, MAX_HUE);
/** Given the warmest and the coolest white, in kelvin. */
export const convertAngleToBulbTemperature = toValue;
export const convertBulbTemperatureToAngle = toAngle;

/** How white light looks from its warmest tone (0) to its coolest (1). */
const whites = [
  { value: 0, colour: "#FFBE68" },
  { value: 0.3, colour: "#FFDEAA" },
  { value: 0.55, colour: "#FFF8EC" },
  { value: 1, colour: "#B2D0FF" },
];
export const convertBulbTemperatureToSpectrumColor = (min: number, max: number, kelvin: number) =>
  colourAt(whites, (kelvin - min) / (max - min));

const toneNames = ["warmest", "warm", "mid", "cool", "coolest"] as const;

/** The name of a white. Each has an equal share of the arch. */
export function temperatureDescription(
  kelvin: number,
  min = DEFAULT_MIN_COLOUR_TEMPERATURE,
  max = DEFAULT_MAX_COLOUR_TEMPERATURE,
): (typeof toneNames)[number] {
  const place = Math.floor(((kelvin - min) / (max - min)) * toneNames.length);
  return toneNames[Math.min(Math.max(place, 0), toneNames.length - 1)] ?? "mid";
}

/** What white light of a lamp that has only colours looks like. */
export const rgbDefaultWhite = [255, 236, 204] as const;
/** The light of a lamp that can only be dimmed. */
export const rgbDefaultString = "rgb(255, 190, 104)";

interface ShownLight {
  pickerType: PickerType;
  bulbHue: number;
  bulbTemperature: number;
  minTemperature: number;
  maxTemperature: number;
  /** How the light shines, for pickers that don't change that. */
  currentColor?: string;
}

/** The colour in which the arch shows a light. */
export function getColourToShow(light: ShownLight): string {
  const { pickerType, bulbHue, bulbTemperature, minTemperature, maxTemperature, currentColor } = light;
  if (pickerType === pickerTypes.COLOUR) return getHueColour(bulbHue);
  if (pickerType === pickerTypes.TONE) {
    return convertBulbTemperatureToSpectrumColor(minTemperature, maxTemperature, bulbTemperature);
  }
  if (pickerType === pickerTypes.WHITE) return `rgb(${rgbDefaultWhite.join(", ")})`;
  return currentColor ?? rgbDefaultString;
}
