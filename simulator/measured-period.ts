import memoize from "lodash/memoize";
import { DateTime } from "luxon";
import { Refusal } from "./router";

const SECONDS = { minute: 60, hour: 3600, day: 86_400 };

type Points = readonly (readonly [time: number, value: unknown])[];

/** Measurements as the service tells them. All times are in Unix seconds. */
export interface Measured {
  period: { from: number; to: number };
  [series: string]: unknown;
}

/** The period that a request asks for, and the parts into which it is to be cut. */
export function readPeriod(query: URLSearchParams, zone: string, now: number) {
  const timeOf = (name: string) => DateTime.fromSeconds(Number(query.get(name)), { zone });
  const from = timeOf("from");
  const to = query.has("to") ? timeOf("to") : DateTime.fromMillis(now, { zone });
  const unit = query.get("unit") ?? "hour";
  if (!from.isValid || !to.isValid || !(unit === "month" || unit in SECONDS)) {
    throw new Refusal(400, "MALFORMED_REQUEST");
  }
  const length = Number(query.get("rate") ?? 1) * SECONDS[unit as keyof typeof SECONDS];
  const start = from.toSeconds();
  const monthOf = memoize((day: DateTime) => day.startOf("month").toSeconds());
  return {
    from,
    to,
    /** The beginning of the part in which a moment of a day lies. */
    partOf: (day: DateTime, time: number) =>
      unit === "month" ? monthOf(day) : start + Math.floor((time - start) / length) * length,
    /** Only the series that are asked for. */
    describe<Name extends string>(names: readonly Name[], pointsOf: (name: Name) => Points): Measured {
      const wanted = query.get("only")?.split(",") ?? names;
      const series = names
        .filter((name) => wanted.includes(name))
        .map((name) => [name, Object.fromEntries(pointsOf(name))]);
      return { period: { from: start, to: to.toSeconds() }, ...Object.fromEntries(series) };
    },
  };
}
