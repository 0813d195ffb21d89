import { DateTime } from "luxon";
import { memo } from "react";
import { getConfigJS } from "@/state/config/selectors";
import { convertPenceToPound } from "@/state/heating-costs/month-costs";
import { formatDuration } from "@/state/heating-history/figures";
import { useStored } from "@/state/use-stored";
import { formatDayOfWeek, formatShortMonth } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { HistoryBars, type Temperatures } from "./history-bars";

interface MonthHistoryChartProps {
  /** Each month's duration in milliseconds, or what it has cost in pence; not a number where nobody knows. */
  data: readonly { timestamp: number; value: number }[];
  screenWidth: number;
  horizontalMargin: number;
  noDataMessage: MessageDescriptor;
  noUsageMessage: MessageDescriptor;
  temperatures?: Temperatures;
  showCost?: boolean;
  timezone: string;
}

interface PartsProps extends MonthHistoryChartProps {
  /** How the days or months are written. */
  format: (start: DateTime) => string;
  nameWidth?: number;
}

function Parts(props: PartsProps) {
  const { data, noDataMessage, noUsageMessage, showCost = false, timezone, format, ...chart } = props;
  const currency = useStored(getConfigJS, "currencySymbol");
  const describe = (value: number): string => {
    if (Number.isNaN(value)) return formatMessage(noDataMessage);
    if (value === 0) return formatMessage(noUsageMessage);
    if (value < 0) return "";
    if (showCost) return `${currency}${convertPenceToPound(value)}`;
    return formatDuration(value);
  };
  const rows = data
    .toSorted((a, b) => b.timestamp - a.timestamp)
    .map(({ timestamp, value }) => {
      const start = DateTime.fromMillis(timestamp, { zone: timezone });
      return { timestamp, value, name: format(start), label: describe(value) };
    });
  return <HistoryBars {...chart} rows={rows} timezone={timezone} />;
}

/** A year with a bar for each month, the newest at the top. */
export const MonthHistoryChart = memo((props: MonthHistoryChartProps) => (
  <Parts {...props} format={formatShortMonth} />
));

const WEEKDAY_WIDTH = 60;

/** The same for a week with a bar for each day. */
export const WeekHistoryChart = memo((props: MonthHistoryChartProps) => (
  <Parts {...props} format={formatDayOfWeek} nameWidth={WEEKDAY_WIDTH} />
));
