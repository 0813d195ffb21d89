import { defineMessages } from "@/texts/messages";

export const getStartedMessages = defineMessages({
  title: { id: "install-motion-sensor.get-started.title", defaultMessage: "Motion sensor" },
  content: {
    id: "install-motion-sensor.get-started.content",
    defaultMessage:
      "The sensor can provide notifications letting you know that motion has been detected and works in harmony with other Corvel products.\n\nIf you have multiple sensors, you should set up your sensors one at a time.",
  },
  getStarted: { id: "install-motion-sensor.get-started.get-started", defaultMessage: "Get started" },
  learnMore: { id: "install-motion-sensor.get-started.learn-more", defaultMessage: "Learn more" },
});

export const placementMessages = defineMessages({
  title: { id: "install-motion-sensor.placement-instructions.title", defaultMessage: "Where to place" },
  content: {
    id: "install-motion-sensor.placement-instructions.content",
    defaultMessage:
      "Remember that pets could trigger your motion sensor. If you don't want this to happen, place your sensor where pets won’t be seen.",
  },
  next: { id: "install-motion-sensor.placement-instructions.get-started", defaultMessage: "Next" },
});

export const powerOnMessages = defineMessages({
  title: { id: "install-motion-sensor.power-on.title", defaultMessage: "Pull battery strip and power up" },
  content: {
    id: "install-motion-sensor.power-on.content",
    defaultMessage:
      "Once the battery strip is pulled out, the LED light on the front of your sensor will begin to flash amber.",
  },
  amberLightFlashing: {
    id: "install-motion-sensor.power-on.amber-light-flashing",
    defaultMessage: "Amber light flashing",
  },
  noLight: { id: "install-motion-sensor.power-on.no-light", defaultMessage: "No light" },
});

export const locationMessages = defineMessages({
  LIVING_ROOM: { id: "complete-motion-sensor.select-location.living-room", defaultMessage: "Living room" },
  HALLWAY: { id: "complete-motion-sensor.select-location.hallway", defaultMessage: "Hallway" },
  KITCHEN: { id: "complete-motion-sensor.select-location.kitchen", defaultMessage: "Kitchen" },
  BEDROOM: { id: "complete-motion-sensor.select-location.bedroom", defaultMessage: "Bedroom" },
});

export const selectLocationMessages = defineMessages({
  title: {
    id: "complete-motion-sensor.select-location.title",
    defaultMessage: "Which location have you chosen for your Sensor?",
  },
  content: {
    id: "complete-motion-sensor.select-location.content",
    defaultMessage: "This will become the name of your device.",
  },
  other: { id: "complete-motion-sensor.select-location.other", defaultMessage: "Other" },
});

export const fittingMessages = defineMessages({
  title: {
    id: "complete-motion-sensor.fitting-intro.title",
    defaultMessage: "Let's get your sensor fitted",
  },
  fittingGuide: { id: "complete-motion-sensor.fitting-intro.fitting-guide", defaultMessage: "Fitting guide" },
  fittingGuideSubtitle1: { id: "complete-ms.fitting-guide.subtitle1", defaultMessage: "Fitting guide" },
  fittingGuideContent1: {
    id: "complete-ms.fitting-guide.content1",
    defaultMessage:
      "Follow the guidance below to fix your sensor. Before you fix it, check that it has a signal where it will go.",
  },
  fittingGuideSubtitle2: { id: "complete-ms.fitting-guide.subtitle2", defaultMessage: "The right location" },
  fittingGuideContent2: {
    id: "complete-ms.fitting-guide.content2",
    defaultMessage:
      "Ideally, your sensor is in a corner of the room, about 1.8 metres above the floor. Leave a gap of at least 20 mm below the ceiling.",
  },
  fittingGuideSubtitle3: { id: "complete-ms.fitting-guide.subtitle3", defaultMessage: "Preparing surface" },
  fittingGuideContent3: {
    id: "complete-ms.fitting-guide.content3",
    defaultMessage:
      "Make sure that the surface is clean, free from dust and moisture, and has no peeling paint.",
  },
  fittingGuideSubtitle4: { id: "complete-ms.fitting-guide.subtitle4", defaultMessage: "Sticky Pads" },
  fittingGuideContent4: {
    id: "complete-ms.fitting-guide.content4",
    defaultMessage:
      "Stick the pad to the back of your sensor. Use both strips provided, so that it holds firmly to the wall.",
  },
  fittingComplete: { id: "complete-ms.fitting-guide.fitting-complete", defaultMessage: "Fitting complete" },
});
