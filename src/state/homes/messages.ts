import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  nameChangeError: { id: "homes.name-change-error", defaultMessage: "Home name could not be changed" },
  notAdded: { id: "homes.not-added", defaultMessage: "Your new home could not be added" },
  notEmpty: {
    id: "homes.not-empty",
    defaultMessage: "As its owner, you can only leave a home without devices and other people.",
  },
  accessEnded: { id: "homes.access-ended", defaultMessage: "You no longer have access to {name}." },
  uploadError: {
    id: "pictures.upload-error",
    defaultMessage: "Sorry, that upload failed. Please give us a second and try again.",
  },
});
