import type { Ref } from "react";
import { StyleSheet, type Text } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { css } from "@/theme/browser-styles";
import { TextMedium8Center, TextRegular3Center } from "@/theme/text";
import { pinMessages as messages } from "./messages";

const HIDDEN = "••••";
/** A page can move the focus to the line, and keys pass it by. */
const focusable = { tabIndex: -1 } as const;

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
    // A mere text would be read as it stands.
    { label: PIN ? shown : messages.myKeypadPINNotAvailable, role: "image" },
    "keypad-pin",
  );
  if (!PIN) {
    return (
      <TextRegular3Center key={key} {...a11y} {...focusable} ref={ref}>
        {messages.myKeypadPINNotAvailable}
      </TextRegular3Center>
    );
  }
  return (
    <TextMedium8Center key={key} {...a11y} {...focusable} ref={ref} style={styles.pin}>
      {isPINVisible ? PIN : HIDDEN}
    </TextMedium8Center>
  );
}

const styles = StyleSheet.create({ pin: { letterSpacing: 14, ...css({ outlineStyle: "none" }) } });
