/*
 * Draws one day of several zones as thin tracks side by side, with their temperature curves in
 * matching colours on one shared scale. The tracks get no press handler, so there are no boxes
 * here; instead each zone is put into words, and the sentences together become the label of the
 * whole chart. The number of zones decides where the temperatures begin, and frame and scale must
 * be given that same start.
 */
import { formatDuration } from "@/state/heating-history/figures";
import type { DayDetail } from "@/state/heating-history/readings";
import { formatMessage } from "@/texts/format-message";
import { DayFrame } from "./day-frame";
import type { DayChartProps } from "./day-history-chart";
import { StatusBarChart } from "./heating-track";
import { TEMPERATURE_START, TRACK_START } from "./layout";
import { dayMessages as messages } from "./messages";
import { getTemperatureScale, getTimeScale } from "./scales";
import { getFormattedTime, getSegments } from "./series";

const TRACK_WIDTH = 10;
/**
 * The track and a gap of 4 to the next one.
 */
const TRACK_STEP = TRACK_WIDTH + 4;
/** The tracks begin nearer to the hours than a single one. */
const FIRST_TRACK = TRACK_START - 2 * TRACK_STEP;

export interface ZoneOfDay {
  name: string;
  colour: string;
  data: DayDetail;
}

/**
 * As getYPos hands times back unchanged, getSegments yields times here instead of places. A zone
 * already heating at its first point is said to start at that point's time.
 */
function describeZone({ name, data }: ZoneOfDay, timezone: string, end: number): string {
  const [first] = data.heating;
  const heating = getSegments(data.heating, {
    getYPos: (time) => time,
    top: first?.timestamp ?? end,
    bottom: end,
  }).map((segment) => {
    const [from, to] = [segment.start, segment.end].map((time) => getFormattedTime(time, timezone));
    const duration = formatDuration(segment.end - segment.start);
    return formatMessage(messages.heating, { start: from, end: to, duration });
  });
  const degrees = data.temperatures.map(({ value }) => value);
  // For an empty list these are Infinity and -Infinity, so the range is put into words only if
  // there are temperatures.
  const range = { lowest: Math.min(...degrees), highest: Math.max(...degrees) };
  const parts = [
    ...(heating.length > 0 ? heating : [formatMessage(messages.noHeating)]),
    ...(degrees.length > 0 ? [formatMessage(messages.range, range)] : []),
  ];
  return `${name}: ${parts.join("; ")}`;
}

/** The same day in several zones, each in its colour. */
export function ZonesDayChart(props: DayChartProps & { zones: readonly ZoneOfDay[] }) {
  const { day, zones, width, timezone, isToday } = props;
  const time = getTimeScale(day, timezone);
  // Tracks start at 42 and take 14 each. Three zones end at 84 and leave the usual start of 96;
  // four reach 98 and push the temperatures along.
  const temperatureStart = Math.max(TEMPERATURE_START, FIRST_TRACK + zones.length * TRACK_STEP);
  const days = zones.map(({ data }) => data);
  // Where a zone still heating is said to stop: for today the latest of the zones' last heating
  // points, or the day's beginning if there are none; for other days the end of the day.
  const end = isToday
    ? Math.max(day, ...days.map(({ heating }) => heating.at(-1)?.timestamp ?? day))
    : time.end;
  return (
    <DayFrame
      time={time}
      temperature={getTemperatureScale(days, temperatureStart, width)}
      temperatureStart={temperatureStart}
      width={width}
      zones={zones}
      label={zones.map((zone) => describeZone(zone, timezone, end)).join(". ")}
    >
      {zones.map(({ data, colour }, place) => (
        <StatusBarChart
          // biome-ignore lint/suspicious/noArrayIndexKey: two zones may have the same name
          key={place}
          data={data.heating}
          getYPos={time.getYPos}
          isToday={isToday}
          x={FIRST_TRACK + place * TRACK_STEP}
          width={TRACK_WIDTH}
          colour={colour}
        />
      ))}
    </DayFrame>
  );
}
