import { messages as control } from "@/parts/product-control/messages";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { hueMessages, pickerMessages } from "./messages";
import { temperatureDescription } from "./picker-conversions";
import { type PickerType, pickerTypes } from "./pickers";

const { BRIGHTNESS, WHITE, COLOUR, TONE } = pickerTypes;

export const pickerNames: Readonly<Record<PickerType, MessageDescriptor>> = {
  [BRIGHTNESS]: pickerMessages.pickerDimmer,
  [WHITE]: pickerMessages.pickerWhite,
  [COLOUR]: pickerMessages.pickerColor,
  [TONE]: pickerMessages.pickerTuneable,
};

/** By how much a key changes the value: in per cent, degrees or kelvin. */
export const KEY_STEPS: Readonly<Record<PickerType, number>> = {
  [BRIGHTNESS]: 5,
  [WHITE]: 5,
  [COLOUR]: 10,
  [TONE]: 100,
};

const hueNames = Object.values(hueMessages);
const getHueName = (hue: number) => hueNames[Math.round(hue / 30) % hueNames.length];

/** A value in words. */
export function describeValue(pickerType: PickerType, value: number): string {
  if (pickerType === TONE) return formatMessage(control[temperatureDescription(Math.floor(value))]);
  return pickerType === COLOUR ? formatMessage(getHueName(value)) : `${value}%`;
}

interface Shining {
  kind: PickerType;
  bulbHue: number;
  bulbTemperature: number;
}

/** How a light shines, where its tone or colour is to be changed while that isn't what it shows: green has no tone. */
export function describeOther(pickerType: PickerType, { kind, bulbHue, bulbTemperature }: Shining) {
  if (kind === pickerType || (pickerType !== TONE && pickerType !== COLOUR)) return undefined;
  if (kind === WHITE) return formatMessage(pickerNames[WHITE]);
  return describeValue(kind, kind === COLOUR ? bulbHue : bulbTemperature);
}
