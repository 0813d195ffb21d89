/*
 * Shows the energy that a heat pump used and produced in each hour of one day. DayEnergyHistory
 * reads the records and the home's time zone from the store, finds the highest value for the scale
 * and hands summary, legend and chart to PumpDayFrame. HourChart makes the scales and passes them
 * back to Bars, while describeHour supplies the texts for the hour being read out.
 */
import { memo } from "react";
import type { Measurement } from "@/state/heat-pump/records";
import { getHeatPumpDayData } from "@/state/heat-pump/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { buildHourlyAvg, getHour, isAnyMeasured, isMeasured, writeValue } from "../figures";
import type { HistoryViewProps } from "../history-frame";
import { dayMessages as messages } from "../messages";
import { Legend, PRODUCED, Summary, USED } from "../pieces";
import { useDayChartSize } from "../use-layout";
import { PumpDayFrame } from "./day-frame";
import { HourChart } from "./hour-chart";
import type { DescribeHour } from "./tooltip";

/**
 * An hour without a record arrives as an empty object. Its values are then undefined and its
 * efficiency is no number, so writeValue puts the text for "none" in every line.
 */
const describeHour: DescribeHour = (record, { data, hour, zone }) => {
  // Asking for a single hour gives a single pair, of which only the efficiency is needed. 1.1 kWh
  // used and 3 produced give 2.7.
  const [[, efficiency] = []] = buildHourlyAvg(data, [hour], zone);
  const kwh = formatMessage(messages.kwh);
  const write = (message: MessageDescriptor, value: string) => formatMessage(message, { value });
  return [
    { text: write(messages.tooltipEfficiency, writeValue(efficiency, "x")) },
    { text: write(messages.tooltipUsed, writeValue(record.energyUsed, kwh)), dot: USED },
    { text: write(messages.tooltipProduced, writeValue(record.energyProduced, kwh)), dot: PRODUCED },
    { text: write(messages.tooltipOutdoorTemp, writeValue(record.outdoorTemperature, "°", Math.round)) },
  ];
};

const LABEL_ROOM = 60;
/** What a pair of bars takes of its hour. */
const SHARE = 0.8;

interface BarsProps {
  data: readonly Measurement[];
  xScale: (hour: number) => number;
  yScale: (energy: number) => number;
  zone: string;
}

/** Two bars for each hour, side by side. */
const Bars = memo(function Bars({ data, xScale, yScale, zone }: BarsProps) {
  // Half of the share, as two bars stand in each hour. If an hour is 20 wide, the pair takes 16
  // and each bar 8.
  const width = ((xScale(1) - xScale(0)) * SHARE) / 2;
  return data.map(({ timestamp, energyUsed = 0, energyProduced = 0 }) => {
    // The bar for used energy ends at this place and the one for produced energy begins here, so
    // the pair is centred on its hour.
    const middle = xScale(getHour(timestamp, zone));
    // Zero, negative and NaN all fail the comparison and draw nothing. The height is the distance
    // to the zero line, because yScale gives smaller numbers for higher values.
    const draw = (value: number, x: number, fill: string) =>
      value > 0 && (
        <rect x={x} y={yScale(value)} width={width} height={yScale(0) - yScale(value)} rx={1} fill={fill} />
      );
    return (
      <g key={timestamp}>
        {draw(energyUsed, middle - width, USED)}
        {draw(energyProduced, middle, PRODUCED)}
      </g>
    );
  });
});

/** What a heat pump has taken and given in the hours of a day. */
export function DayEnergyHistory(props: HistoryViewProps) {
  const { productId, currentPeriod } = props;
  const data = useStored(getHeatPumpDayData, { id: productId, period: currentPeriod });
  const zone = useStored(getHomeZone);
  const size = useDayChartSize();
  // The leading 0 keeps the result from being -Infinity on a day without values. If it stays 0,
  // the domain below ends at 1 instead, since a scale from 0 to 0 couldn't tell values apart.
  const most = Math.max(
    0,
    ...data.flatMap(({ energyUsed, energyProduced }) => [energyUsed, energyProduced]).filter(isMeasured),
  );
  const kwh = formatMessage(messages.kwh);
  return (
    <PumpDayFrame
      {...props}
      type="ENERGY"
      isEmpty={!isAnyMeasured(data, "energyUsed", "energyProduced")}
      summary={<Summary data={data} />}
      legend={<Legend />}
      chart={
        <HourChart
          {...size}
          name={messages.energyByHour}
          labelRoom={LABEL_ROOM}
          domain={[0, most || 1]}
          formatMark={(value) => `${value} ${kwh}`}
          data={data}
          currentPeriod={currentPeriod}
          describe={describeHour}
        >
          {(xScale, yScale) => <Bars data={data} xScale={xScale} yScale={yScale} zone={zone} />}
        </HourChart>
      }
    />
  );
}
