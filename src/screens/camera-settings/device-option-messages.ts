import { defineMessages } from "@/texts/messages";

/** The lights, sounds and the time of a camera. */
export const messages = defineMessages({
  cameraRingLightTitle: {
    id: "camera.settings.device-options.ring-light.cell.title",
    defaultMessage: "Ring light",
  },
  cameraRingLightDescription: {
    id: "camera.settings.device-options.ring-light.cell.description",
    defaultMessage: "Shows you when there's a status change.",
  },
  cameraDotLightTitle: {
    id: "camera.settings.device-options.dot-light.cell.title",
    defaultMessage: "Dot light",
  },
  cameraDotLightDescription: {
    id: "camera.settings.device-options.dot-light.cell.description",
    defaultMessage: "Lets you know the current status.",
  },
  cameraStatusChimesTitle: {
    id: "camera.settings.device-options.status-chimes.cell.title",
    defaultMessage: "Status chimes",
  },
  cameraStatusChimesDescription: {
    id: "camera.settings.device-options.status-chimes.cell.description",
    defaultMessage:
      "Play status chimes and sounds through your camera. Turning this off will mean you can no longer play a sound or use this camera as a siren device in Keepward.",
  },
  cameraTimezoneTitle: {
    id: "camera.settings.device-options.timezone.cell.title",
    defaultMessage: "Time zone",
  },
  disableAllSoundsDescription: {
    id: "camera.settings.device-options.disable-all-sounds-description",
    defaultMessage:
      "This will disable all status chimes, sounds and disable this camera as a siren in Keepward.",
  },
  disableAllSoundsTitle: {
    id: "camera.settings.device-options.disable-all-sounds-title",
    defaultMessage: "Disable all camera sounds?",
  },
  disableAllSoundsButton: {
    id: "camera.settings.device-options.disable-all-sounds-button",
    defaultMessage: "Disable all sounds",
  },
});
