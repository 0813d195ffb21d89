import { DateTime } from "luxon";
import { StyleSheet, View } from "react-native";
import { Icon } from "@/icons/icon";
import { now } from "@/phone/clock";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";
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
/** By how much the arrow to the right is turned. */
const arrows = { up: "-90deg", down: "90deg", similar: "0deg" } as const;

export interface Comparison {
  message: MessageDescriptor;
  arrow?: string;
}

/** How a week or year was, beside the one before. Only days or months count that are known as a whole in both. */
export function compare(
  scale: keyof typeof texts,
  items: readonly UsageItem[],
  before: readonly UsageItem[],
): Comparison | undefined {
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
    arrow: arrows[trend],
  };
}

export const PreviousComparison = ({ message, arrow }: Comparison) => (
  <View style={styles.row}>
    {arrow && (
      <View style={{ transform: [{ rotate: arrow }] }}>
        <Icon type="ARROW_RIGHT" size="SNORMAL" />
      </View>
    )}
    <TextRegular2 style={styles.text}>{message}</TextRegular2>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: size.ss2 },
  text: { flexShrink: 1 },
});
