import { type Ref, useImperativeHandle, useRef } from "react";
import { View } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { theme } from "@/theme/theme";
import { Controls, type ControlsHandle, type LoadedStage } from "./controls";
import { MediaError } from "./media-error";
import { controlMessages } from "./messages";
import { AbsoluteWrapper, OverlayBackground } from "./overlay-grid";

/** How a recording stands, with all that can be done with it. */
export type PlaybackStage = Omit<LoadedStage, "type"> & {
  type: "LOADING" | "LOADED" | "ERROR";
  message: MessageDescriptor | string;
  canRetry: boolean;
  /** The phone waits for more of it. */
  isBuffering: boolean;
  onRetry: () => void;
};

export interface PlaybackOverlayHandle {
  toggleOverlay: () => void;
  showOverlay: () => void;
}

interface PlaybackOverlayProps {
  stage: PlaybackStage;
  isLandscape: boolean;
  ref?: Ref<PlaybackOverlayHandle>;
}

const RING = 56;

const Spinner = () => (
  <AbsoluteWrapper>
    <View role="status" aria-label={formatMessage(controlMessages.loadingSpinnerA11yMessage)}>
      {/* It turns around the button that pauses. */}
      <IndeterminateCircularIndicator size={RING} color={theme.colors.white} />
    </View>
  </AbsoluteWrapper>
);

/** What lies over a recording: its controls, or why it doesn't play. */
export function PlaybackOverlay({ stage, isLandscape, ref }: PlaybackOverlayProps) {
  // They are there only while the recording can be used.
  const controls = useRef<ControlsHandle>(undefined);
  const isLoaded = stage.type === "LOADED";
  useImperativeHandle(
    ref,
    () => ({
      toggleOverlay: () => isLoaded && controls.current?.toggleControls(),
      showOverlay: () => isLoaded && controls.current?.showControls(),
    }),
    [isLoaded],
  );
  const keep = (handle: ControlsHandle) => {
    controls.current = handle;
  };
  return (
    <OverlayBackground {...getA11yQAProps("playback")}>
      {stage.type !== "ERROR" && stage.isBuffering && <Spinner />}
      {isLoaded && <Controls {...stage} type="LOADED" isLandscape={isLandscape} onRef={keep} />}
      {stage.type === "ERROR" && <MediaError {...stage} />}
    </OverlayBackground>
  );
}
