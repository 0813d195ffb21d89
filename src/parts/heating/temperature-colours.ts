import { theme } from "@/theme/theme";

export interface ColourStop {
  value: number;
  /** As "#RRGGBB". */
  colour: string;
}

const { frost, lime, butter, orange, cranberry } = theme.colors;

/** The colours of warmth, ascending by temperature. */
export const coloursAtTemperatures: readonly ColourStop[] = [
  { value: 7, colour: frost },
  { value: 8, colour: lime },
  { value: 15, colour: butter },
  { value: 20, colour: orange },
  { value: 32, colour: cranberry },
];

const channels = (colour: string) =>
  [1, 3, 5].map((start) => Number.parseInt(colour.slice(start, start + 2), 16));

/** The colour of a value, mixed from the stops on either side of it. Beyond the ends it is that of the end. */
export function colourAt(stops: readonly ColourStop[], value: number | undefined): string {
  if (value === undefined) return theme.colors.stone;
  const above = stops.find((stop) => stop.value >= value) ?? stops.at(-1);
  const below = stops.findLast((stop) => stop.value <= value) ?? stops[0];
  if (!above || !below) return theme.colors.slate;
  const share = above.value > below.value ? (value - below.value) / (above.value - below.value) : 0;
  const to = channels(above.colour);
  const mixed = channels(below.colour).map((from, index) =>
    Math.round(from + ((to[index] ?? from) - from) * share),
  );
  return `rgb(${mixed.join(", ")})`;
}
