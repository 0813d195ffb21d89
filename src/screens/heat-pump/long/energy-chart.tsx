import { scaleLinear } from "d3-scale";
import { memo, useContext } from "react";
import { View } from "react-native";
import { useSelector } from "react-redux";
import { XAxis, XAxisLine, YAxis } from "@/components/charts/axes";
import { DoubleBar } from "@/components/charts/bars";
import { EfficiencyAxis } from "@/components/charts/side-columns";
import { Canvas } from "@/icons/canvas";
import type { Measurement } from "@/state/heat-pump/records";
import { getHomeZone } from "@/state/hub/selectors";
import { formatMessage } from "@/texts/format-message";
import { writeNumber } from "@/texts/numbers";
import { TextSizeOffset } from "@/theme/text";
import { size } from "@/theme/theme";
import { isMeasured, toOneDecimal } from "../figures";
import { rowMessages } from "../messages";
import { PRODUCED, USED } from "../pieces";
import { useChartWidth } from "../use-layout";
import { createRows, HEIGHT, type LongScale, nameWidths } from "./rows";

const MARKS = 3;
/** As "2000kWh". */
const MARK_WIDTH = 66;
const STRIP = 15;
const GRID_END = 380;
const END = 60;
const EFFICIENCY = 40;

type Energy = Pick<Measurement, "timestamp" | "energyUsed" | "energyProduced">;

/** From 0 to the largest value of records that have both. */
export function getEnergyDomain(data: readonly Energy[]): [number, number] {
  const largest = data.flatMap(({ energyUsed, energyProduced }) =>
    isMeasured(energyUsed) && isMeasured(energyProduced) ? Math.max(energyUsed, energyProduced) : 0,
  );
  return [0, Math.max(0, ...largest) || 1];
}

const orZero = (value?: number) => (isMeasured(value) ? value : 0);

interface ChartProps {
  scale: LongScale;
  currentPeriod: number;
  data: readonly Energy[];
}

/** A pair of bars for each day or month, with how much heat there was for each kWh. */
export const Chart = memo(function Chart({ scale, currentPeriod, data }: ChartProps) {
  const width = useChartWidth();
  const zone = useSelector(getHomeZone);
  const offset = useContext(TextSizeOffset);
  const { rows, yScale } = createRows(scale, currentPeriod, zone);
  const xScale = scaleLinear(getEnergyDomain(data), [nameWidths[scale] + 4 * offset, width - END]).nice(
    MARKS,
  );
  const values = xScale.ticks(MARKS);
  const isCrowded = xScale(values[1] ?? 0) - xScale(0) < MARK_WIDTH + 5 * offset;
  const marks = values
    .filter((_, place) => !isCrowded || place % 2 === 0)
    .map((value) => ({ value, label: `${writeNumber(value)}kWh` }));
  const spoken = rows.flatMap(({ value, label: name }) => {
    const record = data.find(({ timestamp }) => timestamp === value);
    if (!record) return [];
    const [used, produced] = [record.energyUsed, record.energyProduced].map((one) =>
      toOneDecimal(orZero(one)),
    );
    return formatMessage(rowMessages.energy, { name, used, produced });
  });
  const strip = STRIP + offset;
  return (
    <View>
      <Canvas width={width} height={strip} viewBox={`0 0 ${width} ${strip}`}>
        <g aria-hidden>
          <XAxis ticks={marks} xScale={xScale} y={size.fs1 + offset} />
        </g>
      </Canvas>
      <Canvas width={width} height={HEIGHT} viewBox={`0 0 ${width} ${HEIGHT}`} label={spoken.join("; ")}>
        <XAxisLine ticks={marks} xScale={xScale} height={GRID_END} />
        <YAxis ticks={rows} yScale={yScale} x={0} />
        {data.map(({ timestamp, energyUsed, energyProduced }) => (
          <DoubleBar
            key={timestamp}
            xScale={xScale}
            yVal={yScale(timestamp)}
            x1={orZero(energyUsed)}
            x2={orZero(energyProduced)}
            x1Colour={USED}
            x2Colour={PRODUCED}
          />
        ))}
        <EfficiencyAxis data={data} yScale={yScale} x={width - EFFICIENCY} />
      </Canvas>
    </View>
  );
});
