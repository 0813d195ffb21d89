/*
 * Holds the wording about a radiator valve's state: low and flat batteries, their replacement,
 * install mode, calibration and the child lock. Each message pairs an id with its default English
 * text, and the groups are plain data with no logic. Four of the texts contain the placeholder
 * {name}, so whoever shows them has to supply a value under exactly that key. The same wording can
 * stand under several ids, so an edit to one leaves its twins unchanged.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The description needs a {name}; the other three are shown as they are. The help text has a twin
 * in the flat battery group under another id, so the two can drift apart when only one is edited.
 */
export const lowBatteriesMessages = defineMessages({
  title: { id: "trv-control.low-batteries.title", defaultMessage: "Batteries Low" },
  description: {
    id: "trv-control.low-batteries.description",
    defaultMessage:
      "Your “{name}” Radiator Valve batteries are getting low. If your batteries become flat you won’t be able to control the temperature of your radiator.",
  },
  ok: { id: "trv-control.low-batteries.ok-button", defaultMessage: "Ok" },
  help: { id: "trv-control.help-change-btr-button", defaultMessage: "Need help changing batteries?" },
});

/**
 * The first text needs a {name}, while the others speak of "your Radiator Valve" and take no
 * values. The third one quotes the label of the refresh button, so renaming that button means
 * changing the sentence too. The tip promises up to 1 minute, a figure that is repeated in the
 * replacing and checking groups and has to agree with them.
 */
export const flatBatteryMessages = defineMessages({
  title: { id: "trv-control.flat-battery.title", defaultMessage: "Flat Battery" },
  text1: {
    id: "trv-control.flat-battery.text1",
    defaultMessage: "Your “{name}” Radiator Valve batteries are flat and it can't control your radiator.",
  },
  text2: {
    id: "trv-control.flat-battery.text2",
    defaultMessage:
      "To make sure the room doesn’t get too cold we have set your Radiator Valve to be partly open. Your radiator will warm up whenever your heating is on.",
  },
  text3: {
    id: "trv-control.flat-battery.text3",
    defaultMessage:
      "To recover full control of your Radiator Valve, please replace the batteries and then tap ‘Refresh’.",
  },
  help: { id: "trv-control.flat-battery.needHelpBtn", defaultMessage: "Need help changing batteries?" },
  refresh: { id: "trv-control.flat-battery.refreshBtn", defaultMessage: "Refresh" },
  tip: {
    id: "trv-control.flat-battery.tip",
    defaultMessage:
      "Note: It may take up to 1 minute to recover control of your Radiator Valve after you change the batteries. We will let you know when your Radiator Valve is ready to use.",
  },
});

/**
 * The numbered texts are steps at the valve and make sense in this order: the casing comes off in
 * the second and goes back on in the fourth. The fourth also quotes the refresh label, so both
 * change together. The tip is word for word that of the flat battery group, under its own id. The
 * picture text says in words what an image shows, so it has to follow a change of that image.
 */
export const replacingMessages = defineMessages({
  title: { id: "trv-control.batteries-replacing.title", defaultMessage: "Replacing the batteries" },
  text1: { id: "trv-control.batteries-replacing.text1", defaultMessage: "Press and hold the tab" },
  text2: {
    id: "trv-control.batteries-replacing.text2",
    defaultMessage: "Slide the casing off the Radiator Valve",
  },
  text3: {
    id: "trv-control.batteries-replacing.text3",
    defaultMessage:
      "Take out the old batteries and insert the new ones. Your Radiator Valve takes 2x AA alkaline batteries.",
  },
  text4: {
    id: "trv-control.batteries-replacing.text4",
    defaultMessage: "Finally, slide the casing back on until you hear a click. Then tap 'Refresh'",
  },
  refresh: { id: "trv-control.batteries-replacing.refreshBtn", defaultMessage: "Refresh" },
  tip: {
    id: "trv-control.batteries-replacing.tip",
    defaultMessage:
      "Note: It may take up to 1 minute to recover control of your Radiator Valve after you change the batteries. We will let you know when your Radiator Valve is ready to use.",
  },
  picture: {
    id: "trv-control.batteries-replacing.picture",
    defaultMessage:
      "An open Radiator Valve with two batteries, one with its plus at the top and one at the bottom",
  },
});

/**
 * Covers the time between new batteries and a working valve. It repeats the limit of up to 1
 * minute from the two tips above, without their leading "Note:", so a new limit has to be entered
 * in three places.
 */
export const checkingMessages = defineMessages({
  title: { id: "trv-control.batteries-checking.title", defaultMessage: "Checking batteries…" },
  content: {
    id: "trv-control.batteries-checking.content",
    defaultMessage:
      "It may take up to 1 minute for your Radiator Valve to work normally after you change the batteries. We will let you know when your Radiator Valve is ready to use.",
  },
});

/**
 * The good outcome of a battery change. Its content needs a {name}, unlike the checking and
 * not-found texts around it, which can be shown without knowing what the valve is called.
 */
export const replacedMessages = defineMessages({
  title: { id: "trv-control.batteries-replaced.title", defaultMessage: "Batteries replaced" },
  content: {
    id: "trv-control.batteries-replaced.content",
    defaultMessage:
      "Your “{name}” Radiator Valve batteries have been successfully replaced and your valve is working correctly again.",
  },
  ok: { id: "trv-control.batteries-replaced.ok-btn", defaultMessage: "Ok" },
});

