import type { TrendProps } from "@/parts/history/trend";
import { type Measured, sumWholeInBoth } from "@/state/whole-periods";
import { sumOf, type UsageItem } from "./figures";
import { comparisonMessages as messages } from "./messages";

/** In per cent. Less is no news. */
const SIMILAR = 5;

const texts = {
  WEEKS: {
    up: messages.previousComparisonUp,
    down: messages.previousComparisonDown,
    similar: messages.previousComparisonSimilar,
    none: messages.noUsageTrend,
  },
  YEARS: {
    up: messages.previousComparisonUpYear,
    down: messages.previousComparisonDownYear,
    similar: messages.previousComparisonSimilarYear,
    none: messages.noUsageTrendYear,
  },
};

const toMeasured = (items: readonly UsageItem[]): Measured[] =>
  items.map(({ timestamp, combinedUsageRelay: value }) => ({ timestamp, value }));

/** How a week or year was, beside the one before. */
export function compare(
  scale: keyof typeof texts,
  items: readonly UsageItem[],
  before: readonly UsageItem[],
  timezone: string,
): TrendProps | undefined {
  const known = items.filter(({ combinedUsageRelay }) => combinedUsageRelay !== undefined);
  if (known.length === 0) return undefined;
  if (sumOf(known, "combinedUsageRelay") === 0) return { message: texts[scale].none };
  const kind =
    scale === "WEEKS" ? ({ unit: "day", span: "week" } as const) : ({ unit: "month", span: "year" } as const);
  const sums = sumWholeInBoth(toMeasured(items), toMeasured(before), { ...kind, timezone });
  if (!sums?.previous) return undefined;
  const change = Math.round((sums.current / sums.previous - 1) * 100);
  const trend = Math.abs(change) <= SIMILAR ? "similar" : change > 0 ? "up" : "down";
  return {
    message: { ...texts[scale][trend], values: { percentage: Math.abs(change) } },
    direction: trend,
  };
}
