import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  nameChangeError: { id: "homes.name-change-error", defaultMessage: "Home name could not be changed" },
  notAdded: { id: "homes.not-added", defaultMessage: "Your new home could not be added" },
  accessEnded: { id: "homes.access-ended", defaultMessage: "You no longer have access to {name}." },
  uploadError: {
    id: "pictures.upload-error",
    defaultMessage: "Sorry, that upload failed. Please give us a second and try again.",
  },
});
