import mapValues from "lodash/mapValues";
import { DateTime } from "luxon";
import { useState } from "react";
import { useDispatch } from "react-redux";
import { ActionSheet } from "@/components/action-sheet/options-sheet";
import type { SheetOption } from "@/components/action-sheet/options-sheet-item";
import { now } from "@/phone/clock";
import { requestAlert } from "@/state/alerts/actions";
import { messages, renameMessages } from "@/state/camera-events/messages";
import { downloadEvent, requestDeleteCameraEvent } from "@/state/cameras/actions";
import { getDeviceIdByHardwareIdentifier } from "@/state/devices/field-selectors";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import type { EventItem } from "./camera-log";
import { RenameEventModal } from "./rename-event";

const prompt = {
  title: messages.deleteEventPromptTitle,
  body: messages.deleteEventPromptBody,
  confirm: messages.deleteEventPromptConfirm,
  cancel: messages.deleteEventPromptCancel,
};

interface EventOptionsProps {
  isOpen: boolean;
  /** The event that was chosen last. */
  item?: EventItem;
  close: () => void;
  disableRename?: boolean;
  disableDelete?: boolean;
}

/** What can be done with an event. */
export function EventOptions(props: EventOptionsProps) {
  const { isOpen, item, close, disableRename = false, disableDelete = false } = props;
  const { cameraId = "", eventId = "", hasRecording = false } = item ?? {};
  const dispatch = useDispatch();
  const id = useStored(getDeviceIdByHardwareIdentifier, { hardwareIdentifier: cameraId }) ?? "";
  const missingRight = useStored(getMissingRight);
  const [isRenaming, setIsRenaming] = useState(false);

  const ifAllowed = (act: () => void) => () =>
    missingRight ? void dispatch(requestAlert({ text: missingRight })) : act();
  const event = { id, cameraId, eventId };
  const download: SheetOption = {
    label: messages.eventContextMenuDownload,
    icon: "DOWNLOAD",
    isDisabled: !hasRecording,
    qaProp: "download",
    onPress: close,
    onPressAfterDismiss: () => dispatch(downloadEvent({ ...event, start: DateTime.fromMillis(now()) })),
  };
  const rename: SheetOption = {
    label: renameMessages.renameEventTitle,
    icon: "EDIT",
    qaProp: "rename",
    onPress: close,
    onPressAfterDismiss: ifAllowed(() => setIsRenaming(true)),
  };
  const remove: SheetOption = {
    label: messages.eventContextMenuDelete,
    icon: "TRASH",
    qaProp: "delete",
    onPress: close,
    onPressAfterDismiss: ifAllowed(() =>
      dispatch(
        requestDeleteCameraEvent({ ...event, prompt: mapValues(prompt, (text) => formatMessage(text)) }),
      ),
    ),
  };
  return (
    <>
      <ActionSheet
        isActionSheetOpen={isOpen}
        onCancel={close}
        options={[download, ...(disableRename ? [] : [rename]), ...(disableDelete ? [] : [remove])]}
      />
      <RenameEventModal
        id={id}
        cameraId={cameraId}
        eventActionSheetItem={item}
        isVisible={isRenaming}
        onClose={() => setIsRenaming(false)}
      />
    </>
  );
}
