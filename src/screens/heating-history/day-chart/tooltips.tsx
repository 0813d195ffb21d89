/*
 * Draws the two boxes of the day chart as SVG groups: one beside the track for a time of heating,
 * one at a side of the temperatures for a reading. Places and values are worked out beforehand and
 * arrive in the tooltip objects; the components format them and put a dash where one is missing.
 * Neither group takes pointer events, so presses reach what lies beneath.
 */
import { axisText } from "@/components/charts/chart-types";
import { drawGlyph } from "@/icons/glyph";
import { formatDuration } from "@/state/heating-history/figures";
import { formatMessage } from "@/texts/format-message";
import { defineMessages } from "@/texts/messages";
import { writeNumber } from "@/texts/numbers";
import { theme } from "@/theme/theme";
import { TEMPERATURE_START, TRACK_END } from "./layout";
import { reasonCodeIconMap } from "./reasons";
import { getFormattedTime } from "./series";

const messages = defineMessages({
  target: { id: "heating-history.tooltip.target", defaultMessage: "target: {target}" },
  temperature: { id: "heating-history.tooltip.temperature", defaultMessage: "Temp: {temperature}" },
});

const { chalk, stone, slate, graphite, orange } = theme.colors;
const connector = { stroke: stone, strokeWidth: 1.5, strokeLinecap: "round" } as const;
const box = { rx: 5, fill: chalk, stroke: stone, strokeWidth: 1.5 } as const;

/** A time of heating. */
export interface StatusTooltip {
  /**
   * HeatingStatusBarChart draws the box only if this is true.
   */
  visible: boolean;
  /**
   * The middle of the bar, where the connector meets the track.
   */
  y: number;
  startTimestamp?: number;
  endTimestamp?: number;
  /**
   * A code for the table of reasons; one that isn't there leaves the box without a glyph.
   */
  operatingStateReason?: string;
  heatingTarget?: number;
}

interface HeatingStatusTooltipProps {
  tooltip: StatusTooltip;
  timezone: string;
}

export function HeatingStatusTooltip({ tooltip, timezone }: HeatingStatusTooltipProps) {
  const { y, startTimestamp, endTimestamp, operatingStateReason, heatingTarget } = tooltip;
  const glyph = reasonCodeIconMap(operatingStateReason);
  // The box begins at 101. Without a glyph the text starts 5 further in; with one, drawn from 111,
  // it moves to 146 and the box grows from 125 to 145.
  const textX = glyph ? 146 : 106;
  // Without a start there is no text and a dash is shown below. With a start but no end the hyphen
  // stays, followed by nothing.
  const times =
    startTimestamp &&
    [startTimestamp, endTimestamp].map((time) => (time ? getFormattedTime(time, timezone) : "")).join("-");
  const target = heatingTarget ? `${writeNumber(heatingTarget)}°C` : "-";
  // The box reaches from 25 above the bar's middle to 45 below it, to hold three lines of text. It
  // comes after the connector, so it is painted over the line's end.
  return (
    <g pointerEvents="none">
      <line x1={TRACK_END} x2={101} y1={y} y2={y} {...connector} />
      <rect x={101} y={y - 25} width={glyph ? 145 : 125} height={70} {...box} />
      {glyph && (
        <g transform={`translate(111, ${y - 15})`}>{drawGlyph(glyph, { colour: slate, strokeWidth: 1.5 })}</g>
      )}
      <text {...axisText} fill={slate} x={textX} y={y - 4}>
        {times || "-"}
      </text>
      <text {...axisText} x={textX} y={y + 14}>
        {formatMessage(messages.target, { target })}
      </text>
      <text {...axisText} x={textX} y={y + 34}>
        {startTimestamp && endTimestamp ? formatDuration(endTimestamp - startTimestamp) : "-"}
      </text>
    </g>
  );
}

/** A reading of the room temperature. */
export interface ReadingTooltip {
  visible: boolean;
  /**
   * Where the dot is, in units of the drawing, as the temperature scale gives it.
   */
  x: number;
  y: number;
  /** The box stands at the left, beside the track. */
  left: boolean;
  time?: number;
  temp?: number;
}

interface TemperatureTooltipProps {
  tooltip: ReadingTooltip;
  width: number;
  timezone: string;
}

/**
 * The text isn't measured, so a longer wording or a larger font needs a wider box.
 */
const BOX_WIDTH = 95;

export function TemperatureTooltip({ tooltip, width, timezone }: TemperatureTooltipProps) {
  const { x, y, left, time, temp } = tooltip;
  // Text keeps to the outer edge of its box: at the left it starts at 96 + 5 = 101, at the right
  // it ends 5 before the chart does.
  const text = {
    ...axisText,
    x: left ? TEMPERATURE_START + 5 : width - 5,
    textAnchor: left ? "start" : "end",
  } as const;
  // The connector runs from the dot to the side where the box stands. In a chart 400 wide the box
  // covers 97 to 192 at the left, or 304 to 399 at the right.
  return (
    <g pointerEvents="none">
      <line x1={left ? TEMPERATURE_START : x} x2={left ? x : width} y1={y} y2={y} {...connector} />
      <circle cx={x} cy={y} r={12} fill={graphite} opacity={0.2} />
      <circle cx={x} cy={y} r={6} fill={orange} />
      <rect
        x={left ? TEMPERATURE_START + 1 : width - BOX_WIDTH - 1}
        y={y - 25}
        width={BOX_WIDTH}
        height={50}
        {...box}
      />
      <text {...text} y={y - 4}>
        {time ? getFormattedTime(time, timezone) : "-"}
      </text>
      <text {...text} y={y + 14}>
        {temp ? formatMessage(messages.temperature, { temperature: `${writeNumber(temp)}°` }) : "-"}
      </text>
    </g>
  );
}
