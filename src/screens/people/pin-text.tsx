import type { Ref } from "react";
import { StyleSheet, type Text } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { TextMedium8Center, TextRegular3Center } from "@/theme/text";
import { pinMessages as messages } from "./messages";

const HIDDEN = "••••";

interface PINTextProps {
  PIN?: string;
  isPINVisible: boolean;
  /** Of the shown line. */
  ref?: Ref<Text>;
}

/** A PIN for the keypad, hidden or shown. However long it is, it hides behind four dots. */
export function PINTextComponent({ PIN, isPINVisible, ref }: PINTextProps) {
  const shown = isPINVisible ? PIN : messages.pinHidden;
  const { key, ...a11y } = getA11yQAProps(
    { label: PIN ? shown : messages.myKeypadPINNotAvailable },
    "keypad-pin",
  );
  if (!PIN) {
    return (
      <TextRegular3Center key={key} {...a11y} ref={ref}>
        {messages.myKeypadPINNotAvailable}
      </TextRegular3Center>
    );
  }
  return (
    <TextMedium8Center key={key} {...a11y} ref={ref} style={styles.pin}>
      {isPINVisible ? PIN : HIDDEN}
    </TextMedium8Center>
  );
}

const styles = StyleSheet.create({ pin: { letterSpacing: 14 } });
