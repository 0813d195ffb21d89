import { fetchZoneMonths, isNoData, type ZoneReply } from "@/api/measurements";

import type { ZonesPeriod } from "./multizone-api";
import type { Point } from "./readings";

/** The months in which any of the zones has a reading. One zone that can't be read makes all of them unknown. */
export async function readMonths({
  from,
  to,
  ids,
}: ZonesPeriod): Promise<{ data: Point[] } | { error: Error }> {
  const answers = await Promise.all(ids.map((id) => fetchZoneMonths({ id, from, to })));
  const sums = new Map<number, number>();
  for (const [reply, error] of answers) {
    if (error && !isNoData(error)) return { error };
    for (const [second, value] of Object.entries((reply as ZoneReply | null)?.heating_relay ?? {})) {
      const timestamp = Number(second) * 1000;
      sums.set(timestamp, (sums.get(timestamp) ?? 0) + value);
    }
  }
  return { data: [...sums].map(([timestamp, value]) => ({ timestamp, value })) };
}
