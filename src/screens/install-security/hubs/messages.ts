/*
 * Holds the English texts of both hub journeys, one table per page. Pages that the journeys share
 * read the same table, so a change to the place, power, Hub ID, complete or troubleshooting texts
 * shows in both. Most tables have a title and a helpText because HubPage reads these two names,
 * with a further message for each button. The ids are also the keys of the Italian table in this
 * folder and have to change together with it.
 */
import { defineMessages } from "@/texts/messages";

/**
 * For the new hub alone; the replacement has its own introduction further down. IntroPage needs
 * all four names, whichever table it gets.
 */
export const introMessages = defineMessages({
  title: { id: "keepward.install-tavik2.intro.title", defaultMessage: "Bring your home to life" },
  helpText: {
    id: "keepward.install-tavik2.intro.help-text",
    defaultMessage:
      "Connect your Corvel products and manage them remotely with the app on your phone, tablet or laptop.",
  },
  getStarted: { id: "keepward.install-tavik2.intro.get-started", defaultMessage: "Get started" },
  learnMore: { id: "keepward.install-tavik2.intro.learn-more", defaultMessage: "Learn more" },
});

/**
 * Shown in both journeys, although the ids name just one of them.
 */
export const locationTipsMessages = defineMessages({
  title: { id: "keepward.install-tavik2.location-tips.title", defaultMessage: "Where to place" },
  helpText: {
    id: "keepward.install-tavik2.location-tips.help-text",
    defaultMessage:
      "Choose an open space near your router, about a metre from the ground, and not in a cupboard or another closed space.",
  },
  next: { id: "keepward.install-tavik2.location-tips.next", defaultMessage: "Next" },
});

/**
 * The help text tells the user what to look for, and the two buttons are the answers to it. "Next"
 * leads to the Hub ID, "No lights" to the troubleshooting.
 */
export const powerMessages = defineMessages({
  title: {
    id: "keepward.install-tavik2.power.title",
    defaultMessage: "Connect your hub to the power supply and then to your router",
  },
  helpText: {
    id: "keepward.install-tavik2.power.help-text",
    defaultMessage: "Once powered on, you'll see a flashing green light on the top of the hub.",
  },
  next: { id: "keepward.install-tavik2.power.next", defaultMessage: "Next" },
  noLights: { id: "keepward.install-tavik2.power.no-lights", defaultMessage: "No lights" },
});

/**
 * The id says shared, and both journeys do show this page. The "Next" label appears once the code
 * has its full length. The number of characters is written out in the text, so it does not follow
 * the constant in the code.
 */
export const hubIdMessages = defineMessages({
  title: { id: "keepward.install-hubs.shared.hub-id.title", defaultMessage: "Enter your Hub ID" },
  helpText: {
    id: "keepward.install-hubs.shared.hub-id.help-text",
    defaultMessage: "Your Hub ID is the 6 characters found on the bottom of the hub.",
  },
  next: { id: "keepward.install-hubs.shared.hub-id.next", defaultMessage: "Next" },
});

/**
 * The title and help text are the fallback. When the failure has an entry in searchFailures, its
 * title and text replace these two, as the claim then says nothing about the ID itself. The labels
 * for trying again and for help remain in either case.
 */
export const hubIdFailMessages = defineMessages({
  title: { id: "keepward.install-tavik2.hub-id-fail.title", defaultMessage: "Hub ID is not valid" },
  helpText: {
    id: "keepward.install-tavik2.hub-id-fail.help-text",
    defaultMessage: "Please try again ensuring you have entered the correct ID from the back of the Hub.",
  },
  tryAgain: { id: "keepward.install-tavik2.hub-id-fail.try-again", defaultMessage: "Try Again" },
  help: { id: "keepward.install-tavik2.hub-id-fail.help", defaultMessage: "Help" },
});

/**
 * Ends both journeys, so a replaced hub is announced with the same words as a new one. The two
 * labels belong to callbacks of the host and not to events of the chart.
 */
