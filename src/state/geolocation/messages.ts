/*
 * Defines the English texts of the heating reminders and the ids by which they are found. Texts
 * for screens, alerts and dialogs are taken as whole messages from one exported object, as the
 * location workflows do. Those of the reminders themselves are exported as bare ids, and the
 * definitions at the end give these ids their default words. An id ties a text to its translation,
 * so it has to be the same here and in the Italian table.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The keys are what other code uses and the ids are what translations use, so either can be
 * renamed only together with its own users. Placeholders belong to the contract as well:
 * activationError passes its reason as {value}, so a reason of "-1" ends the text with "(-1)".
 */
export const geolocationMessages = defineMessages({
  turnOn: { id: "heating-geolocation.turn-on", defaultMessage: "Turn on location" },
  cardBody: {
    id: "heating-geolocation.card-body",
    defaultMessage: "We’ll remind you when you’ve left home with the heating on",
  },
  cardBodyFull: {
    id: "heating-geolocation.card-body-full",
    defaultMessage:
      "An empty home doesn’t need to be warm. Let the app know when you leave and when you’re on your way back, and we’ll remind you to turn your heating down, or up again in time.\n\nWe only use your location for this, and you can turn it off whenever you like.",
  },
  setUp: { id: "heating-geolocation.set-up", defaultMessage: "Set up" },
  activation: {
    id: "geolocation.activation",
    defaultMessage:
      "We can remind you to turn your heating down when you leave home, and up again when you’re on your way back.{break}You need to be at home to turn this on: your phone remembers where that is, and tells when you cross the distances that you choose.",
  },
  activate: { id: "geolocation.activate", defaultMessage: "Turn on reminders" },
  permissionDenied: {
    id: "geolocation.permission-denied",
    defaultMessage:
      "Your phone doesn’t let Corvel know where you are, so we can’t remind you of your heating when you leave or come back.{break}You can change this in your phone’s settings: let Corvel use your location at all times.",
  },
  help: { id: "geolocation.help", defaultMessage: "How to do this" },
  a11yHelp: { id: "geolocation.a11y-help", defaultMessage: "Opens our help page in your browser" },
  distance: { id: "geolocation.distance", defaultMessage: "Distance from home" },
  activationErrorWithCode: {
    id: "geolocation.activation-error",
    defaultMessage: "Your heating reminders couldn’t be set up. ({value})",
  },
  enablePermissionAlert: {
    id: "geolocation.enable-permission",
    defaultMessage: "To be reminded of your heating, let Corvel use your location in your phone’s settings.",
  },
  enableLocationServicesAlert: {
    id: "geolocation.enable-location-services",
    defaultMessage: "Your phone’s location services are off. Turn them on and try again.",
  },
  alwaysAllowPrompt: {
    id: "geolocation.always-allow",
    defaultMessage:
      "We can only remind you when you leave or come back if Corvel may use your location at all times. You can allow it in your phone’s settings.",
  },
  pickAgin: { id: "geolocation.pick-again", defaultMessage: "Open settings" },
  changeHeatingGeneric: {
    id: "geolocation.change-heating-generic",
    defaultMessage: "Do you want to change your heating?",
  },
});

/** The ids under which a reminder's text is looked up. */
export const copyKeys = {
  changeHeating: "geolocation.changeHeating",
  changeZoneHeating: "geolocation.changeZoneHeating",
  changeMultiZoneHeatingLeaving: "geolocation.changeMultiZoneHeatingLeaving",
  changeMultiZoneHeatingArriving: "geolocation.changeMultiZoneHeatingArriving",
  changeZoneHeatingLeaving: "geolocation.changeZoneHeatingLeaving",
  changeZoneHeatingArriving: "geolocation.changeZoneHeatingArriving",
} as const;
/**
 * The same id as in the table above under a name of its own, for the text that mentions a
 * temperature but no zone.
 */
export const CHANGE_HEATING = copyKeys.changeHeating;
/**
 * Titles and bodies for the two ways. None of these four texts has a placeholder, so they can be
 * shown without knowing a zone or a temperature.
 */
export const ARRIVING_TITLE = "geolocation.arriving-title";
export const ARRIVING_BODY = "geolocation.arriving-body";
export const LEAVING_TITLE = "geolocation.leaving-title";
export const LEAVING_BODY = "geolocation.leaving-body";

// The result isn't kept, because these texts are looked up by id and not through a message object.
// What a text needs depends on its id: those for one zone take {zone} and {temperature}, those for
// several zones only {temperature}. With several zones the number is a limit and not a setting: at
// 18, leaving says "more than 18°" and arriving "less than 18°".
defineMessages({
  arrivingTitle: { id: ARRIVING_TITLE, defaultMessage: "On your way home?" },
  arrivingBody: { id: ARRIVING_BODY, defaultMessage: "Do you want to turn your heating up?" },
  leavingTitle: { id: LEAVING_TITLE, defaultMessage: "Heading out?" },
  leavingBody: { id: LEAVING_BODY, defaultMessage: "Do you want to turn your heating down?" },
  changeHeating: {
    id: copyKeys.changeHeating,
    defaultMessage: "Your heating is set to {temperature, number}°. Tap to change it.",
  },
  changeZoneHeating: {
    id: copyKeys.changeZoneHeating,
    defaultMessage: "{zone} is set to {temperature, number}°. Tap to change it.",
  },
  changeMultiZoneHeatingLeaving: {
    id: copyKeys.changeMultiZoneHeatingLeaving,
    defaultMessage: "Several zones are set to more than {temperature, number}°. Tap to turn them down.",
  },
  changeMultiZoneHeatingArriving: {
    id: copyKeys.changeMultiZoneHeatingArriving,
    defaultMessage: "Several zones are set to less than {temperature, number}°. Tap to turn them up.",
  },
  changeZoneHeatingLeaving: {
    id: copyKeys.changeZoneHeatingLeaving,
    defaultMessage: "{zone} is set to {temperature, number}°. Tap to turn it down.",
  },
  changeZoneHeatingArriving: {
    id: copyKeys.changeZoneHeatingArriving,
    defaultMessage: "{zone} is set to {temperature, number}°. Tap to turn it up.",
  },
});
