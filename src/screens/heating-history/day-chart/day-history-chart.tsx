/*
 * Draws one zone's day and lets a press or the keys bring up a box about a bar of heating or a
 * temperature reading. Bars, tap area and hidden slider call back into the component, which turns
 * places in the drawing into times with the inverse of the time scale, looks up the values there
 * and keeps the result in one tooltip state. DayFrame draws the hours and the curve and takes the
 * rest as children. A press elsewhere on the frame, or a loss of focus, clears the state.
 */
import { type MouseEvent, useState } from "react";
import { View } from "react-native";
import { TapArea } from "@/components/charts/tap-area";
import { formatDuration } from "@/state/heating-history/figures";
import type { DayDetail } from "@/state/heating-history/readings";
import { formatMessage } from "@/texts/format-message";
import { DayFrame } from "./day-frame";
import { HeatingStatusBarChart } from "./heating-track";
import { height, TEMPERATURE_START, topPadding } from "./layout";
import { dayMessages as messages } from "./messages";
import { getReason } from "./reasons";
import { getTemperatureScale, getTimeScale } from "./scales";
import { getClosestTimestamp, getFormattedTime, getHeatingRelayTime, type Segment, valueAt } from "./series";
import { type ReadingTooltip, type StatusTooltip, TemperatureTooltip } from "./tooltips";

/** Keys go through the readings by a quarter of an hour. */
const KEY_STEP = 15 * 60_000;

/**
 * Shared with ZonesDayChart. The day is in milliseconds and has to be midnight in the given
 * timezone, since the time scale starts there and adds one calendar day.
 */
export interface DayChartProps {
  /** The beginning of the day. */
  day: number;
  width: number;
  timezone: string;
  /**
   * If true, a bar still open after the last heating point ends at the current time, otherwise at
   * the end of the day.
   */
  isToday: boolean;
}

/**
 * At most one of the two is set: setTooltip replaces the whole object, so showing a reading takes
 * away the box of a bar.
 */
interface Tooltip {
  /** Of a time of heating. */
  status?: StatusTooltip;
  /** Of the room temperature. */
  reading?: ReadingTooltip;
}

/** When a zone was heating on a day, and how warm it was. A press on either tells more. */
export function DayHistoryChart(props: DayChartProps & { data: DayDetail }) {
  const { day, data, width, timezone, isToday } = props;
  const { heating, targets, reasons, temperatures } = data;
  const [tooltip, setTooltip] = useState<Tooltip>({});
  const time = getTimeScale(day, timezone);
  const { getYPos } = time;
  const temperature = getTemperatureScale([data], TEMPERATURE_START, width);
  const hide = () => setTooltip({});

  // Bars hand over places, not times. The scale's inverse gives the times back, and
  // getHeatingRelayTime moves them to the nearest heating point unless they come out as even whole
  // numbers. Reason and target are those in force at the start.
  const readSegment = ({ start, end }: Segment) => {
    const { nearestStart, nearestEnd } = getHeatingRelayTime(
      heating,
      getYPos.invert(start),
      getYPos.invert(end),
    );
    return {
      startTimestamp: nearestStart,
      endTimestamp: nearestEnd,
      operatingStateReason: valueAt(reasons, nearestStart),
      heatingTarget: valueAt(targets, nearestStart),
    };
  };
  // Returns the handler instead of running it, as StatusBarChart calls this while rendering. A bar
  // from 100 to 140 gets its box at 120.
  const showSegment = (start: number, end: number) => () =>
    setTooltip({ status: { visible: true, y: (start + end) / 2, ...readSegment({ start, end }) } });
  const describeSegment = (segment: Segment) => {
    const {
      startTimestamp: from,
      endTimestamp: to,
      operatingStateReason,
      heatingTarget,
    } = readSegment(segment);
    const [start, end] = [from, to].map((moment) => getFormattedTime(moment, timezone));
    const reason = getReason(operatingStateReason);
    // A missing reason or target leaves an empty entry, which the filter drops before the parts
    // are joined.
    return [
      formatMessage(messages.heating, { start, end, duration: formatDuration(to - from) }),
      reason && formatMessage(reason.name),
      heatingTarget && formatMessage(messages.target, { target: heatingTarget }),
    ]
      .filter(Boolean)
      .join(", ");
  };

  const showReading = (moment: number) => {
    const times = temperatures.map(({ timestamp }) => timestamp);
    const nearest = getClosestTimestamp(times, moment) ?? day;
    // Without readings nearest is the day itself, valueAt finds nothing, and the tooltip stays as
    // it was.
    const temp = valueAt(temperatures, nearest);
    if (!temperature || temp === undefined) return;
    const x = temperature.toX(temp);
    // The box leaves the reading in view.
    const left = x > (TEMPERATURE_START + width) / 2;
    setTooltip({ reading: { visible: true, x, y: getYPos(nearest), left, time: nearest, temp } });
  };
  // The tap area begins at topPadding, so that is added to the distance from its upper edge: a
  // press 100 below the edge is at 130 in the drawing.
  const pressTemperatures = ({ currentTarget, clientY }: MouseEvent<SVGElement>) =>
    showReading(getYPos.invert(topPadding + clientY - currentTarget.getBoundingClientRect().top));

  const last = temperatures.at(-1)?.timestamp ?? day;
  // Where the slider stands: at the reading in the box, or at the last of the day when no reading
  // is shown.
  const read = tooltip.reading?.time ?? last;
  return (
    // Keys leave a bar or the readings as a tap elsewhere does.
    <View onBlur={hide}>
      {temperature && (
        // It can't be seen: keys and screen readers go through the readings with it.
        <input
          type="range"
          min={temperatures[0]?.timestamp}
          max={last}
          step={KEY_STEP}
          value={read}
          aria-label={formatMessage(messages.temperatures)}
          aria-valuetext={formatMessage(messages.reading, {
            temperature: valueAt(temperatures, read),
            time: getFormattedTime(read, timezone),
          })}
          onFocus={() => showReading(read)}
          onChange={({ target }) => showReading(target.valueAsNumber)}
          style={unseen}
        />
      )}
      <DayFrame
        time={time}
        temperature={temperature}
        temperatureStart={TEMPERATURE_START}
        width={width}
        zones={[{ data }]}
        onPress={hide}
      >
        {temperature && (
          <TapArea
            x={TEMPERATURE_START}
            y={topPadding}
            width={width - TEMPERATURE_START}
            height={height - topPadding}
            onTap={pressTemperatures}
          />
        )}
        <HeatingStatusBarChart
          data={heating}
          getYPos={getYPos}
          timezone={timezone}
          isToday={isToday}
          onShowTooltip={showSegment}
          describe={describeSegment}
          tooltip={tooltip.status}
        />
        {tooltip.reading && (
          <TemperatureTooltip tooltip={tooltip.reading} width={width} timezone={timezone} />
        )}
      </DayFrame>
    </View>
  );
}

/**
 * Opacity, unlike display none, keeps the slider within reach of focus and screen readers, and
 * without pointer events presses go to the chart beneath.
 */
const unseen = { position: "absolute", opacity: 0, pointerEvents: "none" } as const;
