/*
 * Holds the texts for two siren settings: the blue status light and the pause of the tamper alarm.
 * The tests find buttons and notices by some of these English texts, so rewording them can make a
 * test fail.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The title also names the setting in the settings table, while switchTitle labels the switch on
 * the page itself.
 */
export const blueStatusLightMessages = defineMessages({
  title: { id: "siren.settings.blue-status-light.title", defaultMessage: "Blue status light" },
  switchTitle: {
    id: "siren.settings.blue-status-light.switch-title",
    defaultMessage: "Keep blue light on",
  },
  content: {
    id: "siren.settings.blue-status-light.content",
    defaultMessage:
      "Your Siren's pulsing blue light highlights your home is monitored by Keepward. We recommend you leave this on to deter intruders.",
  },
});

/**
 * Four of these texts take minutes, and they should all get the same number, as they describe one
 * pause: 15 gives "Disable for 15 minutes" on the button and "within 15 minutes" in the notice.
 */
export const tamperMessages = defineMessages({
  title: { id: "siren.settings.tamper-snooze.title", defaultMessage: "Tamper alarm" },
  content: {
    id: "siren.settings.tamper-snooze.content",
    defaultMessage:
      "Your Siren can detect if it is being removed from its backplate. In order to reset, change batteries or move the Siren, you will need to temporarily disable the tamper alarm for {minutes} minutes.",
  },
  button: { id: "siren.settings.tamper-snooze.button", defaultMessage: "Disable tamper alarm" },
  actionSheetTitle: {
    id: "siren.settings.tamper-snooze.action-sheet.title",
    defaultMessage: "Disable tamper alarm?",
  },
  actionSheetContent: {
    id: "siren.settings.tamper-snooze.action-sheet.content",
    defaultMessage:
      "This will mute the tamper alarm for {minutes} minutes to allow you to replace the Siren onto the backplate.",
  },
  actionSheetDisableButton: {
    id: "siren.settings.tamper-snooze.action-sheet.continue-button",
    defaultMessage: "Disable for {minutes} minutes",
  },
  paused: {
    id: "siren.settings.tamper-snooze.paused",
    defaultMessage: "The tamper alarm is disabled. It comes back by itself within {minutes} minutes.",
  },
});
