import { useEffect, useEffectEvent, useState } from "react";
import { useDispatch } from "react-redux";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { Modal } from "@/components/modal/modal";
import { TextInput } from "@/components/text-input/text-input";
import { renameMessages as messages } from "@/state/camera-events/messages";
import { requestRenameCameraEvent } from "@/state/cameras/actions";
import type { CameraEvent } from "@/state/cameras/records";
import { formatMessage } from "@/texts/format-message";
import { TextRegular3 } from "@/theme/text";
import { typeOf } from "./event-texts";

const LONGEST_NAME = 16;

interface RenameEventProps {
  currentEventName: string;
  maxLength: number;
  onSave: (eventName: string) => void;
  onBackNavigation: () => void;
  /** The name has been handed over. */
  onSaveEnd?: () => void;
}

/** Takes another name for an event. */
export function RenameEvent(props: RenameEventProps) {
  const { currentEventName, maxLength, onBackNavigation, onSaveEnd } = props;
  const [text, setText] = useState(currentEventName);
  const [isSaving, setIsSaving] = useState(false);
  const name = text.trim();

  const save = useEffectEvent(() => {
    props.onSave(name);
    setIsSaving(false);
  });
  useEffect(() => {
    if (isSaving) save();
  }, [isSaving]);
  return (
    <FormPage
      title={messages.renameEventTitle}
      backAction={onBackNavigation}
      qaName="event-log.rename-event.screen"
      actions={
        <Button
          message={messages.renameEventTitle}
          isDisabled={name === "" || name === currentEventName}
          isLoading={isSaving}
          onPress={() => setIsSaving(true)}
          onLoadingFinished={onSaveEnd}
          qaName="event-log.rename-event.save-button"
        />
      }
    >
      <TextRegular3>{messages.renameEventBody}</TextRegular3>
      <TextInput
        label={messages.renameEventLabel}
        value={text}
        onChangeText={setText}
        maxLength={maxLength}
        showCharacterCount
        qaName="event-log.rename-event.text-input"
      />
    </FormPage>
  );
}

interface RenameEventModalProps {
  /** The product of the camera. */
  id: string;
  /** Its serial number. */
  cameraId: string;
  eventActionSheetItem?: Pick<CameraEvent, "eventId" | "name" | "eventType">;
  isVisible: boolean;
  onClose: () => void;
}

/** Lets the user call an event as they like. Whether the service has taken the name, an alert tells later. */
export function RenameEventModal(props: RenameEventModalProps) {
  const { id, cameraId, eventActionSheetItem: item, isVisible, onClose } = props;
  const dispatch = useDispatch();
  const type = item && typeOf(item);
  const save = (eventName: string) => {
    if (item?.eventId) {
      dispatch(requestRenameCameraEvent({ id, cameraId, eventId: item.eventId, eventName }));
    }
  };
  return (
    <Modal visible={isVisible} onRequestClose={onClose}>
      <RenameEvent
        currentEventName={item?.name || (type ? formatMessage(type) : "")}
        maxLength={LONGEST_NAME}
        onSave={save}
        onBackNavigation={onClose}
        onSaveEnd={onClose}
      />
    </Modal>
  );
}
