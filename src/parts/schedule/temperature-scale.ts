import type { TemperatureUnit } from "@/components/temperature/format-temperature";
import { type ColourStop, colourAt, coloursAtTemperatures } from "@/parts/heating/temperature-colours";
import { FROST_VALUE } from "@/state/heating-control/constants";
import { toFarenheit, writeNumber } from "@/texts/numbers";
import { theme } from "@/theme/theme";

/** A colour for each half degree. Each stop's colour shows from half a degree below it. */
function toScale(stops: readonly ColourStop[]): ReadonlyMap<number, string> {
  const first = stops[0]?.value ?? 0;
  const colours = stops.slice(1).flatMap((to, index) => {
    const from = stops[index] ?? to;
    const distance = to.value - from.value;
    const steps = 2 * distance;
    return Array.from({ length: steps }, (_, step) =>
      colourAt([from, to], from.value + (step / (steps - 1)) * distance),
    );
  });
  const all = [...colours, colourAt(stops, stops.at(-1)?.value)];
  return new Map(all.map((colour, place) => [first + place / 2, colour]));
}

const warmth = toScale(coloursAtTemperatures);

export const getColourFromTemperature = (temperature: number | undefined, frostValue = FROST_VALUE) =>
  temperature === frostValue ? theme.colors.frost : (warmth.get(temperature ?? 0) ?? theme.colors.slate);

const cooling = toScale([
  { value: 16, colour: theme.colors.frost },
  { value: 32, colour: theme.colors.lime },
]);

export const getCoolingColourFromTemperature = (temperature: number | undefined) =>
  cooling.get(temperature ?? 0) ?? theme.colors.slate;

export const handleTemperatureWithDegreeSign = (temperature: number, unit: TemperatureUnit = "C") =>
  `${writeNumber(unit === "C" ? temperature : toFarenheit(temperature))}°`;