/**
 * The bad outcome of a battery change. The ensure text ends in a colon and leads into the three
 * checks, so it belongs directly above them. The checks bring their own bullet as part of the
 * text; a list that draws markers would show two. What they ask for, two AA alkaline batteries,
 * has to agree with the third step of the replacing group.
 */
export const notFoundMessages = defineMessages({
  title: { id: "trv-control.batteries-not-found.title", defaultMessage: "New batteries not found" },
  description: {
    id: "trv-control.batteries-not-found.description",
    defaultMessage: "There was a problem identifying new batteries.",
  },
  ensure: { id: "trv-control.batteries-not-found.ensure-text", defaultMessage: "Please ensure that:" },
  check1: {
    id: "trv-control.batteries-not-found.check1",
    defaultMessage: "• Batteries are in the correct way up",
  },
  check2: {
    id: "trv-control.batteries-not-found.check2",
    defaultMessage: "• x2 AA Alkaline batteries are used",
  },
  check3: {
    id: "trv-control.batteries-not-found.check3",
    defaultMessage: "• No rechargeable or Lithium batteries are used",
  },
  tryAgain: { id: "trv-control.batteries-not-found.try-again-btn", defaultMessage: "Try again" },
  cancel: { id: "trv-control.batteries-not-found.cancel-btn", defaultMessage: "Cancel" },
});

/**
 * Two ways of speaking of the same state: the body texts address the owner of one valve and take
 * no values, while the text for a group needs a {name} to tell which of its valves doesn't heat.
 * The second body text uses the words of the button, so they should change together. The toast
 * sets the expectation that leaving the mode can take up to five minutes.
 */
export const installModeMessages = defineMessages({
  title: { id: "trv-control.install-mode.title", defaultMessage: "Install mode" },
  body1: {
    id: "trv-control.install-mode.body1",
    defaultMessage:
      'Your Radiator Valve is in "install" mode, ready to be attached to or removed from your radiator.',
  },
  body2: {
    id: "trv-control.install-mode.body2",
    defaultMessage: "Exit install mode to control your radiator.",
  },
  button: { id: "trv-control.install-mode.button", defaultMessage: "Exit install mode" },
  ofGroup: {
    id: "trv-control.install-mode.of-group",
    defaultMessage: "{name} is in install mode and doesn't heat",
  },
  toast: {
    id: "trv-control.install-mode.toast",
    defaultMessage: "Your Radiator Valve may take up to five minutes to exit Install mode",
  },
});

/**
 * The three body texts build on each other: the first explains calibration, the second gives its
 * cost, up to four hours with the heating on and a radiator that gets cold first, and the third
 * begins with "Until then", which refers back to that time. The hint describes the double tap of a
 * screen reader, so it is meant to be heard with the calibrate button and not printed beside it.
 */
export const settlingInMessages = defineMessages({
  title: { id: "trv.settling-in-action-sheet.title", defaultMessage: "Settling in" },
  body1: {
    id: "trv.settling-in-action-sheet.body-copy-1",
    defaultMessage:
      "Your Radiator Valve needs to learn exactly how far it has to open and close for your radiator. This is called calibration.",
  },
  body2: {
    id: "trv.settling-in-action-sheet.body-copy-2",
    defaultMessage:
      "It can take up to four hours, and your heating needs to be on. Your radiator gets cold first, so choose a time when you can do without it.",
  },
  body3: {
    id: "trv.settling-in-action-sheet.body-copy-3",
    defaultMessage: "Until then your Radiator Valve works, but may take a little longer to open and close.",
  },
  calibrateNow: { id: "trv.settling-in-action-sheet-calibrate-now", defaultMessage: "Calibrate now" },
  calibrateNowHint: { id: "a11y.calibrate-now", defaultMessage: "Double tap to calibrate now" },
  skipForNow: { id: "trv.settling-in-action-sheet-skip-for-now", defaultMessage: "Skip for now" },
  findOutMore: { id: "trv.settling-in-action-sheet-find-out-more", defaultMessage: "More information" },
});

/** Offers calibration on the valve's page. */
export const bannerMessages = defineMessages({
  text: { id: "trv-control.calibration-banner.text", defaultMessage: "Your Radiator Valve isn't calibrated" },
  button: { id: "trv-control.calibration-banner.button", defaultMessage: "Calibrate" },
  hint: {
    id: "trv-control.calibration-banner.hint",
    defaultMessage: "Double tap to learn what calibration does and to start it",
  },
});

/**
 * The description draws the line that the lock has to keep: it blocks the dial on the valve, while
 * the app can still change the temperature. There is no text per state, so whether the lock is on
 * has to be told by the toggle itself.
 */
export const childLockMessages = defineMessages({
  description: {
    id: "trv-child-lock.description",
    defaultMessage:
      "Lock your Radiator Valve to stop anyone adjusting the temperature directly using the dial. You can still control your Radiator Valve in the app.",
  },
  toggle: { id: "trv-child-lock.toggle-text", defaultMessage: "Child lock" },
});
