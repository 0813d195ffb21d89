import { useDispatch } from "react-redux";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { PhoneCameraActionSheet } from "@/parts/pictures/phone-camera-action-sheet";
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
  const canRemove = !isUser && homeUserUrl !== "";
  return (
    <>
      <ProfileRow title={messages.changePhoto} permission={permission} isBusy={isSaving} onPress={open} />
      <PhoneCameraActionSheet
        isVisible={isVisible}
        closeActionSheet={close}
        title={messages.changeUserPhotoTitle}
        description={isUser ? messages.changeUserPhotoDescription : undefined}
        onSubmitPicture={({ pictureBase64 }) =>
          dispatch(
            isUser
              ? uploadProfilePicture({ pictureBase64 })
              : uploadHomeUserPicture({ pictureBase64, userId }),
          )
        }
        onDeletePicture={canRemove ? () => dispatch(deleteHomeUserPicture({ userId })) : undefined}
      />
    </>
  );
}
