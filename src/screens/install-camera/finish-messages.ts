/*
 * Holds the texts for the last part of the camera set-up, each as an id with its English default.
 * Where the wording depends on the camera, a group is split into an indoor and an outdoor half,
 * and a page picks the half by isOutdoor. The other groups are flat. The pages read the messages
 * by key, and one of them shows a whole group in its order, so keys and order matter as well as
 * the wording.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The step number is written into the subtitle and not worked out, so it has to be changed by hand
 * if the steps before this one change.
 */
export const goodSpotMessages = defineMessages({
  title: { id: "install-camera.find-a-good-spot.title", defaultMessage: "Find a good spot" },
  subtitle: { id: "install-camera.find-a-good-spot.subtitle", defaultMessage: "3. Position and name" },
  content1: {
    id: "install-camera.find-a-good-spot.content1",
    defaultMessage: "Choose a good view of the area you want to monitor, not too far from your Wi-Fi router.",
  },
  content2: {
    id: "install-camera.find-a-good-spot.content2",
    defaultMessage: "Remember to check your livestream video quality before fixing it in place.",
  },
  buttonNext: { id: "install-camera.find-a-good-spot.button-next", defaultMessage: "Next" },
});

/**
 * Both halves need the same three keys, because the page picks a half and then reads title,
 * content1 and content2 without looking which it got. The default names in content2, Vistel and
 * Vistel Outdoor, are fixed words, while the input field starts with the name stored for the
 * device. The two agree only as long as a new camera really gets that name.
 */
export const nameMessages = {
  indoor: defineMessages({
    title: { id: "install-camera.name-your-camera.title", defaultMessage: "Name your camera" },
    content1: {
      id: "install-camera.rename-your-camera.content1",
      defaultMessage: "You can now choose a name for your camera.",
    },
    content2: {
      id: "install-camera.rename-your-camera.content2",
      defaultMessage: "Your camera is named Vistel by default, you can edit this below.",
    },
  }),
  outdoor: defineMessages({
    title: {
      id: "install-camera.name-your-camera-outdoor.title",
      defaultMessage: "Name your Vistel Outdoor",
    },
    content1: {
      id: "install-camera.rename-your-camera-outdoor.content1",
      defaultMessage: "You can now choose a name for your camera.",
    },
    content2: {
      id: "install-camera.rename-your-camera-outdoor.content2",
      defaultMessage: "Your camera is named Vistel Outdoor by default, you can edit this below.",
    },
  }),
};

/**
 * Serves two places. The title, contents and buttons belong to the fitting page, while the three
 * alert texts belong to the dialog that ends the set-up, which the page for help with fitting
 * shows too. The second content quotes the label of the Continue button, so the two have to be
 * changed together, in each language.
 */
export const fittingMessages = defineMessages({
  title: { id: "install-camera.fitting.title", defaultMessage: "Fitting" },
  content1: {
    id: "install-camera.fitting.content1",
    defaultMessage:
      "If you have an installation booked you can finish and your install expert will do the rest when they arrive.",
  },
  content2: {
    id: "install-camera.fitting.content2",
    defaultMessage: "For help with fitting tap 'Continue'.",
  },
  buttonContinue: { id: "install-camera.fitting.button-continue", defaultMessage: "Continue" },
  buttonFinish: { id: "install-camera.fitting.button-finish", defaultMessage: "Finish" },
  alertTitle: { id: "install-camera.fitting.alert-title", defaultMessage: "Finished" },
  alertDescription: {
    id: "install-camera.fitting.alert-description",
    defaultMessage:
      "Before you install, we recommend you read the fitting guide. You can find this in the camera settings.",
  },
  alertButton: { id: "install-camera.fitting.alert-button", defaultMessage: "Ok" },
});

/**
 * The keys are what the page uses, and the ids are spelled a little differently, as in
 * button-findAnExpert for buttonFindAnExpert. Renaming a key doesn't call for a new id.
 */
