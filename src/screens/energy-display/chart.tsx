/*
 * Finds the measurements that belong to a chosen period and draws them. A day with its usual
 * values goes to the line chart of `MeterDayChart`; other periods become named rows for
 * `HistoryBars`. Callers check with `findMeasured` first, as `Chart` needs measurements to draw.
 */
import { DateTime } from "luxon";
import { HistoryBars } from "@/parts/history/history-bars";
import type { Measured } from "@/state/energy-display/actions";
import { Periods, type PeriodType, type Unit } from "@/state/energy-display/constants";
import type { MeterMeasurements } from "@/state/energy-display/reducer";
import { formatDayOfWeek, formatShortMonth } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { MeterDayChart } from "./day-chart";
import { formatFigure } from "./figures";
import { pageMessages as messages } from "./messages";

const entries = { DAY: "day", WEEK: "week", MONTH: "month", YEAR: "year" } as const;

/** The newest answer for a kind of period, if it is about the one that began then. */
export function findMeasured(
  period: PeriodType,
  from: number,
  data: MeterMeasurements,
): Measured | undefined {
  const measured = data[entries[period]];
  // The store holds one answer per kind of period. After a step to another week it can still be
  // about the former one, and its bars would then stand under the wrong dates.
  return measured?.from === from ? measured : undefined;
}

/** What the name of a day takes, as "Wed 23". */
const DAY_WIDTH = 60;

interface ChartProps {
  period: PeriodType;
  unit: Unit;
  measured: Measured;
  width: number;
  timezone: string;
}

/** A period by its hours, days or months. */
export function Chart({ period, unit, measured, width, timezone }: ChartProps) {
  // The types don't tie the period to the shape of the measurements, so `normal` is looked for
  // before the cast.
  if (period === Periods.DAY && "normal" in measured) {
    const day = measured as NonNullable<MeterMeasurements["day"]>;
    return <MeterDayChart day={day} unit={unit} width={width} timezone={timezone} />;
  }
  const format = period === Periods.YEAR ? formatShortMonth : formatDayOfWeek;
  // `toReversed` makes a copy, so the array in the store keeps its order.
  const rows = measured[unit].toReversed().map(({ timestamp, value }) => ({
    timestamp,
    value,
    name: format(DateTime.fromMillis(timestamp, { zone: timezone })),
    label: value === 0 ? formatMessage(messages.noUsage) : formatFigure(value, unit),
  }));
  return (
    <HistoryBars
      rows={rows}
      screenWidth={width}
      horizontalMargin={0}
      nameWidth={period === Periods.YEAR ? undefined : DAY_WIDTH}
      timezone={timezone}
    />
  );
}
