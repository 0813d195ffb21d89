import { scaleLinear } from "d3-scale";
import { memo, useContext } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { YAxis } from "@/components/charts/axes";
import { ChartText } from "@/components/charts/chart-text";
import { barHeight, barText } from "@/components/charts/chart-types";
import { ValueAxis } from "@/components/charts/side-columns";
import { Canvas } from "@/icons/canvas";
import { Icon } from "@/icons/icon";
import { getColourFromTemperature } from "@/parts/schedule/temperature-scale";
import type { Measurement } from "@/state/heat-pump/records";
import { getHomeZone } from "@/state/hub/selectors";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular2Center, TextSizeOffset } from "@/theme/text";
import { theme } from "@/theme/theme";
import { isMeasured, writeValue } from "../figures";
import { rowMessages, weekMessages, yearMessages } from "../messages";
import { useChartWidth } from "../use-layout";
import { createRows, HEIGHT, type LongScale, nameWidths } from "./rows";

const legendTexts: Record<LongScale, MessageDescriptor> = {
  WEEKS: weekMessages.legendText,
  YEARS: yearMessages.legendText,
};

/** Stands over the chart, with the icon over its column of the weather. */
export const Legend = ({ scale }: { scale: LongScale }) => (
  <View style={styles.legend}>
    <View style={styles.icon} />
    <TextRegular2Center style={styles.text}>{legendTexts[scale]}</TextRegular2Center>
    <View style={styles.icon}>
      <Icon type="WEATHER" colour={theme.colors.slate} />
    </View>
  </View>
);

const COLUMN = 40;
/** Behind the longest bar, for what it says. */
const LABEL = 58;
/** In degrees. Bars begin so far below the coldest room, so that they differ. */
const BELOW = 5;

interface ChartProps {
  scale: LongScale;
  currentPeriod: number;
  data: readonly Measurement[];
}

/** A bar for how warm it was inside on each day or in each month, with the temperature outside. */
export const Chart = memo(function Chart({ scale, currentPeriod, data }: ChartProps) {
  const width = useChartWidth();
  const zone = useSelector(getHomeZone);
  const offset = useContext(TextSizeOffset);
  const { rows, yScale } = createRows(scale, currentPeriod, zone);
  const indoors = data.map(({ indoorTemperature }) => indoorTemperature).filter(isMeasured);
  const lowest = Math.min(...indoors) - BELOW;
  const start = nameWidths[scale] + barHeight / 2 + 4 * offset;
  const xScale = scaleLinear([lowest, Math.max(...indoors)], [start, width - COLUMN - LABEL - 3 * offset]);
  const spoken = rows.flatMap(({ value, label: name }) => {
    const record = data.find(({ timestamp }) => timestamp === value);
    if (!record) return [];
    const [indoor, outdoor] = [record.indoorTemperature, record.outdoorTemperature].map((one) =>
      writeValue(one, "°"),
    );
    return formatMessage(rowMessages.temperature, { name, indoor, outdoor });
  });
  return (
    <Canvas width={width} height={HEIGHT} viewBox={`0 0 ${width} ${HEIGHT}`} label={spoken.join("; ")}>
      <YAxis ticks={rows} yScale={yScale} x={0} />
      {data.map(({ timestamp, indoorTemperature: indoor }) => {
        if (!isMeasured(indoor)) return null;
        const y = yScale(timestamp);
        return (
          <g key={timestamp}>
            <line
              x1={start}
              x2={xScale(indoor)}
              y1={y}
              y2={y}
              stroke={getColourFromTemperature(Math.round(indoor))}
              strokeWidth={barHeight}
              strokeLinecap="round"
            />
            <ChartText {...barText} x={xScale(indoor) + barHeight} y={y} dy=".3em">
              {writeValue(indoor, "°")}
            </ChartText>
          </g>
        );
      })}
      <ValueAxis
        data={data.flatMap(({ timestamp, outdoorTemperature: outdoor }) =>
          isMeasured(outdoor) ? [{ timestamp, text: writeValue(outdoor, "°", Math.round) }] : [],
        )}
        yScale={yScale}
        x={width - COLUMN}
      />
    </Canvas>
  );
});

const styles = StyleSheet.create({
  legend: { flexDirection: "row", alignItems: "center" },
  icon: { width: COLUMN, alignItems: "center" },
  text: { flex: 1 },
});
