/*
 * Holds the texts of the calibration pages in four sets: why to calibrate, which valves to choose,
 * how a valve's calibration stands, and that a cycle has begun. Three sets are read by fixed
 * property names. The status set is looked up at run time with the status of a valve, so its keys
 * have to match those status names exactly. A status without a key there gets the text of
 * NOT_CALIBRATED from the selection page, so a missing entry shows as a wrong wording and not as
 * an error.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The introduction page reads no modal key itself but hands this whole set to the exit question as
 * its texts. A search for uses of the modal keys in that page therefore finds nothing, though they
 * belong to its dialog. `warning` is shown there as a plain line of text above the benefits, not
 * in a warning box.
 */
export const calibrationMessages = defineMessages({
  title: { id: "install-trv.calibration.title", defaultMessage: "Let’s calibrate your Radiator Valves" },
  description: {
    id: "install-trv.calibration.description",
    defaultMessage:
      "Your Radiator Valve needs to learn how much pressure to apply on your radiator pin to allow the right amount of hot water into your radiator to reach your target temperature.",
  },
  warning: { id: "install-trv.calibration.warning", defaultMessage: "Why run a calibration cycle?" },
  step1Title: { id: "install-trv.calibration.step1.title", defaultMessage: "Heats up quicker " },
  step1Description: {
    id: "install-trv.calibration.step1.description",
    defaultMessage: "Radiators heat up in 5-15min instead of 30-60min",
  },
  step2Title: { id: "install-trv.calibration.step2.title", defaultMessage: "Enjoy stable temperatures" },
  step2Description: {
    id: "install-trv.calibration.step2.description",
    defaultMessage: "Manage room temperatures more accurately and consistently",
  },
  step3Title: { id: "install-trv.calibration.step3.title", defaultMessage: "Prolong battery life" },
  step3Description: {
    id: "install-trv.calibration.step3.description",
    defaultMessage: "Calibrated valves use less energy to control water flow",
  },
  next: { id: "install-trv.calibration.next", defaultMessage: "Next" },
  help: { id: "install-trv.calibration.help", defaultMessage: "Learn more" },
  modalTitle: {
    id: "install-trv.modal-title",
    defaultMessage: "Are you sure you want to exit calibration?",
  },
  modalPrimaryButtonTitle: {
    id: "install-trv.modal-primary-button-title",
    defaultMessage: "Exit calibration",
  },
  modalSecondaryButtonTitle: { id: "install-trv.modal-secondary-button-title", defaultMessage: "Cancel" },
});

/**
 * Shared by NOT_CALIBRATED, CANCEL_CALIBRATION and INVALID, which ask the same of the user. Their
 * ids stay separate, so a change here alters the default text of all three.
 */
const NEEDS_CALIBRATION = "Needs calibration";

/**
 * Here `help` labels the button that puts calibration off, unlike in the set above, where it leads
 * to an explanation. In the dialog the primary button goes on to another valve and the secondary
 * one starts calibration, so swapping the two texts would make users start a cycle they meant to
 * postpone.
 */
export const calibrationSelectMessages = defineMessages({
  title: {
    id: "install-trv.calibration-select.title",
    defaultMessage: "Ready to start a background calibration cycle?",
  },
  description: {
    id: "install-trv.calibration-select.description",
    defaultMessage:
      "Your heating will turn off for an hour and then turn on again throughout the house until the selected Corvel Radiator Valves complete calibration.",
  },
  infoTitle: { id: "install-trv.calibration-select.info-title", defaultMessage: "2-4 hours" },
  info: {
    id: "install-trv.calibration-select.info",
    defaultMessage: "Selected radiators will cool down for an hour and then slowly warm up again.",
  },
  warning: {
    id: "install-trv.calibration-select.warning",
    defaultMessage:
      "Your thermostat will be set to 25°C but won’t likely reach this temperature. Turning your heating off will stop calibration. Valve temperature dials will be locked during calibration.",
  },
  listTitle: { id: "install-trv.calibration-select.list-title", defaultMessage: "Radiator Valves" },
  next: { id: "install-trv.calibration-select.next", defaultMessage: "Start calibration" },
  help: { id: "install-trv.calibration-select.help", defaultMessage: "I'll do this later" },
  modalTitle: {
    id: "install-trv.calibration-select.modal-title",
    defaultMessage: "Installing another Radiator Valve?",
  },
  modalDescription: {
    id: "install-trv.calibration-select.modal-description",
    defaultMessage:
      "If you are installing another Radiator Valve, we recommend calibrating them once they are all installed.",
  },
  modalPrimaryButtonTitle: {
    id: "install-trv.calibration-select.modal-primary-button-title",
    defaultMessage: "Yes, setup another one",
  },
  modalSecondaryButtonTitle: {
    id: "install-trv.calibration-select.modal-secondary-button-title",
    defaultMessage: "No, calibrate now",
  },
});

/** By what a valve tells of its calibration. */
export const calibrationStatusMessages = defineMessages({
  NOT_CALIBRATED: {
    id: "install-trv.calibration-select.status-not-calibrated",
    defaultMessage: NEEDS_CALIBRATION,
  },
  CALIBRATING: {
    id: "install-trv.calibration-select.status-CALIBRATING",
    defaultMessage: "Calibrating...",
  },
  CANCEL_CALIBRATION: {
    id: "install-trv.calibration-select.status-cancel-calibration",
    defaultMessage: NEEDS_CALIBRATION,
  },
  CALIBRATED: { id: "install-trv.calibration-select.status-CALIBRATED", defaultMessage: "Calibrated" },
  CALIBRATION_LOST: {
    id: "install-trv.calibration-select.status-calibration-lost",
    defaultMessage: "Lost calibration",
  },
  INVALID: { id: "install-trv.calibration-select.status-invalid", defaultMessage: NEEDS_CALIBRATION },
});

/**
 * The title tells of a start and not of an end, as the selection texts speak of 2-4 hours for a
 * cycle.
 */
export const calibrationStartMessages = defineMessages({
  title: { id: "install-trv.calibration-start.title", defaultMessage: "Calibration has started" },
  next: { id: "install-trv.calibration-start.next", defaultMessage: "Done" },
});
