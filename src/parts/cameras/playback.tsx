import throttle from "lodash/throttle";
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { getCameraDomain } from "@/api/camera-addresses";
import { PictureView } from "@/components/cached-image/picture-view";
import { getIsAccessibilityEnabled } from "@/state/application/selectors";
import { makeGetNextPlaybackEventId } from "@/state/camera-events/selectors";
import * as actions from "@/state/cameras/actions";
import type { CameraEvent } from "@/state/cameras/records";
import {
  getCamera,
  getCurrentPlaybackEventId,
  getCurrentPlaybackState,
  getEventThumbnailUrlForGivenEventsList,
} from "@/state/cameras/selectors";
import type { PlaybackState } from "@/state/cameras/vocabulary";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { messages } from "./messages";
import { PlaybackOverlay, type PlaybackOverlayHandle, type PlaybackStage } from "./playback-overlay";
import { PlaybackPlayer, type PlaybackPlayerHandle } from "./playback-player";
import { VideoTouchResponder } from "./video-touch-responder";

/** How often the controls follow the recording, and the recording a finger on the seek bar. */
const FOLLOW_MS = 250;

const LONGEST_WAIT = 20_000;

export interface PlaybackHandle {
  open: (eventId?: string) => void;
}

interface PlaybackProps {
  /** The product of the camera. */
  id?: string;
  /** Its serial number. */
  cameraId: string;
  onGoLive: () => void;
  /** The picture fills the screen. */
  isLandscape: boolean;
  changeOrientation: (isLandscape: boolean) => void;
  canGoLive: boolean;
  onScaleChanged: (scale: number) => void;
  /** The events to skip through, in place of those of the camera. */
  playbackEvents?: readonly CameraEvent[];
  /** Opens the one that was skipped to, where that can be another camera's. */
  onSkip?: (eventId: string) => void;
  ref?: Ref<PlaybackHandle>;
}

function readPlayback(
  state: RootState,
  { id = "", playbackEvents }: Pick<PlaybackProps, "id" | "playbackEvents">,
) {
  const eventId = getCurrentPlaybackEventId(state, { id });
  const getNext = makeGetNextPlaybackEventId(() => playbackEvents ?? getCamera(state, { id }).events);
  return {
    eventId,
    playbackState: getCurrentPlaybackState(state, { id }),
    nextEventId: getNext(state, { id, step: -1 }),
    previousEventId: getNext(state, { id, step: 1 }),
    thumbnailUrl: getEventThumbnailUrlForGivenEventsList(state, {
      eventId: eventId ?? "",
      events: playbackEvents ?? [],
    }),
    isScreenReaderOn: getIsAccessibilityEnabled(state),
  };
}

/** What is known of the player, for the event and the state that it has followed last. */
interface Player {
  eventId?: string;
  playbackState?: PlaybackState;
  shouldBePlaying: boolean;
  retryAttempt: number;
  player: { isBuffering: boolean; isLoaded: boolean; zoomBlocked: boolean; error?: Error };
  /** In seconds. */
  progress: { elapsedTime: number; totalTime?: number };
}

const newPlayer = { isBuffering: true, isLoaded: false, zoomBlocked: true };
const initialPlayer: Player = {
  shouldBePlaying: false,
  retryAttempt: 0,
  player: newPlayer,
  progress: { elapsedTime: 0 },
};

/** Another event begins afresh, and so does one that has failed. The store says whether it plays. */
function follow(last: Player, { eventId, playbackState }: Pick<Player, "eventId" | "playbackState">): Player {
  const isNewEvent = Boolean(eventId) && eventId !== last.eventId;
  const isNewState = playbackState !== last.playbackState;
  if (!isNewEvent && !isNewState) return last;
  const isRetry = playbackState === "started" && last.player.error !== undefined;
  return {
    ...last,
    ...(isRetry && { player: newPlayer, retryAttempt: last.retryAttempt + 1 }),
    ...(isNewEvent && { eventId, player: newPlayer, retryAttempt: 0, progress: { elapsedTime: 0 } }),
    ...(isNewState && { playbackState, shouldBePlaying: playbackState === "started" }),
  };
}

function findStage({ player }: Player): PlaybackStage["type"] {
  if (player.error) return "ERROR";
  return player.isLoaded ? "LOADED" : "LOADING";
}

