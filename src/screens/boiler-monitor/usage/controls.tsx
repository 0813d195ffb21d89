import { StyleSheet, View } from "react-native";
import { GuideElement } from "@/components/guide/guide-element";
import { Switch } from "@/components/switch/switch";
import { Icon } from "@/icons/icon";
import { targets } from "@/state/guide/guides";
import { size } from "@/theme/theme";
import { controlMessages as messages } from "./messages";
import { selectorTimeScaleTypes } from "./vocabulary";

const timeScaleLabels = [messages.daysShort, messages.weeksShort, messages.yearsShort];
const timeScaleNames = selectorTimeScaleTypes.map(({ label }) => label);
const measurementTypeLabels = [<Icon key="combined" type="COMBINED" />, <Icon key="split" type="SPLIT" />];
const measurementTypeNames = [messages.combined, messages.split];

const stayHere = () => {};

type OnChange = (index: number, revert: () => void) => void;

interface ControlsProps {
  selectedTimeScaleIndex: number;
  selectedMeasurementTypeIndex: number;
  onTimeScaleChange: OnChange;
  onMeasurementTypeChange: OnChange;
  isLoading: boolean;
}

/** What the chart is to show: days, weeks or years, and whether heating and hot water are told apart. */
export const Controls = (props: ControlsProps) => (
  <View style={styles.row}>
    <View style={styles.timeScale}>
      <Switch
        tabs={timeScaleLabels}
        a11yLabels={timeScaleNames}
        selectedIndex={props.selectedTimeScaleIndex}
        onTabChange={props.onTimeScaleChange}
        isDisabled={props.isLoading}
      />
    </View>
    <View style={styles.measurement}>
      <GuideElement id={targets.fullUsage} placement="bottom" onClose={stayHere}>
        <Switch
          tabs={measurementTypeLabels}
          a11yLabels={measurementTypeNames}
          selectedIndex={props.selectedMeasurementTypeIndex}
          onTabChange={props.onMeasurementTypeChange}
          isDisabled={props.isLoading}
        />
      </GuideElement>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "center", gap: 20, paddingHorizontal: size.ss8 },
  timeScale: { flex: 1.8, maxWidth: 190 },
  measurement: { flex: 1, maxWidth: 105 },
});
