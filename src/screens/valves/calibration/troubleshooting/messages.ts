/*
 * Defines the texts of the troubleshooting, each with an id for the translations and an English
 * default. The first two belong to the page before the questions, and the chart attaches the
 * others to its states as questions, advice, answers or labels of pictures. Only the title of the
 * first page has a placeholder, which the screen fills by adding values to the descriptor. The
 * Italian table uses the same ids as keys, so renaming one here means renaming it there too.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The wording depends on the chart. Questions are phrased for a fixed meaning of yes and no, so
 * turning one round, say to "Was your heating off?", would send users down the wrong branch unless
 * its targets are swapped as well. The texts also follow the order of the states: the orientation
 * question has the valve put back on, which is why the one about the crust says "once more". "The
 * pictures below" are the buttons that the screen shows in that state alone.
 */
export const messages = defineMessages({
  beginTitle: {
    id: "trv.calibration.troubleshooting.begin.title",
    defaultMessage: "Let's find out why “{name}” couldn't be calibrated",
  },
  begin: { id: "trv.calibration.troubleshooting.begin.button", defaultMessage: "Start" },
  yes: { id: "trv.calibration.troubleshooting.yes", defaultMessage: "Yes" },
  no: { id: "trv.calibration.troubleshooting.no", defaultMessage: "No" },
  done: { id: "trv.calibration.troubleshooting.done", defaultMessage: "Done" },
  calibrateAgain: {
    id: "trv.calibration.troubleshooting.calibrate-again",
    defaultMessage: "Calibrate again",
  },
  liveChat: { id: "trv.calibration.troubleshooting.live-chat", defaultMessage: "Live chat" },
  close: { id: "trv.calibration.troubleshooting.close", defaultMessage: "Close" },
  heating: {
    id: "trv.calibration.troubleshooting.heating",
    defaultMessage: "Was your heating on all the time while the valve was calibrating?",
  },
  heatingNotActive: {
    id: "trv.calibration.troubleshooting.heating-not-active",
    defaultMessage:
      "The valve needs hot water to learn how far to open. Turn on your heating and the valve, leave both on for the next four hours, and calibrate again.",
  },
  pin: {
    id: "trv.calibration.troubleshooting.pin",
    defaultMessage:
      "Take the valve off your radiator, and press the small pin below it with the flat side of a coin. Does it go in and spring back?",
  },
  pinPicture: {
    id: "trv.calibration.troubleshooting.pin-picture",
    defaultMessage: "A coin presses on the pin of a radiator",
  },
  pinStuck: {
    id: "trv.calibration.troubleshooting.pin-stuck",
    defaultMessage:
      "The pin is stuck. Tap it gently from the side, and press it with the coin some ten times. Don't pull it out, or water may leak. Does it move now?",
  },
  pinFreed: {
    id: "trv.calibration.troubleshooting.pin-freed",
    defaultMessage: "That was it. Put the valve back on your radiator, and calibrate again.",
  },
  pinStaysStuck: {
    id: "trv.calibration.troubleshooting.pin-stays-stuck",
    defaultMessage: "Then the pin may have to be replaced. Put the valve back on, and talk to us about it.",
  },
  orientation: {
    id: "trv.calibration.troubleshooting.orientation",
    defaultMessage:
      "Put the valve back on. Which of the pictures below looks like your radiator? Choose that one if it isn't chosen yet.",
  },
  wrongOrientation: {
    id: "trv.calibration.troubleshooting.wrong-orientation",
    defaultMessage:
      "That was it: the valve thought that it's mounted the other way. Now that it knows, calibrate again.",
  },
  oxidation: {
    id: "trv.calibration.troubleshooting.oxidation",
    defaultMessage:
      "Take the valve off once more. Is there a white or green crust on the pin or around the thread?",
  },
  oxidationPicture: {
    id: "trv.calibration.troubleshooting.oxidation-picture",
    defaultMessage: "A pin with green crust around it",
  },
  hasOxidation: {
    id: "trv.calibration.troubleshooting.has-oxidation",
    defaultMessage:
      "The crust keeps the valve from pressing the pin. Wipe it off with a dry cloth, put the valve back on, and calibrate again.",
  },
  diaphragm: {
    id: "trv.calibration.troubleshooting.diaphragm",
    defaultMessage:
      "Look into the valve from below. Is the round diaphragm in its middle torn or out of place?",
  },
  diaphragmPicture: {
    id: "trv.calibration.troubleshooting.diaphragm-picture",
    defaultMessage: "A valve from below, with the round diaphragm in its middle",
  },
  diaphragmIssue: {
    id: "trv.calibration.troubleshooting.diaphragm-issue",
    defaultMessage: "A valve with a broken diaphragm can't press the pin. Talk to us, and we'll help you.",
  },
  noCause: {
    id: "trv.calibration.troubleshooting.no-cause",
    defaultMessage: "We haven't found out what went wrong. Put the valve back on, and talk to us about it.",
  },
});