export const helpFittingMessages = defineMessages({
  title: { id: "install-camera.help-fitting.title", defaultMessage: "Help Fitting" },
  content1: {
    id: "install-camera.help-fitting.content1",
    defaultMessage:
      "You can get your Corvel Vistel Outdoor installed by an expert, or you can use our in-app fitting guide to help you through installing yourself.",
  },
  buttonSeeFittingGuide: {
    id: "install-camera.help-fitting.button-seeFittingGuide",
    defaultMessage: "See fitting guide",
  },
  buttonFindAnExpert: {
    id: "install-camera.help-fitting.button-findAnExpert",
    defaultMessage: "Find a professional installer",
  },
});

/**
 * The page takes the title out and shows all the other messages as paragraphs, in this order:
 * content1, content2, content3. Anything added here turns up in the body, so the text of a button
 * or a dialog can't be kept in this group. The page takes its button text from the general step
 * messages for that reason too.
 */
export const zoneMessages = defineMessages({
  title: { id: "install-camera.test-and-setup.title", defaultMessage: "Activity Zones" },
  content1: {
    id: "install-camera.test-and-setup.content1",
    defaultMessage: "You can set where you want your camera to monitor using activity zones.",
  },
  content2: {
    id: "install-camera.test-and-setup.content2",
    defaultMessage:
      "The camera will only detect movement or people in these areas. Anything outside of these areas will not be monitored.",
  },
  content3: {
    id: "install-camera.test-and-setup.content3",
    defaultMessage: "To set up activity zones go to the detection option in the camera settings.",
  },
});

/**
 * The second content is shown only while the store says that the firmware is being updated, so the
 * first has to make sense alone. Both halves must keep the same keys, as the page reads them
 * without asking which camera it is.
 */
export const completeMessages = {
  indoor: defineMessages({
    title: { id: "install-camera.complete.title", defaultMessage: "Your Corvel Vistel is ready" },
    content1: {
      id: "install-camera.complete.content1",
      defaultMessage: "You'll find your camera on the dashboard.",
    },
    content2: {
      id: "install-camera.complete.content2",
      defaultMessage:
        "It's updating its software now. That can take a few minutes, in which the camera may be offline.",
    },
    buttonFinish: { id: "install-camera.complete.button-finish", defaultMessage: "Finish" },
  }),
  outdoor: defineMessages({
    title: { id: "install-camera.complete-outdoor.title", defaultMessage: "Your Vistel Outdoor is ready" },
    content1: {
      id: "install-camera.complete-outdoor.content1",
      defaultMessage: "You'll find your camera on the dashboard.",
    },
    content2: {
      id: "install-camera.complete-outdoor.content2",
      defaultMessage:
        "It's updating its software now. That can take a few minutes, in which the camera may be offline.",
    },
    buttonFinish: { id: "install-camera.complete-outdoor.button-finish", defaultMessage: "Finish" },
  }),
};

/**
 * Here the cameras are told apart by two title keys in one flat group, since the other texts are
 * the same for both. The text notInAlarm is shown only when the camera is not in the alarm. It
 * quotes the heading of a list in the alarm's set-up, and has to change when that heading does.
 */
export const securityMessages = defineMessages({
  corvelSetupComplete: {
    id: "install-camera.security.indoor.complete.title",
    defaultMessage: "Corvel Vistel setup complete",
  },
  corvelOutdoorSetupComplete: {
    id: "install-camera.security.outdoor.complete.title",
    defaultMessage: "Corvel Vistel Outdoor setup complete",
  },
  notInAlarm: {
    id: "install-camera.security.not-in-alarm",
    defaultMessage: "It isn't part of your Keepward yet. Add it under “Devices you already have”.",
  },
  installAnotherDevice: {
    id: "install-camera.security.install-another-device",
    defaultMessage: "Install another device",
  },
  exitKeepwardSetup: {
    id: "install-camera.security.exit-keep-ward-setup",
    defaultMessage: "Exit Keepward setup",
  },
});
