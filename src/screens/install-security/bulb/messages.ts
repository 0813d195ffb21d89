/*
 * Defines the English texts of a bulb's set-up: a group for each page of the intro, and one for
 * the questions that follow. The Italian table uses the same ids, so an id changed here has to
 * change there too, or the translation no longer belongs to it.
 */
import { defineMessages } from "@/texts/messages";

/**
 * Goes to the intro as a whole group, so its property names count as much as its texts. The `\n\n`
 * in the content separates two paragraphs within one message.
 */
export const getStartedMessages = defineMessages({
  title: { id: "install-bulb.get-started.title", defaultMessage: "Lighting how you like it" },
  content: {
    id: "install-bulb.get-started.content",
    defaultMessage:
      "Personalise the lighting for every room and set schedules so your lights turn on and off automatically.\n\nIf you have multiple bulbs, you should set up your bulbs one at a time. ",
  },
  getStarted: { id: "install-bulb.get-started.button", defaultMessage: "Get started" },
  learnMore: { id: "install-bulb.get-started.learn-more", defaultMessage: "Learn more" },
});

/**
 * Also handed over whole, as `placement`; a property renamed here reaches the shared intro under
 * its new name.
 */
export const placementMessages = defineMessages({
  title: { id: "install-bulb.placement-instructions.title", defaultMessage: "Where to place" },
  content: {
    id: "install-bulb.placement-instructions.content",
    defaultMessage:
      "If you are interested in deterring criminals, place lights in rooms so that it looks like you’re at home.",
  },
  next: { id: "install-bulb.placement-instructions.next", defaultMessage: "Next" },
});

/**
 * The intro spreads this group and copies `button` to `isOn`, so that property can't be renamed on
 * its own.
 */
export const powerOnMessages = defineMessages({
  title: { id: "install-bulb.power-on.title", defaultMessage: "Fit & Power" },
  content: {
    id: "install-bulb.power-on.content",
    defaultMessage:
      "Ensure your light is switched off, remove your old bulb and then fit your Corvel Bulb. Once fitted, turn the power on.",
  },
  button: { id: "install-bulb.power-on.button", defaultMessage: "It's fitted" },
});

/**
 * Picked from one by one, unlike the groups above. `other` and `next` each serve two pages, the
 * one for the place and the one for the type, though their ids mention only the place. A new
 * wording for either changes both pages.
 */
export const completionMessages = defineMessages({
  selectLocationTitle: {
    id: "complete-bulb-install.select-location.title",
    defaultMessage: "Which location have you chosen for your Bulb?",
  },
  other: { id: "complete-bulb-install.select-location.other", defaultMessage: "Other" },
  otherLocationTitle: { id: "complete-bulb-install.other-location.title", defaultMessage: "Location" },
  next: { id: "complete-bulb-install.other-location.next", defaultMessage: "Next" },
  selectLocationTypeTitle: {
    id: "complete-bulb-install.select-location-type.title",
    defaultMessage: "Location type selection",
  },
  spotlights: {
    id: "complete-bulb-install.select-location-type.spotlights",
    defaultMessage: "Spotlights",
  },
  otherLocationTypeTitle: {
    id: "complete-bulb-install.other-location-type.title",
    defaultMessage: "What location have you chosen for your Bulb?",
  },
});
