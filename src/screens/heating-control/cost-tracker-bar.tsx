import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import type { MonthCost } from "@/api/heating-costs";
import { Touchable } from "@/components/accessibility/touchable";
import { Canvas } from "@/icons/canvas";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { BudgetRing } from "@/parts/heating/budget-ring";
import { costTrackerBarMessages as messages } from "@/parts/heating/cost-messages";
import { getConfigJS } from "@/state/config/selectors";
import { getActual, getOverspent, getTotal } from "@/state/heating-costs/month-costs";
import { getHeatingCostCurrent } from "@/state/heating-costs/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { TextMedium2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const CIRCLE_SIZE = 20;
const STROKE = 3;

const ring = {
  centre: CIRCLE_SIZE / 2,
  radius: CIRCLE_SIZE / 2,
  width: STROKE,
  trackColour: theme.colors.graphite,
};

function Ring(shares: { spent?: number; overspent?: number }) {
  const side = CIRCLE_SIZE + STROKE;
  return (
    <View style={styles.ring}>
      <Canvas size={CIRCLE_SIZE} viewBox={`${-STROKE / 2} ${-STROKE / 2} ${side} ${side}`}>
        <BudgetRing {...ring} {...shares} />
      </Canvas>
    </View>
  );
}

const EmptyCircle = () => <Ring />;

function Circle({ month }: { month: MonthCost }) {
  const [spent, budget, overspent] = [getActual(month), getTotal(month), getOverspent(month)];
  if (budget > 0) return <Ring spent={spent / budget} overspent={overspent && overspent / budget} />;
  return <Ring overspent={overspent && 1} />;
}

/** What the heating has cost this month, beside its budget. Leads to the cost tracker. */
export function CostTrackerBar({ id }: { id: string }) {
  const month = useSelector(getHeatingCostCurrent);
  const currency = useStored(getConfigJS, "currencySymbol");

  const [spent, budget] = [getActual(month), getTotal(month)];
  const isKnown = Object.keys(month).length > 0;
  return (
    <Touchable
      a11y={{
        label: isKnown
          ? formatMessage(messages.a11yHeatingCostTrackerBar, { value: spent, budget, currency })
          : messages.heatingCostTracker,
        role: "button",
      }}
      qa={["cost-tracker-bar"]}
      onPress={() => void corvelNavigate.push(screenIds.heatingCostTracker, { id })}
      style={styles.bar}
    >
      {isKnown ? <Circle month={month} /> : <EmptyCircle />}
      <TextMedium2 style={styles.text}>
        {isKnown
          ? formatMessage(messages.spentBudget, { currency, spent, budget })
          : messages.heatingCostTracker}
      </TextMedium2>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: "100%",
    maxWidth: 330,
    minHeight: 38,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    paddingVertical: size.ss4,
    paddingHorizontal: size.ss5,
    borderWidth: 1,
    borderColor: theme.colors.chalk,
    borderRadius: size.ss5,
    backgroundColor: theme.colors.chalk,
  },
  ring: { width: CIRCLE_SIZE, height: CIRCLE_SIZE, marginRight: size.ss4 },
  text: { flexShrink: 1 },
});
