import { messages as homesMessages } from "@/state/homes/messages";
import { defineMessages } from "@/texts/messages";

export const messages = {
  ...defineMessages({
    takePhoto: { id: "pictures.take-photo", defaultMessage: "Take a photo" },
    takeNewPhoto: { id: "pictures.take-new-photo", defaultMessage: "Take new photo" },
    choosePhoto: { id: "pictures.choose-photo", defaultMessage: "Choose from photos" },
    delete: { id: "pictures.delete", defaultMessage: "Delete" },
    removeProfileImage: { id: "pictures.remove.profile-image", defaultMessage: "Remove profile image" },
    sizeErrorTitle: { id: "pictures.size-error-title", defaultMessage: "Picture is too big" },
    sizeErrorBody: { id: "pictures.size-error-body", defaultMessage: "Please, select a smaller file" },
    ok: { id: "pictures.ok", defaultMessage: "Ok" },
  }),
  uploadError: homesMessages.uploadError,
};

export const cropMessages = defineMessages({
  title: { id: "pictures.crop.title", defaultMessage: "Crop photo" },
  done: { id: "pictures.crop.done", defaultMessage: "Use photo" },
});

/** What a screen reader says of the frame around the part. */
export const frameMessages = defineMessages({
  cropArea: {
    id: "pictures.crop.area",
    defaultMessage: "The part of the photo that is used. Move it with the arrow keys.",
  },
  nwDragHandle: { id: "pictures.crop.north-west", defaultMessage: "Upper left corner" },
  nDragHandle: { id: "pictures.crop.north", defaultMessage: "Upper edge" },
  neDragHandle: { id: "pictures.crop.north-east", defaultMessage: "Upper right corner" },
  eDragHandle: { id: "pictures.crop.east", defaultMessage: "Right edge" },
  seDragHandle: { id: "pictures.crop.south-east", defaultMessage: "Lower right corner" },
  sDragHandle: { id: "pictures.crop.south", defaultMessage: "Lower edge" },
  swDragHandle: { id: "pictures.crop.south-west", defaultMessage: "Lower left corner" },
  wDragHandle: { id: "pictures.crop.west", defaultMessage: "Left edge" },
});