/** Plays what a camera has recorded of an event. */
export function Playback(props: PlaybackProps) {
  const { id = "", cameraId, isLandscape, changeOrientation, canGoLive, onGoLive, ref } = props;
  const dispatch = useDispatch();
  const stored = useStored(readPlayback, { id, playbackEvents: props.playbackEvents });
  const { eventId, playbackState, nextEventId, previousEventId, thumbnailUrl, isScreenReaderOn } = stored;
  const [held, setHeld] = useState(initialPlayer);
  const local = follow(held, stored);
  if (local !== held) setHeld(local);
  const { player, progress, retryAttempt, shouldBePlaying } = local;

  const overlay = useRef<PlaybackOverlayHandle>(null);
  const video = useRef<PlaybackPlayerHandle>(null);
  const toggleOverlay = () => overlay.current?.toggleOverlay();
  const changePlayer = (change: Partial<Player["player"]>) =>
    setHeld((last) => ({ ...last, player: { ...last.player, ...change } }));
  const showTime = (elapsedTime: number) =>
    setHeld((last) => ({ ...last, progress: { ...last.progress, elapsedTime } }));

  const [progressHandler] = useState(() => throttle(showTime, FOLLOW_MS));
  const [seekHandler] = useState(() =>
    throttle((time: number) => {
      video.current?.seek(time);
      showTime(time);
    }, FOLLOW_MS),
  );
  useEffect(
    () => () => {
      progressHandler.cancel();
      seekHandler.cancel();
    },
    [progressHandler, seekHandler],
  );

  /** The log doesn't say any more that it plays. */
  const fail = (error: Error) => {
    changePlayer({ error });
    dispatch(actions.finishPlayback({ id }));
  };
  // What doesn't go on for so long won't go on by itself.
  const isStuck = player.isBuffering && shouldBePlaying && !player.error;
  const giveUp = useEffectEvent(() => fail(new Error("The recording has stalled")));
  useEffect(() => {
    if (!isStuck) return;
    const timer = setTimeout(() => giveUp(), LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, [isStuck]);

  const open = (next?: string) => {
    if (next && props.onSkip) props.onSkip(next);
    else if (next) dispatch(actions.openPlayback({ eventId: next, id }));
    setHeld((last) => ({ ...last, shouldBePlaying: true }));
  };
  useImperativeHandle(ref, () => ({ open }));
  const play = () => void dispatch(actions.startPlayback({ id }));
  /** The seek bar tells shares of the recording, also from beyond its ends. */
  const timeAt = (share: number) => Math.min(Math.max(share, 0), 1) * (progress.totalTime ?? 0);

  const stage: PlaybackStage = {
    type: findStage(local),
    message: messages.playbackFailed,
    canRetry: true,
    isBuffering: player.isBuffering,
    shouldBePlaying,
    progress,
    showSeekBar: (progress.totalTime ?? 0) > 0,
    canGoLive,
    canSkipForward: nextEventId !== undefined,
    canSkipBackward: previousEventId !== undefined,
    a11yMode: isScreenReaderOn,
    onGoLive,
    onRetry: play,
    onPlay: play,
    onPause: () => dispatch(actions.pausePlayback({ id })),
    onSkipForward: () => open(nextEventId),
    onSkipBackward: () => open(previousEventId),
    onSeekStart: () => progressHandler.cancel(),
    onSeek: (share) => seekHandler(timeAt(share)),
    onSeekEnd(share) {
      seekHandler(timeAt(share));
      seekHandler.flush();
    },
    changeOrientation,
  };
  const isStill = playbackState === "stopped" && thumbnailUrl !== undefined;
  return (
    <View style={styles.container}>
      <View style={styles.layer}>
        {eventId && isStill && (
          <Pressable onPress={toggleOverlay} style={styles.layer}>
            <PictureView
              source={{ uri: thumbnailUrl, cacheOmitURLParams: true }}
              resizeMode="contain"
              style={styles.picture}
            />
          </Pressable>
        )}
        {eventId && !isStill && (
          <VideoTouchResponder
            a11yMode={isScreenReaderOn}
            onPress={toggleOverlay}
            isLandscape={isLandscape}
            isZoomBlocked={player.zoomBlocked}
            isTransparent={player.error !== undefined}
            onScaleChanged={props.onScaleChanged}
          >
            <PlaybackPlayer
              ref={video}
              corvelCameraPlatformURL={getCameraDomain()}
              cameraId={cameraId}
              eventId={eventId}
              retryAttempt={retryAttempt}
              isPaused={!shouldBePlaying}
              onLoadStart={() => changePlayer({ isBuffering: true })}
              onLoad={(totalTime) => {
                changePlayer({ isLoaded: true, zoomBlocked: false });
                setHeld((last) => ({ ...last, progress: { ...last.progress, totalTime } }));
              }}
              onBuffer={(isBuffering) => changePlayer({ isBuffering })}
              onProgress={progressHandler}
              onEnd={() => {
                dispatch(actions.finishPlayback({ id }));
                overlay.current?.showOverlay();
              }}
              onError={fail}
              onBlocked={() => dispatch(actions.pausePlayback({ id }))}
            />
          </VideoTouchResponder>
        )}
      </View>
      <PlaybackOverlay ref={overlay} stage={stage} isLandscape={isLandscape} />
    </View>
  );
}

const layer = { position: "absolute", inset: 0, pointerEvents: "box-none" } as const;
const styles = StyleSheet.create({
  container: { ...layer, alignItems: "center", justifyContent: "center", overflow: "hidden" },
  layer,
  picture: { width: "100%", height: "100%" },
});
