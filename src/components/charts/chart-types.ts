import type { ReactNode } from "react";
import { fonts } from "@/theme/text";
import { theme } from "@/theme/theme";

/** From a value of the data to a place on the drawing. */
export type Scale = (value: number) => number;

export interface Tick {
  value: number;
  /** A function draws what stands at the tick by itself. */
  label: string | (() => ReactNode);
}

/** The width that a label under a chart needs. */
export const xLabelEstimatedWidth = 50;
export const barHeight = 15;
export const barPadding = 10;
export const rightLabelWidth = 75;

const { chalk, evening, slate } = theme.colors;
const fontFamily = `${fonts.regular}, sans-serif`;

/** How the texts of a chart look. */
export const axisText = { fontFamily, fontSize: theme.fontSizes.fs2, fill: evening };
export const smallAxisText = { fontFamily, fontSize: theme.fontSizes.fs1, fill: evening };
export const columnText = { fontFamily, fontSize: 12, fill: evening };
export const barText = { fontFamily, fontSize: theme.fontSizes.fs2, fill: slate };

/** How the lines behind a chart look. */
export const gridLine = { stroke: chalk, strokeWidth: 1, strokeLinecap: "round" } as const;
export const tickLine = { ...gridLine, opacity: 0.7 };

/** Of crowded labels every second one is left out, with its line. */
export function shouldSkipLabel(ticks: readonly Tick[], place: number, scale: Scale): boolean {
  const tick = ticks[place];
  const before = ticks[place - 1];
  const previous = before && scale(before.value);
  if (!tick || !previous || place % 2 === 0) return false;
  return scale(tick.value) - previous <= xLabelEstimatedWidth;
}