export const completeMessages = defineMessages({
  title: {
    id: "keepward.install-tavik2.complete.title",
    defaultMessage: "Corvel Tavik 2 Hub setup complete",
  },
  helpText: {
    id: "keepward.install-tavik2.complete.help-text",
    defaultMessage: "You are now able to set up other Corvel devices that require a Hub.",
  },
  installAnotherDevice: {
    id: "keepward.install-tavik2.complete.install-another-device",
    defaultMessage: "Install another device",
  },
  exit: { id: "keepward.install-tavik2.complete.exit", defaultMessage: "Exit Keepward setup" },
});

/**
 * The first balloon greets the user, and {name} must be filled in when it is shown. The second and
 * fourth ask a question, while the third gives an instruction.
 */
export const troubleshootingMessages = defineMessages({
  title: { id: "keepward.install-tavik2.troubleshooting.title", defaultMessage: "Support" },
  balloon1: {
    id: "keepward.install-tavik2.troubleshooting.balloon-1",
    defaultMessage: "Hello {name}, let's go through some simple steps to find out the issue",
  },
  balloon2: {
    id: "keepward.install-tavik2.troubleshooting.balloon-2",
    defaultMessage: "Is the wall switch turned on from the mains?",
  },
  balloon3: {
    id: "keepward.install-tavik2.troubleshooting.balloon-3",
    defaultMessage: "Turn the wall switch off and on again",
  },
  balloon4: {
    id: "keepward.install-tavik2.troubleshooting.balloon-4",
    defaultMessage: "Do you see a green light on the top of the Hub?",
  },
  yes: { id: "keepward.install-tavik2.troubleshooting.yes", defaultMessage: "Yes" },
  no: { id: "keepward.install-tavik2.troubleshooting.no", defaultMessage: "No" },
});

// The journey in which the new hub takes the place of an old one.

export const replacementIntroMessages = defineMessages({
  title: {
    id: "keepward.install-tavik1-to-tavik2.intro.title",
    defaultMessage: "Bring your home to life",
  },
  helpText: {
    id: "keepward.install-tavik1-to-tavik2.intro.help-text",
    defaultMessage: "You're upgrading to our most advanced hub yet.",
  },
  warning: {
    id: "keepward.install-tavik1-to-tavik2.intro.warning",
    defaultMessage:
      "During your hub replacement make sure you leave both hubs powered on and connected to the internet",
  },
  getStarted: {
    id: "keepward.install-tavik1-to-tavik2.intro.get-started",
    defaultMessage: "Get started",
  },
  learnMore: { id: "keepward.install-tavik1-to-tavik2.intro.learn-more", defaultMessage: "Learn more" },
});

/**
 * Shown with a loader and without buttons, for a fresh move as well as a resumed one. The text is
 * thus the user's one source for how long it takes and what to leave switched on.
 */
export const migratingMessages = defineMessages({
  title: { id: "keepward.install-tavik1-to-tavik2.migrating.title", defaultMessage: "Hub replacement" },
  helpText: {
    id: "keepward.install-tavik1-to-tavik2.migrating.help-text",
    defaultMessage:
      "This will take around 20 minutes. We'll let you know when we're done. You can leave the app while we get everything ready, but please leave both hubs powered on and connected to the internet.",
  },
});

/**
 * Has the same four names as hubIdFailMessages, because FailPage shows both tables. Here the
 * wording is fixed whatever made the move fail. "Try again" returns to the Hub ID, and "Help"
 * opens the call dialog.
 */
export const migrationFailedMessages = defineMessages({
  title: {
    id: "keepward.install-tavik1-to-tavik2.migration-failed.title",
    defaultMessage: "Hub replacement failed",
  },
  helpText: {
    id: "keepward.install-tavik1-to-tavik2.migration-failed.help-text",
    defaultMessage: "Please contact our customer support.",
  },
  tryAgain: {
    id: "keepward.install-tavik1-to-tavik2.migration-failed.try-again",
    defaultMessage: "Try again",
  },
  help: { id: "keepward.install-tavik1-to-tavik2.migration-failed.help", defaultMessage: "Help" },
});
