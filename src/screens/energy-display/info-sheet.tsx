import { StyleSheet, View } from "react-native";
import { ModalActionSheet } from "@/components/action-sheet/modal-action-sheet";
import { Spacer } from "@/components/screen/spacer";
import { Icon } from "@/icons/icon";
import { CAD_METER_TYPES, type MeterType } from "@/state/energy-display/constants";
import { TextMedium3, TextMedium4, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { infoMessages as messages } from "./messages";

const { cranberry, orange, emerald } = theme.colors;

const bands = [
  { name: messages.high, range: messages.highInfo, colour: cranberry },
  { name: messages.medium, range: messages.mediumInfo, colour: orange },
  { name: messages.low, range: messages.lowInfo, colour: emerald },
];

interface InfoSheetProps {
  isVisible: boolean;
  type: MeterType;
  /** In kW. */
  powerThresholdLowMedium?: string;
  powerThresholdMediumHigh?: string;
  onClose: () => void;
}

/** Says what counts as much or little. */
export function InfoSheet(props: InfoSheetProps) {
  const { isVisible, type, onClose } = props;
  const { powerThresholdLowMedium = "0.0", powerThresholdMediumHigh = "0.0" } = props;
  const isGas = type === CAD_METER_TYPES.GAS;
  const values = { powerThresholdLowMedium, powerThresholdMediumHigh };
  return (
    <ModalActionSheet isModalVisible={isVisible} onClose={onClose} isButtonHidden>
      <View style={styles.sheet}>
        <TextMedium4 role="heading">{isGas ? messages.gasTitle : messages.electricityTitle}</TextMedium4>
        <Spacer size={4} />
        <TextRegular2>{isGas ? messages.gasSubtitle : messages.electricitySubtitle}</TextRegular2>
        <Spacer size={8} />
        {bands.map(({ name, range, colour }) => (
          <View key={name.id} style={styles.band}>
            <Icon type="CHARGING" colour={colour} />
            <View style={styles.texts}>
              <TextMedium3>{name}</TextMedium3>
              <TextRegular2>{{ ...range, values }}</TextRegular2>
            </View>
          </View>
        ))}
      </View>
    </ModalActionSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingTop: size.ss5, paddingHorizontal: size.ss8 },
  band: { flexDirection: "row", alignItems: "center", gap: size.ss6, paddingVertical: size.ss4 },
  texts: { flex: 1, minWidth: 0 },
});
