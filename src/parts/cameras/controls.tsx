/*
 * Lays the buttons and the timeline over a recording and takes them away when they have not been
 * used for a while. Whether they are hidden is kept twice: in local state, which decides what is
 * drawn, and in the store, where other parts can read it. hideOverlay and show change both
 * together with the timer, so the three stay in step. On mount the controls appear and the owner
 * gets a handle to them; on unmount the store's flag is cleared. Playing, skipping and seeking are
 * passed on to the owner through props.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { ForKeys } from "@/components/accessibility/for-keys";
import { Icon } from "@/icons/icon";
import { hidePlaybackOverlay, showPlaybackOverlay } from "@/state/camera-live/actions";
import { GoLiveButton } from "./go-live-button";
import { MediaTimeline } from "./media-timeline";
import { controlMessages } from "./messages";
import { MinMaxControl } from "./min-max-control";
import { OverlayButton } from "./overlay-button";
import { BottomRow, Cell, CenterRow, GridWrapper, TopRow } from "./overlay-grid";
import { useHideTimer } from "./use-hide-timer";

/** What can be done with a recording that has loaded. */
export interface LoadedStage {
  type: "LOADED";
  /** It plays unless the phone can't keep up. */
  shouldBePlaying: boolean;
  /** In seconds. The whole length is unknown at first. */
  progress: { elapsedTime: number; totalTime?: number };
  /**
   * When false, the bottom row stays in the grid but is empty.
   */
  showSeekBar: boolean;
  canGoLive: boolean;
  /** There is a later event. */
  canSkipForward: boolean;
  /** There is an earlier one. */
  canSkipBackward: boolean;
  /** A screen reader is on. */
  a11yMode: boolean;
  onGoLive: () => void;
  onPlay: () => void;
  onPause: () => void;
  onSkipForward: () => void;
  onSkipBackward: () => void;
  /** They get the share of the recording, which may lie beyond its ends. */
  onSeekStart: () => void;
  onSeek: (share: number) => void;
  onSeekEnd: (share: number) => void;
  /** Has the picture fill the screen, or not. */
  changeOrientation: (isLandscape: boolean) => void;
}

/**
 * For a tap on the picture beneath, which the controls don't receive themselves. showControls also
 * restarts the time when they are already visible.
 */
export interface ControlsHandle {
  toggleControls: () => void;
  showControls: () => void;
}

interface ControlsProps extends LoadedStage {
  isLandscape: boolean;
  /** Gets the ways to show the controls from outside. */
  onRef?: (handle: ControlsHandle) => void;
}

/**
 * Adds what Controls supplies itself: a turn without an argument, and the hiding that also stops
 * the timer.
 */
interface OverlayProps extends ControlsProps {
  onChangeOrientation: () => void;
  hideOverlay: () => void;
}

