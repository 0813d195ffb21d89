/*
 * Shows one weekly cost with a line above and a line below it. ScheduleCost reads the summary from
 * the store and picks the amount, colour and texts, and CostHeadsUp lays them out. Amounts are
 * held in pence and become pounds only when they are put into a message.
 */
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { getConfigJS } from "@/state/config/selectors";
import { getHeatingScheduleCostSummary } from "@/state/schedule-assist/selectors";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { formatNumber } from "@/texts/numbers";
import { Text, TextRegular3, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { resultsMessages as messages } from "./messages";

/**
 * 1250 pence become 12.5, which is then formatted with 2 as the second argument.
 */
const toPounds = (pence: number) => formatNumber(pence / 100, 2);

interface CostHeadsUpProps {
  costPence: number;
  costColor?: string;
  hint: MessageDescriptor;
  suffix: MessageDescriptor;
  info: MessageDescriptor;
}

/**
 * The column is a polite live region, so a screen reader tells a changed cost once it has finished
 * speaking.
 */
function CostHeadsUp({ costPence, costColor = theme.colors.evening, hint, suffix, info }: CostHeadsUpProps) {
  const currency = useStored(getConfigJS, "currencySymbol");
  const values = { currency, savings: toPounds(costPence) };
  return (
    <View style={styles.column} aria-live="polite">
      <TextRegular3Center>{hint}</TextRegular3Center>
      <View style={styles.cost}>
        <Text size={7} medium style={{ color: costColor }}>
          {{ ...messages.costHeadsUp, values }}
        </Text>
        <TextRegular3>{suffix}</TextRegular3>
      </View>
      <TextRegular3Center>{info}</TextRegular3Center>
    </View>
  );
}

/** What the week costs: as it is, or with the tips that are on. */
export function ScheduleCost() {
  const currency = useStored(getConfigJS, "currencySymbol");
  const summary = useSelector(getHeatingScheduleCostSummary);
  // Without a summary there is no cost to show, and nothing is drawn.
  if (!summary) return null;
  const { startingCostPence, revisedCostPence, savingsBelowStartingPence, tipCombinationReference } = summary;
  // A "1" stands for a tip that is on: "000" shows the starting cost, "010" the revised one. Both
  // returns draw CostHeadsUp in the same place, so React keeps the live region when the first tip
  // is turned on.
  if (!tipCombinationReference.includes("1")) {
    return (
      <CostHeadsUp
        costPence={startingCostPence}
        hint={messages.currentCost}
        suffix={messages.perWeek}
        info={messages.chooseTips}
      />
    );
  }
  // The saving is already a difference: 250 gives 2.5 pounds. It is shown only when above zero.
  // Otherwise the text is noSaving, and the undefined colour falls back to the default.
  const saving = { ...messages.saving, values: { currency, savings: toPounds(savingsBelowStartingPence) } };
  return (
    <CostHeadsUp
      costPence={revisedCostPence}
      costColor={savingsBelowStartingPence > 0 ? theme.colors.green : undefined}
      hint={messages.revisedCost}
      suffix={messages.perWeek}
      info={savingsBelowStartingPence > 0 ? saving : messages.noSaving}
    />
  );
}

const styles = StyleSheet.create({
  column: { alignItems: "center", gap: size.ss2, paddingVertical: size.ss8 },
  cost: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "center",
    alignItems: "baseline",
    gap: size.ss3,
  },
});
