import isEqual from "lodash/isEqual";
import { DateTime } from "luxon";
import { memo, useContext, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Touchable } from "@/components/accessibility/touchable";
import type { IconType } from "@/icons/glyphs";
import { sensorLogTypeToIcon } from "@/icons/icon-choice";
import { soundPlayer } from "@/phone/sound-player";
import { getAudioData, PLAYING_STATUS, type PlayingStatus, setSelectedItem } from "@/state/audio-hub/actions";
import { getPlayingStatus, getSelectedItem } from "@/state/audio-hub/selectors";
import { SOUND } from "@/state/event-logs/event-types";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { TextMedium3, TextRegular2, TextSizeOffset } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { FeedIcon, FeedProgress } from "./feed";
import { customA11YDurationMessage, customDuration } from "./intervals";
import { type LogEntry, type LogRowProps, titleOfType } from "./log";
import { logMessages } from "./messages";
import { Options } from "./row-parts";

/** A sound whose options the user wants to see. */
export interface ChosenClip {
  id: string;
  mediaId?: string;
  selectedDay: DateTime;
}

/** What the rows of an audio hub can do beyond themselves. */
export interface QuentaCellProps {
  optionsHandler?: (clip: ChosenClip) => void;
  /** Pauses the sound that is playing, and goes on with it. */
  playPauseTrack?: () => void;
}

const TICK = 200;

/** By how much the ring grows with each tick, for a sound of so many seconds. */
const getStep = (seconds: number) => 1 / ((seconds % 100) * (seconds * 0.75));

/** How much of a sound the ring shows as heard. It grows only while the sound can be heard. */
function useProgress({ start = 0, end = 0 }: LogEntry, isInProgress: boolean) {
  const [progress, setProgress] = useState(0);
  const isFull = progress === 1;
  const step = getStep(Math.floor((end - start) / 1000) % 60);
  useEffect(() => {
    if (!isInProgress || isFull) return;
    const timer = setInterval(() => setProgress((last) => Math.min(1, last + step)), TICK);
    return () => clearInterval(timer);
  }, [isInProgress, isFull, step]);
  return { progress, restart: () => setProgress(0) };
}

/** How the sound stands in the player; nothing for one that isn't chosen. */
const getStatus = (state: RootState, id: string, event?: string): PlayingStatus | undefined =>
  event !== undefined && getSelectedItem(state, { id }) === event
    ? getPlayingStatus(state, { id })
    : undefined;

const statusIcons: Partial<Record<PlayingStatus, IconType>> = { PLAY: "PAUSE", PAUSE: "PLAY" };

function describe({ type = "", sensor, uploaded, missingMedia, flagged, start, end }: LogEntry) {
  const isSound = type === SOUND;
  const isUnavailable = isSound && !uploaded;
  const isWhole = isSound && !flagged && !missingMedia && !isUnavailable;
  const ownIcon = flagged ? "INCORRECT_SOUND" : sensorLogTypeToIcon(type, sensor);
  return {
    isPlayable: isSound && !flagged,
    hasOptions: isSound && !flagged && !missingMedia,
    icon: missingMedia || isUnavailable ? ("EXCLAMATION" as const) : ownIcon,
    title: flagged ? logMessages.incorrectSound : titleOfType(isSound && sensor ? sensor : type),
    ...(isWhole &&
      start &&
      end && { length: customDuration(start, end), spokenLength: customA11YDurationMessage(start, end) }),
  };
}

/** What an audio hub has noticed. Its sounds can be played, and have options. */
export const QuentaLog = memo(function QuentaLog({
  deviceId,
  log,
  logTime,
  additionalCellProps,
}: LogRowProps) {
  const { optionsHandler, playPauseTrack }: QuentaCellProps = additionalCellProps ?? {};
  const { event, media: mediaId, start = 0, missingMedia = false } = log;
  const { isPlayable, hasOptions, icon, title, length, spokenLength } = describe(log);
  const dispatch = useDispatch();
  const status = useStored(getStatus, deviceId, event);
  const isInProgress = status === PLAYING_STATUS.PLAY;
  const { progress, restart } = useProgress(log, isInProgress);
  const timeWidth = { width: 40 + 3 * useContext(TextSizeOffset) };

  const playSound = () => {
    if (!event || !mediaId) return;
    if (status && status !== PLAYING_STATUS.STOP && playPauseTrack) {
      playPauseTrack();
      return;
    }
    soundPlayer.release();
    restart();
    dispatch(getAudioData({ mediaId }));
    dispatch(setSelectedItem({ id: deviceId, event }));
  };
  const content = (
    <>
      <TextRegular2 style={[styles.pale, timeWidth]}>{logTime}</TextRegular2>
      {isPlayable ? (
        <FeedProgress
          icon={(status && statusIcons[status]) ?? icon}
          isPlaying={status !== undefined}
          isInProgress={isInProgress}
          progress={progress}
        />
      ) : (
        <FeedIcon icon={icon} isPale={missingMedia} />
      )}
      <View style={styles.texts}>
        {title !== "" && <TextMedium3>{title}</TextMedium3>}
        {length && <TextRegular2 style={styles.pale}>{length}</TextRegular2>}
      </View>
    </>
  );
  const hint = isInProgress ? logMessages.pauseHint : logMessages.playHint;
  return (
    <View style={styles.row}>
      {isPlayable ? (
        <Touchable
          a11y={{ label: [title, spokenLength, logTime], hint, role: "button" }}
          onPress={playSound}
          style={styles.event}
        >
          {content}
        </Touchable>
      ) : (
        <View style={styles.event}>{content}</View>
      )}
      <Options
        isEnabled={hasOptions}
        onPress={() => optionsHandler?.({ id: deviceId, mediaId, selectedDay: DateTime.fromMillis(start) })}
      />
    </View>
  );
}, isEqual);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", paddingRight: size.ss5 },
  event: {
    flex: 1,
    minWidth: 0,
    minHeight: 64,
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss5,
    paddingLeft: size.ss8,
  },
  texts: { flex: 1, minWidth: 0, paddingVertical: size.ss4 },
  pale: { color: theme.colors.evening },
});
