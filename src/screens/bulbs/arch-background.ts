import memoize from "lodash/memoize";
import { getHueColour } from "@/parts/schedule/light-colours";
import { theme } from "@/theme/theme";
import {
  ARCH_SPAN,
  archRadius,
  createArchPathFillDescription,
  MAX_ANGLE,
  MIN_ANGLE,
  polarToCartesian,
} from "./arch-geometry";
import { convertBulbTemperatureToSpectrumColor, MAX_HUE } from "./picker-conversions";
import { type PickerType, pickerTypes } from "./pickers";

export const TRACK_WIDTH = 22;
/** How many colours a spectrum has: so many that no step shows. */
const STEPS = 120;
/** How far each part of a spectrum reaches under the next one, so that nothing shines through between them. */
const OVERLAP = 0.01;

const toSpectrum = (colourAt: (share: number) => string) =>
  Array.from({ length: STEPS }, (_, place) => colourAt(place / (STEPS - 1)));

/** The colours along the arch, for pickers whose values are colours. */
export const spectra: Partial<Record<PickerType, readonly string[]>> = {
  [pickerTypes.COLOUR]: toSpectrum((share) => getHueColour(Math.round(MAX_HUE * share))),
  [pickerTypes.TONE]: toSpectrum((share) => convertBulbTemperatureToSpectrumColor(0, 1, share)),
};

/** The side of the square that holds an arch, with room for the handle at its ends. */
export const archContainerSize = (breakpoint: string) =>
  Math.round(2 * (archRadius(breakpoint) + TRACK_WIDTH));

function drawSpectrum(colours: readonly string[], breakpoint: string): string {
  const [side, radius] = [archContainerSize(breakpoint), archRadius(breakpoint)];
  const share = ARCH_SPAN / colours.length;
  const point = (angle: number) => {
    const { x, y } = polarToCartesian(angle, side, radius);
    return `${x.toFixed(2)} ${y.toFixed(2)}`;
  };
  const parts = colours.map((colour, place) => {
    const start = MIN_ANGLE + place * share;
    const end = start + share + (place < colours.length - 1 ? OVERLAP : 0);
    const isEnd = place === 0 || place === colours.length - 1;
    const cap = isEnd ? ` stroke-linecap="round"` : "";
    return `<path d="M${point(start)}A${radius} ${radius} 0 0 1 ${point(end)}" stroke="${colour}"${cap}/>`;
  });
  // The round end of the last part would cover the one before it.
  const ordered = [parts.at(-1), ...parts.slice(0, -1)].join("");
  const whole = createArchPathFillDescription(radius, side, MAX_ANGLE, MIN_ANGLE);
  // White light would hardly show on a white page.
  const edge = `<path d="${whole}" stroke="${theme.colors.stone}" stroke-width="${TRACK_WIDTH + 2}" stroke-linecap="round"/>`;
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${side} ${side}" fill="none" stroke-width="${TRACK_WIDTH}">${edge}${ordered}</svg>`;
  return `data:image/svg+xml,${encodeURIComponent(picture)}`;
}

/** The picture of all values along the arch, for pickers whose values are colours. For all others it is empty. */
export const archBackgroundImagesSource = memoize(
  (pickerType: PickerType, breakpoint: string): string => {
    const colours = spectra[pickerType];
    return colours ? drawSpectrum(colours, breakpoint) : "";
  },
  (...key) => key.join(),
);
