/*
 * Draws the chart layers with fixed data, in three samples. Scales from d3 turn days, hours and
 * degrees into places on the canvas, and layers that belong together are given the same scale,
 * which is what keeps bars, labels and grid lines in step. The data includes zeros and missing
 * numbers on purpose of showing gaps. Only the bar chart holds state, to tell which row was
 * pressed.
 */
import { scaleLinear } from "d3-scale";
import { useState } from "react";
import { View } from "react-native";
import { XAxis, XAxisLabelLine, YAxis, YAxisLabelLine, YAxisPair } from "@/components/charts/axes";
import { BarChart, DoubleBar, StaggeredSingleBar } from "@/components/charts/bars";
import { HorizontalGrid, VerticalGrid } from "@/components/charts/grids";
import { LineChart } from "@/components/charts/line-chart";
import { LinearGradient } from "@/components/charts/linear-gradient";
import { PeriodControls } from "@/components/charts/period-controls";
import { EfficiencyAxis, WeatherAxis } from "@/components/charts/side-columns";
import { SummaryBoard } from "@/components/charts/summary-board";
import { Canvas } from "@/icons/canvas";
import { theme } from "@/theme/theme";
import { Sample } from "./sample";

/** As wide as a small phone leaves it. */
const WIDTH = Math.min(340, window.innerWidth - 32);
const DAY = 86_400_000;
/**
 * Months count from 0, so this is noon UTC on 5 January 2026, a Monday. The day labels below rely
 * on that.
 */
const START = Date.UTC(2026, 0, 5, 12);

const days = ["Mon", "Tue", "Wed", "Thu", "Fri"].map((label, place) => ({
  value: START + place * DAY,
  label,
}));
/**
 * Wednesday's reading is missing, and Tuesday's is a true zero; both are labelled "No data".
 */
const hours = [3, 0, Number.NaN, 5.5, 1.5];
const rows = days.map(({ value }, place) => {
  // The fallback covers a place without an entry, not NaN, which is passed on to the chart as it
  // is. The label still comes out right, because NaN > 0 is false.
  const used = hours[place] ?? 0;
  return { x: { value: used, label: used > 0 ? `${used} h` : "No data" }, y: value };
});
/**
 * Keyed by seconds, not milliseconds: Monday's key is "1767614400". Each day is 4 degrees warmer
 * than the last, from -3.5 to 4.4 on Monday up to 12.5 to 20.4 on Friday, so values below zero are
 * drawn as well.
 */
const temperatures = Object.fromEntries(
  days.map(({ value }, place) => [String(value / 1000), { min: -3.5 + 4 * place, max: 4.4 + 4 * place }]),
);
/**
 * These timestamps stay in milliseconds, unlike the keys above. Monday has used 0, which no ratio
 * can be divided by.
 */
const energy = days.map(({ value }, place) => ({ timestamp: value, energyProduced: 7, energyUsed: place }));

/**
 * Gives every day 40 units: Monday lies at 25, Tuesday at 65 and Friday at 185.
 */
const downDays = scaleLinear()
  .domain([START, START + 4 * DAY])
  .range([25, 185]);
/**
 * Leaves room on the left for the day labels and on the right for the two side columns. At a WIDTH
 * of 340 the bars run from 60 to 190, and 3 hours end at 125.
 */
const acrossHours = scaleLinear()
  .domain([0, 6])
  .range([60, WIDTH - 150]);

/** Bars with their mean, the weather and the efficiency of each day. */
function BarChartSample() {
  // Rows count from 1, and 0 stands for none. A value that isn't found gives -1 + 1 = 0, so it
  // also counts as none.
  const [pressed, setPressed] = useState(0);
  return (
    <Sample of={[PeriodControls, YAxis, BarChart, WeatherAxis, SummaryBoard]}>
      <View>
        <PeriodControls
          title={pressed ? `Pressed row ${pressed}` : "This week"}
          handlePressArrowLeft={() => setPressed(0)}
        />
        <Canvas width={WIDTH} height={210} viewBox={`0 0 ${WIDTH} 210`}>
          <YAxis ticks={days} yScale={downDays} x={0} />
          <BarChart
            data={rows}
            xScale={acrossHours}
            yScale={downDays}
            height={210}
            onBarPress={(y) => () => setPressed(days.findIndex(({ value }) => value === y) + 1)}
            withAvg
          />
          <WeatherAxis
            data={energy}
            temperatures={temperatures}
            yScale={downDays}
            x={WIDTH - 104}
            width={60}
          />
          <EfficiencyAxis data={energy} yScale={downDays} x={WIDTH - 40} />
        </Canvas>
        <SummaryBoard
          leftText="Heating"
          left={{ larger: 10, smaller: "h" }}
          rightText="Hot water"
          right={{ larger: 2.5, smaller: "h", smallerPrefix: "~" }}
        />
      </View>
    </Sample>
  );
}

