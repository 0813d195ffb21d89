import { defineMessages } from "@/texts/messages";

export const permissionMessages = defineMessages({
  prompt: {
    id: "install-leak-sensor.permissions-prompt",
    defaultMessage:
      "To find the right Wi-Fi network for your Leak Sensor, the app needs the Location permission. That's how Android phones work: we don't look at where you are.",
  },
  ok: { id: "install-leak-sensor.permissions-prompt.ok", defaultMessage: "OK" },
});
