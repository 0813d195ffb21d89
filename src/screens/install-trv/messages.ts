/*
 * Defines the English texts for several pages of the valve installation, one group for each page.
 * Components refer to a text by its property name, while the id ties it to the translations, such
 * as the Italian table that uses the same ids as keys. A property can be renamed together with its
 * uses, but a changed id also has to change in each translation, or the text there is no longer
 * found. The property name and the end of the id don't always match.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The introduction has two separate paragraphs, description and description2, each with its own
 * id, so a translation has to supply both.
 */
export const introMessages = defineMessages({
  title: { id: "install-trv.intro.title", defaultMessage: "Radiator Valve" },
  description: { id: "install-trv.intro.description", defaultMessage: "Room by room temperature control." },
  description2: {
    id: "install-trv.intro.description2",
    defaultMessage: "You never have to heat an empty room again with our smart radiator valve.",
  },
  next: { id: "install-trv.intro.next", defaultMessage: "Get started" },
  secondaryButton: { id: "install-trv.intro.secondary-button", defaultMessage: "Learn more" },
});

/**
 * The three steps are flat pairs of title and description. The property step1Title stands for the
 * id ending in step1.title, so a further step needs two properties here and two entries in each
 * translation.
 */
export const wizardMessages = defineMessages({
  title: { id: "install-trv.wizard.title", defaultMessage: "Let's get started" },
  description: {
    id: "install-trv.wizard.description",
    defaultMessage: "Here are the steps you'll take to install your Radiator Valve.",
  },
  warning: { id: "install-trv.wizard.warning", defaultMessage: "Installation time: 5-10 min" },
  step1Title: { id: "install-trv.wizard.step1.title", defaultMessage: "Fit onto your radiator" },
  step1Description: {
    id: "install-trv.wizard.step1.description",
    defaultMessage: "Step by step guide to remove and fit a new valve to your radiator",
  },
  step2Title: { id: "install-trv.wizard.step2.title", defaultMessage: "Connect to Corvel" },
  step2Description: {
    id: "install-trv.wizard.step2.description",
    defaultMessage: "Connects your valve to your Corvel account & configure preferences",
  },
  step3Title: { id: "install-trv.wizard.step3.title", defaultMessage: "Calibrate Radiator Valves" },
  step3Description: {
    id: "install-trv.wizard.step3.description",
    defaultMessage: "Optimise valve heating performance",
  },
  next: { id: "install-trv.wizard.next", defaultMessage: "Let's begin" },
});

/**
 * The properties are named after their subject but the ids after their position: batteries is
 * list-item-1, screen 2, signal 3 and hub 4. Moving a step on the page therefore doesn't renumber
 * its ids. Only the screen and signal steps have a button label. The hub text quotes the “Try
 * again” button of the pairing page, so the two wordings should change together; the Italian pair
 * both say “Riprova”.
 */
export const hubPairingHelpMessages = defineMessages({
  title: { id: "install-trv.hub-pairing-help.title", defaultMessage: "Radiator Valve troubleshooting" },
  description: {
    id: "install-trv.hub-pairing-help.description",
    defaultMessage: "Please try the following steps in order:",
  },
  batteriesTitle: {
    id: "install-trv.hub-pairing-help.list-item-1-title",
    defaultMessage: "Check batteries",
  },
  batteriesText: {
    id: "install-trv.hub-pairing-help.list-item-1-subtitle",
    defaultMessage:
      "Make sure that the AA batteries that came with your Radiator Valve work, and that they are inserted the right way.",
  },
  screenTitle: { id: "install-trv.hub-pairing-help.list-item-2-title", defaultMessage: "Check the screen" },
  screenText: {
    id: "install-trv.hub-pairing-help.list-item-2-subtitle",
    defaultMessage:
      "Tap the button below the valve's screen. If it doesn't show an “M”, you need to reset your Radiator Valve.",
  },
  screenButton: {
    id: "install-trv.hub-pairing-help.list-item-2-button-label",
    defaultMessage: "Reset Radiator Valve",
  },
  signalTitle: {
    id: "install-trv.hub-pairing-help.list-item-3-title",
    defaultMessage: "Check signal strength",
  },
  signalText: {
    id: "install-trv.hub-pairing-help.list-item-3-subtitle",
    defaultMessage: "Check the link between your Hub and Radiator Valve.",
  },
  signalButton: {
    id: "install-trv.hub-pairing-help.list-item-3-button-label",
    defaultMessage: "Check signal strength",
  },
  hubTitle: { id: "install-trv.hub-pairing-help.list-item-4-title", defaultMessage: "Restart hub" },
  hubText: {
    id: "install-trv.hub-pairing-help.list-item-4-subtitle",
    defaultMessage:
      "Switch your Hub off and on again and wait 5 minutes. Then go back to the pairing screen and press “Try again”.",
  },
  liveChat: { id: "install-trv.hub-pairing-help.secondary-button", defaultMessage: "Live Chat" },
});

/**
 * The description tells the user which characters a name may have. It is only text and checks
 * nothing, so it has to be kept in step with the rule that is applied to the input.
 */
export const setValveNameMessages = defineMessages({
  title: { id: "install-trv.set-valve-name.title", defaultMessage: "Name your Radiator Valve" },
  description: {
    id: "install-trv.set-valve-name.description",
    defaultMessage: "The name can have letters without accents, numbers, spaces and “/”.",
  },
  label: { id: "install-trv.set-valve-name.label", defaultMessage: "Radiator Valve name" },
  next: { id: "install-trv.set-valve-name.next", defaultMessage: "Next" },
});
