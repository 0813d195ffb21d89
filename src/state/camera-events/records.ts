import { Record as ImmutableRecord } from "immutable";
import type { DateTime } from "luxon";
import type { CameraEvent } from "@/state/cameras/records";
import { definedAt } from "@/state/cameras/records";
import { eventDayFormat } from "@/state/event-logs/days";
import type { TimeRange } from "./ranges";

export const GAP_MARKER_TYPE = "GAP_MARKER";
export const EMPTY_SECTION_TYPE = "EMPTY_SECTION";
export const SECTION_HEADER_TYPE = "SECTION_HEADER";
export const EVENT_LOG_LABEL_DATE_FORMAT = "dd MMM yyyy";
export const EVENT_LOG_KEY_DATE_FORMAT = eventDayFormat;
/** Whose events a log shows. */
export const EVENT_LOG_CLASS = { CAMERA: "CAMERA" } as const;
export type EventLogClass = keyof typeof EVENT_LOG_CLASS;

// Stored snapshots hold the names of these records, so they must not change.

/** Events that are on their way. */
export const LoadingRangeRecord = ImmutableRecord(
  { from: definedAt, to: definedAt, isAscending: false },
  "LoadingRangeRecord",
);

/** A stretch whose events were never read. It has a row in the log, and is read once that comes into view. */
export const GapMarkerRecord = ImmutableRecord(
  {
    type: GAP_MARKER_TYPE as typeof GAP_MARKER_TYPE,
    /** Whether its oldest events are read first. */
    isAscending: false,
    from: definedAt,
    to: definedAt,
    key: "unspecified",
  },
  "GapMarkerRecord",
);
export type GapMarker = ReturnType<typeof GapMarkerRecord>;

const toText = (moment: DateTime) => moment.startOf("second").toISO({ suppressMilliseconds: true });

export function createGapMarker(isAscending: boolean) {
  return (range?: TimeRange | null): GapMarker | null => {
    if (!range) return null;
    const { start, end } = range;
    const key = `${GAP_MARKER_TYPE}_${toText(start)}_${toText(end)}`;
    return GapMarkerRecord({ isAscending, from: start, to: end, key });
  };
}

/** A place in the log that it is to move to. */
export interface ScrollRequest {
  id: string;
  sectionIndex: number;
  itemIndex: number;
  /** 0 puts the row at the top of the view, 0.5 into its middle. */
  viewPosition?: number;
  skipIfVisible?: boolean;
  animated?: boolean;
}

/** The log of one camera. */
export const ProductEventLogRecord = ImmutableRecord(
  {
    refreshing: false,
    /** The stretches whose events are known. No two overlap or touch. */
    eventsLoadedRanges: [] as readonly TimeRange[],
    eventsLoadingRanges: [] as readonly ReturnType<typeof LoadingRangeRecord>[],
    scrollTo: null as ScrollRequest | null,
    /** The key of the day that the user looks at. */
    eventsCurrentDay: null as string | null,
    /** The key of the day that the user has picked. */
    eventsSelectedDay: null as string | null,
    /** The last read has failed. The next one waits until the user wants it. */
    hasFailed: false,
    /** It has found nothing, which the service calls a failure. */
    isQuiet: false,
  },
  "ProductEventLogRecord",
);
export type ProductEventLog = ReturnType<typeof ProductEventLogRecord>;

export const eventLogRecords = [LoadingRangeRecord, GapMarkerRecord, ProductEventLogRecord];

/** Stands for a day without events. */
export interface EmptySection {
  type: typeof EMPTY_SECTION_TYPE;
  key: string;
}
export type LogItem = CameraEvent | GapMarker | EmptySection;
/** A day, with what its log shows from top to bottom. */
export interface LogSection {
  /** Of the day. */
  key: string;
  data: readonly LogItem[];
}
export interface IndexPath {
  sectionIndex: number;
  itemIndex: number;
}

export const isGapMarker = (item: LogItem): item is GapMarker =>
  "type" in item && item.type === GAP_MARKER_TYPE;
export const isCameraEvent = (item: LogItem): item is CameraEvent => "eventId" in item;
