/*
 * Shows the rows for renaming a home, changing or removing its photo and leaving it. The first
 * three carry the permission key for managing homes, while leaving is offered to those who aren't
 * owners. Photo changes and leaving dispatch an action and then close the menu; renaming opens a
 * dialog first and closes the menu once that dialog reports success.
 */
import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { choosePhoto } from "@/phone/choose-photo";
import { showDialog } from "@/phone/dialogs";
import { requestErrorAlert } from "@/state/alerts/actions";
import { getHomeManagementKey } from "@/state/app-menu/selectors";
import { attemptHomePictureUpload, deleteHomePicture, leaveHome } from "@/state/homes/actions";
import { messages as pictureMessages } from "@/state/homes/messages";
import { getIsUserTypeOwner } from "@/state/homes/selectors";
import { formatMessage } from "@/texts/format-message";
import type { HomeItem } from "./home-list";
import { homeMessages } from "./home-messages";
import { MenuButton } from "./menu-button";
import { RenameHome } from "./rename-home";

/**
 * Resolves to true for the second button alone, so any other answer of the dialog keeps the user
 * in the home.
 */
async function confirmLeaving(): Promise<boolean> {
  // The order matters: the answer is compared with 1, the index of the leave button, while cancel
  // has index 0. Swapping the two would make cancel leave the home.
  const buttons = [formatMessage(homeMessages.cancel), formatMessage(homeMessages.leave)];
  const title = formatMessage(homeMessages.leaveHome);
  return (await showDialog({ title, message: formatMessage(homeMessages.confirmLeave), buttons })) === 1;
}

interface HomeOptionsProps {
  home: HomeItem;
  hideNavigation: () => void;
}

/** What can be done with the current home itself. The menu closes, so that the outcome can be seen. */
export function HomeOptions({ home, hideNavigation }: HomeOptionsProps) {
  const dispatch = useDispatch();
  const isOwner = useSelector(getIsUserTypeOwner);
  const [isRenaming, setIsRenaming] = useState(false);
  const homeId = home.id;

  // The menu closes after a chosen photo and also after a failure, where the alert takes the place
  // of the upload. The upload's result isn't awaited here.
  const changePhoto = async () => {
    try {
      const pictureBase64 = await choosePhoto();
      // Without a photo nothing is sent and the menu stays open, as this return skips
      // hideNavigation.
      if (!pictureBase64) return;
      dispatch(attemptHomePictureUpload({ homeId, pictureBase64 }));
    } catch {
      dispatch(requestErrorAlert(pictureMessages.uploadError));
    }
    hideNavigation();
  };
  const removePhoto = () => {
    dispatch(deleteHomePicture({ homeId }));
    hideNavigation();
  };
  const leave = async () => {
    // Declining leaves both the home and the open menu as they were.
    if (!(await confirmLeaving())) return;
    dispatch(leaveHome({ homeId }));
    hideNavigation();
  };
  return (
    <>
      <MenuButton
        messageId={homeMessages.renameHome.id}
        icon="EDIT"
        getPermissionKey={getHomeManagementKey}
        onPress={() => setIsRenaming(true)}
      />
      <MenuButton
        messageId={homeMessages.changePhoto.id}
        icon="PHOTO"
        getPermissionKey={getHomeManagementKey}
        onPress={changePhoto}
      />
      {home.homePicture?.url && (
        <MenuButton
          messageId={homeMessages.removePhoto.id}
          icon="TRASH"
          getPermissionKey={getHomeManagementKey}
          onPress={removePhoto}
        />
      )}
      {!isOwner && <MenuButton messageId={homeMessages.leaveHome.id} icon="DOOR_BACK" onPress={leave} />}
      <RenameHome
        home={home}
        isOpen={isRenaming}
        onClose={() => setIsRenaming(false)}
        onRenamed={hideNavigation}
      />
    </>
  );
}
