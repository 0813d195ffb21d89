/*
 * Declares the texts of the charger set-up in the order of its pages: intro, terms, ID, PIN and
 * failure. Many buttons have a visible text, a label and a hint for screen readers, which the
 * pages pass on separately. The label is given as a list that starts with the visible text, so it
 * adds to that text and doesn't have to repeat it. The texts of the "next" button and of the last
 * page come from other modules.
 */
import { defineMessages } from "@/texts/messages";

/**
 * Some texts depend on each other or on code. tscsSubBody breaks off after "Corvel" because each
 * bullet completes it, as in "Corvel reads when your car charges", so the bullets start with a
 * verb in lower case. tscsBody is drawn by TextWithLink, and its ** marks set off the words of the
 * link. wrongId names a length of 5 to 20, while the check itself is done by readChargerId, so the
 * two have to change together. enterPinTitle says "its" and relies on the ID page having come
 * before. Of the failure texts, the sync pair also serves as the general one.
 */
export const messages = defineMessages({
  introTitle: { id: "install-ev-charger.intro.title", defaultMessage: "Charge at home" },
  introSubtitle: { id: "install-ev-charger.intro.subtitle", defaultMessage: "Add your car charger" },
  introContent: {
    id: "install-ev-charger.intro.content",
    defaultMessage:
      "Charge when electricity is cheap, and see what each charge costs. You need the ID and the PIN of your charger.",
  },
  getStarted: { id: "install-ev-charger.intro.get-started", defaultMessage: "Get started" },
  getStartedA11yLabel: {
    id: "install-ev-charger.intro.get-started.label",
    defaultMessage: "Add your car charger",
  },
  getStartedA11yHint: {
    id: "install-ev-charger.intro.get-started.hint",
    defaultMessage: "Double tap to see the terms",
  },
  learnMore: { id: "install-ev-charger.intro.learn-more", defaultMessage: "Learn more" },

  tscsTitle: { id: "install-ev-charger.terms.title", defaultMessage: "Before you start" },
  tscsBody: {
    id: "install-ev-charger.terms.body",
    defaultMessage: "Please read our **terms and conditions**. They also hold for your charger.",
  },
  tscsSubTitle: { id: "install-ev-charger.terms.subtitle", defaultMessage: "What we do with your data" },
  tscsSubBody: {
    id: "install-ev-charger.terms.sub-body",
    defaultMessage: "Once your charger is in the app, Corvel",
  },
  tscsBullet1: {
    id: "install-ev-charger.terms.first",
    defaultMessage: "reads when your car charges, and how much",
  },
  tscsBullet2: {
    id: "install-ev-charger.terms.second",
    defaultMessage: "tells your charger when to charge, as you have chosen",
  },
  tscsBullet3: {
    id: "install-ev-charger.terms.third",
    defaultMessage: "shows your charges to everybody in your home",
  },
  tscsAccept: { id: "install-ev-charger.terms.accept", defaultMessage: "Accept and continue" },

  enterIdTitle: { id: "install-ev-charger.id.title", defaultMessage: "What is the ID of your charger?" },
  enterIdSubtitle: {
    id: "install-ev-charger.id.subtitle",
    defaultMessage: "You find it on the charger, and in the letter that came with it.",
  },
  chargerId: { id: "install-ev-charger.id.field", defaultMessage: "Charger ID" },
  wrongId: {
    id: "install-ev-charger.id.wrong",
    defaultMessage: "An ID has 5 to 20 letters, digits or hyphens, such as EH123456.",
  },
  nextHint: { id: "install-ev-charger.id.next-hint", defaultMessage: "Double tap to enter the PIN" },

  enterPinTitle: { id: "install-ev-charger.pin.title", defaultMessage: "What is its PIN?" },
  enterPinSubtitle: {
    id: "install-ev-charger.pin.subtitle",
    defaultMessage: "You find the PIN in the letter that came with your charger.",
  },
  pin: { id: "install-ev-charger.pin.field", defaultMessage: "PIN" },
  nextA11yLabel: { id: "install-ev-charger.pin.next-label", defaultMessage: "Add the charger" },
  registerA11yHint: {
    id: "install-ev-charger.pin.next-hint",
    defaultMessage: "Double tap to add the charger to your home",
  },

  setupFailureSyncErrorTitle: {
    id: "install-ev-charger.failure.sync.title",
    defaultMessage: "We couldn't add your charger",
  },
  setupFailureSyncErrorSubtitle: {
    id: "install-ev-charger.failure.sync.subtitle",
    defaultMessage:
      "Check that your charger has power and that your phone is online. If both are fine, the trouble is ours: please try again in a few minutes.",
  },
  setupFailureWrongInputTitle: {
    id: "install-ev-charger.failure.input.title",
    defaultMessage: "The ID or the PIN is wrong",
  },
  setupFailureWrongInputSubtitle: {
    id: "install-ev-charger.failure.input.subtitle",
    defaultMessage: "Please compare both with the letter that came with your charger, and try again.",
  },
  tryAgain: { id: "install-ev-charger.failure.try-again", defaultMessage: "Try again" },
  tryAgainA11yLabel: {
    id: "install-ev-charger.failure.try-again.label",
    defaultMessage: "Enter the ID and the PIN again",
  },
  tryAgainA11yHint: {
    id: "install-ev-charger.failure.try-again.hint",
    defaultMessage: "Double tap to go back to the ID",
  },
});
