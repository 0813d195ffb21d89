import { memo } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useSelector } from "react-redux";
import { WidthContainer } from "@/components/screen/width-container";
import { getSelectedBudget } from "@/state/heating-costs/month-costs";
import { getHeatingCostsMonths } from "@/state/heating-costs/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import { Cards } from "./cards/cards";
import { BudgetWheel } from "./wheel/budget-wheel";

interface BudgetProps {
  /** The heating product. */
  id: string;
  /** The first moment of the month. */
  currentMonth: number;
  screenWidth: number;
  onBudgetPress: (month: number) => void;
  /** A way that is missing leads nowhere. */
  onLeftArrowPress?: () => void;
  onRightArrowPress?: () => void;
}

/** The page of one month. */
export const Budget = memo(
  function Budget({ id, currentMonth, screenWidth, ...handlers }: BudgetProps) {
    const timezone = useSelector(getHomeZone);
    const month = getSelectedBudget(useSelector(getHeatingCostsMonths), currentMonth);
    return (
      <ScrollView
        style={{ width: screenWidth }}
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
      >
        <WidthContainer style={styles.month}>
          <BudgetWheel timestamp={currentMonth} timezone={timezone} selectedBudget={month} {...handlers} />
          <Cards id={id} month={currentMonth} budget={month} />
        </WidthContainer>
      </ScrollView>
    );
  },
  (before, after) => before.currentMonth === after.currentMonth && before.screenWidth === after.screenWidth,
);

const styles = StyleSheet.create({ content: { flexGrow: 1 }, month: { flexGrow: 1 } });
