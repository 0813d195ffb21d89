import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { styleFor } from "@/components/base-cell/style-for";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { TextBold3, TextRegular2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import type { Colour } from "../../colours";
import { messages } from "./messages";

interface ValuePickerProps {
  /** The values and the first position are those of the first drawing. */
  data: readonly number[];
  indexToSelect?: number;
  onValueChangedCallback: (value: string) => void;
  textColor?: Colour;
  pickerLabel: MessageDescriptor;
  /** How a value is written. */
  format?: (value: number) => string;
}

/** Steps through a list of values. */
export function ValuePicker(props: ValuePickerProps) {
  const { onValueChangedCallback, textColor = "evening", pickerLabel, format = String } = props;
  const [values] = useState(props.data);
  const [position, setPosition] = useState(props.indexToSelect ?? 0);

  const stepper = (step: -1 | 1) => {
    const next = values[position + step];
    const isDisabled = next === undefined;
    const move = () => {
      setPosition(position + step);
      onValueChangedCallback(String(next));
    };
    return (
      <Touchable
        a11y={{
          label: [pickerLabel, step < 0 ? messages.less : messages.more],
          role: "button",
          accessibilityState: { disabled: isDisabled },
        }}
        disabled={isDisabled}
        onPress={move}
        style={styles.step}
      >
        <Icon type={step < 0 ? "MINUS" : "PLUS"} colour={theme.colors[isDisabled ? "stone" : "evening"]} />
      </Touchable>
    );
  };
  return (
    <View style={styles.picker}>
      <View style={styles.row}>
        {stepper(-1)}
        <TextBold3 aria-live="polite" style={styleFor("color", theme.colors[textColor])}>
          {format(values[position] ?? 0)}
        </TextBold3>
        {stepper(1)}
      </View>
      <TextRegular2Center>{pickerLabel}</TextRegular2Center>
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { flex: 1, ...css({ minWidth: "min-content" }), gap: size.ss2, pointerEvents: "auto" },
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    borderWidth: 1,
    borderColor: theme.colors.stone,
    borderRadius: size.br1,
  },
  step: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});
