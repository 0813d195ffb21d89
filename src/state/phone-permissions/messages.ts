import { defineMessages } from "@/texts/messages";

export const cameraPermissionMessages = defineMessages({
  openSettingsToGrantPhotosAccessButton: {
    id: "camera.permissions.open-settings",
    defaultMessage: "Open settings",
  },
  photosAccessRestrictedOnEventDownload: {
    id: "camera.permissions.photos-restricted",
    defaultMessage: "This phone doesn't let apps use its photo library.",
  },
  openSettingsToGrantMicrophoneAccessMessage: {
    id: "camera.permissions.microphone-denied",
    defaultMessage: "To talk through your camera, let Corvel use the microphone in your phone's settings.",
  },
});

export const phoneStateMessages = defineMessages({
  title: { id: "permission-error.alert.title", defaultMessage: "Additional security information" },
  body: {
    id: "permission-error.alert.body",
    defaultMessage:
      "In order to properly secure your account, we'd like to request access to some additional information from your device. The phone call permission gives us access to your phone number and info about your network carrier so we can be sure no one else is trying to access your account. We will not use it to make or manage phone calls. Denying this will not prevent you using the Corvel app but your account will be slightly less secure.",
  },
  grantPermission: {
    id: "permission-error.grant-permission",
    defaultMessage: "Set additional security permission",
  },
  deniedTitle: { id: "permission-error.alert.denied.title", defaultMessage: "Not granted" },
  deniedBody: {
    id: "permission-error.alert.denied.body",
    defaultMessage:
      "As you have previously denied access to this permission, if you want to make your account more secure, this now has to be done in your device app settings. This can be done by going to Settings => Apps => Corvel => Permissions => Phone => Allow.",
  },
  takeMeToSettings: { id: "permission-error.take-me-to-settings", defaultMessage: "Settings" },
  continue: { id: "permission-error.continue", defaultMessage: "Continue" },
});
