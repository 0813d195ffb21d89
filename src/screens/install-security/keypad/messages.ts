import { defineMessages } from "@/texts/messages";

export const introMessages = defineMessages({
  keypad: { id: "install-keypad.intro.keypad", defaultMessage: "Keypad" },
  introContent1: {
    id: "install-keypad.intro.content-1",
    defaultMessage:
      "Your Corvel Keypad enables you to change mode as well as providing people without the app access to your home.",
  },
  introContent2: {
    id: "install-keypad.intro.content-2",
    defaultMessage: "If you have multiple keypads, you should set up your Keypads one at a time.",
  },
  getStarted: { id: "install-keypad.intro.getStarted", defaultMessage: "Get started" },
  learnMore: { id: "install-keypad.intro.learn-more", defaultMessage: "Learn more" },
  watchTheVideo: { id: "install-keypad.intro.watch-the-video", defaultMessage: "Watch the video" },
  whereToPlace: { id: "install-keypad.intro.where-to-place", defaultMessage: "Where to place" },
  placementContent: {
    id: "install-keypad.intro.placement-content",
    defaultMessage: "A typical location for a Keypad is your hallway close to your front door.",
  },
  next: { id: "install-keypad.intro.next", defaultMessage: "Next" },
  powerTitle: { id: "install-keypad.intro.power-title", defaultMessage: "Pull battery strip and power up" },
  powerContent: {
    id: "install-keypad.intro.power-content",
    defaultMessage: "Pull the battery tab from the back of the Keypad, the buttons will light up.",
  },
  powerButton1: { id: "install-keypad.intro.power-button-1", defaultMessage: "Buttons lit up" },
  powerButton2: { id: "install-keypad.intro.power-button-2", defaultMessage: "No light" },
});

export const locationMessages = defineMessages({
  HALLWAY: { id: "install-keypad.location.hallway", defaultMessage: "Hallway" },
});

export const completionMessages = defineMessages({
  locationTitle: {
    id: "install-keypad.location.title",
    defaultMessage: "What location have you chosen for your Keypad?",
  },
  other: { id: "install-keypad.location.other", defaultMessage: "Other" },
  next: { id: "install-keypad.next", defaultMessage: "Next" },
  fittingIntroTitle: {
    id: "install-keypad.fitting-intro.title",
    defaultMessage: "Let's get your Keypad fitted",
  },
  fittingIntroContent: {
    id: "install-keypad.fitting-intro.content",
    defaultMessage:
      "Our guide shows you how to fix your Keypad to the wall, with sticky pads or with screws.",
  },
  fittingIntroButton1: { id: "install-keypad.fitting-intro.guide", defaultMessage: "Fitting guide" },
  fittingIntroButton2: { id: "install-keypad.fitting-intro.skip", defaultMessage: "Skip" },
  whatsInBox: { id: "install-keypad.box.title", defaultMessage: "What's in the box" },
  whatsInBoxContent: {
    id: "install-keypad.box.content",
    defaultMessage: "You'll also find sticky pads on the back of the wall mount.",
  },
  boxItem1: { id: "install-keypad.box.keypad", defaultMessage: "Keypad" },
  boxItem2: { id: "install-keypad.box.wall-mount", defaultMessage: "Wall mount" },
  boxItem3: { id: "install-keypad.box.screws", defaultMessage: "Screws" },
  boxItem4: { id: "install-keypad.box.wall-plugs", defaultMessage: "Wall plugs" },
  fittingGuide1: { id: "install-keypad.guide.title-1", defaultMessage: "Fitting guide" },
  fittingGuide1Content: {
    id: "install-keypad.guide.content-1",
    defaultMessage: "Follow these steps to fix your Keypad to the wall.",
  },
  fittingGuide2: { id: "install-keypad.guide.title-2", defaultMessage: "Find the position" },
  fittingGuide2Content1: {
    id: "install-keypad.guide.content-2-1",
    defaultMessage:
      "Choose a place that you reach as soon as you come in, about **1.4 metres** above the floor.",
  },
  fittingGuide2Content2: {
    id: "install-keypad.guide.content-2-2",
    defaultMessage: "Nobody should see your PIN through a window when you type it in.",
  },
  fittingGuide3: { id: "install-keypad.guide.title-3", defaultMessage: "Take the wall mount" },
  fittingGuide3Content1: {
    id: "install-keypad.guide.content-3-1",
    defaultMessage: "Slide the wall mount off the back of your Keypad.",
  },
  fittingGuide3Content2: {
    id: "install-keypad.guide.content-3-2",
    defaultMessage: "Fix it to the wall in one of the next two ways.",
  },
  fittingGuide4: { id: "install-keypad.guide.title-4", defaultMessage: "With sticky pads" },
  fittingGuide4Content: {
    id: "install-keypad.guide.content-4",
    defaultMessage:
      "Clean the wall and let it dry. Peel the film off both pads, and press the wall mount on for 30 seconds.",
  },
  fittingGuide5: { id: "install-keypad.guide.title-5", defaultMessage: "Or with screws" },
  fittingGuide5Content1: {
    id: "install-keypad.guide.content-5-1",
    defaultMessage: "Mark the holes, drill them, and push a wall plug into each.",
  },
  fittingGuide5Content2: {
    id: "install-keypad.guide.content-5-2",
    defaultMessage: "Make sure that no pipes or cables run behind the place where you drill.",
  },
  fittingGuide6: { id: "install-keypad.guide.title-6", defaultMessage: "Fit your Keypad" },
  fittingGuide6Content: {
    id: "install-keypad.guide.content-6",
    defaultMessage: "Slide your Keypad down onto the wall mount until it clicks.",
  },
  pinTitle: { id: "install-keypad.pin.title", defaultMessage: "Create your PIN" },
  pinContent: {
    id: "install-keypad.pin.content",
    defaultMessage: "With your own PIN you switch the alarm off at the Keypad.",
  },
  createPin: { id: "install-keypad.pin.create", defaultMessage: "Create PIN" },
  pinsNotRead: {
    id: "install-keypad.pin.not-read",
    defaultMessage: "We couldn't find out whether you have a PIN already.",
  },
  learnAboutYourKeypad: {
    id: "install-keypad.pin.learn-about",
    defaultMessage: "Learn about your Keypad",
  },
  pinAlreadyExistsTitle: {
    id: "install-keypad.pin-exists.title",
    defaultMessage: "You already have a PIN",
  },
  pinAlreadyExistsContent: {
    id: "install-keypad.pin-exists.content-1",
    defaultMessage: "Your PIN works at all Keypads of your home, also at this one.",
  },
  pinAlreadyExistsContent2: {
    id: "install-keypad.pin-exists.content-2",
    defaultMessage: "You can change it under People in the Keepward settings.",
  },
  ok: { id: "install-keypad.pin-exists.ok", defaultMessage: "OK" },
});
