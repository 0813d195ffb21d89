// Of the day chart, in units of the drawing. The day runs down it.

/** Those with a label. */
export const HOURS: readonly number[] = Array.from({ length: 13 }, (_, place) => 2 * place);
export const height = 39 * HOURS.length;
/** Where the day begins. */
export const topPadding = 30;
export const ylabelWidth = 42;
export const labelPadding = 28;
export const barChartWidth = 15;
const yLabelToBarChartPadding = 28;

export const TRACK_START = ylabelWidth + labelPadding;
export const TRACK_END = TRACK_START + barChartWidth;
/** Where the room for the temperatures begins. */
export const TEMPERATURE_START = ylabelWidth + yLabelToBarChartPadding + barChartWidth + 11;