/**
 * Here x is the temperature and y the hour, two hours apart from 0 to 22. The two missing
 * readings, at 6 and 8 o'clock, make the gap.
 */
const readings = [18, 18.5, 20, Number.NaN, Number.NaN, 21, 19, 17, 16, 17.5, 21, 22].map((x, place) => ({
  x,
  y: 2 * place,
}));
const ticks = [0, 3, 6, 9, 12, 15, 18, 21].map((value) => ({ value, label: `${value}:00` }));
const degrees = [14, 16, 18, 20, 22].map((value) => ({ value, label: `${value}°` }));
/**
 * The first 40 units are left to the degree labels. At a WIDTH of 340 an hour takes 12.5 units, so
 * noon lies at 190.
 */
const acrossDay = scaleLinear().domain([0, 24]).range([40, WIDTH]);
/**
 * The range is turned round because y grows downwards on a canvas: 14 degrees lie at 170, 18 at 95
 * and 22 at 20.
 */
const upDegrees = scaleLinear().domain([14, 22]).range([170, 20]);
/**
 * The ends are those of the scale for degrees; change them together, or the colours no longer span
 * the whole axis.
 */
const colours = [
  { value: 14, colour: theme.colors.sapphire },
  { value: 22, colour: theme.colors.orange },
];

/** A line with a gap, coloured by its height. */
const LineChartSample = () => (
  <Sample of={[LineChart, LinearGradient, VerticalGrid, XAxis]}>
    <Canvas width={WIDTH} height={200} viewBox={`0 0 ${WIDTH} 200`}>
      <VerticalGrid ticks={ticks} start={20} end={170} x={acrossDay} />
      <HorizontalGrid ticks={degrees} start={40} end={WIDTH} y={upDegrees} />
      <XAxis ticks={ticks} xScale={acrossDay} y={190} />
      <YAxis ticks={degrees} yScale={upDegrees} x={0} />
      <LineChart
        data={readings}
        x={40}
        y={20}
        xScale={acrossDay}
        yScale={upDegrees}
        width={WIDTH}
        height={170}
        renderStrokeGradient={(id) => (
          <LinearGradient id={id} ticks={degrees.toReversed()} colourMap={colours} horizontal />
        )}
      />
    </Canvas>
  </Sample>
);

/**
 * Moves the rows 15 units down, below the hour labels: Monday lies at 40 and Thursday at 160. A
 * plain function serves as a scale here, since these layers call it with a value.
 */
const underLabels = (day: number) => downDays(day) + 15;
/**
 * Monday's pair is "Mon" and "£0.20". Without the const assertion the label would be typed as an
 * array of any length, not as a pair.
 */
const pairs = days.slice(0, 3).map(({ value, label }, place) => ({
  value,
  label: [label, `£${place}.20`] as const,
}));

/** Rows with two labels, thin bars, and a bar between two values. */
const OtherLayersSample = () => (
  <Sample of={[XAxisLabelLine, DoubleBar]}>
    <Canvas width={WIDTH} height={240} viewBox={`0 0 ${WIDTH} 240`}>
      <XAxisLabelLine ticks={ticks} xScale={acrossDay} y={15} height={130} />
      <YAxisPair ticks={pairs} yScale={underLabels} x={0} labelWidth={110} onPress={() => {}} />
      {pairs.map(({ value }) => (
        <DoubleBar
          key={value}
          xScale={(hour) => 130 + ((WIDTH - 180) / 4) * hour}
          yVal={underLabels(value)}
          x1={2}
          x2={4}
          x1Colour={theme.colors.sapphire}
          x2Colour={theme.colors.merigold}
        />
      ))}
      <YAxisLabelLine ticks={days.slice(3, 4)} yScale={underLabels} x={0} width={WIDTH} />
      <StaggeredSingleBar
        data={{ x1: { value: 2, label: "18°" }, x2: { value: 5, label: "21°" }, y: 210 }}
        xScale={acrossHours}
      />
    </Canvas>
  </Sample>
);

export const ChartsSection = () => (
  <>
    <BarChartSample />
    <LineChartSample />
    <OtherLayersSample />
  </>
);
