import { defineMessages } from "@/texts/messages";

export const changeWifiMessages = defineMessages({
  title: {
    id: "install-leak-sensor.change-wifi.title",
    defaultMessage: "Reconnect your Corvel Leak Sensor",
  },
  description: {
    id: "install-leak-sensor.change-wifi.description",
    defaultMessage:
      "Press and hold the button on the Leak Sensor for 10 seconds and make sure that the light flashes amber twice, then tap the start button.",
  },
  getStarted: { id: "install-leak-sensor.change-wifi.get-started", defaultMessage: "Get started" },
  noLight: { id: "install-leak-sensor.change-wifi.no-light", defaultMessage: "No light" },
  connected: {
    id: "install-leak-sensor.change-wifi.connected",
    defaultMessage: "Leak Sensor connected",
  },
  success: {
    id: "install-leak-sensor.change-wifi.success",
    defaultMessage: "Your Wi-Fi has successfully been updated.",
  },
  done: { id: "install-leak-sensor.change-wifi.done", defaultMessage: "Done" },
});

export const changeWifiHelpMessages = defineMessages({
  title: {
    id: "install-leak-sensor.change-wifi.troubleshooting.title",
    defaultMessage: "Can’t see a light?",
  },
  content: {
    id: "install-leak-sensor.change-wifi.troubleshooting.content",
    defaultMessage:
      "Check the batteries: lever the front and the back of the sensor apart at the gap in its base.\n\nMake sure that the metal connectors touch both ends of the batteries. Bend them in if there is a gap.\n\nPush the two halves together again and watch for the light. If there is still none, contact our support team.",
  },
  fixed: { id: "install-leak-sensor.change-wifi.troubleshooting.fixed", defaultMessage: "It’s fixed" },
  liveChat: {
    id: "install-leak-sensor.change-wifi.troubleshooting.live-chat",
    defaultMessage: "Start live chat",
  },
});
