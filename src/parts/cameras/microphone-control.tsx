import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { PulsingCircles } from "@/components/status/ripples";
import { Icon } from "@/icons/icon";
import { theme } from "@/theme/theme";
import { soundMessages as messages } from "./messages";
import { BUTTON_SIZE, OverlayButton } from "./overlay-button";

/** How far the rings around a sounding button reach. */
export const PULSE_SIZE = 60;

interface MicrophoneControlProps {
  /** The phone sends what it hears. */
  isEnabled: boolean;
  onPress: () => void;
}

/** Lets the user talk through a camera, until the next press. */
export const MicrophoneControl = ({ isEnabled, onPress }: MicrophoneControlProps) => (
  <PulsingCircles
    color={theme.colors.white}
    containerSize={PULSE_SIZE}
    childrenSize={BUTTON_SIZE}
    animate={isEnabled}
  >
    <OverlayButton
      label={isEnabled ? messages.twoWayAudioActiveA11yMessage : messages.twoWayAudioInactiveA11yMessage}
      hint={isEnabled ? a11yMessages.a11yDoubleTapStop : a11yMessages.a11yDoubleTapStart}
      qaName="microphone"
      onPress={onPress}
    >
      <Icon
        type={isEnabled ? "MICROPHONE_ON" : "MICROPHONE_OFF"}
        colour={isEnabled ? theme.colors.cranberry : undefined}
      />
    </OverlayButton>
  </PulsingCircles>
);
