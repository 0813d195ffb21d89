/*
 * Draws a pressable card, with a centred picture in a fixed-height area and a text underneath. One
 * text serves twice, as the visible caption and as the spoken label of the whole card, so the two
 * can't drift apart. The card keeps no state: a press goes straight to the owner's handler, and
 * while it lasts the card is dimmed.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface CardTallProps {
  /** The picture above the text. */
  source: ReactNode;
  text: MessageDescriptor | string;
  onPress: () => void;
}

/** A card that is mostly picture, and can be pressed anywhere. */
export const Render = ({ source, text, onPress }: CardTallProps) => (
  <Touchable
    a11y={{ label: text, hint: a11yMessages.a11yDoubleTapOpen, role: "button" }}
    onPress={onPress}
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
  >
    <View style={styles.picture}>{source}</View>
    <TextMedium4 style={styles.text}>{text}</TextMedium4>
  </Touchable>
);

/**
 * The card clips its content, since the picture area's own background would otherwise cover the
 * rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    width: "100%",
    borderWidth: 1,
    borderColor: theme.colors.stone,
    borderRadius: size.br2,
    overflow: "hidden",
    backgroundColor: theme.colors.white,
  },
  pressed: { opacity: 0.7 },
  picture: {
    height: 160,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: theme.colors.chalk,
  },
  text: { padding: size.ss6 },
});
