import { defineMessages } from "@/texts/messages";

export const dripCheckMessages = defineMessages({
  offline: {
    id: "leak-sensor.low-flow-feature.offline",
    defaultMessage:
      "Your leak sensor can now tell you of steady drips, too. It will start once it's back online.",
  },
});
