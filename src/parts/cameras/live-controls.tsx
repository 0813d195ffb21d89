import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { Fade } from "@/components/fade/fade";
import { setFocus } from "@/components/screen/focus-on-open";
import { getIsAccessibilityEnabled } from "@/state/application/selectors";
import type { SoundType } from "@/state/cameras/vocabulary";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { messages } from "./messages";
import { MinMaxControl } from "./min-max-control";
import { ButtonWrapper } from "./overlay-button";
import { Cell, GridWrapper, TopRow } from "./overlay-grid";
import { PlaySound } from "./play-sound";
import { SoundOptionOverlay } from "./sound-option-overlay";
import { autoHideDuration } from "./transforms";
import { useHideTimer } from "./use-hide-timer";

export interface LiveControlsProps {
  isOverlayVisible: boolean;
  /** Told once the controls have come or gone. */
  onChangeOverlayVisibility: (isVisible: boolean) => void;
  /** The camera can be talked through. */
  microphoneControl: boolean;
  microphoneEnabled: boolean;
  onStartAudio: () => void;
  onStopAudio: () => void;
  /** It can play sounds. */
  playSoundControl: boolean;
  soundOptions: readonly SoundType[];
  isSoundPlaying: boolean;
  onStartSound: (sound: SoundType) => void;
  onStopSound: () => void;
  onStopLive: () => void;
  isFullScreenButtonEnabled: boolean;
  /** The picture fills the screen. */
  isLandscape: boolean;
  changeOrientation: (isLandscape: boolean) => void;
}

/** What can be done while the picture of a camera is live. It goes by itself while nobody uses it. */
export function LiveControls(props: LiveControlsProps) {
  const { isOverlayVisible, onChangeOverlayVisibility, microphoneEnabled, isSoundPlaying, isLandscape } =
    props;
  const isScreenReaderOn = useSelector(getIsAccessibilityEnabled);
  const [isShown, setIsShown] = useState(isOverlayVisible);
  const [areOptionsVisible, setOptionsVisible] = useState(false);
  const box = useRef<View>(null);
  const timer = useHideTimer(box, () => setIsShown(false));
  const canGo = isShown && !areOptionsVisible && !isScreenReaderOn;

  useEffect(() => setIsShown(isOverlayVisible), [isOverlayVisible]);
  useEffect(() => (canGo ? timer.restart() : timer.stop()), [canGo, timer]);
  const report = useEffectEvent(onChangeOverlayVisibility);
  useEffect(() => {
    if (!isShown) setOptionsVisible(false);
    const end = setTimeout(() => report(isShown), autoHideDuration);
    return () => clearTimeout(end);
  }, [isShown]);

  const soundButton = useRef<View>(null);
  const startSound = (sound: SoundType) => {
    setOptionsVisible(false);
    props.onStartSound(sound);
    // The choice goes away, and the sound stops there.
    setFocus(soundButton);
  };
  return (
    // Each use keeps the controls for a while.
    <View ref={box} {...{ onClickCapture: () => canGo && timer.restart() }} style={styles.box}>
      <GridWrapper>
        <TopRow>
          <Cell isStart>
            <Fade isVisible={isShown} duration={autoHideDuration}>
              <ButtonWrapper>
                <Button.SemiTransparent
                  isXtraSmall
                  hasNoMargin
                  message={messages.stop}
                  a11yMessage={messages.stopLive}
                  onPress={props.onStopLive}
                />
              </ButtonWrapper>
            </Fade>
          </Cell>
          <Cell isEnd>
            {props.isFullScreenButtonEnabled && (
              <Fade isVisible={isShown} duration={autoHideDuration}>
                <MinMaxControl
                  isLandscape={isLandscape}
                  onPress={() => props.changeOrientation(!isLandscape)}
                />
              </Fade>
            )}
          </Cell>
        </TopRow>
        <PlaySound
          microphoneControl={props.microphoneControl}
          microphoneEnabled={microphoneEnabled}
          toggleAudio={microphoneEnabled ? props.onStopAudio : props.onStartAudio}
          playSoundControl={props.playSoundControl}
          areOptionsVisible={areOptionsVisible}
          setOptionsVisible={setOptionsVisible}
          isSoundPlaying={isSoundPlaying}
          stopPlaying={props.onStopSound}
          soundRef={soundButton}
          closedReason={useStored(getMissingRight)}
          opacity={isShown ? 1 : 0}
          opacityHighlighted={isShown || isSoundPlaying ? 1 : 0}
        />
      </GridWrapper>
      <SoundOptionOverlay
        isVisible={areOptionsVisible && !isSoundPlaying}
        soundOptions={props.soundOptions}
        onStartSound={startSound}
      />
    </View>
  );
}

const styles = StyleSheet.create({ box: { position: "absolute", inset: 0, pointerEvents: "box-none" } });
