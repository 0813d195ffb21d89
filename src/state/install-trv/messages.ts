/*
 * Two alert texts for setting up radiator valves: one whose wording follows deviceCount, for
 * valves leaving Install mode, and one plain text for a failure.
 */
import { defineMessages } from "@/texts/messages";

export const installTrvMessages = defineMessages({
  endMountingInfo: {
    id: "install-trv.end-mounting.alert-info",
    defaultMessage:
      "{deviceCount, plural, one {Your Radiator Valve may take up to five minutes to exit Install mode.} other {Your Radiator Valves may take up to five minutes to exit Install mode.}}",
  },
  findControlFailed: {
    id: "install-trv.find-trv-control.alert-error",
    defaultMessage: "Sorry, something went wrong, please try again.",
  },
});
