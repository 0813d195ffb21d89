import { handleApi } from "@/api/request";
import { listOf, record, type Shape, text, time } from "@/api/shapes";
import { fetchGet } from "@/api/vantrel";
import type { TimelineEvent } from "./timeline";

interface PageRequest {
  limit: number;
  /** In milliseconds: nothing newer. */
  to: number;
  /** The wanted types with "|" between them; all without it. */
  filter?: string;
}

const timelineEvent = record(
  { type: text, timestamp: time },
  { end: time, mode: text, name: text, securityCycleId: text },
) as Shape<TimelineEvent>;

/** One page of the alarm's history, the newest entry first. */
export const fetchTimeline = handleApi<[homeId: string, page: PageRequest], TimelineEvent[]>(
  (homeId, { limit, to, filter }) => {
    const query = { homeId, limit: String(limit), to: String(to), ...(filter && { filter }) };
    return fetchGet(`security/timeline?${new URLSearchParams(query)}`);
  },
  { read: listOf(timelineEvent) },
);
