/*
 * Holds the texts for fitting, mounting mode, reset and pairing as groups of message descriptors,
 * each with an id and an English default. A screen imports its group, often under the name
 * messages, and hands single descriptors to the page components. The screens reach a text by its
 * key, while the id is a separate string that often differs from the key. Renaming a key therefore
 * touches only the code that uses it, whereas a changed id makes it another message.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The two button texts stand for two ways on: next leads to the guide, and secondaryButton is for
 * someone whose valve is already on the radiator and who can go straight to pairing.
 */
export const fittingMessages = defineMessages({
  title: { id: "install-trv.fitting.title", defaultMessage: "Let's fit your Radiator Valve" },
  description: {
    id: "install-trv.fitting.description",
    defaultMessage:
      "Remove the old valve and fit your Corvel Radiator Valve to the radiator before you pair it with your Corvel Hub. We recommend that you set up one valve at a time.",
  },
  next: { id: "install-trv.fitting.next", defaultMessage: "See fitting guide" },
  secondaryButton: { id: "install-trv.fitting.secondary-button", defaultMessage: "Skip, ready to pair" },
});

/**
 * The instruction is split into two descriptors, so that a page can set them as separate
 * paragraphs. The “M” in description2 is the sign that later texts build on:
 * mountingModeHelpMessages deals with a display that doesn't show it, and ERROR_Description in
 * pairingMessages asks for it again. If the sign is ever worded differently, those texts have to
 * change too.
 */
export const enterMountingModeMessages = defineMessages({
  title: { id: "install-trv.enter-mounting-mode.title", defaultMessage: "Before we start pairing..." },
  description: {
    id: "install-trv.enter-mounting-mode.description",
    defaultMessage:
      "Your Radiator Valve must be in mounting mode before it can be paired with your Hub. Pair one valve at a time.",
  },
  description2: {
    id: "install-trv.enter-mounting-mode.description2",
    defaultMessage: "Tap the button below the valve's screen. The screen should then flash “M”.",
  },
  next: { id: "install-trv.enter-mounting-mode.next", defaultMessage: "Start pairing" },
  secondaryButton: { id: "install-trv.enter-mounting-mode.secondary-button", defaultMessage: "Help" },
});

/**
 * Keys name the topic while ids count the place: batteriesTitle has list-item-1-title and
 * screenTitle has list-item-2-title. The order on the page comes from the steps array beside
 * MountingModeHelp, not from these numbers, so moving a step there needs no new id. In the same
 * way liveChat has an id that ends in secondary-button, although the page passes it on as liveChat
 * and uses next for its secondary button.
 */
export const mountingModeHelpMessages = defineMessages({
  title: { id: "install-trv.mounting-mode-help.title", defaultMessage: "Mounting mode help" },
  description: {
    id: "install-trv.mounting-mode-help.description",
    defaultMessage: "If the display doesn't show “M”, follow these steps to reactivate mounting mode:",
  },
  batteriesTitle: {
    id: "install-trv.mounting-mode-help.list-item-1-title",
    defaultMessage: "Check batteries",
  },
  batteriesText: {
    id: "install-trv.mounting-mode-help.list-item-1-subtitle",
    defaultMessage:
      "Make sure that the AA batteries that came with your Radiator Valve work, and that they are inserted the right way.",
  },
  screenTitle: { id: "install-trv.mounting-mode-help.list-item-2-title", defaultMessage: "Check the screen" },
  screenText: {
    id: "install-trv.mounting-mode-help.list-item-2-subtitle",
    defaultMessage:
      "Tap the button below the screen. If no “M” shows, or if a temperature shows, you need to reset your Radiator Valve.",
  },
  next: { id: "install-trv.mounting-mode-help.next", defaultMessage: "Reset your Radiator Valve." },
  liveChat: { id: "install-trv.mounting-mode-help.secondary-button", defaultMessage: "Live Chat" },
});

/**
 * The three steps only work in this order: the batteries come out, the button is held while they
 * go back in, and it is let go once the whole display lights up. ResetSteps sets that order and
 * gives each step its drawing. The text of help stands below the steps and leads over to the live
 * chat button.
 */
export const resetHelpMessages = defineMessages({
  title: { id: "install-trv.reset-radiator-valve-help.title", defaultMessage: "Reset Radiator Valve" },
  description: {
    id: "install-trv.reset-radiator-valve-help.description",
    defaultMessage: "If the display shows a temperature, reset your Radiator Valve with these steps:",
  },
  batteriesTitle: {
    id: "install-trv.reset-radiator-valve-help.list-item-1-title",
    defaultMessage: "Remove the batteries",
  },
  batteriesText: {
    id: "install-trv.reset-radiator-valve-help.list-item-1-subtitle",
    defaultMessage:
      "Press the tab at the back of the valve, slide the casing off and take the batteries out for a moment.",
  },
  resetTitle: { id: "install-trv.reset-radiator-valve-help.list-item-2-title", defaultMessage: "Reset" },
  resetText: {
    id: "install-trv.reset-radiator-valve-help.list-item-2-subtitle",
    defaultMessage:
      "Hold the button below the screen down while you put the batteries back, and keep holding it for 5 seconds.",
  },
  restartTitle: { id: "install-trv.reset-radiator-valve-help.list-item-3-title", defaultMessage: "Restart" },
  restartText: {
    id: "install-trv.reset-radiator-valve-help.list-item-3-subtitle",
    defaultMessage:
      "The display flashes, and then all of it lights up. Let go of the button. Your Radiator Valve goes back to its factory settings and restarts in installation mode, showing “M”.",
  },
  help: { id: "install-trv.reset-radiator-valve-help.help", defaultMessage: "Still having trouble? " },
  liveChat: { id: "install-trv.reset-radiator-valve-help.secondary-button", defaultMessage: "Live Chat" },
});

/** The first ones go by how the pairing stands. */
export const pairingMessages = defineMessages({
  LOADING_Title: {
    id: "install-trv.pairing-with-hub.loading-title",
    defaultMessage: "Pairing Radiator Valve with Hub",
  },
  SUCCESS_Title: { id: "install-trv.pairing-with-hub.success-title", defaultMessage: "Successfully paired" },
  ERROR_Title: { id: "install-trv.pairing-with-hub.error-title", defaultMessage: "Pairing didn’t work" },
  LOADING_Description: {
    id: "install-trv.pairing-with-hub.loading-description",
    defaultMessage: "This may take a few moments...",
  },
  ERROR_Description: {
    id: "install-trv.pairing-with-hub.error-description",
    defaultMessage: "Make sure your Valve screen displays an “M”",
  },
  next: { id: "install-trv.pairing-with-hub.next", defaultMessage: "Next" },
  tryAgain: { id: "install-trv.pairing-with-hub.try-again", defaultMessage: "Try again" },
  secondaryButton: { id: "install-trv.pairing-with-hub.secondary-button", defaultMessage: "Help" },
  modalTitle: {
    id: "install-trv.pairing-with-hub.modal-title",
    defaultMessage: "Are you sure you want to exit installation?",
  },
  modalPrimaryButtonTitle: {
    id: "install-trv.pairing-with-hub.modal-primary-button-title",
    defaultMessage: "Exit installation",
  },
  modalSecondaryButtonTitle: {
    id: "install-trv.pairing-with-hub.modal-secondary-button-title",
    defaultMessage: "Cancel",
  },
});
