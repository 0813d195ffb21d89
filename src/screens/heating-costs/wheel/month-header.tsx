import upperFirst from "lodash/upperFirst";
import { DateTime } from "luxon";
import { StyleSheet, View } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Spacer } from "@/components/screen/spacer";
import { now } from "@/phone/clock";
import { getMonthTitle } from "@/state/heating-costs/months";
import { formatMessage } from "@/texts/format-message";
import { Text, TextMedium2 } from "@/theme/text";
import { theme } from "@/theme/theme";
import { timeCarouselMessages as messages } from "../messages";

/** Today is one of them. */
const countDaysLeft = (month: DateTime) =>
  Math.floor(month.endOf("month").diff(DateTime.fromMillis(now(), { zone: month.zone }), "days").days) + 1;

interface HeaderProps {
  timestamp: number;
  timezone: string;
  isCurrentMonth: boolean;
  isFutureMonth: boolean;
}

const NO_BREAK_SPACE = "\u00A0";

/** The month's name, and how much of it is left. */
export function Header({ timestamp, timezone, isCurrentMonth, isFutureMonth }: HeaderProps) {
  const month = DateTime.fromMillis(timestamp, { zone: timezone });
  const daysLeft = isCurrentMonth && formatMessage(messages.daysLeft, { days: countDaysLeft(month) });
  const kind = isCurrentMonth ? "current" : isFutureMonth ? "future" : "past";
  return (
    <View style={styles.header}>
      <Spacer size={4} />
      <Text medium center size={5} role="heading" {...getA11yQAProps(`budget-month-${kind}`)}>
        {upperFirst(getMonthTitle(month))}
      </Text>
      <Spacer size={6} />
      <TextMedium2 style={styles.line}>
        {daysLeft || (isFutureMonth ? messages.notStartedYet : NO_BREAK_SPACE)}
      </TextMedium2>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: "center" },
  line: { color: theme.colors.evening },
});
