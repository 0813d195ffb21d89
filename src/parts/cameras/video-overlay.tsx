/*
 * Layers everything that is seen in the place of a camera's live picture. VideoOverlay keeps that
 * picture mounted at every stage and puts StageOverlay over it, which draws nothing at LIVE and
 * otherwise covers it with the last thumbnail and one view out of the `stages` table. The stage
 * comes in as a prop and is not changed here: the buttons call back through onGoLive, onRetry and
 * onStopLive, or navigate away. Live controls exist only at LIVE, so the way out of landscape is
 * drawn separately before that.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { PictureView } from "@/components/cached-image/picture-view";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getIsFlstLogin } from "@/state/application/selectors";
import { getHadPicture } from "@/state/camera-live/selectors";
import { type OverlayStage, overlayStages } from "@/state/camera-live/vocabulary";
import { getCameraInvertImage, getCameraResolution } from "@/state/cameras/selectors";
import { getDeviceSerialNumber } from "@/state/devices/field-selectors";
import type { RootState } from "@/state/root-reducer";
import { getLatestCameraEvents } from "@/state/security/selectors";
import { useStored } from "@/state/use-stored";
import { showDiagnostics } from "@/state/webrtc-diagnostics/selectors";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { size, theme } from "@/theme/theme";
import { DiagnosticsOverlay } from "./diagnostics-overlay";
import { LiveControls, type LiveControlsProps } from "./live-controls";
import { controlMessages, messages } from "./messages";
import { MinMaxControl } from "./min-max-control";
import {
  AbsoluteWrapper,
  CameraThumbnailPlaceholder,
  CenterLabel,
  ErrorLabel,
  OverlayBackground,
  RetryWrapper,
  ThumbnailOverlay,
} from "./overlay-grid";
import { UnArmed } from "./un-armed";

/** The last picture of a camera; nothing without one. */
function getThumbnailUrl(state: RootState, id: string): string | null {
  // Events are matched by the device's serial number and not by the id used here, hence this
  // lookup first. For example, an id whose device has serial "A1" finds the first event with
  // cameraId "A1".
  const serial = getDeviceSerialNumber(state, { id });
  // Takes the first matching event, so the order of the selector's list decides which picture
  // counts as the last. If that event has no thumbnails the result is null, even when one further
  // down has some.
  return getLatestCameraEvents(state).find(({ cameraId }) => cameraId === serial)?.thumbnailUrls[0] ?? null;
}

/** Some phones draw a pink line under a picture that is upside down. No browser does. */
const DRAWS_PINK_LINE = false;
/**
 * While the constant is false, && stops there and neither selector is asked. With true, the
 * picture would also have to be inverted and its resolution exactly "1080P".
 */
const getShouldFixPinkLine = (state: RootState, id: string) =>
  DRAWS_PINK_LINE && getCameraInvertImage(state, id) === true && getCameraResolution(state, id) === "1080P";

/**
 * Upright, the strip is white, 3 high, and reaches 1 below the edge. In landscape the second style
 * overrides the first: 17 high and slate. Touches pass through it in both cases.
 */
const PinkLineFix = ({ isLandscape }: { isLandscape: boolean }) => (
  <View style={[styles.strip, isLandscape && styles.stripInLandscape]} />
);

interface StageProps {
  id: string;
  onGoLive: () => void;
  onRetry: () => void;
  /** Gives up a picture that is still on its way. */
  onStopLive?: () => void;
}

/**
 * Without onStopLive both the button and the margin under the spinner are left out, since the
 * margin only sets the two apart.
 */
const Loading = ({ onStopLive }: StageProps) => (
  <RetryWrapper>
    <View
      role="status"
      aria-label={formatMessage(controlMessages.loadingSpinnerA11yMessage)}
      style={onStopLive && styles.aboveButton}
    >
      <IndeterminateCircularIndicator color={theme.colors.white} />
    </View>
    {onStopLive && (
      <Button.SemiTransparent
        isXtraSmall
        hasNoMargin
        message={messages.stop}
        a11yMessage={messages.stopLive}
        onPress={onStopLive}
      />
    )}
  </RetryWrapper>
);

interface FailureProps extends StageProps {
  message: MessageDescriptor;
}

/**
 * The alert role lets a screen reader speak the message as it appears, without the focus having to
 * move there.
 */
const Failure = ({ message, onRetry }: FailureProps) => (
  <RetryWrapper>
    <ErrorLabel role="alert">{message}</ErrorLabel>
    <Button.SemiTransparent isXtraSmall hasNoMargin message={messages.retry} onPress={onRetry} />
  </RetryWrapper>
);

/**
 * The message follows the store: liveFailed if getHadPicture holds, otherwise notLive.
 */
const LiveFailure = (props: StageProps) => (
  <Failure {...props} message={useSelector(getHadPicture) ? messages.liveFailed : messages.notLive} />
);

