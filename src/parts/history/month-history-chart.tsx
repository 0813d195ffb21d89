import { DateTime } from "luxon";
import { memo } from "react";
import { getConfigJS } from "@/state/config/selectors";
import { convertPenceToPound } from "@/state/heating-costs/month-costs";
import { formatDuration } from "@/state/heating-history/figures";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { getDeviceLocale } from "@/texts/locale";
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

/** A year with a bar for each month, the newest at the top. */
export const MonthHistoryChart = memo(function MonthHistoryChart(props: MonthHistoryChartProps) {
  const { data, noDataMessage, noUsageMessage, showCost = false, timezone, ...chart } = props;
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
      const month = DateTime.fromMillis(timestamp, { zone: timezone }).setLocale(getDeviceLocale());
      return { timestamp, value, name: month.toFormat("MMM"), label: describe(value) };
    });
  return <HistoryBars {...chart} rows={rows} timezone={timezone} />;
});
