import { StyleSheet, View } from "react-native";
import { Icon } from "@/icons/icon";
import { Trend, type TrendProps } from "@/parts/history/trend";
import { formatTotal } from "@/state/heating-history/figures";
import { TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";
import { historyMessages, trendMessages } from "./messages";

/** The difference between two totals, in per cent of the previous one. */
export const comparePreviousValue = (current: number, previous: number) =>
  Math.round((Math.abs(current - previous) / previous) * 100);

/** In per cent. Less is no news. */
const SIMILAR = 5;
/** By how much less is worth a praise. */
const PRAISED = 15;

export function compare(scale: keyof typeof trendMessages, current: number, previous: number): TrendProps {
  const texts = trendMessages[scale];
  if (current === previous) return { message: texts.similar, direction: "similar" };
  if (previous === 0) {
    const { hrs, mins } = formatTotal(current);
    const message = hrs > 0 ? { ...texts.hrs, values: { hrs } } : { ...texts.mins, values: { mins } };
    return { message, direction: "up" };
  }
  const percentage = comparePreviousValue(current, previous);
  if (percentage < SIMILAR) return { message: texts.similar, direction: "similar" };
  const direction = current > previous ? "up" : "down";
  return { message: { ...texts[direction], values: { percentage } }, direction };
}

interface ComparisonProps {
  scale: keyof typeof trendMessages;
  /** In milliseconds. */
  current: number;
  previous: number;
}
export const PreviousComparison = ({ scale, current, previous }: ComparisonProps) => (
  <Trend {...compare(scale, current, previous)} />
);

interface FeedbackProps {
  current: number;
  previous: number;
  /** Whether it is about the present. */
  isToday: boolean;
}

/** Praises who heats much less than before. */
export function GreenPlantFeedback({ current, previous, isToday }: FeedbackProps) {
  if (!isToday || current >= previous || comparePreviousValue(current, previous) <= PRAISED) return null;
  return (
    <View style={styles.praise}>
      <Icon type="GREEN_PLANT" size="XLARGE" />
      <TextRegular2 style={styles.text}>{historyMessages.greenPlantFeedback}</TextRegular2>
    </View>
  );
}

const styles = StyleSheet.create({
  praise: {
    flexDirection: "row",
    justifyContent: "center",
    alignItems: "flex-end",
    marginTop: size.ss9,
    marginBottom: size.ss4,
  },
  text: { marginLeft: 30 },
});
