import { defineMessages } from "@/texts/messages";

export const cameraCommandMessages = defineMessages({
  rebooting: {
    id: "camera.commands.rebooting",
    defaultMessage: "Your camera is rebooting. It'll be back in a few minutes.",
  },
  rebootFailed: {
    id: "camera.commands.reboot-failed",
    defaultMessage: "We couldn't reboot your camera. Please try again.",
  },
  resetting: {
    id: "camera.commands.resetting",
    defaultMessage: "Your camera is being reset. It'll be back in a few minutes.",
  },
  resetFailed: {
    id: "camera.commands.reset-failed",
    defaultMessage: "We couldn't reset your camera. Please try again.",
  },
});
