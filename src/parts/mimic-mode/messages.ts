import { defineMessages } from "@/texts/messages";

/** What the page of a light says of mimic mode. */
export const mimicModeMessages = defineMessages({
  heading: { id: "mimic-mode.heading", defaultMessage: "Mimic Mode" },
  description: {
    id: "mimic-mode.activate-description",
    defaultMessage:
      "Activate Mimic Mode to manage your lights, making it look like you're home when you're away.",
  },
  descriptionHue: {
    id: "mimic-mode.activate-description-hue",
    defaultMessage:
      "For Philips Hue bulbs if you have any routines or timers set up outside of the Corvel app these will remain active. We advise you disable them to avoid conflicts.",
  },
  productsHeading: {
    id: "mimic-mode.products-heading",
    defaultMessage: "Choose which lights you'd like to set to Mimic mode.",
  },
  start: {
    id: "mimic-mode.validation.start",
    defaultMessage: "Please choose On and Off times that are at least 90 minutes apart.",
  },
  items: {
    id: "mimic-mode.validation.items",
    defaultMessage: "Please choose at least 1 bulb to include in Mimic Mode.",
  },
  active: { id: "mimic-mode.active", defaultMessage: "Mimic active" },
  on: { id: "mimic-mode.bulb-on", defaultMessage: "Bulb on" },
  off: { id: "mimic-mode.bulb-off", defaultMessage: "Bulb turning on later" },
  onSoon: { id: "mimic-mode.bulb-off.on-soon", defaultMessage: "Bulb turning on soon" },
  mimicModeFirstTimeModalTitle: {
    id: "mimic-mode.first-time-modal-title",
    defaultMessage: "Make it look like you're in when you're out",
  },
  mimicModeFirstTimeModalBody1: {
    id: "mimic-mode.first-time-modal-body-1",
    defaultMessage: "Use Mimic to get your lights to turn on and off in a varied pattern.",
  },
  mimicModeFirstTimeModalBody2: {
    id: "mimic-mode.first-time-modal-body-2",
    defaultMessage: "Mimic mode can be enabled in the settings for any bulb or group",
  },
  mimicModeFirstTimeModalOk: { id: "mimic-mode.first-time-modal-ok", defaultMessage: "Ok" },
  mimicModeA11yHeading: { id: "mimic-mode.a11y-header", defaultMessage: "Mimic mode heading level 2" },
  stopMimicMode: { id: "mimic-mode.stop", defaultMessage: "Stop mimic mode" },
  a11yHintStopMimicMode: {
    id: "a11y-hint.stop-mimic-mode",
    defaultMessage: "Double tap to stop mimic mode",
  },
  mimicInKeepwardAway: {
    id: "mimic-mode.in.keep-ward.away",
    defaultMessage:
      "Imitates your lighting routine to make it look like you are home when Keepward is set to **Away**.",
  },
  buyLightsUpsellTitle: { id: "mimic-mode.buy-lights-upsell.title", defaultMessage: "Buy Lights" },
});
