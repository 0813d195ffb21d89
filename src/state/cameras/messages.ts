/*
 * Defines the texts that tell the user how a camera command went and why monitoring is closed to
 * them, each as an id with an English default.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The ids are the keys of the translations as in it-it.ts, so an id must change there as well.
 */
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
  soundPlayingErrorTitle: { id: "camera.sound.error.title", defaultMessage: "Something went wrong" },
  soundPlayingErrorBody: {
    id: "camera.sound.error.body",
    defaultMessage: "Your camera didn't do as asked. Please try again.",
  },
});

/**
 * The camera's closed reason falls back to this one only when no general reason applies first.
 */
export const monitoringMessages = defineMessages({
  notForFamily: {
    id: "camera.monitoring.not-for-family",
    defaultMessage: "Only the owner of this home and their partners can turn monitoring on and off.",
  },
});
