/*
 * Draws a banner with a text on one side and a button on the other. It has no state: what isn't a
 * text of the banner goes straight to the button, including the tap, the loading state and the
 * accessibility texts.
 */
import { StyleSheet, View } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Button } from "@/components/button/button";
import { maxWidth } from "@/components/switch-selector/switch-selector";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

/**
 * A minimum and not a fixed height: the banner grows when its text or button wraps.
 */
export const BANNER_HEIGHT = 56;

interface CtaBannerProps {
  textMessage: MessageDescriptor;
  buttonMessage: MessageDescriptor;
  a11yMessage?: SpokenText;
  /**
   * Reaches the button and not the banner as a whole, like the other optional props here.
   */
  a11yHint?: SpokenText;
  isLoading?: boolean;
  onPress: () => void;
}

/** Says in a line what the user could do, with the button for it. */
export const CtaBanner = ({ textMessage, buttonMessage, ...button }: CtaBannerProps) => (
  <View style={styles.banner}>
    <View style={styles.text}>
      <TextMedium2>{textMessage}</TextMedium2>
    </View>
    <View style={styles.button}>
      <Button.Sapphire {...button} message={buttonMessage} isXSmall hasNoMargin />
    </View>
  </View>
);

/**
 * The row wraps once the text's basis of 120, the gap and the button, which is at least 112 wide,
 * no longer fit side by side. The button then moves to a line of its own. Above that width the
 * text takes the spare room, because it alone may grow.
 */
const styles = StyleSheet.create({
  banner: {
    width: "100%",
    maxWidth,
    minHeight: BANNER_HEIGHT,
    alignSelf: "center",
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: size.ss4,
    padding: size.ss5,
    paddingLeft: size.ss8,
    borderRadius: size.br1,
    backgroundColor: theme.colors.white,
    boxShadow: "0 4px 6px rgba(0, 0, 0, 0.25)",
  },
  /** Large texts have a line of their own. */
  text: { flexGrow: 1, flexShrink: 1, flexBasis: 120, minWidth: 0 },
  button: { minWidth: 112 },
});
