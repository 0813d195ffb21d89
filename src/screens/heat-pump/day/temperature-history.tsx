/*
 * Shows the temperatures of one day as lines, either indoors alone or indoors and outdoors
 * together. The chosen chart type is the only state here, and it decides on the lines, the legend,
 * the tooltip texts and the range of the scale. DayTemperatureHistory reads the records from the
 * store, works out that range and hands the parts to PumpDayFrame. HourChart supplies the scales
 * with which each line is drawn from the rows that toRows prepares.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { LineChart } from "@/components/charts/line-chart";
import { Switch } from "@/components/switch/switch";
import { getColourFromTemperature } from "@/parts/schedule/temperature-scale";
import type { Measurement } from "@/state/heat-pump/records";
import { getHeatPumpDayData } from "@/state/heat-pump/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { writeNumber } from "@/texts/numbers";
import { size as spacing, theme } from "@/theme/theme";
import { getHour, isAnyMeasured, isMeasured, toOneDecimal } from "../figures";
import type { HistoryViewProps } from "../history-frame";
import { dayMessages as messages } from "../messages";
import { Dot, LegendEntry, LegendRow } from "../pieces";
import { useDayChartSize } from "../use-layout";
import { type TemperatureChartType, temperatureChartTypes } from "../vocabulary";
import { PumpDayFrame } from "./day-frame";
import { HourChart } from "./hour-chart";
import { type DescribeHour, LAST_HOUR } from "./tooltip";

const { orange, evening } = theme.colors;

/**
 * The switch reports an index into this list, so chartNames must name the types in the same order:
 * combined first, then indoor.
 */
const chartTypes = Object.values(temperatureChartTypes);
const chartNames = [messages.switchCombined, messages.switchIndoor];

interface ChartSwitchProps {
  selected: TemperatureChartType;
  onSelect: (type: TemperatureChartType) => void;
}

/** Whether the temperature outside shows, too. */
export const ChartSwitch = ({ selected, onSelect }: ChartSwitchProps) => (
  <View style={styles.switch}>
    <Switch
      tabs={chartNames}
      selectedIndex={chartTypes.indexOf(selected)}
      onTabChange={(index) => onSelect(chartTypes[index] ?? selected)}
    />
  </View>
);

/**
 * The ring for outdoors is dotted like the hollow dot in the tooltip, and goes away together with
 * its line.
 */
export const Legend = ({ combined }: { combined: boolean }) => (
  <LegendRow>
    <LegendEntry mark={<Dot colour={orange} />} text={messages.legendIndoor} />
    {combined && <LegendEntry mark={<View style={styles.ring} />} text={messages.legendOutdoor} />}
  </LegendRow>
);

/**
 * Gives the indoor line first and the outdoor line second, an order that describeIndoors depends
 * on.
 */
const describeHour: DescribeHour = ({ indoorTemperature, outdoorTemperature }) => {
  // Values that weren't measured become undefined, so that rounding can't turn them into NaN in
  // the text.
  const [indoor, outdoor] = [indoorTemperature, outdoorTemperature].map((value) =>
    isMeasured(value) ? toOneDecimal(value) : undefined,
  );
  // The indoor dot takes its colour from whole degrees: 20.46 is written as 20.5 and coloured as
  // 20. Without a value it is slate.
  return [
    {
      text: formatMessage(messages.tooltipIndoor, { value: indoor }),
      dot: indoor === undefined ? theme.colors.slate : getColourFromTemperature(Math.trunc(indoor)),
    },
    { text: formatMessage(messages.tooltipOutdoor, { value: outdoor }), dot: evening, isHollow: true },
  ];
};

/**
 * Keeps the indoor line alone, so the tooltip doesn't tell of a line that the chart leaves out.
 */
const describeIndoors: DescribeHour = (...hour) => describeHour(...hour).slice(0, 1);

type Name = "indoorTemperature" | "outdoorTemperature";

