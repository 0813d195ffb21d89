import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { useIsSideways } from "@/components/layout/use-is-sideways";
import { Switch } from "@/components/switch/switch";
import { Icon } from "@/icons/icon";
import { getConfigJS } from "@/state/config/selectors";
import { getIsLoadingUsageOrCosts } from "@/state/heating-history/selectors";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";
import { viewMessages as messages } from "./messages";
import { HORIZONTAL_MARGIN } from "./page-styles";
import { selectorViewTypes } from "./view-types";

const views = selectorViewTypes.map(({ label }) => label);
const viewNames = selectorViewTypes.map(({ name }) => name);
const measureNames = [messages.time, messages.cost];

type OnChange = (index: number, revert: () => void) => void;

interface ControlsProps {
  /** Days, weeks or years. */
  selectedTimePeriod: number;
  selectedCost: boolean;
  screenWidth: number;
  onViewChange: OnChange;
  onToggleCost: OnChange;
}

/** What the history shows: days, weeks or years, as time or as money. */
export function Controls(props: ControlsProps) {
  const { selectedTimePeriod, selectedCost, screenWidth, onViewChange, onToggleCost } = props;
  const isLoading = useSelector(getIsLoadingUsageOrCosts);
  const isSideways = useIsSideways();
  const currency = String(useStored(getConfigJS, "currencySymbol"));
  return (
    <View
      style={[
        styles.row,
        isSideways ? styles.sideways : styles.spaced,
        { width: screenWidth - 2 * HORIZONTAL_MARGIN },
      ]}
    >
      <View style={styles.viewScale}>
        <Switch
          tabs={views}
          a11yLabels={viewNames}
          selectedIndex={selectedTimePeriod}
          onTabChange={onViewChange}
          isDisabled={isLoading}
        />
      </View>
      <View style={styles.measure}>
        <Switch
          tabs={[<Icon key="time" type="CLOCK" />, currency]}
          a11yLabels={measureNames}
          selectedIndex={Number(selectedCost)}
          onTabChange={onToggleCost}
          isDisabled={isLoading}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-between", marginHorizontal: "auto" },
  sideways: { marginTop: size.ss2 },
  spaced: { marginTop: size.ss6, marginBottom: size.ss4 },
  viewScale: { flex: 1.8, maxWidth: 190 },
  measure: { flex: 1, marginLeft: 20, maxWidth: 105 },
});
