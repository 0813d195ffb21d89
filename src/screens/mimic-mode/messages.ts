import { defineMessages } from "@/texts/messages";

export const mimicModeSettingMessages = defineMessages({
  headingSetting: { id: "mimic-mode.setting-heading", defaultMessage: "Mimic mode" },
  descriptionSetting: {
    id: "mimic-mode.setting-description",
    defaultMessage: "Imitates your lighting routine to make it look like you are home.",
  },
  descriptionSettingKeepward: {
    id: "mimic-mode.setting-keepward-description",
    defaultMessage:
      "Imitates your lighting routine to make it look like you are home when Keepward is set to **Away**.",
  },
  headingControlledDevices: {
    id: "mimic-mode.controlled-devices.heading",
    defaultMessage: "Controlled lights",
  },
  descriptionControlledDevices: {
    id: "mimic-mode.controlled-devices.description",
    defaultMessage: "Selected bulbs can't be manually controlled when in Mimic mode.",
  },
  lights: { id: "mimic-mode.lights", defaultMessage: "Choose Lights" },
  selected: { id: "mimic-mode.selected", defaultMessage: "{count, plural, other {selected}}" },
  headingChooseTimes: { id: "mimic-mode.choose-times.heading", defaultMessage: "Lighting routine" },
  headingChooseTimesDescription: {
    id: "mimic-mode.choose-times.description",
    defaultMessage: "Select the times you normally turn your lights on and off.",
  },
  switchLightsOn: { id: "mimic-mode.switch-lights-on", defaultMessage: "Turn on" },
  switchLightsOff: { id: "mimic-mode.switch-lights-off", defaultMessage: "Turn off" },
  headingValidation: {
    id: "mimic-mode.validation.heading",
    defaultMessage: "Mimic needs a longer duration",
  },
  descriptionValidation: {
    id: "mimic-mode.validation.description",
    defaultMessage: "Please choose On and Off times that are at least 90 minutes apart.",
  },
  upgradeHubTitle: { id: "mimic-mode.upgrade-hub-title", defaultMessage: "It's time to upgrade your Hub" },
  upgradeHubContent: {
    id: "mimic-mode.upgrade-hub-content",
    defaultMessage:
      "This is one of many new and upcoming smart features that needs a newer version of our Hub to work. Call us on {phoneNumber} to get your upgrade.",
  },
  upgradeHubContentNoNumberVersion: {
    id: "actions.upgrade-hub-content-no-number-version",
    defaultMessage:
      "This is one of many new and upcoming smart features that needs a newer version of our Hub to work.",
  },
  callNow: { id: "mimic-mode.call-now", defaultMessage: "Call now" },
  ok: { id: "mimic-mode.ok", defaultMessage: "Ok" },
  mimicModeA11yToggle: { id: "mimic-mode.a11y-toggle", defaultMessage: "Mimic mode toggle" },
  voiceoverDoubleTapChangeLights: {
    id: "mimic-mode.voiceover-double-tap-change-lights",
    defaultMessage: "double tap to change the list of lights",
  },
});

export const bulbPickerMessages = defineMessages({
  selectLightsTitle: { id: "bulb-picker.title", defaultMessage: "Select lights" },
});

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
  on: { id: "mimic-mode.bulb-on", defaultMessage: "Bulb on" },
  off: { id: "mimic-mode.bulb-off", defaultMessage: "Bulb turning on later" },
  onSoon: { id: "mimic-mode.bulb-off.on-soon", defaultMessage: "Bulb turning on soon" },
  mimicModeA11yHeading: { id: "mimic-mode.a11y-header", defaultMessage: "Mimic mode heading level 2" },
  mimicInKeepwardAway: {
    id: "mimic-mode.in.keep-ward.away",
    defaultMessage:
      "Imitates your lighting routine to make it look like you are home when Keepward is set to **Away**.",
  },
  buyLightsUpsellTitle: { id: "mimic-mode.buy-lights-upsell.title", defaultMessage: "Buy Lights" },
});