/** The hours from the first to the last one that was measured. What is missing between them leaves a gap. */
function toRows(data: readonly Measurement[], name: Name, zone: string) {
  // One value for each hour at home. When the clock goes back, two records can share an hour, and
  // the later one in the list replaces the other.
  const values = new Map(data.map((record) => [getHour(record.timestamp, zone), record[name]]));
  const hours = Array.from({ length: LAST_HOUR + 1 }, (_, hour) => hour);
  const isThere = (hour: number) => isMeasured(values.get(hour));
  // With values at 3, 4 and 6, the rows run from 3 to 6 and the one for 5 has no value. If nothing
  // was measured, both searches give -1, the slice goes from 0 to 0 and there are no rows. The
  // value is stored under x and the hour under y.
  return hours
    .slice(Math.max(0, hours.findIndex(isThere)), hours.findLastIndex(isThere) + 1)
    .map((hour) => ({ x: values.get(hour), y: hour }));
}

const LABEL_ROOM = 35;
/** In degrees. A day in which the temperature hardly changes shows as that. */
const LEAST_RANGE = 4;

/** How warm it was in the hours of a day. */
export function DayTemperatureHistory(props: HistoryViewProps) {
  const { productId, currentPeriod } = props;
  const data = useStored(getHeatPumpDayData, { id: productId, period: currentPeriod });
  const zone = useStored(getHomeZone);
  const size = useDayChartSize();
  // The page gives each scale and type its own key, so leaving this view and coming back starts
  // with the combined chart again.
  const [chartType, setChartType] = useState<TemperatureChartType>(temperatureChartTypes.COMBINED);
  const isCombined = chartType === temperatureChartTypes.COMBINED;
  const names: Name[] = isCombined ? ["indoorTemperature", "outdoorTemperature"] : ["indoorTemperature"];
  // Only the lines on view count, so hiding the outdoor line can narrow the scale to the indoor
  // values.
  const values = data.flatMap((record) => names.map((name) => record[name])).filter(isMeasured);
  // Rounded down to a whole degree. Without values, Math.min would give Infinity, so 0 stands in.
  const lowest = values.length > 0 ? Math.floor(Math.min(...values)) : 0;
  // Values from 20.3 to 20.8 give a scale from 20 to 24, as the least range wins over 21. Values
  // from 18.2 to 25.1 give 18 to 26. Having lowest in the inner Math.max keeps an empty day
  // finite, from 0 to 4.
  const highest = Math.max(lowest + LEAST_RANGE, Math.ceil(Math.max(lowest, ...values)));
  return (
    <PumpDayFrame
      {...props}
      type="TEMPERATURE"
      isEmpty={!isAnyMeasured(data, "indoorTemperature", "outdoorTemperature")}
      legend={
        <View style={styles.legend}>
          <ChartSwitch selected={chartType} onSelect={setChartType} />
          <Legend combined={isCombined} />
        </View>
      }
      chart={
        <HourChart
          {...size}
          name={messages.temperatureByHour}
          labelRoom={LABEL_ROOM}
          domain={[lowest, highest]}
          formatMark={(value) => `${writeNumber(value)}°`}
          data={data}
          currentPeriod={currentPeriod}
          describe={isCombined ? describeHour : describeIndoors}
        >
          {(xScale, yScale) =>
            names.map((name) => (
              <LineChart
                key={name}
                {...size}
                x={0}
                y={0}
                xScale={xScale}
                yScale={yScale}
                data={toRows(data, name, zone)}
                stroke={name === "indoorTemperature" ? orange : evening}
                dashed={name === "outdoorTemperature"}
              />
            ))
          }
        </HourChart>
      }
    />
  );
}

/**
 * Width and height of the ring. Half of it as the radius makes it a circle.
 */
const RING = 10;

const styles = StyleSheet.create({
  // The least that large texts need.
  switch: { width: "60%", minWidth: 200, marginHorizontal: "auto" },
  legend: { gap: spacing.ss5 },
  ring: {
    width: RING,
    height: RING,
    borderRadius: RING / 2,
    borderWidth: 1.5,
    borderStyle: "dotted",
    borderColor: evening,
  },
});
