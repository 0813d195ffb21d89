/*
 * Shows either a camera's recording or its live picture, and turns what the user does there into
 * store actions. Each render reads the media state for one camera, and that state decides which of
 * the two is drawn. Going live, from a button, the ref or a spoken request, takes the same path
 * through goLive, which closes the recording first. The effects tie the outside world to this
 * state: the request's timer, the pause in the background, the turning of the screen and the back
 * gesture. Each effect that changes something outside undoes it in its cleanup.
 */
import {
  type ComponentProps,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from "react";
import { useDispatch, useStore } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { appState } from "@/phone/app-state";
import * as live from "@/state/camera-live/actions";
import { overlayStages } from "@/state/camera-live/vocabulary";
import { closePlayback, pausePlayback, sendCommand } from "@/state/cameras/actions";
import { getCurrentPlaybackState, getIsSoundPlaying } from "@/state/cameras/selectors";
import { mapSoundTypes, type SoundType, soundCommands } from "@/state/cameras/vocabulary";
import { getConfig } from "@/state/config/selectors";
import type { RootState } from "@/state/root-reducer";
import { goLiveWhenAvailableCompleted } from "@/state/siri-shortcuts/actions";
import { useStored } from "@/state/use-stored";
import { CameraLiveView } from "./camera-live-view";
import { getCameraMedia } from "./camera-media-state";
import { messages } from "./messages";
import { Playback } from "./playback";
import { type ChangeOrientation, VideoContainer } from "./video-container";
import { VideoOverlay } from "./video-overlay";
import { ZoomView } from "./zoom-view";

/** How long nothing may change before a camera that was asked for goes live. */
const GO_LIVE_AFTER_MS = 1000;

/**
 * Lets a parent start and stop the live picture through a ref, with the same functions that the
 * buttons use.
 */
export interface CameraMediaHandle {
  goLive: () => void;
  stopLive: () => void;
}

export interface CameraMediaProps {
  id: string;
  /** Of several, only the one in front is live. */
  isActive?: boolean;
  /** The picture fills the screen. */
  isLandscape: boolean;
  /** Leaves the phone as it is held. */
  isLocked?: boolean;
  onToggleFullScreen?: (isFullScreen: boolean) => void;
  isFullScreenButtonEnabled?: boolean;
  /** The screen that it stands on. */
  componentId: string;
  /** The user may leave a recording for the live picture. */
  canGoLive?: boolean;
  /** Shows the recording that was chosen, too. */
  canPlayback?: boolean;
  /**
   * These are spread last onto Playback, so they win over a prop of the same name set here.
   */
  playbackProps?: Pick<ComponentProps<typeof Playback>, "playbackEvents" | "onSkip">;
  ref?: Ref<CameraMediaHandle>;
}

/** The area with the pictures of a camera, and all that can be done with them. */
export function CameraMedia(props: CameraMediaProps) {
  const { isActive = true, isLandscape, isLocked = false, onToggleFullScreen, componentId, ref } = props;
  const { isFullScreenButtonEnabled = true, canGoLive = true, canPlayback = true } = props;
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const media = useStored(getCameraMedia, { id: props.id, isActive });
  // This id may differ from props.id while a camera asked for by phrase stands in, so everything
  // below uses this one. The state actions take id, while the sound commands take the serial
  // number as cameraId.
  const { id, stage, isZoomedIn, hardwareIdentifier: cameraId } = media;
  const [isOverlayVisible, setIsOverlayVisible] = useState(true);
  // Empty until VideoContainer puts its turning function there, hence the optional calls further
  // down.
  const turnScreen = useRef<ChangeOrientation>(null);
  // Any one of the three is enough: a chosen recording, a stream whose first picture is still to
  // come, or a video address. It decides whether ZoomView may zoom, so an empty area can't be
  // enlarged.
  const isPlaying =
    isActive &&
    (media.currentPlaybackEventId !== undefined || media.isWaitingForFirstFrame || media.videoURL !== null);

  const start = { id, hasTwoWayAudioOption: media.isTwoWayAudioSupported };
  // Runs when a stream ends, which may be long after this render. It therefore reads the setting
  // and the sound's state from the store at that moment. The setting must be exactly true, so a
  // missing value leaves the sound playing.
  const onStopLiveStream = () => {
    const state = store.getState();
    const isWanted = getConfig(state, "features:stopSoundWhenStreamStops") === true;
    if (isWanted && getIsSoundPlaying(state, { id })) stopSound();
  };
  // The recording has to be closed, because it is drawn in place of the live picture for as long
  // as a playback event is set.
  const goLive = () => {
    dispatch(closePlayback({ id }));
    dispatch(live.goLive(start));
  };
  const stopLive = () => void dispatch(live.stopLive({ id, onStopLiveStream }));
  // The key chosen in the overlay is translated into the command's own word for the sound before
  // it is sent.
  const startSound = (sound: SoundType) => {
    const payload = { sound: mapSoundTypes[sound] };
    dispatch(sendCommand({ cameraId, command: soundCommands.start, payload }));
  };
  const stopSound = () => void dispatch(sendCommand({ cameraId, command: soundCommands.stop }));
  // Without a dependency list the handle is renewed after each render, so a parent holding the ref
  // acts on the camera that is shown now.
  useImperativeHandle(ref, () => ({ goLive, stopLive }));

  // After each change anew: the camera may just be coming back.
  const isWaiting = media.goLiveWhenAvailable && isActive && stage === overlayStages.READY_TO_GO_LIVE;
  // As an effect event it uses the goLive of the latest render, with the id of the camera that was
  // asked for. It then reports the request as completed, so that it is answered once.
  const answerPhrase = useEffectEvent(() => {
    goLive();
    dispatch(goLiveWhenAvailableCompleted());
  });
  // There is no dependency list on purpose: each render clears the timer and starts a new one.
  // With renders at 0 and 600 ms the camera goes live at 1600 ms, not at 1000. If isWaiting turns
  // false in between, the cleanup has already cancelled the timer.
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => answerPhrase(), GO_LIVE_AFTER_MS);
    return () => clearTimeout(timer);
  });

  // Only a recording in the state "started" is paused. One that is paused or still loading is left
  // as it is.
  const pause = useEffectEvent(() => {
    if (getCurrentPlaybackState(store.getState(), { id }) === "started") dispatch(pausePlayback({ id }));
  });
  // Subscribes once, on mount. The effect event still sees the camera of the latest render, and
  // what subscribe returns serves as the cleanup.
  useEffect(() => appState.subscribe((state) => state === "background" && pause()), []);

  useEffect(() => {
    if (!isActive || !isLandscape) return;
    // The function is kept in a constant so that the cleanup turns the screen back with the same
    // one, even if the ref has been emptied by then, as on unmount.
    const turn = turnScreen.current;
    turn?.(true);
    return () => turn?.(false);
  }, [isActive, isLandscape]);

  // A swipe that moves the picture must not leave the screen.
  const isBackLocked = isActive && (isZoomedIn || isLandscape);
  // The gesture comes back when the lock ends, when componentId changes and on unmount, so a
  // screen is not left without its way back.
  useEffect(() => {
    if (!isBackLocked) return;
    void corvelNavigate.mergeOptions(componentId, { popGesture: false });
    return () => void corvelNavigate.mergeOptions(componentId, { popGesture: true });
  }, [isBackLocked, componentId]);

  // Each live picture begins with its controls.
  useEffect(() => {
    // The controls are made visible while the stage is still something else, so they are there
    // when it becomes LIVE. During LIVE nothing is set, and the user's own choice to hide them
    // stands.
    if (stage !== overlayStages.LIVE) setIsOverlayVisible(true);
  }, [stage]);

  const changeOrientation = (isFullScreen: boolean) => onToggleFullScreen?.(isFullScreen);
  // A scale of exactly 1 counts as not zoomed and resets, which also gives the back gesture free
  // again in portrait.
  const onScaleChanged = (scale: number) => dispatch(scale > 1 ? live.zoomIn() : live.resetZoom());
  // When false, the expression below is false too, and the live overlay is drawn instead. With
  // canPlayback off, a chosen recording is therefore never shown here.
  const isRecording = media.currentPlaybackEventId !== undefined && canPlayback;
  const recording = isRecording && (
    <Playback
      id={id}
      cameraId={cameraId}
      onGoLive={goLive}
      isLandscape={isLandscape}
      changeOrientation={changeOrientation}
      canGoLive={media.liveStreamingAllowed && media.isOnline && canGoLive}
      onScaleChanged={onScaleChanged}
      {...props.playbackProps}
    />
  );
  // The key on CameraLiveView mounts it afresh when another camera stands in, so no state of the
  // former stream carries over.
  return (
    <VideoContainer
      isLocked={isLocked || media.isModalShown}
      onOrientationChange={() => {}}
      changeOrientationRef={turnScreen}
      shouldRenderBackground={media.isWaitingForFirstFrame || !media.videoURL || media.isFlst}
    >
      {recording || (
        <VideoOverlay
          id={id}
          stage={stage}
          isOverlayVisible={isOverlayVisible}
          onChangeOverlayVisibility={setIsOverlayVisible}
          microphoneControl={media.isTwoWayAudioSupported}
          microphoneEnabled={media.isTwoWayAudioEnabled}
          onStartAudio={() => dispatch(live.startAudio())}
          onStopAudio={() => dispatch(live.stopAudio())}
          playSoundControl={media.isPlaySoundSupported}
          soundOptions={media.soundOptions}
          isSoundPlaying={media.isSoundPlaying}
          onStartSound={startSound}
          onStopSound={stopSound}
          onGoLive={goLive}
          onStopLive={stopLive}
          onRetry={() => dispatch(live.retryGoLive({ ...start, onStopLiveStream }))}
          isFullScreenButtonEnabled={isFullScreenButtonEnabled}
          isLandscape={isLandscape}
          changeOrientation={changeOrientation}
        >
          <ZoomView
            label={messages.a11yLivePicture}
            hint={messages.a11yShowControls}
            isZoomBlocked={!isPlaying}
            onPress={() => setIsOverlayVisible(!isOverlayVisible)}
            onScaleChanged={onScaleChanged}
          >
            <CameraLiveView key={id} id={id} isActive={isActive} onStopLiveStream={onStopLiveStream} />
          </ZoomView>
        </VideoOverlay>
      )}
    </VideoContainer>
  );
}
