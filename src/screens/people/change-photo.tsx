import { useDispatch } from "react-redux";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { choosePhoto } from "@/phone/choose-photo";
import { requestErrorAlert } from "@/state/alerts/actions";
import { messages as pictureMessages } from "@/state/homes/messages";
import type { SecurityPerson } from "@/state/security/people";
import {
  deleteHomeUserPicture,
  uploadHomeUserPicture,
  uploadProfilePicture,
} from "@/state/security/people-actions";
import { getIsUnderWay } from "@/state/security/people-selectors";
import { useStored } from "@/state/use-stored";
import { profileMessages as messages } from "./messages";
import { ProfileRow } from "./profile-row";

/** The users' own picture shows in all of their homes, and what they choose for others only in this one. */
export function ChangePhoto({ person, permission }: { person: SecurityPerson; permission?: string }) {
  const { id: userId, isUser, homeUserUrl } = person;
  const dispatch = useDispatch();
  const { isVisible, open, close } = useModalVisible(false);
  const isSaving = useStored(getIsUnderWay, isUser ? "uploadProfilePicture" : "changeHomePicture");
  const choose = async () => {
    close();
    try {
      const pictureBase64 = await choosePhoto();
      if (!pictureBase64) return;
      dispatch(
        isUser ? uploadProfilePicture({ pictureBase64 }) : uploadHomeUserPicture({ pictureBase64, userId }),
      );
    } catch {
      dispatch(requestErrorAlert(pictureMessages.uploadError));
    }
  };
  const remove = () => {
    close();
    dispatch(deleteHomeUserPicture({ userId }));
  };
  const canRemove = !isUser && homeUserUrl !== "";
  return (
    <>
      <ProfileRow title={messages.changePhoto} permission={permission} isBusy={isSaving} onPress={open} />
      <ActionSheet
        isModalVisible={isVisible}
        onClose={close}
        title={messages.changeUserPhotoTitle}
        content={isUser ? [messages.changeUserPhotoDescription] : []}
        buttons={[
          { title: messages.choosePhoto, action: choose },
          ...(canRemove
            ? [{ title: messages.removePhoto, action: remove, Component: Button.Secondary }]
            : []),
        ]}
      />
    </>
  );
}
