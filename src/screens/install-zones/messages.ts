import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  startTitle: { id: "install-zones.start.title", defaultMessage: "Add a heating zone" },
  startText1: {
    id: "install-zones.start.text-1",
    defaultMessage: "A zone is a part of your home that heats by itself. It has a thermostat and a receiver.",
  },
  startText2: {
    id: "install-zones.start.text-2",
    defaultMessage: "The receiver has to be wired to your boiler or its valves by a professional.",
  },
  startButton: { id: "install-zones.start.button", defaultMessage: "Get started" },
  overviewTitle: { id: "install-zones.overview.title", defaultMessage: "Get your thermostat ready" },
  overviewText1: {
    id: "install-zones.overview.text-1",
    defaultMessage: "Check that the receiver has power, and put the batteries into the thermostat.",
  },
  overviewText2: {
    id: "install-zones.overview.text-2",
    defaultMessage: "Stay near your hub. We'll search for both of them, which can take some minutes.",
  },
  overviewButton: { id: "install-zones.overview.button", defaultMessage: "Start search" },
  networkErrorLimitTitle: {
    id: "install-zones.error-limit.title",
    defaultMessage: "We can't reach your home",
  },
  networkErrorLimitLabel1: {
    id: "install-zones.error-limit.label-1",
    defaultMessage: "Check your connection",
  },
  networkErrorLimitText1: {
    id: "install-zones.error-limit.text-1",
    defaultMessage: "Your phone and your hub both need the internet while we search.",
  },
  addAnother: { id: "install-zones.complete.add-another", defaultMessage: "Add another device" },
  receiverLimitTitle: {
    id: "install-zones.receiver-limit.title",
    defaultMessage: "Your receiver can't be added",
  },
  receiverLimitText1: {
    id: "install-zones.receiver-limit.text-1",
    defaultMessage: "Your heating can take no more receivers, or the new one has not started.",
  },
  receiverLimitText2: {
    id: "install-zones.receiver-limit.text-2",
    defaultMessage: "Find out how zones work together, or ask us.",
  },
  learnMore: { id: "install-zones.receiver-limit.learn-more", defaultMessage: "Learn more" },
  contact: { id: "install-zones.receiver-limit.contact", defaultMessage: "Contact us" },
  buttonA11yHint: { id: "install-zones.receiver-limit.button-hint", defaultMessage: "Double tap to open" },
  cancelA11yMessage: { id: "install-zones.receiver-limit.cancel", defaultMessage: "Cancel" },
  cancelA11yHint: {
    id: "install-zones.receiver-limit.cancel-hint",
    defaultMessage: "Double tap to leave the set-up",
  },
  renameTitle: { id: "install-zones.rename.title", defaultMessage: "Name your new zone" },
  renameText: {
    id: "install-zones.rename.text",
    defaultMessage: "The name shows on the thermostat, and on your dashboard once you have several zones.",
  },
  renameLabel: { id: "install-zones.rename.label", defaultMessage: "Zone name" },
  renameButton: { id: "install-zones.rename.button", defaultMessage: "Save" },
});

export const contactMessages = defineMessages({
  wrongProductTitle: { id: "install-zone-wrong-product.title", defaultMessage: "Wrong device found" },
  wrongProductNotSupported: {
    id: "install-zone-wrong-product.not-supported",
    defaultMessage: "The device that has been installed is not supported by Corvel Multizone.",
  },
  firmwareUpdateTitle: { id: "install-zone-firmware-update.title", defaultMessage: "Here to help" },
  firmwareUpdateNotSupported: {
    id: "install-zone-firmware-update.not-supported",
    defaultMessage: "Call us so we can upgrade your firmware so you can install your new thermostat.",
  },
  openingHours: {
    id: "install-zone-firmware-update.opening-hours",
    defaultMessage: "Our opening hours are {supportHours}.",
  },
  callNow: { id: "install-zone-contact.call-now", defaultMessage: "Call now" },
});
