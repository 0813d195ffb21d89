import { showStartFailure, translateSplash } from "@/phone/splash";
import { defineMessages } from "@/texts/messages";
import { getTranslation } from "@/texts/translations";

const messages = defineMessages({
  starting: { id: "start-failure.starting", defaultMessage: "Corvel is starting" },
  failed: { id: "start-failure.text", defaultMessage: "Corvel couldn't start." },
  tryAgain: { id: "start-failure.try-again", defaultMessage: "Try again" },
});

/** Offers another start. The texts are English when those in the phone's language are what has failed to load. */
export const tellStartFailure = () =>
  showStartFailure(getTranslation(messages.failed.id), getTranslation(messages.tryAgain.id));

/** The same offer, while nobody knows yet whether the start has failed. */
export const translateStart = () =>
  translateSplash(getTranslation(messages.starting.id), getTranslation(messages.tryAgain.id));
