import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { MonthCost } from "@/api/heating-costs";
import { Button } from "@/components/button/button";
import { LeftControl, RightControl } from "@/components/charts/period-controls";
import { getConfigJS } from "@/state/config/selectors";
import { getActual, getTotal } from "@/state/heating-costs/month-costs";
import { getIsCurrentMonth, getIsFutureMonth } from "@/state/heating-costs/months";
import { useStored } from "@/state/use-stored";
import { trackerMessages as messages } from "../messages";
import { trackerStyles } from "../tracker-styles";
import { CircleTracker } from "./circle-tracker";
import { Header } from "./month-header";
import { StatusTracker } from "./tracker-status";

interface BudgetWheelProps {
  timestamp: number;
  timezone: string;
  selectedBudget?: MonthCost;
  onBudgetPress: (timestamp: number) => void;
  /** A way that is missing leads nowhere. */
  onLeftArrowPress?: () => void;
  onRightArrowPress?: () => void;
}

/**
 * A month's spend against its budget, and the ways to the months beside it. New handlers alone don't reach it, so they
 * have to read what they need when they are called.
 */
export const BudgetWheel = memo(
  function BudgetWheel(props: BudgetWheelProps) {
    const { timestamp, timezone, selectedBudget, onBudgetPress } = props;
    const { onLeftArrowPress, onRightArrowPress } = props;
    const currency = String(useStored(getConfigJS, "currencySymbol"));
    const isCurrentMonth = getIsCurrentMonth(timestamp, timezone);
    const isFutureMonth = getIsFutureMonth(timestamp, timezone);
    const chooseBudget = () => onBudgetPress(timestamp);
    return (
      <View style={trackerStyles.wheel}>
        <Header {...{ timestamp, timezone, isCurrentMonth, isFutureMonth }} />
        {onLeftArrowPress && (
          <View style={[styles.way, styles.left]}>
            <LeftControl onPress={onLeftArrowPress} />
          </View>
        )}
        {onRightArrowPress && (
          <View style={[styles.way, styles.right]}>
            <RightControl onPress={onRightArrowPress} />
          </View>
        )}
        <View style={styles.circle}>
          <CircleTracker
            currentBudget={getActual(selectedBudget)}
            totalBudget={getTotal(selectedBudget)}
            currency={currency}
            onPress={chooseBudget}
            disabled={!isCurrentMonth && !isFutureMonth}
            budget={selectedBudget}
            isCurrentMonth={isCurrentMonth}
            canAdjustBudget={!isFutureMonth}
          />
        </View>
        {isFutureMonth ? (
          <View style={trackerStyles.futureMonthButton}>
            <Button.Secondary
              message={messages.adjustBudget}
              a11yMessage={messages.adjustBudget}
              a11yHint={messages.a11yAdjustBudgetHint}
              onPress={chooseBudget}
              isXtraSmall
              hasNoMargin
            />
          </View>
        ) : (
          <StatusTracker budget={selectedBudget} isCurrentMonth={isCurrentMonth} currency={currency} />
        )}
      </View>
    );
  },
  (before, after) => before.timestamp === after.timestamp && before.selectedBudget === after.selectedBudget,
);

const styles = StyleSheet.create({
  circle: { alignItems: "center", paddingTop: 16 },
  // Level with the name of the month.
  way: { position: "absolute", top: 12, zIndex: 1 },
  left: { left: 0 },
  right: { right: 0 },
});
