import { scaleLinear } from "d3-scale";
import { DateTime } from "luxon";
import { formatDayOfWeek, formatShortMonth } from "@/texts/dates";

const units = { WEEKS: "day", YEARS: "month" } as const;
const counts = { WEEKS: 7, YEARS: 12 };
const forms = { WEEKS: formatDayOfWeek, YEARS: formatShortMonth };
/** What the names of the rows take, with a gap. */
export const nameWidths = { WEEKS: 66, YEARS: 55 };
export type LongScale = keyof typeof units;

/** Of the drawing of a week or a year. */
export const HEIGHT = 400;
const FIRST_ROW = 37.5;
const LAST_ROW = 362.5;

/** A row for each day or month of a period, the last one at the top. */
export function createRows(scale: LongScale, currentPeriod: number, zone: string) {
  const last = DateTime.fromMillis(currentPeriod, { zone }).startOf(units[scale]);
  const rows = Array.from({ length: counts[scale] }, (_, place) => {
    const start = last.minus({ [units[scale]]: place });
    return { value: start.toMillis(), label: forms[scale](start) };
  });
  const yScale = scaleLinear([rows.at(-1)?.value ?? 0, last.toMillis()], [LAST_ROW, FIRST_ROW]);
  return { rows, yScale: (time: number) => Math.round(yScale(time)) };
}
