import type { SearchFailure } from "@/state/install-devices/actions";
import { generic } from "@/texts/feedback";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";

const messages = defineMessages({
  hubTitle: { id: "install-devices.failure.hub-title", defaultMessage: "Your hub isn't searching" },
  hubText: {
    id: "install-devices.failure.hub-text",
    defaultMessage: "Check that it's switched on and online, then try again.",
  },
  homeTitle: { id: "install-devices.failure.home-title", defaultMessage: "We can't reach your home" },
  homeText: {
    id: "install-devices.failure.home-text",
    defaultMessage: "Your phone and your hub both need the internet while we search.",
  },
  serviceTitle: {
    id: "install-devices.failure.service-title",
    defaultMessage: "Our service isn't available right now",
  },
  serviceText: {
    id: "install-devices.failure.service-text",
    defaultMessage: "Nothing is wrong with your home. Please try again in a few minutes.",
  },
  tryAgain: { id: "install-devices.failure.try-again", defaultMessage: "Try again" },
});

/** What the user is told of a search through the hub that has ended early. */
export const searchFailures: Record<SearchFailure, { title: MessageDescriptor; text: MessageDescriptor }> = {
  NOT_ALLOWED: { title: messages.hubTitle, text: generic.NOT_ALLOWED },
  HUB: { title: messages.hubTitle, text: messages.hubText },
  HOME: { title: messages.homeTitle, text: messages.homeText },
  SERVICE: { title: messages.serviceTitle, text: messages.serviceText },
};
export const { tryAgain } = messages;
