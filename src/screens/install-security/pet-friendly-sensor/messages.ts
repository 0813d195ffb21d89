/*
 * Holds the English texts of the sensor's introduction and completion, in four groups by the page
 * or table that uses them. Each text has an id, under which the Italian table holds its
 * translation. An id changed here must change there too, or the two no longer meet. The keys are
 * what the pages refer to.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The welcome text begins and ends with a line break. The page trims these, while the blank line
 * between its two paragraphs stays.
 */
export const introMessages = defineMessages({
  getStarted: { id: "install-pf-sensor.get-started", defaultMessage: "Get started" },
  learnMore: { id: "install-pf-sensor.learn-more", defaultMessage: "Learn more" },
  getStartedTitle: {
    id: "install-pf-sensor.get-started.title",
    defaultMessage: "Pet Friendly Motion Sensor",
  },
  getStartedContent: {
    id: "install-pf-sensor.get-started.content",
    defaultMessage:
      "\nThe sensor can provide notifications letting you know motion has been detected but will not be triggered by pets up to 36kg.\n\nIf you have multiple sensors, you should set up your sensors one at a time.\n",
  },
  powerTitle: { id: "install-pf-sensor.power.title", defaultMessage: "Pull battery strip and power up" },
  powerContent: {
    id: "install-pf-sensor.power.content",
    defaultMessage:
      "Once the tab has been pulled out, the LED light on the front of your sensor will begin to flash amber.",
  },
  amberLightFlashing: { id: "install-pf-sensor.amber-light", defaultMessage: "Amber light flashing" },
  noLight: { id: "install-pf-sensor.no-light", defaultMessage: "No light" },
});

/**
 * These keys do more than name the texts. Choosing the first place sends its shown words, "Living
 * room", to the journey as the location, and LIVING_ROOM to analytics as the room. So a new
 * wording changes the names of devices set up later, and a new key changes what analytics count.
 * The places are listed in the order written here.
 */
export const locationMessages = defineMessages({
  LIVING_ROOM: { id: "complete-pf-sensor.location.living-room", defaultMessage: "Living room" },
  HALLWAY: { id: "complete-pf-sensor.location.hallway", defaultMessage: "Hallway" },
  KITCHEN: { id: "complete-pf-sensor.location.kitchen", defaultMessage: "Kitchen" },
  BEDROOM: { id: "complete-pf-sensor.location.bedroom", defaultMessage: "Bedroom" },
});

/**
 * The text for another place stands here and not among the locations, because it leads to a page
 * where the user types a name; as a location it would itself become the name. The text of the
 * fitting guide is used twice: on the button that opens the guide and as the title of its first
 * section.
 */
export const completionMessages = defineMessages({
  title: {
    id: "complete-pf-sensor.location.title",
    defaultMessage: "Which location have you chosen for your sensor?",
  },
  content: {
    id: "complete-pf-sensor.location.content",
    defaultMessage: "This will become the name of your device.",
  },
  other: { id: "complete-pf-sensor.location.other", defaultMessage: "Other" },
  fittingIntroTitle: {
    id: "complete-pf-sensor.fitting-intro.title",
    defaultMessage: "Let's get your sensor fitted",
  },
  fittingGuide: { id: "complete-pf-sensor.fitting-intro.guide", defaultMessage: "Fitting guide" },
  skip: { id: "complete-pf-sensor.fitting-intro.skip", defaultMessage: "Skip" },
  motionDetectionLightTitle: {
    id: "complete-pf-sensor.light.title",
    defaultMessage: "Do you want to see when your sensor detects motion?",
  },
  motionDetectionLightBody: {
    id: "complete-pf-sensor.light.body",
    defaultMessage:
      "A light on your sensor can flash each time. You can change this in the settings of your sensor.",
  },
  yes: { id: "complete-pf-sensor.light.yes", defaultMessage: "Yes" },
  no: { id: "complete-pf-sensor.light.no", defaultMessage: "No" },
});

/**
 * There is no first title, since that section borrows the one from the completion texts. From 2 to
 * 5 each title belongs to the content of the same number. The last text is on the button that ends
 * the guide and sends NEXT.
 */
export const guideMessages = defineMessages({
  content1: {
    id: "complete-pf-sensor.guide.content-1",
    defaultMessage: "Follow these steps, so that your sensor sees people and overlooks your pets.",
  },
  title2: { id: "complete-pf-sensor.guide.title-2", defaultMessage: "Find the position" },
  content2: {
    id: "complete-pf-sensor.guide.content-2",
    defaultMessage:
      "Choose a corner from which your sensor sees the whole room, about **2 metres** above the floor.",
  },
  title3: { id: "complete-pf-sensor.guide.title-3", defaultMessage: "Mind the furniture" },
  content3: {
    id: "complete-pf-sensor.guide.content-3",
    defaultMessage:
      "Keep your sensor away from shelves, stairs and sofas on which a pet could come close to it.",
  },
  title4: { id: "complete-pf-sensor.guide.title-4", defaultMessage: "Prepare the surface" },
  content4: {
    id: "complete-pf-sensor.guide.content-4",
    defaultMessage: "Wipe the wall. It should be clean, dry and free of dust.",
  },
  title5: { id: "complete-pf-sensor.guide.title-5", defaultMessage: "Stick it on" },
  content5: {
    id: "complete-pf-sensor.guide.content-5",
    defaultMessage:
      "Peel the film off the sticky pads, and press your sensor to the wall for 30 seconds. Its button stays at the side.",
  },
  complete: { id: "complete-pf-sensor.guide.complete", defaultMessage: "Fitting complete" },
});