/** As "0:05". */
function formatTime(seconds: number): string {
  // Parts of a second are dropped, and a negative time becomes 0. So 75.9 gives 75, which is shown
  // as "1:15".
  const whole = Math.max(0, Math.floor(seconds));
  // There are no hours: the minutes simply go on, and 3661 seconds are "61:01".
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, "0")}`;
}

function Timeline({ progress, onSeekStart, onSeek, onSeekEnd }: LoadedStage) {
  // An unknown length counts as 0. The share is then set to 0 below instead of dividing by it;
  // with 15 of 60 seconds it is 0.25.
  const { elapsedTime, totalTime = 0 } = progress;
  return (
    <MediaTimeline
      timeElapsed={formatTime(elapsedTime)}
      totalTime={formatTime(totalTime)}
      progress={totalTime > 0 ? elapsedTime / totalTime : 0}
      onSeekStart={onSeekStart}
      onSeek={onSeek}
      onSeekEnd={onSeekEnd}
    />
  );
}

/**
 * Keeps no state. Skipping is disabled rather than left out when there is no event on that side,
 * so the middle button keeps its place.
 */
function Overlay(props: OverlayProps) {
  const { canGoLive, shouldBePlaying, canSkipBackward, canSkipForward, isLandscape } = props;
  return (
    <GridWrapper>
      <TopRow>
        <Cell isStart>{canGoLive && <GoLiveButton onPress={props.onGoLive} />}</Cell>
        <Cell>
          <ForKeys>
            <OverlayButton label={controlMessages.hide} qaName="hide-controls" onPress={props.hideOverlay}>
              <Icon type="CLOSE" />
            </OverlayButton>
          </ForKeys>
        </Cell>
        <Cell isEnd>
          <MinMaxControl isLandscape={isLandscape} onPress={props.onChangeOrientation} />
        </Cell>
      </TopRow>
      <CenterRow style={styles.play}>
        <OverlayButton
          label={controlMessages.skipBackward}
          qaName="skip-backward"
          isDisabled={!canSkipBackward}
          onPress={props.onSkipBackward}
        >
          <Icon type="ARROW_LEFT" />
        </OverlayButton>
        <OverlayButton
          label={shouldBePlaying ? controlMessages.pause : controlMessages.play}
          qaName="play-pause"
          onPress={shouldBePlaying ? props.onPause : props.onPlay}
        >
          <Icon type={shouldBePlaying ? "PAUSE" : "PLAY"} />
        </OverlayButton>
        <OverlayButton
          label={controlMessages.skipForward}
          qaName="skip-forward"
          isDisabled={!canSkipForward}
          onPress={props.onSkipForward}
        >
          <Icon type="ARROW_RIGHT" />
        </OverlayButton>
      </CenterRow>
      <BottomRow>{props.showSeekBar && <Timeline {...props} />}</BottomRow>
    </GridWrapper>
  );
}

/** The controls of a recording. They go by themselves while nobody uses them, unless a screen reader is on. */
export function Controls(props: ControlsProps) {
  const { isLandscape, onRef, a11yMode, changeOrientation } = props;
  const dispatch = useDispatch();
  const [isHidden, setIsHidden] = useState(false);
  const box = useRef<View>(null);
  // The arrow function is needed because hideOverlay is declared further down. Passing it directly
  // would read it before it exists and throw.
  const timer = useHideTimer(box, () => hideOverlay());

  // With a screen reader no new countdown begins, so the controls stay until somebody hides them.
  const restart = () => {
    if (!a11yMode) timer.restart();
  };
  // Also runs when the user hides the controls by hand. Stopping the timer keeps a countdown still
  // under way from firing later.
  const hideOverlay = () => {
    timer.stop();
    dispatch(hidePlaybackOverlay());
    setIsHidden(true);
  };
  const show = () => {
    restart();
    dispatch(showPlaybackOverlay());
    setIsHidden(false);
  };
  // The handle is given out once, on mount. As effect events both functions still see the current
  // isHidden and a11yMode; a plain closure would keep those of the first render.
  const toggleControls = useEffectEvent(() => (isHidden ? show() : hideOverlay()));
  const showControls = useEffectEvent(show);
  const appear = useEffectEvent(() => {
    onRef?.({ toggleControls: () => toggleControls(), showControls: () => showControls() });
    show();
  });
  // The dispatch of a store stays the same, so this runs on mount. The cleanup clears the flag
  // even if the controls were visible, so that nobody takes them for shown after they are gone.
  useEffect(() => {
    appear();
    return () => void dispatch(hidePlaybackOverlay());
  }, [dispatch]);

  /** The controls stay for a while after each use of them. */
  const kept = (act: () => void) => () => {
    // A press just before the time is up gets the whole time again.
    restart();
    act();
  };
  // A drag stops the timer and does not restart it until the knob is let go, so the controls can't
  // vanish under the finger however long it takes. onSeek comes through unchanged with the spread
  // props.
  return (
    <View ref={box} style={styles.box}>
      {!isHidden && (
        <Overlay
          {...props}
          onChangeOrientation={() => changeOrientation(!isLandscape)}
          hideOverlay={hideOverlay}
          onSeekStart={() => {
            timer.stop();
            props.onSeekStart();
          }}
          onSeekEnd={(share) => {
            restart();
            props.onSeekEnd(share);
          }}
          onPlay={kept(props.onPlay)}
          onPause={kept(props.onPause)}
          onSkipBackward={kept(props.onSkipBackward)}
          onSkipForward={kept(props.onSkipForward)}
        />
      )}
    </View>
  );
}

/**
 * "box-none" lets touches that miss a button fall through to the picture beneath, although the box
 * covers all of it.
 */
const styles = StyleSheet.create({
  box: { position: "absolute", inset: 0, pointerEvents: "box-none" },
  play: { gap: 24 },
});