/** What stands over the last picture as long as there is no live one. */
const stages: Record<Exclude<OverlayStage, "LIVE">, (props: StageProps) => ReactNode> = {
  // The Record type demands an entry for each stage but LIVE, so a new stage doesn't compile until
  // it has a view here. Each entry is a component of its own, so a change of stage mounts a fresh
  // view.
  EMPTY: () => <CenterLabel>{messages.empty}</CenterLabel>,
  // Offers help instead of a retry: the button opens the offline screen for this camera.
  OFFLINE: ({ id }) => (
    <RetryWrapper>
      <ErrorLabel>{messages.offline}</ErrorLabel>
      <Button.SemiTransparent
        isXtraSmall
        hasNoMargin
        message={messages.getHelp}
        onPress={() => void corvelNavigate.push(screenIds.offline, { id })}
      />
    </RetryWrapper>
  ),
  UNARMED: () => <UnArmed />,
  UNREACHABLE: (props) => <Failure {...props} message={messages.unreachable} />,
  LOST_CONNECTION: (props) => <Failure {...props} message={messages.lostConnection} />,
  ERROR: (props) => <LiveFailure {...props} />,
  LOADING: Loading,
  READY_TO_GO_LIVE: ({ onGoLive }) => (
    <Button.SemiTransparent
      isXSmall
      hasNoMargin
      message={messages.goLive}
      a11yHint={messages.goLiveA11yHint}
      onPress={onGoLive}
    />
  ),
};

interface StageOverlayProps extends StageProps {
  stage: OverlayStage;
  /** Gets the room that the way on leaves above it. */
  children?: ReactNode;
}

/** What stands in the place of a live picture as long as there is none: the last one, and the way on. */
export function StageOverlay({ stage, children, ...props }: StageOverlayProps) {
  const thumbnailUrl = useStored(getThumbnailUrl, props.id);
  // With this login the thumbnail is left out and the placeholder stays visible.
  const isFlst = useSelector(getIsFlstLogin);
  // This return has to stay below the hooks, as React needs the same hooks in the same order at
  // each render. It also rules out LIVE, which has no entry in `stages`.
  if (stage === overlayStages.LIVE) return null;
  // JSX takes only a capitalised name for a component, hence the variable.
  const Stage = stages[stage];
  // Later siblings lie over earlier ones, so the stage's view comes last. The two `beside` boxes
  // share the remaining height equally, which keeps that view in the middle although only the
  // upper box has content.
  return (
    <>
      <CameraThumbnailPlaceholder />
      {thumbnailUrl && !isFlst && (
        <PictureView
          source={{ uri: thumbnailUrl, cacheOmitURLParams: true }}
          resizeMode="cover"
          style={styles.picture}
        />
      )}
      <ThumbnailOverlay />
      <AbsoluteWrapper>
        <View style={styles.beside}>{children}</View>
        <Stage {...props} />
        <View style={styles.beside} />
      </AbsoluteWrapper>
    </>
  );
}

/**
 * onStopLive is already declared by LiveControlsProps, so it is omitted from the other parent.
 */
interface VideoOverlayProps extends LiveControlsProps, Omit<StageOverlayProps, "onStopLive"> {
  /** The live picture. It is there from the start, so that its first frame can be seen. */
  children: ReactNode;
}

/** The place of a camera's live picture, with all that is shown in front of it. */
export function VideoOverlay({ id, stage, children, onGoLive, onRetry, ...controls }: VideoOverlayProps) {
  const shouldFixPinkLine = useStored(getShouldFixPinkLine, id);
  const hasDiagnostics = useSelector(showDiagnostics);
  // Both stay in `controls` as well, so LiveControls still receives them through the spread.
  const { isLandscape, changeOrientation } = controls;
  const isLive = stage === overlayStages.LIVE;
  // StageOverlay ignores its children at LIVE, so the diagnostics have a second place beside it
  // for that stage, and the two never show together.
  return (
    <OverlayBackground>
      <View style={styles.picture} {...{ inert: !isLive }}>
        {children}
      </View>
      {shouldFixPinkLine && <PinkLineFix isLandscape={isLandscape} />}
      <StageOverlay {...{ id, stage, onGoLive, onRetry }} onStopLive={controls.onStopLive}>
        {hasDiagnostics && <DiagnosticsOverlay isLive={false} />}
      </StageOverlay>
      {isLive && hasDiagnostics && <DiagnosticsOverlay isLive />}
      {isLive && <LiveControls {...controls} />}
      {!isLive && isLandscape && (
        <View style={styles.corner}>
          <MinMaxControl isLandscape onPress={() => changeOrientation(false)} />
        </View>
      )}
    </OverlayBackground>
  );
}

const styles = StyleSheet.create({
  picture: { position: "absolute", inset: 0 },
  aboveButton: { marginBottom: size.ss5 },
  beside: { flex: 1, minHeight: 0, alignSelf: "stretch", pointerEvents: "box-none" },
  corner: { position: "absolute", top: 0, right: 0 },
  strip: {
    position: "absolute",
    right: 0,
    bottom: -1,
    left: 0,
    height: 3,
    backgroundColor: theme.colors.white,
    pointerEvents: "none",
  },
  stripInLandscape: { height: 17, backgroundColor: theme.colors.slate },
});
