import { defineMessages } from "@/texts/messages";

/** For a home that has an older hub. */
export const messages = defineMessages({
  buttonContactUs: { id: "upgrade-to-quenta.contact-us", defaultMessage: "Contact us" },
  buttonFinish: { id: "upgrade-to-quenta.finish", defaultMessage: "Finish" },
  buttonStart: { id: "upgrade-to-quenta.start", defaultMessage: "Start" },
  contentTransferCompleteOne: {
    id: "upgrade-to-quenta.content-transfer-complete-one",
    defaultMessage:
      "Your Hub Orbit has been successfully set up. It may take up to 5 minutes for your Corvel devices to come back online.",
  },
  contentTransferCompleteTwo: {
    id: "upgrade-to-quenta.content-transfer-complete-two",
    defaultMessage: "You can now disconnect your old hub from the internet and power supply.",
  },
  contentTransferringOne: {
    id: "upgrade-to-quenta.content-transferring-one",
    defaultMessage:
      "We are transferring your Corvel devices to your Hub Orbit. This may take up to 20 minutes.",
  },
  contentTransferringTwo: {
    id: "upgrade-to-quenta.content-transferring-two",
    defaultMessage: "We'll let you know when we're done.",
  },
  contentTransferringFailedOne: {
    id: "upgrade-to-quenta.content-transferring-failed-one",
    defaultMessage: "Please contact our customer support. We're open {supportHours}.",
  },
  hubReplacement: { id: "upgrade-to-quenta.hub-replacement", defaultMessage: "Hub replacement" },
  hubReplacementComplete: {
    id: "upgrade-to-quenta.hub-replacement-complete",
    defaultMessage: "Hub replacement complete",
  },
  titleTransferringFailed: {
    id: "upgrade-to-quenta.title-transferring-failed",
    defaultMessage: "Hub upgrade failed",
  },
  warningText: {
    id: "upgrade-to-quenta.warning-text",
    defaultMessage:
      "During your hub replacement make sure you leave both hubs powered on and connected to the internet",
  },
  warningTransferringText: {
    id: "upgrade-to-quenta.warning-transferring-text",
    defaultMessage:
      "You can leave the app while we get everything ready, but please leave both hubs powered on and connected to the internet.",
  },
  upgradingTo: {
    id: "upgrade-to-quenta.upgrading-to",
    defaultMessage: "You're upgrading to our most advanced hub yet.",
  },
  notStarted: {
    id: "upgrade-to-quenta.not-started",
    defaultMessage: "The replacement hasn't started yet, and nothing in your home has changed.",
  },
});
