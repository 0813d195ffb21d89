/*
 * Holds the texts for changing the Wi-Fi of a hub or a camera, as descriptors of an id and an
 * English default. Both sets have a start button and two instructions: that Bluetooth is needed,
 * and how to get the device to the point where its light shows it. The camera set adds a
 * confirmation before its settings are removed, a success page and a question on leaving. Where
 * the outdoor camera differs, a second text with Outdoor in its key stands beside the first, and
 * the caller chooses between them.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The ids say quenta where the constant says audioHub. Translations are found by id, so the
 * constant can be renamed within the code, while an id has to change together with its
 * translations. The two contents belong in this order, as the first announces the connection that
 * the second prepares.
 */
export const audioHubWifiMessages = defineMessages({
  buttonStart: { id: "settings.change-wifi.quenta.button-start", defaultMessage: "Start" },
  contentOne: {
    id: "settings.change-wifi.quenta.content-one",
    defaultMessage: "To update your Wi-Fi settings first we need to connect to your Hub Orbit via Bluetooth.",
  },
  contentTwo: {
    id: "settings.change-wifi.quenta.content-two",
    defaultMessage:
      "Press and hold the reset button on the base of your Hub Orbit for ten seconds, or until you see a spinning blue light.",
  },
});

/** Its last texts are for the end of the journey, and for leaving it early. */
export const cameraWifiMessages = defineMessages({
  buttonStart: { id: "settings.change-wifi.camera.button-start", defaultMessage: "Start" },
  startContentOne: {
    id: "settings.change-wifi.camera.content-one",
    defaultMessage: "To update your Wi-Fi settings first we need to connect to your camera via Bluetooth.",
  },
  startContentTwo: {
    id: "settings.change-wifi.camera.content-two",
    defaultMessage:
      "Press and hold the power button on the underside of your camera until you see the light ring flashing blue.",
  },
  startOutdoorContentTwo: {
    id: "settings.change-wifi.outdoor-camera.content-two",
    defaultMessage:
      "Unplug the camera and plug it in again and wait to see the light ring flashing blue. Then press start.\n\nIf the light ring is not flashing blue, you can reset your camera in the settings.",
  },
  startConfirmationTitle: {
    id: "settings.change-wifi.camera.confirmation.title",
    defaultMessage: "Your camera Wi-Fi settings will be removed",
  },
  startConfirmationBody: {
    id: "settings.change-wifi.camera.confirmation.body",
    defaultMessage: "Select OK to continue",
  },
  startConfirmationCancel: {
    id: "settings.change-wifi.camera.confirmation.cancel",
    defaultMessage: "Cancel",
  },
  startConfirmationOk: { id: "settings.change-wifi.camera.confirmation.ok", defaultMessage: "OK" },
  finishTitle: { id: "settings.change-wifi.camera.finish.title", defaultMessage: "Success" },
  finishContent: {
    id: "settings.change-wifi.camera.finish.content",
    defaultMessage: "Your Wi-Fi network has been changed now for your Corvel Vistel.",
  },
  finishOutdoorContent: {
    id: "settings.change-wifi.outdoor.camera.finish.content",
    defaultMessage: "Your Wi-Fi network has been changed for your Corvel Vistel Outdoor.",
  },
  finishButton: { id: "settings.change-wifi.camera.finish.button", defaultMessage: "Finish" },
  a11yFinishButton: {
    id: "a11y.change-wifi-camera-button",
    defaultMessage: "Double tap to finish changing your Wi-Fi",
  },
  cancelInstallationTitle: { id: "settings.change-wifi.camera.title", defaultMessage: "Exit Change Wi-Fi?" },
  cancelInstallationButtonQuit: { id: "settings.change-wifi.camera.button-quit", defaultMessage: "Exit" },
  cancelInstallationButtonDontQuit: {
    id: "settings.change-wifi.camera.button-dont-quit",
    defaultMessage: "Don't Exit",
  },
});
