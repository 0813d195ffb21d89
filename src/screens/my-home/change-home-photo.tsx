import { useDispatch, useSelector } from "react-redux";
import { PhoneCameraActionSheet } from "@/parts/pictures/phone-camera-action-sheet";
import { attemptHomePictureUpload, deleteHomePicture } from "@/state/homes/actions";
import { getCurrentHome, getCurrentHomeId } from "@/state/homes/selectors";
import messages from "./messages";

interface ChangeHomePhotoProps {
  isVisible: boolean;
  closeActionSheet: () => void;
}

/** Adds, changes or removes the photo of the current home. */
export function ChangeHomePhotoActionSheet(sheet: ChangeHomePhotoProps) {
  const dispatch = useDispatch();
  const homeId = useSelector(getCurrentHomeId);
  const hasPhoto = Boolean(useSelector(getCurrentHome)?.homePicture?.url);
  return (
    <PhoneCameraActionSheet
      // A picture that was being cropped when another home came isn't for that one.
      key={homeId}
      {...sheet}
      title={hasPhoto ? messages.changeHomePhotoTitle : messages.addHomePhotoTitle}
      description={messages.changeHomePhotoDescription}
      onSubmitPicture={({ pictureBase64 }) => dispatch(attemptHomePictureUpload({ homeId, pictureBase64 }))}
      onDeletePicture={hasPhoto ? () => dispatch(deleteHomePicture({ homeId })) : undefined}
    />
  );
}
