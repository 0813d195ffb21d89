import { useEffect, useEffectEvent, useRef } from "react";
import { findStream } from "@/phone/peer-connection";
import { wholePicture } from "./video-style";

interface VideoProps {
  /** Of the stream that a camera sends. */
  streamURL: string;
  /** The first picture shows. */
  onFirstFrame: () => void;
}

/** What a camera sends, whole and as large as there is room. */
export function Video({ streamURL, onFirstFrame }: VideoProps) {
  const element = useRef<HTMLVideoElement>(null);
  const tellFirstFrame = useEffectEvent(onFirstFrame);
  useEffect(() => {
    const video = element.current;
    if (!video) return;
    const frame = video.requestVideoFrameCallback(() => tellFirstFrame());
    video.srcObject = findStream(streamURL) ?? null;
    const unmute = () => {
      video.muted = false;
    };
    // A browser lets nothing be heard before the user has touched the page.
    video.play().catch(() => {
      video.muted = true;
      void video.play().catch(() => {});
      window.addEventListener("click", unmute, { capture: true, once: true });
    });
    return () => {
      window.removeEventListener("click", unmute, true);
      video.cancelVideoFrameCallback(frame);
      video.srcObject = null;
    };
  }, [streamURL]);
  return (
    // biome-ignore lint/a11y/useMediaCaption: nobody writes down what a camera hears
    <video ref={element} playsInline style={wholePicture} />
  );
}
