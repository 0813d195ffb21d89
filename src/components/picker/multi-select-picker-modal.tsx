import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { Picker, type PickerOption } from "./picker";
import { PickerModal } from "./picker-modal";

interface PickerColumn<T> {
  title: MessageDescriptor | string;
  options: readonly PickerOption<T>[];
  selectedValue?: T;
}

interface MultiSelectPickerModalProps<T> extends ComponentProps<typeof PickerModal> {
  pickers: readonly PickerColumn<T>[];
  /** Gets the chosen values in the order of the pickers. */
  onValueChange: (values: (T | undefined)[]) => void;
}

/** Several pickers side by side. */
export function MultiSelectPickerModal<T>(props: MultiSelectPickerModalProps<T>) {
  const { pickers, onValueChange, ...modal } = props;
  const values = pickers.map(({ selectedValue }) => selectedValue);
  return (
    <PickerModal {...modal}>
      <View style={styles.row}>
        {pickers.map(({ title, options, selectedValue }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a picker is known by its place
          <View key={place} style={styles.column}>
            <TextMedium2Center>{title}</TextMedium2Center>
            <Picker
              options={options}
              selectedValue={selectedValue}
              onValueChange={(value) => onValueChange(values.with(place, value))}
              a11yMessage={title}
            />
          </View>
        ))}
      </View>
    </PickerModal>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: size.ss4 },
  column: { flex: 1, gap: size.ss2 },
});
