import type { Ref } from "react";
import { type Text as NativeText, StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { Icon } from "@/icons/icon";
import { messages as control } from "@/parts/product-control/messages";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3Center, TextMedium5Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { arch } from "./arch-motion";
import { pickerMessages } from "./messages";

/** What a screen reader says of the button: the light, and what a press does. */
export const getControlButtonAccessibilityLabel = (
  isOff: boolean,
  brightness: number,
): MessageDescriptor[] =>
  isOff
    ? [pickerMessages.pickerDevice, control.off, a11yMessages.a11yDoubleTapChangeStatusOn]
    : [
        pickerMessages.pickerDevice,
        control.on,
        { ...pickerMessages.pickerBrightness, values: { brightness } },
        a11yMessages.a11yDoubleTapChangeStatusOff,
      ];

export interface ArchButtonProps {
  isOff: boolean;
  brightness: number;
  isGroup?: boolean;
  isSiren?: boolean;
  onPress: () => void;
}

interface LabelledProps extends ArchButtonProps {
  diameter: number;
  /** Shows the value that is being chosen. Its owner fills it, or gives the value as a text. */
  label?: Ref<NativeText>;
  value?: string;
  /** That value is told in words, not by a number. */
  hasWords?: boolean;
}

/** Turns a light on and off. Around it glows the light itself, in the colour and as brightly as its owner says. */
export function ArchButton(props: LabelledProps) {
  const {
    isOff,
    brightness,
    isGroup = false,
    isSiren = false,
    onPress,
    diameter,
    label,
    value,
    hasWords,
  } = props;
  const Label = hasWords ? TextMedium3Center : TextMedium5Center;
  const circle = { width: diameter, height: diameter, borderRadius: diameter / 2 };
  return (
    <View style={circle}>
      {!isOff && <View style={[styles.glow, { borderRadius: diameter }]} />}
      <Touchable
        testID="control-button"
        a11y={{
          label: getControlButtonAccessibilityLabel(isOff, brightness),
          role: "button",
          // It keeps the focus while the light is dimmed.
          forceUpdate: false,
        }}
        onPress={onPress}
        style={({ pressed }) => [styles.button, circle, pressed && styles.pressed]}
      >
        <Icon
          type={isSiren ? "SIREN" : isGroup ? "LIGHT_GROUP" : "LIGHT"}
          size="LARGE"
          colour={isOff ? theme.colors.graphite : theme.colors.slate}
        />
        <TextMedium3Center>{isOff ? control.off : control.on}</TextMedium3Center>
        <Label ref={label} numberOfLines={2} style={[styles.label, isOff && styles.unseen]}>
          {value}
        </Label>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  glow: {
    position: "absolute",
    inset: -size.ss5,
    backgroundColor: arch.shine,
    filter: `blur(14px) opacity(${arch.glow})`,
  },
  button: {
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss2,
    backgroundColor: theme.colors.white,
    boxShadow: "0 2px 12px rgba(31, 47, 61, 0.18)",
  },
  pressed: { transform: [{ scale: 0.97 }] },
  label: { maxWidth: "80%" },
  unseen: { display: "none" },
});
