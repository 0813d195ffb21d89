import { DateTime } from "luxon";
import { now } from "@/phone/clock";

// Periods are compared, and means made, by those days or months alone that are over and known as a whole.

/** A day or a month. */
export interface Measured {
  /** Its beginning. */
  timestamp: number;
  /** Missing, or not a number, where nobody knows. */
  value?: number;
}

interface Kind {
  unit: "day" | "month";
  /** Of the home. */
  timezone: string;
  /** When the measuring began, where that is known. */
  since?: number;
}

const isKnown = (part: Measured): part is Required<Measured> => Number.isFinite(part.value);

export function listWhole(
  parts: readonly Measured[],
  { unit, timezone, since = Number.NEGATIVE_INFINITY }: Kind,
): Required<Measured>[] {
  const gaps = new Set(parts.filter((part) => !isKnown(part)).map(({ timestamp }) => timestamp));
  return parts.filter(isKnown).filter(({ timestamp }) => {
    const start = DateTime.fromMillis(timestamp, { zone: timezone });
    const isOver = start.plus({ [unit]: 1 }).toMillis() <= now();
    // What follows on a gap may have begun late, as when a device was fitted.
    const followsOnGap = gaps.has(start.minus({ [unit]: 1 }).toMillis());
    return isOver && !followsOnGap && timestamp >= since;
  });
}

const sumOf = (values: readonly number[]) => values.reduce((sum, value) => sum + value, 0);

/** The mean of the whole days or months; nothing as long as there is none. */
export function meanOfWhole(parts: readonly Measured[], kind: Kind): number | undefined {
  const whole = listWhole(parts, kind);
  return whole.length > 0 ? sumOf(whole.map(({ value }) => value)) / whole.length : undefined;
}

/** What can be compared of a period and the one before it: the sums of what is whole in both; nothing where nothing is. */
export function sumWholeInBoth(
  period: readonly Measured[],
  before: readonly Measured[],
  { span, ...kind }: Kind & { span: "week" | "year" },
): { current: number; previous: number } | undefined {
  const whole = new Map(
    listWhole([...before, ...period], kind).map(({ timestamp, value }) => [timestamp, value]),
  );
  const pairs = period.flatMap(({ timestamp }) => {
    const last = DateTime.fromMillis(timestamp, { zone: kind.timezone }).minus({ [span]: 1 });
    const [current, previous] = [whole.get(timestamp), whole.get(last.toMillis())];
    return current === undefined || previous === undefined ? [] : [{ current, previous }];
  });
  if (pairs.length === 0) return undefined;
  return {
    current: sumOf(pairs.map(({ current }) => current)),
    previous: sumOf(pairs.map(({ previous }) => previous)),
  };
}
