/*
 * Draws a picture with its name below as a single button, and marks it when it's the chosen one.
 * It keeps no state: the parent says what is selected and reacts to presses.
 */
import type { ReactElement, Ref } from "react";
import { StyleSheet, View } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface ButtonWithImageProps {
  text: MessageDescriptor;
  image: ReactElement;
  /**
   * Shown by the border and the darker name, and also told to screen readers through the
   * accessibility state.
   */
  selected: boolean;
  onPress: () => void;
  hint?: SpokenText;
  ref?: Ref<View>;
}

/** One of several pictures to choose from, with its name. */
export const ButtonWithImage = ({ text, image, selected, onPress, hint, ref }: ButtonWithImageProps) => (
  <Touchable
    ref={ref}
    a11y={{ label: text, hint, role: "button", accessibilityState: { selected } }}
    onPress={onPress}
    style={styles.button}
  >
    <View style={[styles.picture, selected && styles.selectedPicture]}>{image}</View>
    <TextMedium2Center style={!selected && styles.pale}>{text}</TextMedium2Center>
  </Touchable>
);

/**
 * The border is 2 wide even when transparent, so choosing a picture only changes its colour and
 * nothing moves.
 */
const styles = StyleSheet.create({
  button: { flex: 1, minWidth: 0, maxWidth: 200, gap: size.ss4 },
  picture: {
    aspectRatio: 1,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 2,
    borderColor: "transparent",
    borderRadius: size.br2,
    backgroundColor: theme.colors.chalk,
  },
  selectedPicture: { borderColor: theme.colors.sapphire },
  pale: { color: theme.colors.evening },
});
