import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { Fade } from "@/components/fade/fade";
import type { SoundType } from "@/state/cameras/vocabulary";
import { css } from "@/theme/browser-styles";
import { size, theme } from "@/theme/theme";
import { soundMessages as messages } from "./messages";
import { autoHideDuration } from "./transforms";

interface SoundOptionOverlayProps {
  isVisible: boolean;
  soundOptions?: readonly SoundType[];
  onStartSound: (sound: SoundType) => void;
}

/** The sounds that a camera can play. */
export const SoundOptionOverlay = ({
  isVisible,
  soundOptions = [],
  onStartSound,
}: SoundOptionOverlayProps) => (
  <View style={[styles.place, !isVisible && styles.away]}>
    <Fade isVisible={isVisible} duration={autoHideDuration}>
      <View style={styles.options}>
        {soundOptions.map((sound) => (
          <Button.Flat
            key={sound}
            isXtraSmall
            hasNoMargin
            message={messages[`startSound${sound}`]}
            a11yMessage={messages[`startSound${sound}A11yMessage`]}
            a11yHint={messages[`startSound${sound}A11yHint`]}
            onPress={() => onStartSound(sound)}
          />
        ))}
      </View>
    </Fade>
  </View>
);

const styles = StyleSheet.create({
  // Beside the button that opens it.
  place: {
    position: "absolute",
    right: 64,
    bottom: size.ss4,
    maxHeight: "90%",
    borderRadius: size.br2,
    ...css({ overflow: "auto" }),
    transitionProperty: "transform",
    transitionDuration: `${autoHideDuration}ms`,
  },
  away: { transform: [{ translateY: 40 }], pointerEvents: "none" },
  options: {
    gap: size.ss3,
    padding: size.ss4,
    borderRadius: size.br2,
    backgroundColor: theme.colors.semiTransparentWhite,
  },
});
