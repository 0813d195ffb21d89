import { useEffect, useRef, useState } from "react";
import { useDispatch } from "react-redux";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { Button } from "@/components/button/button";
import { choosePhoto, type FinishedPhoto, releasePhoto } from "@/phone/choose-photo";
import { showDialog } from "@/phone/dialogs";
import { loadCode } from "@/phone/installed-app";
import { requestErrorAlert } from "@/state/alerts/actions";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import type { CropPhoto } from "./crop-photo";
import { messages } from "./messages";

const MOST_BYTES = 3_000_000;

const tellTooBig = () =>
  showDialog({
    title: formatMessage(messages.sizeErrorTitle),
    message: formatMessage(messages.sizeErrorBody),
    buttons: [formatMessage(messages.ok)],
    isCancellable: true,
  });

interface PhoneCameraActionSheetProps {
  isVisible: boolean;
  closeActionSheet: () => void;
  onSubmitPicture: (picture: Pick<FinishedPhoto, "pictureBase64" | "uri">) => void;
  /** Offers to remove the picture that there is. */
  onDeletePicture?: () => void;
  title: MessageDescriptor;
  description?: MessageDescriptor;
}

/** Adds, changes or removes a picture. */
export function PhoneCameraActionSheet(props: PhoneCameraActionSheetProps) {
  const { isVisible, closeActionSheet, onSubmitPicture, onDeletePicture, title, description } = props;
  const dispatch = useDispatch();
  const [chosen, setChosen] = useState<{ photo: HTMLImageElement; Crop: typeof CropPhoto }>();
  const photo = chosen?.photo;
  const isOpen = useRef(isVisible);
  useEffect(() => {
    isOpen.current = isVisible;
  }, [isVisible]);
  useEffect(() => {
    if (photo) return () => releasePhoto(photo);
  }, [photo]);

  const choose = (from: Parameters<typeof choosePhoto>[0]) => async () => {
    try {
      const photo = await choosePhoto(from);
      if (!photo) return;
      const { CropPhoto: Crop } = await loadCode(() => import("./crop-photo"));
      // A large picture takes a while, in which the user can close the sheet.
      if (isOpen.current) setChosen({ photo, Crop });
      else releasePhoto(photo);
    } catch {
      // The sheet would cover it.
      closeActionSheet();
      dispatch(requestErrorAlert(messages.uploadError));
    }
  };
  const submit = ({ pictureBase64, uri, size }: FinishedPhoto) => {
    setChosen(undefined);
    if (size > MOST_BYTES) {
      void tellTooBig();
      closeActionSheet();
    } else if (pictureBase64) {
      closeActionSheet();
      onSubmitPicture({ pictureBase64, uri });
    }
  };
  const buttons = [
    { title: onDeletePicture ? messages.takePhoto : messages.takeNewPhoto, action: choose("camera") },
    { title: messages.choosePhoto, action: choose("library") },
  ];
  if (onDeletePicture) {
    const remove = async () => {
      closeActionSheet();
      onDeletePicture();
    };
    buttons.push({ title: messages.removeProfileImage, action: remove });
  }
  return (
    <>
      <ActionSheet
        isModalVisible={isVisible}
        onClose={closeActionSheet}
        icon="PHOTO"
        title={title}
        content={description ? [description] : []}
        buttons={buttons.map((button) => ({ ...button, Component: Button.Secondary }))}
      />
      {chosen && <chosen.Crop photo={chosen.photo} onCancel={() => setChosen(undefined)} onFinish={submit} />}
    </>
  );
}
