import { pathOf } from "./platform";
import { handleApi } from "./request";
import { session } from "./session-access";
import { filledText, flag, listOf, record, type Shape, text, time } from "./shapes";
import { fetchGet } from "./vantrel";

/** Something that a device has noticed. */
export interface StreamEvent {
  id: string;
  /** What orders the events, in milliseconds as the other times. */
  timestamp: number;
  type?: string;
  start?: number;
  /** Missing while it goes on. */
  end?: number;
  /** For a motion: whether it goes on. */
  inMotion?: boolean;
  /** For a sound: its id again, the kind of sound, and the recording with what has become of that. */
  event?: string;
  sensor?: string;
  media?: string;
  uploaded?: boolean;
  missingMedia?: boolean;
  flagged?: boolean;
}

const streamEvent: Shape<StreamEvent> = record(
  { id: filledText, timestamp: time },
  {
    type: text,
    start: time,
    end: time,
    inMotion: flag,
    event: text,
    sensor: text,
    media: text,
    uploaded: flag,
    missingMedia: flag,
    flagged: flag,
  },
);

interface StreamRequest {
  /** The type and id of the product. */
  type: string;
  id: string;
  limit?: number;
  /** In milliseconds, both included. */
  from?: number;
  to?: number;
  /** Nothing older is wanted, in milliseconds. */
  datelimit?: number;
}

function withQuery(path: string, query: Record<string, string | number | undefined>): string {
  const given = Object.entries(query).filter(([, value]) => value !== undefined);
  return `${path}?${new URLSearchParams(given.map(([name, value]) => [name, String(value)]))}`;
}

/** What a device has noticed, newest first. */
export const getEventsStream = handleApi(
  ({ type, id, limit, from, to, datelimit }: StreamRequest) => {
    const homeId = session().getCurrentHomeId();
    const path = pathOf("products", type, id, "events-stream");
    return fetchGet(withQuery(path, { limit, from, to, homeId, datelimit }));
  },
  { read: listOf(streamEvent) },
);
