import { defineMessages } from "@/texts/messages";

/** Of the pages with which the set-up of a charger ends. */
export const endMessages = defineMessages({
  pairingCompleteTitle: {
    id: "install-ev-charger.pairing-complete.title",
    defaultMessage: "Your charger is connected",
  },
  pairingCompleteBody: {
    id: "install-ev-charger.pairing-complete.body",
    defaultMessage: "Next, tell us your electricity tariff, so that your car can charge when it's cheap.",
  },
  notThereYet: {
    id: "install-ev-charger.pairing-complete.not-there-yet",
    defaultMessage:
      "Your charger isn't in the app yet. That can take a few minutes. You can tell us your electricity tariff meanwhile.",
  },
  setupCompleteTitle: {
    id: "install-ev-charger.setup-complete.title",
    defaultMessage: "Your charger is ready",
  },
  setupCompleteBody: {
    id: "install-ev-charger.setup-complete.body",
    defaultMessage: "Plug your car in to charge it for the first time.",
  },
  finish: { id: "install-ev-charger.finish", defaultMessage: "Finish" },
  doneA11yLabel: { id: "install-ev-charger.done.label", defaultMessage: "The charger is set up" },
  doneA11yHint: { id: "install-ev-charger.done.hint", defaultMessage: "Double tap to go on" },
});
