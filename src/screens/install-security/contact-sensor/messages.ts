/*
 * Holds the English texts for introducing, placing, testing and fitting the contact sensor. The
 * tables follow the user's path: the introduction, the room, the door or window, the kind of door,
 * then the test and the fitting guide. Ids starting with install-contact-sensor belong to the
 * introduction, and those starting with complete-contact-sensor to what comes after it. The door
 * and window placements reuse descriptors from the shared place texts, so they are not passed
 * through defineMessages here.
 */
import { defineMessages } from "@/texts/messages";
import { placeMessages } from "@/texts/places";

/**
 * Read by the page table in intro.tsx. The two content texts stand on the first page in this
 * order, and the two power buttons decide the way on: the flashing light sends NEXT, and no light
 * sends SUPPORT.
 */
export const introMessages = defineMessages({
  title: { id: "install-contact-sensor.intro.title", defaultMessage: "Window or door sensor" },
  introContent1: {
    id: "install-contact-sensor.intro.content-1",
    defaultMessage:
      "The Sensor can provide notifications letting you know that something is opened or closed, and works in harmony with other Corvel products.",
  },
  introContent2: {
    id: "install-contact-sensor.intro.content-2",
    defaultMessage: "If you have multiple Sensors, you should set up your Sensors one at a time.",
  },
  getStarted: { id: "install-contact-sensor.intro.get-started", defaultMessage: "Get started" },
  learnMore: { id: "install-contact-sensor.intro.learn-more", defaultMessage: "Learn more" },
  locationTitle: { id: "install-contact-sensor.location-tips.title", defaultMessage: "Where to place" },
  locationContent: {
    id: "install-contact-sensor.location-tips.content",
    defaultMessage: "This Sensor is designed for indoor use only.",
  },
  next: { id: "install-contact-sensor.location-tips.next", defaultMessage: "Next" },
  powerTitle: {
    id: "install-contact-sensor.power.title",
    defaultMessage: "Pull battery strip and power up",
  },
  powerContent: {
    id: "install-contact-sensor.power.content",
    defaultMessage:
      "Once the tab is removed, the LED light on the front of your sensor will begin to flash amber.",
  },
  powerButton1: { id: "install-contact-sensor.power.button-1", defaultMessage: "Amber light flashing" },
  powerButton2: { id: "install-contact-sensor.power.button-2", defaultMessage: "No light" },
});

/**
 * The label is more than display text. The journey's test presses "Hallway" and then expects the
 * location in the context to be "Hallway", not the key HALLWAY, so a change of wording here also
 * changes what that test finds.
 */
export const locationMessages = defineMessages({
  LIVING_ROOM: { id: "complete-contact-sensor.location.living-room", defaultMessage: "Living room" },
  HALLWAY: { id: "complete-contact-sensor.location.hallway", defaultMessage: "Hallway" },
  KITCHEN: { id: "complete-contact-sensor.location.kitchen", defaultMessage: "Kitchen" },
  BEDROOM: { id: "complete-contact-sensor.location.bedroom", defaultMessage: "Bedroom" },
});

/** What the sensor watches over. The settings know the first two by these very words. */
export const placementMessages = {
  DOOR: placeMessages.doorPlacement,
  WINDOW: placeMessages.windowPlacement,
};
/**
 * Asked for a door and skipped for a window. In the journey's test Hallway, Door, Front door takes
 * three presses to reach TEST, while Hallway, Window gets there in two. The labels must differ
 * from the plain "Door" of the placement question, since that test finds buttons by their full
 * names.
 */
export const doorMessages = defineMessages({
  FRONT_DOOR: { id: "complete-contact-sensor.location-type.front-door", defaultMessage: "Front door" },
  BACKDOOR: { id: "complete-contact-sensor.location-type.back-door", defaultMessage: "Back door" },
  INTERNAL: { id: "complete-contact-sensor.location-type.internal", defaultMessage: "Internal door" },
});

/**
 * Covers two visits to the test. The initial subtitle speaks of holding the parts in place before
 * fitting, the other of a sensor already fitted. "The light flashes" and "Test later" both go on
 * to the fitting, as the journey's test shows, while "No light" leaves for another page. In the
 * guide, content 1 has no step title, and steps 2 to 5 each pair a title with a content of the
 * same number, so the numbers have to stay matched.
 */
export const completionMessages = defineMessages({
  locationTitle: {
    id: "complete-contact-sensor.location.title",
    defaultMessage: "Which room have you chosen for your Sensor?",
  },
  locationTypeTitle: {
    id: "complete-contact-sensor.location-type.title",
    defaultMessage: "What will your Sensor be fitted to?",
  },
  other: { id: "complete-contact-sensor.location.other", defaultMessage: "Other" },
  next: { id: "complete-contact-sensor.next", defaultMessage: "Next" },
  testTitle: { id: "complete-contact-sensor.test.title", defaultMessage: "Test your Sensor" },
  testInitialSubtitle: {
    id: "complete-contact-sensor.test.initial-subtitle",
    defaultMessage:
      "Before you fit your Sensor, hold both parts next to each other where they will go, then move them apart. The light flashes if your Sensor is in range of your Hub.",
  },
  testSubtitle: {
    id: "complete-contact-sensor.test.subtitle",
    defaultMessage:
      "Now that your Sensor is fitted, open and close the door or window. The light flashes each time if both parts are in the right place.",
  },
  testButton1: { id: "complete-contact-sensor.test.button-1", defaultMessage: "The light flashes" },
  testButton2: { id: "complete-contact-sensor.test.button-2", defaultMessage: "No light" },
  testButton3: { id: "complete-contact-sensor.test.button-3", defaultMessage: "Test later" },
  fittingIntro: {
    id: "complete-contact-sensor.fitting-intro.title",
    defaultMessage: "Let's get your Sensor fitted",
  },
  fittingGuide: { id: "complete-contact-sensor.fitting-intro.guide", defaultMessage: "Fitting guide" },
  skip: { id: "complete-contact-sensor.fitting-intro.skip", defaultMessage: "Skip" },
  fittingContent1: {
    id: "complete-contact-sensor.guide.content-1",
    defaultMessage:
      "Your Sensor has two parts: a large one for the frame, and a small one for the door or window itself. You need no tools.",
  },
  fittingStep2: { id: "complete-contact-sensor.guide.step-2", defaultMessage: "Prepare the surface" },
  fittingContent2: {
    id: "complete-contact-sensor.guide.content-2",
    defaultMessage: "Wipe the places where both parts will go. They should be clean, dry and free of dust.",
  },
  fittingStep3: { id: "complete-contact-sensor.guide.step-3", defaultMessage: "Find the position" },
  fittingContent3: {
    id: "complete-contact-sensor.guide.content-3",
    defaultMessage:
      "Choose the side that opens, not the one with the hinges. Hold the large part to the frame, and the small part to the door or window.",
  },
  fittingStep4: { id: "complete-contact-sensor.guide.step-4", defaultMessage: "Align both parts" },
  fittingContent4: {
    id: "complete-contact-sensor.guide.content-4",
    defaultMessage:
      "Close the door or window. Both parts should be level, and as close together as they can be without touching.",
  },
  fittingStep5: { id: "complete-contact-sensor.guide.step-5", defaultMessage: "Stick them on" },
  fittingContent5: {
    id: "complete-contact-sensor.guide.content-5",
    defaultMessage: "Peel the film off the sticky pads, and press each part on for 30 seconds.",
  },
});
