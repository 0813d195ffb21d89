import type { DateTime } from "luxon";
import type { CameraEvent } from "@/state/cameras/records";
import { dayKeyOf, dayOfKey } from "@/state/event-logs/days";
import { daysInRange, type TimeRange } from "./ranges";
import {
  EMPTY_SECTION_TYPE,
  type EmptySection,
  type GapMarker,
  type IndexPath,
  type LogItem,
  type LogSection,
} from "./records";

/** Where the first item with that key stands. */
export function indexPath(key: string, sections: readonly LogSection[]): IndexPath | null {
  for (const [sectionIndex, { data }] of sections.entries()) {
    const itemIndex = data.findIndex((item) => item.key === key);
    if (itemIndex >= 0) return { sectionIndex, itemIndex };
  }
  return null;
}

const isEmpty = ({ data }: LogSection) =>
  data.length === 1 && (data[0] as Partial<EmptySection>).type === EMPTY_SECTION_TYPE;

/** Leaves the empty days at the end out, but none of the first ones. */
export const trimTrailingEmptySectionsAfterDays = (sections: readonly LogSection[], days: number) =>
  sections.slice(0, Math.max(days, sections.findLastIndex((section) => !isEmpty(section)) + 1));

interface Log {
  /** What the log reaches over, in the camera's zone. */
  range: TimeRange;
  /** The newest first. */
  events: readonly CameraEvent[];
  gaps: readonly GapMarker[];
}

/** The moment at which a gap stands: the end that it is read from. */
const placeOf = ({ isAscending, from, to }: GapMarker): DateTime => (isAscending ? from : to);

/** Puts the markers of gaps between the events that came after them and those from before. The oldest gap comes first. */
const withGaps = (events: readonly CameraEvent[], gaps: readonly GapMarker[]) =>
  gaps.reduce<readonly LogItem[]>((items, gap) => {
    const newer = events.filter(({ startTimestamp }) => startTimestamp * 1000 > gap.from.toMillis());
    return items.toSpliced(newer.length, 0, gap);
  }, events);

/**
 * The days of a log, the newest first. A day is there once something is known of it: its events, that it has none, or that
 * a gap begins there.
 */
export function listSections({ range, events, gaps }: Log): LogSection[] {
  const zone = range.start.zoneName ?? "";
  const marks = gaps.map((gap) => ({ gap, day: dayKeyOf(placeOf(gap).setZone(zone)) }));
  let next = 0;
  return daysInRange(range.start, range.end)
    .reverse()
    .flatMap((key): LogSection[] => {
      const start = dayOfKey(key, zone);
      const first = next;
      while ((events[next]?.startTimestamp ?? 0) * 1000 >= start.toMillis()) next += 1;
      const ofDay = events
        .slice(first, next)
        .map((event) => (event.sectionKey === key ? event : event.set("sectionKey", key)));
      const data = withGaps(
        ofDay,
        marks.flatMap(({ gap, day }) => (day === key ? [gap] : [])),
      );
      if (data.length > 0) return [{ key, data }];
      const end = start.plus({ days: 1 });
      if (gaps.some(({ from, to }) => from < end && to > start)) return [];
      return [{ key, data: [{ type: EMPTY_SECTION_TYPE, key: `${EMPTY_SECTION_TYPE}_${key}` }] }];
    });
}
