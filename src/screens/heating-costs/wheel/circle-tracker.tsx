import { StyleSheet, View } from "react-native";
import type { MonthCost } from "@/api/heating-costs";
import { isIos } from "@/phone/profile";
import { getOverspent } from "@/state/heating-costs/month-costs";
import { formatMessage } from "@/texts/format-message";
import { TextMedium2, TextMedium6, TextMedium7 } from "@/theme/text";
import { theme } from "@/theme/theme";
import { trackerMessages as messages } from "../messages";
import { MagicDoughnut } from "./magic-doughnut";
import { getTrackerStatus } from "./tracker-status";

interface CircleTrackerProps {
  /** In pounds. */
  currentBudget: number;
  totalBudget: number;
  currency: string;
  onPress: () => void;
  disabled: boolean;
  budget?: MonthCost;
  isCurrentMonth: boolean;
  canAdjustBudget: boolean;
}

/** What a month has cost, around its budget. */
export function CircleTracker(props: CircleTrackerProps) {
  const { currentBudget, totalBudget, currency, budget, isCurrentMonth, canAdjustBudget } = props;
  if (currentBudget < 0 || totalBudget < 0) return null;
  const { statusMessage } = getTrackerStatus({ budget, isCurrentMonth, currency });
  const overspent = getOverspent(budget);
  const label = formatMessage(messages.a11yHeatingTarget, {
    currency,
    value: currentBudget,
    budget: totalBudget,
    status: formatMessage(statusMessage),
    hint: canAdjustBudget ? formatMessage(messages.a11yHeatingTargetHint) : "",
  });
  return (
    <MagicDoughnut
      size={176}
      strokeWidth={8}
      a11yProps={{ label: label.trim(), role: "button" }}
      qaName="circle-tracker"
      onPress={props.onPress}
      disabled={props.disabled}
      blueCircleArcLength={totalBudget > 0 ? currentBudget / totalBudget : undefined}
      // Without a budget all of it is too much.
      redCircleArcLength={overspent && (totalBudget > 0 ? overspent / totalBudget : 1)}
      animated
    >
      <View style={styles.spent}>
        <TextMedium6>{currency}</TextMedium6>
        <TextMedium7 style={isIos() ? styles.ios : styles.android}>
          {formatMessage(messages.trackerBudgetCurrent, { value: currentBudget })}
        </TextMedium7>
      </View>
      <TextMedium2 style={styles.total}>
        {formatMessage(messages.trackerBudgetTotal, { currency, value: totalBudget })}
      </TextMedium2>
    </MagicDoughnut>
  );
}

const styles = StyleSheet.create({
  spent: { flexDirection: "row", alignItems: "flex-end" },
  android: { lineHeight: 36 },
  ios: { lineHeight: 42 },
  total: { color: theme.colors.evening },
});
