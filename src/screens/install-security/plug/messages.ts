/*
 * Holds the English texts for setting up a plug, from the introduction to the choice of room and
 * appliance. Each id is also the key under which the Italian table stores its translation, so an
 * id must change in both places at once. The groups are split by the page that uses them, and the
 * room names are used by the signal booster's completion pages as well, so a room added or renamed
 * here changes there too.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The line breaks and the double asterisks are part of the text. A translation has to carry them
 * as well, as the Italian one does around "più" for "multiple".
 */
export const introMessages = defineMessages({
  getStarted: { id: "install-plug.get-started", defaultMessage: "Get started" },
  learnMore: { id: "install-plug.learn-more", defaultMessage: "Learn more" },
  next: { id: "install-plug.next", defaultMessage: "Next" },
  getStartedTitle: { id: "install-plug.get-started.title", defaultMessage: "Turn things on or off anywhere" },
  getStartedContent: {
    id: "install-plug.get-started.content",
    defaultMessage:
      "\nGet your lamps, kettle or TV switched on before you even get home, or check you’ve turned them off after you’ve left.\n\nIf you have **multiple** Plugs, you should set up your Plugs one at a time.\n",
  },
  placementTitle: { id: "install-plug.placement.title", defaultMessage: "Where to place" },
  placementContent: {
    id: "install-plug.placement.content",
    defaultMessage:
      "You can use a Corvel Plug with a lamp which can be placed by a window to deter any intruders while you're out.",
  },
  powerTitle: {
    id: "install-plug.power.title",
    defaultMessage: "Connect plug to mains and power on the device",
  },
  powerContent: {
    id: "install-plug.power.content",
    defaultMessage:
      "Once plugged in the LED light on the front of your plug will begin to flash amber. Please ensure the wall switch is **turned on.**",
  },
  amberLightFlashing: { id: "install-plug.amber-light", defaultMessage: "Amber light flashing" },
  noLight: { id: "install-plug.no-light", defaultMessage: "No light" },
});

/** Rooms for everything that is plugged or screwed in. */
export const locationMessages = defineMessages({
  LIVING_ROOM: { id: "install-plug.location.living-room", defaultMessage: "Living room" },
  HALLWAY: { id: "install-plug.location.hallway", defaultMessage: "Hallway" },
  KITCHEN: { id: "install-plug.location.kitchen", defaultMessage: "Kitchen" },
  BEDROOM: { id: "install-plug.location.bedroom", defaultMessage: "Bedroom" },
});

/**
 * The object keys stand for the choice and the texts are what the user reads: DESK_LAMP is shown
 * as "Desk lamp", and those words are what the journey receives as `locationType`.
 */
export const locationTypeMessages = defineMessages({
  FLOOR_LAMP: { id: "install-plug.location-type.floor_lamp", defaultMessage: "Floor lamp" },
  DESK_LAMP: { id: "install-plug.location-type.desk_lamp", defaultMessage: "Desk lamp" },
  TABLE_LAMP: { id: "install-plug.location-type.table_lamp", defaultMessage: "Table lamp" },
});

/**
 * `next` has an id of its own, "install-plug.location.next", although the introduction has the
 * same word under "install-plug.next". The two can therefore be translated apart.
 */
export const completionMessages = defineMessages({
  locationTitle: {
    id: "install-plug.location.title",
    defaultMessage: "What location have you chosen for your Plug?",
  },
  locationContent: {
    id: "install-plug.location.content",
    defaultMessage: "Choose the room that it's in.",
  },
  locationTypeTitle: {
    id: "install-plug.location-type.title",
    defaultMessage: "Which appliance are you going to connect your Plug to?",
  },
  other: { id: "install-plug.location.other", defaultMessage: "Other" },
  next: { id: "install-plug.location.next", defaultMessage: "Next" },
});
