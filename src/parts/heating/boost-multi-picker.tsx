import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { hoursPickerOptions, minutesPickerOptions } from "@/components/duration/duration-values";
import { Picker } from "@/components/picker/picker";
import { PickerModal } from "@/components/picker/picker-modal";
import { messages } from "@/state/heating-control/messages";
import { TextRegular2Center } from "@/theme/text";
import { size } from "@/theme/theme";

const HOUR = 60;
const DEFAULT_DURATION = 90;

interface BoostMultiPickerProps {
  /** In minutes. Only the first one counts: the choice lives as long as the picker. */
  duration?: number;
  isVisible: boolean;
  onChange: (boost: { duration: number }) => void;
  onClose: () => void;
}

/** Lets the user choose how long a boost is to last. */
export function BoostMultiPicker(props: BoostMultiPickerProps) {
  const { duration = DEFAULT_DURATION, isVisible, onChange, onClose } = props;
  const [hours, setHours] = useState(Math.floor(duration / HOUR) * HOUR);
  const [minutes, setMinutes] = useState(Math.round(duration % HOUR));
  const columns = [
    {
      label: messages.boostDurationPickerLabelHours,
      options: hoursPickerOptions,
      selectedValue: hours,
      onValueChange: setHours,
    },
    {
      label: messages.boostDurationPickerLabelMinutes,
      options: minutesPickerOptions,
      selectedValue: minutes,
      onValueChange: setMinutes,
    },
  ];
  return (
    <PickerModal
      isModalVisible={isVisible}
      title={messages.boostDurationLabel}
      onClose={onClose}
      onSave={() => onChange({ duration: hours + minutes })}
      shouldDisableDoneButton={hours + minutes === 0}
    >
      <View style={styles.columns}>
        {columns.map(({ label, ...picker }) => (
          <View key={label.id} style={styles.column}>
            <TextRegular2Center>{label}</TextRegular2Center>
            <Picker {...picker} a11yMessage={label} />
          </View>
        ))}
      </View>
    </PickerModal>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: "row", gap: size.ss6 },
  column: { flex: 1, minWidth: 0, gap: size.ss4 },
});
