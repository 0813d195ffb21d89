/*
 * Gives the title and the advice for a Bluetooth link that is lost during the set-up, each as an
 * id with an English default.
 */
import { defineMessages } from "@/texts/messages";

export const connectionLostMessages = defineMessages({
  title: {
    id: "install-camera.bluetooth-connection-lost.title",
    defaultMessage: "Bluetooth connection lost",
  },
  content1: {
    id: "install-camera.bluetooth-connection-lost.content1",
    defaultMessage:
      "Is your phone near your camera and is the blue light on your camera flashing? If not, press and hold the power button for 10 seconds.",
  },
});
