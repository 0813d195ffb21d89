import { defineMessages } from "@/texts/messages";

export const rebootMessages = defineMessages({
  title: { id: "camera.settings.reboot.title", defaultMessage: "Reboot" },
  content1: {
    id: "camera.settings.reboot.content-1",
    defaultMessage:
      "Rebooting your camera will take a few minutes. During this time you will not be able to use your camera.",
  },
  alertDescription: {
    id: "camera.settings.reboot.alert.description",
    defaultMessage: "Are you sure you want to reboot your camera?",
  },
  rebootButton: { id: "camera.settings.reboot.reboot-button", defaultMessage: "Reboot" },
  cancelButton: { id: "camera.settings.reboot.cancel-button", defaultMessage: "Cancel" },
  a11yRebootButton: { id: "a11y.reboot-button", defaultMessage: "Double tap to reboot the camera" },
});

export const resetMessages = defineMessages({
  content1: {
    id: "camera.settings.reset.content-1",
    defaultMessage: "If your camera doesn't work as it should, resetting it may help.",
  },
  content2: {
    id: "camera.settings.reset.content-2",
    defaultMessage:
      "Resetting your camera will take a few minutes. During this time you will not be able to use your camera.",
  },
  content3: {
    id: "camera.settings.reset.content-3",
    defaultMessage: "Please check the camera's settings afterwards.",
  },
  resetTitle: { id: "camera.settings.reset.title", defaultMessage: "Reset" },
  resetAlertDescription: {
    id: "camera.settings.reset.alert.description",
    defaultMessage: "Are you sure you want to reset your camera?",
  },
  cancelButton: { id: "camera.settings.reset.cancel-button", defaultMessage: "Cancel" },
  resetButton: { id: "camera.settings.reset.reset-button", defaultMessage: "Reset" },
  a11yResetButton: { id: "a11y.reset-button", defaultMessage: "Double tap to reset the camera" },
});

/** What a camera shows and records. */
export const videoMessages = defineMessages({
  qualityTitle: { id: "camera.settings.video.quality.title", defaultMessage: "Quality" },
  qualityDescription: {
    id: "camera.settings.video.quality-description",
    defaultMessage: "Higher resolution video requires a faster internet connection.",
  },
  quality720p: { id: "camera.settings.video.quality.720p", defaultMessage: "720p" },
  quality1080p: { id: "camera.settings.video.quality.1080p", defaultMessage: "1080p" },
  invertImageTitle: { id: "camera.settings.video.invert-image.title", defaultMessage: "Rotate image" },
  invertImageDescription: {
    id: "camera.settings.video.invert-image-description",
    defaultMessage: "Turn the video stream upside down.",
  },
  nightVisionTitle: { id: "camera.settings.video.night-vision.title", defaultMessage: "Night Vision" },
  nightVisionDescription: {
    id: "camera.settings.video.night-vision-description",
    defaultMessage: "Enable the camera to better capture in darker conditions.",
  },
  includeAudioTitle: { id: "camera.settings.camera.include-audio.title", defaultMessage: "Capture audio" },
  includeAudioDescription: {
    id: "camera.settings.video.include-audio-description",
    defaultMessage: "Capture audio in your live stream and recordings.",
  },
  showDiagnosticsTitle: {
    id: "camera.settings.camera.show-diagnostics.title",
    defaultMessage: "Show WebRTC diagnostics",
  },
  showDiagnosticsDescription: {
    id: "camera.settings.video.show-diagnostics-description",
    defaultMessage: "Show WebRTC diagnostics overlay in live view",
  },
});

export const timezoneMessages = defineMessages({
  noneFound: { id: "timezone-picker.none-found", defaultMessage: "There is no such time zone." },
});
