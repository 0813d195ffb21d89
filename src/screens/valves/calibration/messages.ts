/*
 * Texts for the calibration screens, grouped by the screen or sheet that shows them, each with an
 * id and an English default. Placeholders are a contract with the screens: the complete screen
 * passes name, the incomplete screen trvName, and a renamed placeholder would no longer be filled.
 * The double asterisks mark the part that is to stand out. Tests look for several of the English
 * texts word for word, so rewording a title or button can break them.
 */
import { defineMessages } from "@/texts/messages";

/**
 * stop serves twice, as the button's text and as the name given to the Closable around it.
 */
export const calibratingMessages = defineMessages({
  title: { id: "trv.calibrating.title", defaultMessage: "Calibrating..." },
  paragraph1: {
    id: "trv.calibrating.paragraph1",
    defaultMessage: "Your heating needs to be on for calibration to succeed.",
  },
  paragraph2: {
    id: "trv.calibrating.paragraph2",
    defaultMessage:
      "We will turn your radiator off for one hour to cool it down and then slowly turn the heat up. This process may take up to four hours in total. We’ll let you know when it's finished.",
  },
  stop: { id: "trv.calibrating.stop", defaultMessage: "Stop calibration" },
});

/**
 * The sheet's button says just "Stop", which differs from "Stop calibration" on the page behind
 * it. The tests tell the two apart by their exact names.
 */
export const stopMessages = defineMessages({
  title: { id: "trv.calibrating.stop-modal.title", defaultMessage: "Stop Calibration?" },
  helpText: {
    id: "trv.calibrating.stop-modal.help-text",
    defaultMessage:
      "By stopping Calibration you will resume normal control but your Radiator Valves may take a little longer to open and close. You can restart calibration later if you wish.",
  },
  button: { id: "trv.calibrating.stop-modal.button", defaultMessage: "Stop" },
  buttonHint: { id: "a11y.stop-calibration-button", defaultMessage: "Double tap to stop calibrating" },
});

/**
 * For a valve called Bedroom window, paragraph1 reads: Your 'Bedroom window' Radiator Valve is
 * calibrated. The name alone stands between the asterisks and gets the stronger text style.
 */
export const completeMessages = defineMessages({
  title: { id: "trv.calibration-complete.title", defaultMessage: "Calibration Complete" },
  paragraph1: {
    id: "trv.calibration-complete.paragraph1",
    defaultMessage: "Your '**{name}**' Radiator Valve is calibrated.",
  },
  paragraph2: {
    id: "trv.calibration-complete.paragraph2",
    defaultMessage:
      "It now knows exactly how far to open and close to keep the room at the temperature that you choose.",
  },
  button: { id: "trv.calibration-complete.button", defaultMessage: "Ok" },
});

/**
 * Shared by both forms of the failure screen. They keep separate ids, so translations may differ,
 * but a change here alters the English of both.
 */
const whatCalibrationIs =
  "Calibration is the process required for your Radiator Valve to learn exactly how much pressure to apply to the pin so it can efficiently control the flow of hot water into your radiator.";

/**
 * Two sets for one screen: calibrationUnsuccessful goes with the paragraphs numbered 1 to 3,
 * calibrationIncomplete with the low battery ones. Only the first paragraph of each set is given
 * trvName, so a placeholder in the others would stay unfilled. The ids of those others also serve
 * as React keys, and so must differ within a set.
 */
export const incompleteMessages = defineMessages({
  calibrationIncomplete: {
    id: "trv.calibration-incomplete.title",
    defaultMessage: "Calibration Incomplete",
  },
  calibrationUnsuccessful: {
    id: "trv.calibration-incomplete.unsuccessful",
    defaultMessage: "Calibration Unsuccessful",
  },
  calibrationIncompleteParagraph1: {
    id: "trv.calibration-incomplete.paragraph1",
    defaultMessage: "Your '**{trvName}**' Radiator Valve was not able to complete calibration.",
  },
  calibrationIncompleteParagraph2: {
    id: "trv.calibration-incomplete.paragraph2",
    defaultMessage: whatCalibrationIs,
  },
  calibrationIncompleteParagraph3: {
    id: "trv.calibration-incomplete.paragraph3",
    defaultMessage:
      "Don't worry though. You can Troubleshoot to find out what went wrong. Otherwise close this page and try to calibrate again.",
  },
  tryAgainLater: { id: "trv.calibration-incomplete.try-again-later", defaultMessage: "Done" },
  calibrationIncompleteLowBattery1: {
    id: "trv.calibration-incomplete.low-battery-paragraph1",
    defaultMessage:
      "Your '**{trvName}**' Radiator Valve was not able to complete calibration because the batteries are too low.",
  },
  calibrationIncompleteLowBattery2: {
    id: "trv.calibration-incomplete.low-battery-paragraph2",
    defaultMessage: whatCalibrationIs,
  },
  calibrationIncompleteLowBattery3: {
    id: "trv.calibration-incomplete.low-battery-paragraph3",
    defaultMessage: "Please replace the batteries and try calibration again.",
  },
  calibrationIncompleteButtonOk: { id: "trv.calibration-incomplete.button-ok", defaultMessage: "Ok" },
  calibrationIncompleteButtonHelp: {
    id: "trv.calibration-incomplete.button-help",
    defaultMessage: "Need help changing batteries?",
  },
  calibrationIncompleteButtonMore: {
    id: "trv.calibration-incomplete.button-more",
    defaultMessage: "More information",
  },
  calibrationIncompleteButtonTroubleshooting: {
    id: "trv.calibration-incomplete.button-troubleshooting",
    defaultMessage: "Start Troubleshooting",
  },
});

/**
 * Neither text is always shown: paragraph5 needs an opener that comes from a failure, and faq
 * needs a link in the config.
 */
export const aboutMessages = defineMessages({
  paragraph5: {
    id: "trv.about-calibration.paragraph5",
    defaultMessage:
      "If calibration fails, the heating was often off, or the pin is stuck. Turn your heating on, check that the pin moves freely, and calibrate again.",
  },
  faq: {
    id: "trv.about-calibration.faq",
    defaultMessage: "**Read more about calibration**",
  },
});
