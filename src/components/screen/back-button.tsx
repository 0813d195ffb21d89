import { useRef } from "react";
import { Pressable, StyleSheet, type View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Icon } from "@/icons/icon";
import { realNow } from "@/phone/clock";
import { size } from "@/theme/theme";
import { useFocusOnOpen } from "./focus-on-open";

const PAUSE_MS = 300;

interface BackButtonProps {
  onPress: () => void;
  /** The screen's title, not this button, gets the screen reader's focus. */
  a11yFocusOnTitle?: boolean;
}

/** Of quick presses the first acts; the next one that does follows a pause. */
export function BackButton({ onPress, a11yFocusOnTitle = false }: BackButtonProps) {
  const button = useRef<View>(null);
  const lastPress = useRef(Number.NEGATIVE_INFINITY);
  useFocusOnOpen(button, !a11yFocusOnTitle);

  const press = () => {
    const hasPaused = realNow() - lastPress.current >= PAUSE_MS;
    lastPress.current = realNow();
    if (hasPaused) onPress();
  };
  const a11y = getA11yQAProps(
    { label: a11yMessages.menuBackVoiceover, hint: a11yMessages.a11yDoubleGoBack, role: "button" },
    "header",
    "button",
    "back",
  );
  return (
    <Pressable {...a11y} ref={button} onPress={press} style={styles.button}>
      <Icon type="BACK" />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: size.ss10, height: size.ss10, alignItems: "center", justifyContent: "center" },
});
