import { useEffect, useEffectEvent, useMemo, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { ActionSheet } from "@/components/action-sheet/options-sheet";
import { useIsScreenVisible } from "@/navigation/screen-context";
import type { LogEntry } from "@/parts/event-log/log";
import type { ChosenClip, QuentaCellProps } from "@/parts/event-log/quenta-log";
import { SensorLog } from "@/parts/event-log/sensor-log";
import { showDialog } from "@/phone/dialogs";
import { type SoundStatus, soundPlayer } from "@/phone/sound-player";
import { requestAlert, requestErrorAlert } from "@/state/alerts/actions";
import * as actions from "@/state/audio-hub/actions";
import { getData } from "@/state/audio-hub/selectors";
import { useForCustomers } from "@/state/audio-hub/use-for-customers";
import { quentaLog } from "@/state/event-logs/actions";
import { SOUND } from "@/state/event-logs/event-types";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { generic } from "@/texts/feedback";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { messages } from "./messages";

const { PLAY, PAUSE, STOP } = actions.PLAYING_STATUS;
const isSound = ({ type }: LogEntry) => type === SOUND;

/** Plays the recording whose address has arrived, and lets the rows of the log know how that goes. */
function useClips(id: string): void {
  const dispatch = useDispatch();
  // Two secrets look alike to whoever compares them, so this one is told apart by its identity.
  const audio = useSelector(getData);
  useEffect(() => {
    if (!audio) return;
    soundPlayer.load(audio.reveal());
    soundPlayer.play();
    return () => soundPlayer.release();
  }, [audio]);

  const isVisible = useIsScreenVisible();
  useEffect(() => {
    if (!isVisible && soundPlayer.status.get() === "playing") soundPlayer.pause();
  }, [isVisible]);

  const stop = useEffectEvent(() => {
    dispatch(actions.setPlayingStatus({ id, status: STOP }));
    dispatch(actions.setSelectedItem({ id }));
  });
  const follow = useEffectEvent((status: SoundStatus) => {
    // The phone's own keys start it, too, also behind the lock.
    if (status === "playing" && !isVisible) soundPlayer.pause();
    if (status === "playing") dispatch(actions.setPlayingStatus({ id, status: PLAY }));
    if (status === "paused") dispatch(actions.setPlayingStatus({ id, status: PAUSE }));
    if (status === "none") dispatch(actions.setPlayingStatus({ id, status: STOP }));
    if (status === "ended" || status === "failed") stop();
    if (status === "failed") dispatch(requestErrorAlert(generic.UNEXPECTED_ERROR));
  });
  useEffect(() => {
    const unsubscribe = soundPlayer.status.subscribe((status) => follow(status));
    return () => {
      unsubscribe();
      stop();
      dispatch(actions.clearData());
    };
  }, [dispatch]);
}

const playPauseTrack = () =>
  soundPlayer.status.get() === "playing" ? soundPlayer.pause() : soundPlayer.play();

const confirm = async (title: MessageDescriptor, message: MessageDescriptor) =>
  (await showDialog({
    title: formatMessage(title),
    message: formatMessage(message),
    buttons: [formatMessage(messages.no), formatMessage(messages.yes)],
    isCancellable: true,
  })) === 1;

/** What an audio hub has heard, and what can be done with its recordings. */
export function LogWrapper({ id }: { id: string }) {
  const dispatch = useDispatch();
  const [clip, setClip] = useState<ChosenClip>();
  const [isEventActionSheetOpen, setIsEventActionSheetOpen] = useState(false);
  const close = () => setIsEventActionSheetOpen(false);
  const forCustomers = useForCustomers();
  const missingRight = useStored(getMissingRight);
  useClips(id);

  const cellProps = useMemo(
    (): QuentaCellProps => ({
      optionsHandler(chosen) {
        setClip(chosen);
        setIsEventActionSheetOpen(true);
      },
      playPauseTrack,
    }),
    [],
  );
  /** Asks before something is done to the recording that can't be taken back. */
  const change = (
    title: MessageDescriptor,
    message: MessageDescriptor,
    act: (clip: { id: string; mediaId: string }) => void,
  ) => {
    const mediaId = clip?.mediaId;
    if (!mediaId) return;
    if (missingRight) dispatch(requestAlert({ text: missingRight }));
    else forCustomers(async () => void ((await confirm(title, message)) && act({ id, mediaId })));
  };
  return (
    <>
      <SensorLog
        id={id}
        log={quentaLog}
        hideCalendar
        eventsCountFilter={isSound}
        additionalCellProps={cellProps as Record<string, unknown>}
      />
      <ActionSheet
        isActionSheetOpen={isEventActionSheetOpen}
        onCancel={close}
        options={[
          {
            label: messages.incorrectSoundTitle,
            icon: "INCORRECT_SOUND",
            onPress: close,
            onPressAfterDismiss: () =>
              change(messages.incorrectSoundTitle, messages.incorrectSoundConfirmation, (clip) =>
                dispatch(actions.flagQuentaMedia({ ...clip, flag: true })),
              ),
          },
          {
            label: messages.delete,
            icon: "TRASH",
            onPress: close,
            onPressAfterDismiss: () =>
              change(messages.deleteTitle, messages.deleteConfirmation, (clip) =>
                dispatch(actions.deleteQuentaEvent(clip)),
              ),
          },
        ]}
      />
    </>
  );
}
