import { useRef } from "react";
import type { View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import type { IconType } from "@/icons/glyphs";
import { steadyNow } from "@/phone/clock";
import { useFocusOnOpen } from "./focus-on-open";
import { IconWrapperTouchable, StyledIcon } from "./header-button";

const PAUSE_MS = 300;

interface BackButtonProps {
  onPress?: () => void;
  /** Without it nothing is drawn. */
  isEnabled?: boolean;
  backIcon?: IconType;
  /** For dark backgrounds. */
  light?: boolean;
  a11yBackMessage?: SpokenText;
  a11yBackHintMessage?: SpokenText;
  /** The screen's title, not this button, gets the screen reader's focus. */
  a11yFocusOnTitle?: boolean;
}

/** Only the first of several quick presses acts. The next one has to follow a pause. */
export function BackButton(props: BackButtonProps) {
  const { onPress, isEnabled = true, backIcon = "BACK", light, a11yFocusOnTitle = false } = props;
  const { a11yBackMessage, a11yBackHintMessage } = props;
  const button = useRef<View>(null);
  const lastPress = useRef(Number.NEGATIVE_INFINITY);
  useFocusOnOpen(button, isEnabled && !a11yFocusOnTitle);

  const press = () => {
    const hasPaused = steadyNow() - lastPress.current >= PAUSE_MS;
    lastPress.current = steadyNow();
    if (hasPaused) onPress?.();
  };
  if (!isEnabled) return null;
  return (
    <IconWrapperTouchable
      ref={button}
      a11y={{
        label: a11yBackMessage ?? a11yMessages.menuBackVoiceover,
        hint: a11yBackHintMessage ?? a11yMessages.a11yDoubleGoBack,
        role: "button",
      }}
      qa={["header", "button", "back"]}
      onPress={press}
    >
      <StyledIcon type={backIcon} light={light} />
    </IconWrapperTouchable>
  );
}
