import type { Ref } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Fade } from "@/components/fade/fade";
import { Canvas } from "@/icons/canvas";
import { Icon } from "@/icons/icon";
import { theme } from "@/theme/theme";
import { soundMessages as messages } from "./messages";
import { PULSE_SIZE } from "./microphone-control";
import { BUTTON_SIZE, OverlayButton } from "./overlay-button";
import { PulsingSoundCircles } from "./pulsing-sound-circles";
import { Rotate, Scale } from "./transforms";

interface PlaySoundControlProps {
  /** The user chooses among the sounds. */
  areOptionsVisible: boolean;
  isSoundPlaying: boolean;
  setOptionsVisible: (areVisible: boolean) => void;
  stopPlaying: () => void;
  /** Of the button. */
  ref?: Ref<View>;
}

const PlaySoundControlIcon = () => (
  <Canvas size={24}>
    <path
      d="M4 9.5v5h3.5l5 4v-13l-5 4zM16 9a4 4 0 0 1 0 6M18.5 6.5a7.5 7.5 0 0 1 0 11"
      fill="none"
      stroke={theme.colors.slate}
      strokeWidth={1.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Canvas>
);
const StopSoundControlIcon = () => (
  <Canvas size={24}>
    <path d="M7 7h10v10h-10z" fill={theme.colors.cranberry} />
  </Canvas>
);

/** What a press does now, and how that is said. */
function findAction(props: PlaySoundControlProps) {
  const { areOptionsVisible, isSoundPlaying, setOptionsVisible, stopPlaying } = props;
  if (isSoundPlaying) {
    return {
      label: messages.stopSoundPlayingA11yMessage,
      hint: a11yMessages.a11yDoubleTapStop,
      onPress: stopPlaying,
    };
  }
  return areOptionsVisible
    ? {
        label: messages.playSoundActiveA11yMessage,
        hint: a11yMessages.a11yDoubleTapClose,
        onPress: () => setOptionsVisible(false),
      }
    : {
        label: messages.playSoundInactiveA11yMessage,
        hint: a11yMessages.a11yDoubleTapActivate,
        onPress: () => setOptionsVisible(true),
      };
}

/**
 * Opens and closes the choice of sounds, and stops one that plays. It is one button with three faces, so that the focus
 * stays where it is. Nothing can be chosen while a sound plays.
 */
export function PlaySoundControl(props: PlaySoundControlProps) {
  const { areOptionsVisible, isSoundPlaying } = props;
  const canStop = isSoundPlaying && !areOptionsVisible;
  return (
    <PulsingSoundCircles
      color={theme.colors.white}
      containerSize={PULSE_SIZE}
      childrenSize={BUTTON_SIZE}
      animate={isSoundPlaying}
    >
      <Fade isVisible={!isSoundPlaying || canStop}>
        <OverlayButton {...findAction(props)} ref={props.ref} qaName="play-sound">
          <View style={styles.faces}>
            <Fade isVisible={areOptionsVisible && !isSoundPlaying} absolute>
              <Rotate hasRotated={!areOptionsVisible} fromDeg={0} toDeg={90}>
                <Icon type="CLOSE" />
              </Rotate>
            </Fade>
            <Fade isVisible={!areOptionsVisible && !isSoundPlaying} absolute>
              <Rotate hasRotated={areOptionsVisible}>
                <PlaySoundControlIcon />
              </Rotate>
            </Fade>
            <Fade isVisible={canStop} absolute>
              <Scale hasScaled={isSoundPlaying}>
                <StopSoundControlIcon />
              </Scale>
            </Fade>
          </View>
        </OverlayButton>
      </Fade>
    </PulsingSoundCircles>
  );
}

const styles = StyleSheet.create({ faces: { width: 24, height: 24 } });
