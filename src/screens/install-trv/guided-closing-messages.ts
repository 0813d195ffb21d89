/*
 * Groups texts by the step that shows them. The pages take whole message descriptors from here and
 * add values where a text has a placeholder in braces. Double asterisks mark the part of a text
 * that serves as a link, so such a text has to go to a component that also gets a press action.
 * Keys that end in Hint hold the accessibility hint of the button or link they belong to.
 */
import { defineMessages } from "@/texts/messages";

// The texts of the guided set-up, from the check of the valve's screen to the end.

export const checkTheScreenMessages = defineMessages({
  title: { id: "install-trv.check-the-screen.title", defaultMessage: "Check the screen" },
  subtitle: {
    id: "install-trv.check-the-screen.subtitle",
    defaultMessage: "Tap the button below the screen on your Radiator Valve.",
  },
  paragraph1: {
    id: "install-trv.check-the-screen.paragraph1",
    defaultMessage: "It should show an “M”. Then the valve is ready to be fitted and to connect to your hub.",
  },
  paragraph2: {
    id: "install-trv.check-the-screen.paragraph2",
    defaultMessage: "Does it show something else, or nothing? **Reset your Radiator Valve**.",
  },
  next: { id: "install-trv.check-the-screen.next", defaultMessage: "It shows an “M”" },
});

/**
 * The page builds its list from the pairs of title and subtitle: batteries, screen, signal. The
 * subtitles for screen and signal have a marked part, and the page gives each of them a link
 * action and a hint; the one for batteries has neither. Marking or unmarking a part here therefore
 * calls for a matching change in NoDeviceFound. The text under step is passed along as the
 * accessibility prefix of an item's index.
 */
export const noDeviceFoundMessages = defineMessages({
  title: { id: "install-trv.no-device-found.title", defaultMessage: "No device found" },
  batteriesTitle: {
    id: "install-trv.no-device-found.check-batteries-title",
    defaultMessage: "Check batteries",
  },
  batteriesSubtitle: {
    id: "install-trv.no-device-found.check-batteries-subtitle",
    defaultMessage: "Make sure your Radiator Valve is switched on with batteries inserted.",
  },
  screenTitle: { id: "install-trv.no-device-found.check-screen-title", defaultMessage: "Check screen" },
  screenSubtitle: {
    id: "install-trv.no-device-found.check-screen-subtitle",
    defaultMessage:
      'Tap the button below the screen on your Radiator Valve. If the screen doesn\'t show an "M", **tap here**.',
  },
  screenSubtitleHint: {
    id: "install-trv.no-device-found.check-screen-subtitle-hint",
    defaultMessage: "Double tap for more help if your radiator valve screen does not show an M",
  },
  signalTitle: {
    id: "install-trv.no-device-found.check-signal-strength-title",
    defaultMessage: "Check signal strength",
  },
  signalSubtitle: {
    id: "install-trv.no-device-found.check-signal-strength-subtitle",
    defaultMessage: "Check the link between your hub and Radiator Valve by following **these instructions**.",
  },
  signalSubtitleHint: {
    id: "install-trv.no-device-found.check-signal-strength-subtitle-hint",
    defaultMessage: "Double tap to check the link between your hub and radiator valve",
  },
  tryAgain: { id: "install-trv.no-device-found.try-again", defaultMessage: "Try again" },
  tryAgainHint: {
    id: "install-trv.no-device-found.try-again-a11y",
    defaultMessage: "double tap to try again",
  },
  contact: { id: "install-trv.no-device-found.contact", defaultMessage: "Contact us" },
  contactHint: {
    id: "install-trv.no-device-found.contact-a11y",
    defaultMessage: "double tap to view contact options",
  },
  step: { id: "install-trv.no-device-found.step", defaultMessage: "Step" },
});

/**
 * The page fills {name} with the name of the first installed valve, so the placeholder must keep
 * the spelling that the page uses. noneOption labels the radio button whose id is the empty
 * string, which means no zone.
 */
export const selectZoneMessages = defineMessages({
  title: { id: "install-trv.select-zone.title", defaultMessage: "Choose a zone" },
  body: {
    id: "install-trv.select-zone.body",
    defaultMessage: "Now choose a heating zone that {name} will be in:",
  },
  noneOption: { id: "install-trv.select-zone.none-option", defaultMessage: "None of the above" },
  next: { id: "install-trv.select-zone.button-text", defaultMessage: "Next" },
});

/**
 * paragraph1 is drawn as a text with a link, and its marked part leads to more information.
 * paragraph2 is drawn apart in bold and asks the question that the two buttons, enable and later,
 * answer.
 */
export const enableHeatOnDemandMessages = defineMessages({
  title: { id: "install-trv.enable-hod.title", defaultMessage: "Heat On Demand" },
  paragraph1: {
    id: "install-trv.enable-hod.paragraph1",
    defaultMessage:
      "Allow your Radiator Valves to switch your heating on. This might warm up other radiators in your home too. **Learn more**.",
  },
  paragraph2: { id: "install-trv.enable-hod.paragraph2", defaultMessage: "Enable Heat On Demand?" },
  enable: { id: "install-trv.enable-hod.enable", defaultMessage: "Enable" },
  later: { id: "install-trv.enable-hod.later", defaultMessage: "Later" },
});

/**
 * Three pairs of paragraphs serve three outcomes. The Multiple pair is used from two valves on, so
 * {trvCount} is never 1 there and the text needs no singular form. The plain pair names a single
 * valve through {trvName}. The NoTRVs pair takes no values and belongs to CompleteOtherDevices.
 */
export const completeMessages = defineMessages({
  title: { id: "install-trv.complete.title", defaultMessage: "All done" },
  paragraph1: { id: "install-trv.complete.paragraph1", defaultMessage: "{trvName} is connected to Corvel." },
  paragraph2: {
    id: "install-trv.complete.paragraph2",
    defaultMessage:
      "You'll find it on your dashboard, where you can set its temperature and give it a schedule.",
  },
  paragraph1Multiple: {
    id: "install-trv.complete.paragraph1-multiple",
    defaultMessage: "{trvCount} Radiator Valves are connected to Corvel.",
  },
  paragraph2Multiple: {
    id: "install-trv.complete.paragraph2-multiple",
    defaultMessage:
      "You'll find them on your dashboard, where you can set their temperatures and give them schedules.",
  },
  paragraph1NoTRVs: {
    id: "install-trv.complete.paragraph1-no-trvs",
    defaultMessage: "Your new devices are connected to Corvel, but there is no Radiator Valve among them.",
  },
  paragraph2NoTRVs: {
    id: "install-trv.complete.paragraph2-no-trvs",
    defaultMessage: "To look for your Radiator Valve again, fit another one.",
  },
  finish: { id: "install-trv.complete.finish", defaultMessage: "Finish" },
  finishA11yHint: {
    id: "install-trv.complete.finish-a11y",
    defaultMessage: "Double tap to go to your dashboard",
  },
  fitAnother: { id: "install-trv.complete.fit-another", defaultMessage: "Fit another Radiator Valve" },
  fitAnotherA11yHint: {
    id: "install-trv.complete.fit-another-a11y",
    defaultMessage: "Double tap to set up another Radiator Valve",
  },
});
