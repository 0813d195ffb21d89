import { defineMessages } from "@/texts/messages";

/** Stand on the buttons of several pages. */
export const stepMessages = defineMessages({
  buttonDone: { id: "install-leak-sensor.button-done", defaultMessage: "Done" },
  buttonNext: { id: "install-leak-sensor.button-next", defaultMessage: "Next" },
});
