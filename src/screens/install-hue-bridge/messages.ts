import { defineMessages } from "@/texts/messages";

export const introMessages = defineMessages({
  title: { id: "install-hue-bridge.intro-title", defaultMessage: "Philips Hue" },
  contentOne: {
    id: "install-hue-bridge.intro-content-one",
    defaultMessage: "Philips Hue lights can now be controlled in the Corvel app.",
  },
  contentTwo: {
    id: "install-hue-bridge.intro-content-two",
    defaultMessage:
      "You can use them with Actions, Groupings with Corvel lights and other smart Corvel features.",
  },
  start: { id: "install-hue-bridge.start", defaultMessage: "Start" },
  unlink: { id: "install-hue-bridge.unlink", defaultMessage: "Unlink" },
  cancel: { id: "install-hue-bridge.cancel", defaultMessage: "Cancel" },
  removeTitle: { id: "install-hue-bridge.remove-device-title", defaultMessage: "Remove Philips Hue Bridge" },
  removeText: {
    id: "install-hue-bridge.remove-device-text",
    defaultMessage:
      "Are you sure you want to remove your Philips Hue Bridge and lights? You can always add them again later from Install Devices. If you want to remove a single Philips Hue light you can do this in the Philips Hue app.",
  },
});

/** What each status of a bridge means to the user. */
export const statusMessages = defineMessages({
  SEARCHING: { id: "install-hue-bridge.looking", defaultMessage: "Looking for Philips Hue Bridge" },
  RETRY: { id: "install-hue-bridge.pairing", defaultMessage: "Pairing with Philips Hue Bridge" },
  AUTHENTICATION_REQUIRED: { id: "install-hue-bridge.authenticate", defaultMessage: "Push the Button" },
  NOT_AUTHENTICATED: { id: "install-hue-bridge.found", defaultMessage: "Philips Hue Bridge found" },
  NOT_AUTHENTICATED_AGAIN: {
    id: "install-hue-bridge.did-you-push-button",
    defaultMessage: "Did you push the button?",
  },
  NOT_FOUND: { id: "install-hue-bridge.not-found-title", defaultMessage: "Philips Hue Bridge not found" },
  AUTHENTICATED: { id: "install-hue-bridge.authenticated", defaultMessage: "You are all set!" },
});

export const messages = defineMessages({
  subtitle: { id: "install-hue-bridge.subtitle", defaultMessage: "Installing Philips Hue Bridge" },
  connectTitle: { id: "install-hue-bridge.connect-title", defaultMessage: "Connect your Philips Hue Bridge" },
  connectText: {
    id: "install-hue-bridge.connect-text",
    defaultMessage:
      "Plug your Philips Hue Bridge in, and connect it to the same router as your Corvel Hub. Then start the search.",
  },
  startSearch: { id: "install-hue-bridge.start-search", defaultMessage: "Start search" },
  selectToContinue: { id: "install-hue-bridge.select-to-continue", defaultMessage: "Select to continue" },
  pushButton: {
    id: "install-hue-bridge.push-button",
    defaultMessage: "Push the button on your Philips Hue Bridge to pair it with your Corvel app.",
  },
  notPaired: { id: "install-hue-bridge.not-paired", defaultMessage: "Philips Hue Bridge not paired" },
  notPairedDescription: {
    id: "install-hue-bridge.not-paired-description",
    defaultMessage: "You need to push the button on your Philips Hue Bridge to pair it with your Corvel app.",
  },
  notFoundText: {
    id: "install-hue-bridge.not-found-text",
    defaultMessage:
      "Check that your Philips Hue Bridge has power, and that it is connected to the same router as your Corvel Hub.",
  },
  tryAgain: { id: "install-hue-bridge.try-again", defaultMessage: "Try again" },
  paired: { id: "install-hue-bridge.paired", defaultMessage: "Philips Hue Bridge paired" },
  doneOne: {
    id: "install-hue-bridge.done-1",
    defaultMessage: "You can now use your Corvel app to control your Philips Hue lights.",
  },
  doneTwo: {
    id: "install-hue-bridge.done-2",
    defaultMessage: "Any routines or timers in the Hue App will remain active.",
  },
  finish: { id: "install-hue-bridge.finish", defaultMessage: "Finish" },
  goToDashboard: { id: "install-hue-bridge.go-to-dashboard", defaultMessage: "Go to my Dashboard" },
});
