/*
 * Draws the two switches over the history: one for the time scale, one for the kind of
 * measurement. It keeps no choice of its own: the selected indexes come in as props, and a change
 * goes back out through the callbacks as an index. Tabs and their accessible names are matched by
 * position, so a new entry has to take the same place in both lists.
 */
import { StyleSheet, View } from "react-native";
import { Switch } from "@/components/switch/switch";
import { Icon } from "@/icons/icon";
import { Container } from "./containers";
import { pageMessages as messages } from "./messages";
import { selectorTimeScaleTypes, timeScaleLabels } from "./vocabulary";

/** In the order of their switch. */
export const measurementTypeLabels = Object.freeze({
  TEMPERATURE: <Icon type="GENERIC_TEMP" size="NORMAL" />,
  ENERGY: <Icon type="CHARGING" size="NORMAL" />,
});

const scaleNames = selectorTimeScaleTypes.map(({ label }) => label);
/**
 * Names the icons of measurementTypeLabels, so temperature has to stay before energy.
 */
const measurementNames = [messages.temperature, messages.energy];

/**
 * A handler may ignore revert, as those of the history page do.
 */
type OnChange = (index: number, revert: () => void) => void;

interface ControlsProps {
  selectedTimeScaleIndex: number;
  selectedMeasurementTypeIndex: number;
  onTimeScaleChange: OnChange;
  onMeasurementTypeChange: OnChange;
}

/** What the history shows: days, weeks or years, as temperatures or as energy. */
export const Controls = (props: ControlsProps) => (
  <Container>
    <View style={styles.scales}>
      <Switch
        tabs={Object.values(timeScaleLabels)}
        a11yLabels={scaleNames}
        selectedIndex={props.selectedTimeScaleIndex}
        onTabChange={props.onTimeScaleChange}
      />
    </View>
    <View style={styles.types}>
      <Switch
        tabs={Object.values(measurementTypeLabels)}
        a11yLabels={measurementNames}
        selectedIndex={props.selectedMeasurementTypeIndex}
        onTabChange={props.onMeasurementTypeChange}
      />
    </View>
  </Container>
);

const styles = StyleSheet.create({
  // As wide as fingers need.
  scales: { flexGrow: 1, flexShrink: 1, flexBasis: 0, maxWidth: 170 },
  types: { width: 105 },
});
