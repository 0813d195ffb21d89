import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  downloadCompleted: {
    id: "camera.download.completed",
    defaultMessage: "The recording is among your downloads.",
  },
  downloadUnableToLoadResource: {
    id: "camera.download.unable-to-load-resource",
    defaultMessage: "We couldn't download this recording. Please try again.",
  },
  concurrentDownloadLimit: {
    id: "camera.download.concurrent-limit",
    defaultMessage: "Please wait until the other download has finished.",
  },
  openSettingsToGrantPhotosAccess: {
    id: "camera.download.photos-denied",
    defaultMessage: "To keep recordings on your phone, let Corvel use your photos in your phone's settings.",
  },
});
