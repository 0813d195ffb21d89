/*
 * Draws the logo with its name below and passes each press to the QA mode hook, which does the
 * counting. For everybody else it behaves as a picture: it is announced as an image and can't be
 * reached with the Tab key.
 */
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { useSwitchQAafter } from "@/components/accessibility/qa-mode";
import { Touchable } from "@/components/accessibility/touchable";
import { Canvas } from "@/icons/canvas";
import { TextMedium5 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const { white, emerald, slate } = theme.colors;

/** The brand mark. Quick taps on it switch QA mode. */
export function Logo() {
  // The count lives in the hook, so this component holds no state of its own.
  const countTap = useSwitchQAafter();
  return (
    <Touchable
      a11y={{ label: a11yMessages.a11yCorvelLogo, role: "image" }}
      qa={["logo"]}
      tabIndex={-1}
      onPress={countTap}
      style={styles.logo}
    >
      <View style={styles.mark}>
        <Canvas size={72}>
          <path
            d="M5.4 12.3 12 6.4l6.6 5.9M7.3 11.3v6.1h9.4v-6.1"
            fill="none"
            stroke={white}
            strokeWidth={1.6}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
          <circle cx={12} cy={13.9} r={1.6} fill={emerald} />
        </Canvas>
      </View>
      <TextMedium5>{a11yMessages.a11yCorvelLogo}</TextMedium5>
    </Touchable>
  );
}

/**
 * Centring the logo itself also keeps the area that takes taps as narrow as its content, not as
 * wide as the form. The cursor stays as it is over plain content, giving no hint of a button.
 */
const styles = StyleSheet.create({
  logo: { alignSelf: "center", alignItems: "center", gap: size.ss5, cursor: "auto" },
  mark: { borderRadius: size.br3, backgroundColor: slate },
});
