import { DateTime } from "luxon";
import { useSelector } from "react-redux";
import { TimeUnits } from "@/api/time-units";
import { HistoryBars, type Temperatures } from "@/parts/history/history-bars";
import { MonthHistoryChart } from "@/parts/history/month-history-chart";
import { getConfigJS } from "@/state/config/selectors";
import { formatDuration } from "@/state/heating-history/figures";
import { useStored } from "@/state/use-stored";
import { getHistoryWeather } from "@/state/weather/selectors";
import { useWeatherHistory } from "@/state/weather/use-weather-history";
import { formatDayOfWeek, formatShortMonth } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { historyMessages as messages } from "./messages";
import { barCharLabelText, costBarChartLabel, isSameOrAfter } from "./multizone/labels";
import { HORIZONTAL_MARGIN } from "./page-styles";
import type { Limits, Part } from "./periods";

export interface PartsChartProps {
  parts: readonly Part[];
  /** The last day or month. */
  period: number;
  limits: Limits;
  showCostData: boolean;
  /** In the words of a history of several zones. */
  isMultizone: boolean;
  screenWidth: number;
}

interface NamedBarsProps extends PartsChartProps {
  /** How the days or months are written. */
  format: (start: DateTime) => string;
  nameWidth?: number;
  temperatures?: Temperatures;
}

function NamedBars(props: NamedBarsProps) {
  const { parts, limits, showCostData, isMultizone, screenWidth, format } = props;
  const { timezone } = limits;
  const currency = String(useStored(getConfigJS, "currencySymbol"));
  const describe = (start: DateTime, value: number) => {
    // What today costs is known tomorrow.
    if (showCostData && Number.isNaN(value) && isSameOrAfter(start))
      return formatMessage(messages.notAvailable);
    if (isMultizone) return barCharLabelText(value, showCostData, currency);
    if (Number.isNaN(value)) return formatMessage(messages.noDataAvailable);
    if (value === 0) return formatMessage(messages.noUsage);
    return showCostData ? costBarChartLabel(value, currency) : formatDuration(value);
  };
  const rows = parts.map((part) => {
    const start = DateTime.fromMillis(part.timestamp, { zone: timezone });
    return { ...part, name: format(start), label: describe(start, part.value) };
  });
  return (
    <HistoryBars
      rows={rows}
      screenWidth={screenWidth}
      horizontalMargin={HORIZONTAL_MARGIN}
      nameWidth={props.nameWidth}
      temperatures={props.temperatures}
      timezone={timezone}
    />
  );
}

const WEEKDAY_WIDTH = 60;

/** A bar for each day, the last one at the top. */
export function WeekChart(props: PartsChartProps) {
  const last = DateTime.fromMillis(props.period, { zone: props.limits.timezone });
  const temperatures = useWeatherHistory({
    from: last.minus({ days: 6 }).toMillis(),
    to: last.endOf("day").toMillis(),
    timeUnit: TimeUnits.DAY,
  });
  return (
    <NamedBars {...props} format={formatDayOfWeek} nameWidth={WEEKDAY_WIDTH} temperatures={temperatures} />
  );
}

/** A bar for each month, the last one at the top. */
export function YearChart(props: PartsChartProps) {
  const { parts, limits, showCostData, screenWidth, isMultizone } = props;
  const temperatures = useSelector(getHistoryWeather)?.temperatures;
  if (isMultizone) return <NamedBars {...props} format={formatShortMonth} temperatures={temperatures} />;
  return (
    <MonthHistoryChart
      data={parts}
      screenWidth={screenWidth}
      horizontalMargin={HORIZONTAL_MARGIN}
      noDataMessage={messages.noDataAvailable}
      noUsageMessage={messages.noUsage}
      temperatures={temperatures}
      showCost={showCostData}
      timezone={limits.timezone}
    />
  );
}
