import { DateTime } from "luxon";
import { type ComponentType, memo, type ReactNode, useContext, useRef } from "react";
import { type GestureResponderEvent, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { DeterminedLinearSmall } from "@/components/progress/determined-linear-small";
import { Placeholder, Thumbnail } from "@/components/thumbnail/thumbnail";
import { customA11YDurationMessage } from "@/parts/event-log/intervals";
import { IconSubtitle, Options, Time } from "@/parts/event-log/row-parts";
import { getIsFlstLogin } from "@/state/application/selectors";
import { messages } from "@/state/camera-events/messages";
import { getEventLogTimezone } from "@/state/camera-events/selectors";
import { openPlayback } from "@/state/cameras/actions";
import type { CameraEvent } from "@/state/cameras/records";
import {
  getCurrentPlaybackEventId,
  getCurrentPlaybackState,
  getEventsDownloadProgress,
} from "@/state/cameras/selectors";
import { getConfig } from "@/state/config/selectors";
import { getDeviceIdByHardwareIdentifier } from "@/state/devices/field-selectors";
import { getNameForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatLongDate, formatTime } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { toOrdinal } from "@/texts/ordinals";
import { TextMedium3, type TextProps, TextRegular2, TextSizeOffset } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { formatLength, titleOf, typeOf } from "./event-texts";
import { itemHeight } from "./layout";

/** What the sheet with an event's options needs to know of it. */
export interface EventItem
  extends Pick<CameraEvent, "cameraId" | "eventId" | "eventType" | "name" | "hasRecording"> {
  start: DateTime;
}

/** What a list can give to all of its rows. */
export interface CameraCellProps {
  optionsHandler?: (item: EventItem) => void;
  /** Shows the picture large. */
  expandEventThumbnail?: (picture: { thumbnailUrl: string }) => void;
  /** Its playback has just been started. */
  onEventPlayback?: (event: { eventId: string; cameraId: string; deviceId: string }) => void;
  /** The list mixes the events of several cameras. */
  multiCameraStyle?: boolean;
  /** It stands in the report of an alarm. */
  isReportCell?: boolean;
}

interface CameraLogProps extends CameraCellProps {
  log: CameraEvent;
  /** Without one the camera's own counts. */
  timezone?: string;
  /** Without it a stand-in takes the picture's place. */
  fullRender?: boolean;
}

export const CameraProgressBar = ({ progress }: { progress: number }) => (
  <View style={styles.progress}>
    <DeterminedLinearSmall
      progress={progress}
      animated={false}
      aria-label={formatMessage(messages.downloading)}
    />
  </View>
);

interface SubtitleProps {
  log: CameraEvent;
  downloadProgress?: number;
  isPaused: boolean;
  isPlaying: boolean;
  isInProgress: boolean;
  multiCameraStyle: boolean;
  duration?: string;
}

/** Says how an event stands; plain texts are drawn by the given component. */
export const genericSubtitle = (TextComponent: ComponentType<TextProps>) =>
  function Subtitle(props: SubtitleProps): ReactNode {
    const { log, downloadProgress, duration = "" } = props;
    if (downloadProgress !== undefined) return <CameraProgressBar progress={downloadProgress} />;
    const marked = (text: typeof messages.MOTION_ALL, shouldRenderDot: boolean) => (
      <IconSubtitle text={text} shouldRenderDot={shouldRenderDot} qaName="status" />
    );
    if (props.isPaused) return marked(messages.eventIsPausedEventLogSubtitle, false);
    if (props.isPlaying) return marked(messages.eventIsPlayingEventLogSubtitle, true);
    if (props.isInProgress) return marked(messages.eventInProgressEventLogSubtitle, true);
    const type = typeOf(log);
    const text = props.multiCameraStyle
      ? `${type ? formatMessage(type) : log.eventType} - ${duration}`
      : duration;
    return (
      <TextComponent {...getA11yQAProps("status")} style={styles.pale} numberOfLines={1}>
        {text}
      </TextComponent>
    );
  };
const Subtitle = genericSubtitle(TextRegular2);

const EXPANSION = "features:cameraEventThumbnailExpansion";

/** What the store knows of an event besides its record. */
function readRow(state: RootState, { cameraId, eventId }: CameraEvent) {
  const id = getDeviceIdByHardwareIdentifier(state, { hardwareIdentifier: cameraId }) ?? "";
  const playback =
    getCurrentPlaybackEventId(state, { id }) === eventId && getCurrentPlaybackState(state, { id });
  return {
    id,
    cameraTimezone: getEventLogTimezone(state, { id }),
    isPlaying: playback === "started",
    isPaused: playback === "paused" || playback === "stopped",
    downloadProgress: getEventsDownloadProgress(state, { id })[eventId],
    canExpand: getConfig(state, EXPANSION) === true && !getIsFlstLogin(state),
    cameraName: getNameForProduct(state, { id }),
    isFlst: getIsFlstLogin(state),
  };
}

/** One thing that a camera has noticed. A press plays its recording. */
export const CameraLog = memo(function CameraLog(props: CameraLogProps) {
  const { log, fullRender = false, multiCameraStyle = false, isReportCell = false } = props;
  const { optionsHandler, expandEventThumbnail, onEventPlayback } = props;
  const dispatch = useDispatch();
  const row = useStored(readRow, log);
  const { id, downloadProgress, cameraTimezone } = row;
  const { timezone = cameraTimezone } = props;
  const picture = useRef<View>(null);

  const { cameraId, eventId, eventType, name, hasRecording, recordingState } = log;
  const start = DateTime.fromJSDate(log.start, { zone: timezone });
  const end = log.endTimestamp ? DateTime.fromSeconds(log.endTimestamp) : undefined;
  const duration = end && formatLength(start, end);
  const isPlayable = recordingState === "COMPLETE" || recordingState === "IN_PROGRESS";
  const isInProgress = recordingState === "STARTING" || recordingState === "IN_PROGRESS";
  const isOver = !isInProgress && downloadProgress === undefined;
  const hasOptions = isOver && (duration !== "0s" || hasRecording || !isReportCell);
  const [thumbnailUrl] = log.thumbnailUrls;
  const title = titleOf(log);

  const play = () => {
    if (!isPlayable) return;
    dispatch(openPlayback({ eventId, id }));
    onEventPlayback?.({ eventId, cameraId, deviceId: id });
  };
  const hold = ({ target }: GestureResponderEvent) => {
    const isOnPicture = (picture.current as unknown as Node | null)?.contains(target as unknown as Node);
    if (isOnPicture && thumbnailUrl) expandEventThumbnail?.({ thumbnailUrl });
    else play();
  };
  const values = {
    type: title,
    day: formatLongDate(start, `'${toOrdinal(start.day)}' MMMM`),
    time: formatTime(start),
    duration: end ? customA11YDurationMessage(start, end) : "",
  };
  return (
    <View style={styles.row}>
      <Touchable
        a11y={{
          label: [multiCameraStyle && row.cameraName, { ...messages.a11yEventDescription, values }],
          hint: isPlayable ? messages.a11yEventPlaybackHint : undefined,
          role: "button",
          accessibilityState: { disabled: !isPlayable },
          forceUpdate: false,
        }}
        onPress={play}
        onLongPress={row.canExpand && expandEventThumbnail ? hold : undefined}
        style={[styles.event, useContext(TextSizeOffset) > 0 && styles.narrow]}
      >
        <View ref={picture}>
          <View style={styles.picture}>
            {fullRender && !row.isFlst && thumbnailUrl ? (
              <Thumbnail source={{ uri: thumbnailUrl }} />
            ) : (
              <Placeholder />
            )}
          </View>
        </View>
        <View style={styles.texts}>
          <TextMedium3 {...getA11yQAProps("name")} numberOfLines={1}>
            {multiCameraStyle ? row.cameraName : title}
          </TextMedium3>
          <Subtitle
            log={log}
            downloadProgress={downloadProgress}
            isPaused={row.isPaused}
            isPlaying={row.isPlaying}
            isInProgress={isInProgress}
            multiCameraStyle={multiCameraStyle}
            duration={duration}
          />
        </View>
        <Time date={start} timezone={timezone} />
      </Touchable>
      <Options
        isEnabled={hasOptions}
        onPress={() => optionsHandler?.({ cameraId, eventId, eventType, name, start, hasRecording })}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { height: itemHeight(), flexDirection: "row", alignItems: "center", paddingRight: size.ss2 },
  event: {
    flex: 1,
    minWidth: 0,
    height: "100%",
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss5,
    paddingLeft: size.ss8,
  },
  /** Leaves the room to larger texts. */
  narrow: { gap: size.ss4, paddingLeft: size.ss5 },
  /** A long touch of the picture is one of the row. The browser would offer to save the picture. */
  picture: { pointerEvents: "none" },
  texts: { flex: 1, minWidth: 0 },
  pale: { color: theme.colors.evening },
  progress: { marginTop: size.ss4, paddingRight: size.ss8 },
});
