import type { Ref } from "react";
import { StyleSheet, type View } from "react-native";
import { Fade } from "@/components/fade/fade";
import { Closable } from "@/components/permissions/closable";
import type { MessageDescriptor } from "@/texts/messages";
import { soundMessages } from "./messages";
import { MicrophoneControl } from "./microphone-control";
import { BottomRow, Cell } from "./overlay-grid";
import { PlaySoundControl } from "./play-sound-control";
import { autoHideDuration } from "./transforms";

interface PlaySoundProps {
  /** The camera can be talked through. */
  microphoneControl: boolean;
  microphoneEnabled: boolean;
  toggleAudio: () => void;
  /** It can play sounds. */
  playSoundControl: boolean;
  areOptionsVisible: boolean;
  setOptionsVisible: (areVisible: boolean) => void;
  isSoundPlaying: boolean;
  /** Why the user can't have sounds played, if so. */
  closedReason?: MessageDescriptor;
  stopPlaying: () => void;
  /** To the button that opens the choice of sounds. */
  soundRef: Ref<View>;
  /** 0 for controls that have gone, else 1. */
  opacity: number;
  /** The same for what stays while it is in use. */
  opacityHighlighted: number;
}

/** The lower edge of a live picture: the user's voice and the camera's sounds. */
export function PlaySound(props: PlaySoundProps) {
  const { microphoneControl, microphoneEnabled, playSoundControl, opacity, opacityHighlighted } = props;
  return (
    <BottomRow style={styles.row}>
      <Cell isStart>
        {microphoneControl && (
          // Nobody should be heard without seeing it.
          <Fade isVisible={microphoneEnabled || opacity > 0} duration={autoHideDuration}>
            <MicrophoneControl isEnabled={microphoneEnabled} onPress={props.toggleAudio} />
          </Fade>
        )}
      </Cell>
      <Cell />
      <Cell isEnd>
        {playSoundControl && (
          <Fade isVisible={opacityHighlighted > 0} duration={autoHideDuration}>
            <Closable reason={props.closedReason} name={soundMessages.playSoundInactiveA11yMessage}>
              <PlaySoundControl
                areOptionsVisible={props.areOptionsVisible}
                isSoundPlaying={props.isSoundPlaying}
                setOptionsVisible={props.setOptionsVisible}
                stopPlaying={props.stopPlaying}
                ref={props.soundRef}
              />
            </Closable>
          </Fade>
        )}
      </Cell>
    </BottomRow>
  );
}

const styles = StyleSheet.create({ row: { minHeight: 60 } });
