/*
 * Offers the choice of unit, alone or beside the choice of period. The switches work with
 * positions, so two lists translate between a position and the value the callers know. No choice
 * is kept here: the selected values come in as props, and changes go out through the callbacks.
 */
import { StyleSheet, View } from "react-native";
import { Switch } from "@/components/switch/switch";
import { Icon } from "@/icons/icon";
import {
  type ChargingView,
  type Consumption,
  CURRENCY,
  KWH,
  MONTH,
  YEAR,
} from "@/state/charging-history/constants";
import { getConfigText } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";
import { historyMessages as messages } from "./messages";

/**
 * The order must match the tabs for month and year. A period outside this list has no tab, and
 * indexOf gives -1 for it.
 */
const shownPeriods: readonly ChargingView[] = [MONTH, YEAR];
/**
 * Must keep the order of the tabs and of their accessible labels, or a tap on cost would select
 * energy.
 */
const shownConsumptions: readonly Consumption[] = [KWH, CURRENCY];

interface ConsumptionSwitchProps {
  consumption?: Consumption;
  isDisabled?: boolean;
  onConsumptionTabChange: (consumption: Consumption) => void;
}

function Consumptions({ consumption = KWH, isDisabled, onConsumptionTabChange }: ConsumptionSwitchProps) {
  // The pound sign stands in when the configuration gives no symbol.
  const currency = useStored(getConfigText, "currencySymbol") || "£";
  return (
    <Switch
      tabs={[<Icon key={KWH} type="CHARGING" qaPrefix="kWh" />, currency]}
      a11yLabels={[messages.energy, messages.cost]}
      selectedIndex={shownConsumptions.indexOf(consumption)}
      onTabChange={(index) => onConsumptionTabChange(shownConsumptions[index] ?? KWH)}
      isDisabled={isDisabled}
      isSmall
    />
  );
}

/** Chooses between the energy and the cost. */
export const ConsumptionSwitch = (props: ConsumptionSwitchProps) => (
  <View style={styles.right}>
    <Consumptions {...props} />
  </View>
);

/**
 * Leaves out isDisabled because isLoading governs both switches here, so neither can change during
 * loading.
 */
interface PeriodConsumptionSwitchProps extends Omit<ConsumptionSwitchProps, "isDisabled"> {
  period: ChargingView;
  isLoading: boolean;
  onPeriodTabChange: (period: ChargingView) => void;
}

/** The same, beside the choice of a period. */
export function PeriodConsumptionSwitch(props: PeriodConsumptionSwitchProps) {
  // The rest holds the consumption and its callback, which go to Consumptions untouched.
  const { period, isLoading, onPeriodTabChange, ...others } = props;
  return (
    <View style={styles.row}>
      <Switch
        tabs={[messages.tabLabelMonth, messages.tabLabelYear]}
        selectedIndex={shownPeriods.indexOf(period)}
        onTabChange={(index) => onPeriodTabChange(shownPeriods[index] ?? MONTH)}
        isDisabled={isLoading}
        isSmall
      />
      <Consumptions {...others} isDisabled={isLoading} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", gap: size.ss4 },
  right: { flexDirection: "row", justifyContent: "flex-end" },
});
