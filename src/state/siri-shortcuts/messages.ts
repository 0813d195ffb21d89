import { defineMessages } from "@/texts/messages";

/** The texts of phrases for the phone's voice assistant. */
export const messages = defineMessages({
  screenTitle: { id: "siri-shortcuts.add-to-screen.title", defaultMessage: "Add to Siri Shortcuts?" },
  screenText: {
    id: "siri-shortcuts.add-to-screen.text",
    defaultMessage:
      "Recording a phrase for this Quick Action will let you use it with just Siri and your voice. This is optional, and you can always choose to do it later.",
  },
  finish: { id: "siri-shortcuts.add-to-screen.finish", defaultMessage: "Finish" },
  ok: { id: "siri-shortcuts.splash.ok", defaultMessage: "Ok" },
  announcing: { id: "siri-shortcuts.splash.announcing", defaultMessage: "Announcing" },
  splashTitle: { id: "siri-shortcuts.splash.title", defaultMessage: "Siri Shortcuts" },
  splashSubTitle: { id: "siri-shortcuts.splash.subtitle", defaultMessage: "Announcing" },
  splashText: {
    id: "siri-shortcuts.splash.text",
    defaultMessage:
      "Record a phrase that lets you use your Quick Actions or check your Sightra camera feed with Siri.\n\nGo to your Quick Actions or Sightra Camera settings to get started.",
  },
  NSUAcameraNotFoundTitle: {
    id: "siri-shortcut.unknow-camera.title",
    defaultMessage:
      "This camera doesn't seem to exist any more. Have you uninstalled it? If not, please try recreating this Shortcut",
  },
  NSUAerrorDisplayingCameraTitle: {
    id: "siri-shortcut.error-running-shortcut.title",
    defaultMessage: "Sorry, something's not right.",
  },
  NSUAcameraPrompt: {
    id: "siri-shortcut.camera.prompt",
    defaultMessage: "Record a phrase that lets you quickly check your camera live feed with Siri.",
  },
  a11yFinishAddingToSiri: { id: "a11y.finish-adding-to-siri", defaultMessage: "Double tap to add to Siri" },
  siriPermissionAlertTitle: {
    id: "siri.permission-alert.title",
    defaultMessage: "Siri shortcut functionality disabled.",
  },
  siriPermissionAlertBody: {
    id: "siri.permission-alert.body",
    defaultMessage:
      "You need to enable the privacy setting on the Shortcuts app to be able to use the voice commands.",
  },
  goToShortcutsApp: { id: "siri.go-to-shortcuts-app", defaultMessage: "Go to Shortcuts App" },
  goToCorvelAppSettings: {
    id: "siri.go-to-corvel-app-settings",
    defaultMessage: "Go to Corvel App Settings",
  },
  notNow: { id: "siri.not-now", defaultMessage: "Not now" },
});
