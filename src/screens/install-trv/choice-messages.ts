/*
 * Holds the texts for the choices made while a radiator valve is set up, and for the end of the
 * set-up, whether the valve is ready or not. Words in braces are placeholders that the page
 * showing the text has to fill. Texts that serve one valve or several choose their wording by
 * `count`: with a count of 1 and the name Study, the unfinished title reads "Study isn't ready
 * yet", while a count of 2 gives "Your Radiator Valves aren't ready yet" and leaves the name
 * unused.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The title is the one text here that needs `name`; for a valve called Study it asks which
 * thermostat to assign Study to.
 */
export const setZoneMessages = defineMessages({
  title: {
    id: "install-trv.set-zone.title",
    defaultMessage: "Which thermostat would you like to assign {name} to?",
  },
  description: {
    id: "install-trv.set-zone.description",
    defaultMessage: "Your Radiator Valve will be linked to the Corvel Thermostat.",
  },
  next: { id: "install-trv.set-zone.next", defaultMessage: "Assign to zone" },
});

/**
 * `next` and `skip` are both full answers: Yes stores true and sends NEXT, No stores false and
 * sends CONTINUE. `secondaryButton` is a third button for more information, whereas in the group
 * set that key is the refusal.
 */
export const setHeatOnDemandMessages = defineMessages({
  title: {
    id: "install-trv.set-heat-on-demand.title",
    defaultMessage: "Would you like {name} to turn your boiler on?",
  },
  description: {
    id: "install-trv.set-heat-on-demand.description",
    defaultMessage:
      "This gives your Radiator Valve permission to fire your boiler and start heating when needed.",
  },
  info: {
    id: "install-trv.set-heat-on-demand.info",
    defaultMessage:
      "This works best for room by room control when most or all of your radiators are controlled by Corvel Radiator Valves",
  },
  next: { id: "install-trv.set-heat-on-demand.next", defaultMessage: "Yes" },
  skip: { id: "install-trv.set-heat-on-demand.skip", defaultMessage: "No" },
  secondaryButton: { id: "install-trv.set-heat-on-demand.secondary-button", defaultMessage: "Learn more" },
});

/**
 * The title names no valve because the page lists all the new ones, each with its own pair of
 * buttons. One hint serves both positions, so `orientation` must be filled with the one that the
 * button stands for.
 */
export const setValvePositionMessages = defineMessages({
  title: {
    id: "install-trv.set-valve-position.title",
    defaultMessage: "Select your Radiator Valve position",
  },
  description: {
    id: "install-trv.set-valve-position.description",
    defaultMessage:
      "Select which position your Radiator Valve is in to allow accurate temperature measurement.",
  },
  vertical: { id: "install-trv.set-valve-position.vertical", defaultMessage: "Vertical" },
  horizontal: { id: "install-trv.set-valve-position.horizontal", defaultMessage: "Horizontal" },
  buttonHint: {
    id: "install-trv.set-valve-position.button-hint",
    defaultMessage: "Double tap to set it {orientation}",
  },
  next: { id: "install-trv.set-valve-position.next", defaultMessage: "Next" },
});

/**
 * `secondaryButton` does more than skip: it also clears a group that was picked before, so its
 * wording has to read as a decision.
 */
export const setGroupMessages = defineMessages({
  title: {
    id: "install-trv.set-group.title",
    defaultMessage: "Do you want to add {name} to a group?",
  },
  next: { id: "install-trv.set-group.next", defaultMessage: "Add to group" },
  secondaryButton: { id: "install-trv.set-group.secondary-button", defaultMessage: "Don't group" },
});

/**
 * `next` goes on to calibration and `secondaryButton` back to setting up another valve, which the
 * description advises to do first. The ids of the first two texts say loading, but the words tell
 * of a finished connection.
 */
export const connectedMessages = defineMessages({
  title: {
    id: "install-trv.connected-to-corvel.loading-title",
    defaultMessage: "Successfully connected {name} to Corvel",
  },
  description: {
    id: "install-trv.connected-to-corvel.loading-description",
    defaultMessage:
      "If you are installing more Radiator Valves, install those first before continuing with calibration.",
  },
  next: { id: "install-trv.connected-to-corvel.next", defaultMessage: "Calibrate Radiator Valves" },
  secondaryButton: {
    id: "install-trv.connected-to-corvel.secondary-button",
    defaultMessage: "Add another one",
  },
});

/** For valves that have joined, while they aren't as the user wants them. */
export const unfinishedMessages = defineMessages({
  saving: {
    id: "install-trv.unfinished.saving",
    defaultMessage:
      "{count, plural, one {Connecting {name} to Corvel} other {Connecting your Radiator Valves to Corvel}}",
  },
  title: {
    id: "install-trv.unfinished.title",
    defaultMessage:
      "{count, plural, one {{name} isn't ready yet} other {Your Radiator Valves aren't ready yet}}",
  },
  installMode: {
    id: "install-trv.unfinished.install-mode",
    defaultMessage:
      "{count, plural, one {It's still in install mode and doesn't heat.} other {They're still in install mode and don't heat.}}",
  },
  group: { id: "install-trv.unfinished.group", defaultMessage: "It isn't in the group yet." },
  heatOnDemand: {
    id: "install-trv.unfinished.heat-on-demand",
    defaultMessage: "It can't turn your boiler on yet.",
  },
  tryAgain: { id: "install-trv.unfinished.try-again", defaultMessage: "Try again" },
});
