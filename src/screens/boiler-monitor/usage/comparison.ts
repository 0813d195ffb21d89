import { DateTime } from "luxon";
import type { TrendProps } from "@/parts/history/trend";
import { now } from "@/phone/clock";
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

/** How a week or year was, beside the one before. Only days or months count that are known as a whole in both. */
export function compare(
  scale: keyof typeof texts,
  items: readonly UsageItem[],
  before: readonly UsageItem[],
): TrendProps | undefined {
  const isKnown = (item?: UsageItem) => item?.combinedUsageRelay !== undefined;
  const known = items.filter(isKnown);
  if (known.length === 0) return undefined;
  if (sumOf(known, "combinedUsageRelay") === 0) return { message: texts[scale].none };

  const unit = scale === "WEEKS" ? "day" : "month";
  const isOver = ({ timestamp }: UsageItem) => DateTime.fromMillis(timestamp).endOf(unit).toMillis() < now();
  // What follows on a gap may have begun late, as when the monitor was fitted.
  const isWhole = (list: readonly UsageItem[], place: number) =>
    isKnown(list[place]) && (place === 0 || isKnown(list[place - 1]));
  const counts = items.map((item, place) => isOver(item) && isWhole(items, place) && isWhole(before, place));
  const inBoth = (list: readonly UsageItem[]) =>
    sumOf(
      list.filter((_, place) => counts[place]),
      "combinedUsageRelay",
    );
  const last = inBoth(before);
  if (last === 0) return undefined;
  const change = Math.round((inBoth(items) / last - 1) * 100);
  const trend = Math.abs(change) <= SIMILAR ? "similar" : change > 0 ? "up" : "down";
  return {
    message: { ...texts[scale][trend], values: { percentage: Math.abs(change) } },
    direction: trend,
  };
}
