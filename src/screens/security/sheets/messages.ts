/*
 * Keeps the texts of the security sheets, the introduction and the help button together, one group
 * for each. Components import their group under the short name "messages", so the same key, such
 * as title, can mean a different text in each file. Two texts need a value filled in before they
 * are shown: the siren's description and the title for a mode that isn't ready.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The numbers in the button keys follow the order on the sheet: set the PIN, be reminded, ignore.
 * The sheet ties an action to each key, so the meanings mustn't be swapped here.
 */
export const pinSheetMessages = defineMessages({
  title: { id: "components.keepward-pin-action-sheet.title", defaultMessage: "Using voice control?" },
  subtitle: {
    id: "components.keepward-pin-action-sheet.subtitle",
    defaultMessage:
      "To disarm your home using Amazon Alexa or Google Assistant, you need to set a Keepward PIN.",
  },
  button1: { id: "components.keepward-pin-action-sheet.button-1", defaultMessage: "Set my PIN now" },
  button2: { id: "components.keepward-pin-action-sheet.button-2", defaultMessage: "Remind me next time" },
  button3: { id: "components.keepward-pin-action-sheet.button-3", defaultMessage: "Ignore" },
});

/**
 * The first button is shown only where the app has a devices screen, so the subtitle has to make
 * sense with "Ignore" alone.
 */
export const noDevicesMessages = defineMessages({
  title: { id: "security-dashboard.no-devices-action-sheet.title", defaultMessage: "No devices found" },
  subtitle: {
    id: "security-dashboard.no-devices-action-sheet.subtitle",
    defaultMessage: "Please check your devices and ensure they are added to Keepward.",
  },
  button1: {
    id: "security-dashboard.no-devices-action-sheet.button-1",
    defaultMessage: "Go to Manage Devices",
  },
  button2: { id: "security-dashboard.no-devices-action-sheet.button-2", defaultMessage: "Ignore" },
});

/**
 * The ids have two prefixes: title and content use "hub-offline.action-sheet", the buttons
 * "hub-offline-action-sheet". A search for one form finds only half of the group.
 */
export const hubOfflineMessages = defineMessages({
  title: { id: "security.hub-offline.action-sheet.title", defaultMessage: "Hub offline" },
  content: {
    id: "security.hub-offline.action-sheet.content",
    defaultMessage: "Some of your Keepward devices will remain offline until we can reconnect to your hub.",
  },
  goToTroubleshooting: {
    id: "security.hub-offline-action-sheet.go-to-troubleshooting",
    defaultMessage: "Go to troubleshooting",
  },
  ignoreButton: { id: "security.hub-offline-action-sheet.ignore", defaultMessage: "Ignore" },
});

/**
 * The description needs a name: "Hall" gives "Your Hall Siren is running off a backup battery."
 */
export const sirenMessages = defineMessages({
  title: { id: "security-dashboard.power-siren-action-sheet.title", defaultMessage: "Power your Siren" },
  description: {
    id: "security-dashboard.power-siren-action-sheet.description",
    defaultMessage:
      "Your {name} Siren is running off a backup battery. The internal light will be disabled to save power. Please ensure it is connected to a mains power source as soon as possible.",
  },
  okButton: { id: "security-dashboard.power-siren-action-sheet.ok-button", defaultMessage: "OK" },
});

/**
 * The text for screen readers names the video service, while the address comes from the config, so
 * the two have to agree.
 */
export const introMessages = defineMessages({
  titleSmall: { id: "keepward-lite-intro.title.small", defaultMessage: "Free upgrade" },
  titleLarge: { id: "keepward-lite-intro.title.large", defaultMessage: "Keepward now available" },
  body: {
    id: "keepward-lite-intro.body",
    defaultMessage:
      "We've given you access to our smart home security system: Keepward at no extra cost. You can now protect your home remotely, view smart security reports and receive intelligent alerts for the whole family using Corvel products you already own.",
  },
  button: { id: "keepward-lite-intro.button", defaultMessage: "Watch video to get started" },
  buttonA11y: {
    id: "keepward-lite-intro.button.a11y-message",
    defaultMessage: "Double tap to open YouTube and learn more about Keepward",
  },
  buttonA11yHint: {
    id: "keepward-lite-intro.button.a11y-hint",
    defaultMessage: "Tapping on this button will open your default browser",
  },
  closeButtonA11y: { id: "keepward-lite-intro.close-button.a11y", defaultMessage: "Close button" },
  closeButtonA11yHint: {
    id: "keepward-lite-intro.close-button.a11y-hint",
    defaultMessage: "Double tap to dismiss the modal",
  },
});

/**
 * Here buttonA11y is passed as the hint. In the introduction the key of that name replaces the
 * button's spoken message instead.
 */
export const helpMessages = defineMessages({
  button: { id: "keepward-lite.help.button", defaultMessage: "What is Keepward?" },
  buttonA11y: {
    id: "keepward-lite.help.button.a11y",
    defaultMessage: "Double tap to open the Keepward Help section",
  },
});

/**
 * The title takes the mode's display name, not its code value. The apostrophe in "isn't" is
 * harmless in ICU syntax, but one right before a brace would turn the placeholder into plain text.
 */
export const invalidModeMessages = defineMessages({
  title: { id: "security-dashboard.invalid-mode.title", defaultMessage: "{mode} isn't ready" },
  notSet: {
    id: "security-dashboard.invalid-mode.not-set",
    defaultMessage: "The mode hasn't been changed.",
  },
  settings: { id: "security-dashboard.invalid-mode.settings", defaultMessage: "Go to the mode's settings" },
});
