import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef } from "react";
import { masterPlaylistURL } from "@/api/camera-addresses";
import { prepareFile } from "@/api/camera-events";
import { playStream } from "@/phone/stream-player";
import { wholePicture } from "./video-style";

export interface PlaybackPlayerHandle {
  /** In seconds. */
  seek: (time: number) => void;
}

interface PlaybackPlayerProps {
  corvelCameraPlatformURL: string;
  /** The camera's serial number. */
  cameraId: string;
  eventId: string;
  /** Another one loads the recording anew. */
  retryAttempt: number;
  isPaused: boolean;
  onLoadStart: () => void;
  /** The length is known, in seconds. */
  onLoad: (totalTime: number) => void;
  onBuffer: (isBuffering: boolean) => void;
  /** In seconds. */
  onProgress: (elapsedTime: number) => void;
  onEnd: () => void;
  onError: (error: Error) => void;
  /** The browser has refused to play by itself. */
  onBlocked: () => void;
  ref?: Ref<PlaybackPlayerHandle>;
}

/** The recording of an event, whole and as large as there is room. */
export function PlaybackPlayer(props: PlaybackPlayerProps) {
  const { corvelCameraPlatformURL: domain, cameraId, eventId, retryAttempt, isPaused, ref } = props;
  const element = useRef<HTMLVideoElement>(null);
  useImperativeHandle(ref, () => ({
    seek(time) {
      if (element.current) element.current.currentTime = time;
    },
  }));

  const fail = useEffectEvent(props.onError);
  const begin = useEffectEvent(props.onLoadStart);
  // A new token makes no new source: it is read for each request.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a retry loads the same recording again
  useEffect(() => {
    const video = element.current;
    if (!video) return;
    begin();
    const address = masterPlaylistURL(domain, cameraId, eventId);
    return playStream(video, address, { prepare: prepareFile, onError: (error) => fail(error) });
  }, [domain, cameraId, eventId, retryAttempt]);

  const play = useEffectEvent(() => {
    const video = element.current;
    if (!video) return;
    if (isPaused) video.pause();
    else {
      video.play().catch((error: Error) => {
        if (error.name === "NotAllowedError") props.onBlocked();
      });
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another recording begins to play by itself
  useEffect(() => play(), [isPaused, eventId, retryAttempt]);

  const tellLength = () => {
    const length = element.current?.duration ?? 0;
    if (Number.isFinite(length)) props.onLoad(length);
  };
  return (
    // biome-ignore lint/a11y/useMediaCaption: nobody writes down what a camera hears
    <video
      ref={element}
      playsInline
      style={wholePicture}
      onDurationChange={tellLength}
      onCanPlay={() => {
        props.onBuffer(false);
        play();
      }}
      // The phone's own keys start it, too, also behind the lock.
      onPlay={() => play()}
      onPlaying={() => props.onBuffer(false)}
      onWaiting={() => props.onBuffer(true)}
      onTimeUpdate={({ currentTarget }) => props.onProgress(currentTarget.currentTime)}
      onEnded={props.onEnd}
    />
  );
}
