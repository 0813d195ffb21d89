import { defineMessages } from "./messages";

/** Where the devices of the alarm are, and what sensors are fixed to. The home holds the translated words. */
export const placeMessages = defineMessages({
  locationTitle: { id: "security.location.title", defaultMessage: "Location" },
  otherOptionTitle: { id: "security.location.other", defaultMessage: "Other location" },
  placementTitle: { id: "security.placement.title", defaultMessage: "Fitted to" },
  doorPlacement: { id: "security.placement.door", defaultMessage: "Door" },
  windowPlacement: { id: "security.placement.window", defaultMessage: "Window" },
  createNewLocationTitle: { id: "security.location.create.title", defaultMessage: "New location" },
  createNewLocationDescription: {
    id: "security.location.create.description",
    defaultMessage: "Name the place in your home that this device watches over.",
  },
  locationAlreadyExistsError: {
    id: "security.location.create.already-exists",
    defaultMessage: "This location is already in your list",
  },
});

/** Places that most homes have. */
export const DEFAULT_ZONES = defineMessages({
  bathroom: { id: "security.zone.bathroom", defaultMessage: "Bathroom" },
  bedroom: { id: "security.zone.bedroom", defaultMessage: "Bedroom" },
  diningRoom: { id: "security.zone.dining-room", defaultMessage: "Dining room" },
  garage: { id: "security.zone.garage", defaultMessage: "Garage" },
  garden: { id: "security.zone.garden", defaultMessage: "Garden" },
  hallway: { id: "security.zone.hallway", defaultMessage: "Hallway" },
  kitchen: { id: "security.zone.kitchen", defaultMessage: "Kitchen" },
  landing: { id: "security.zone.landing", defaultMessage: "Landing" },
  livingRoom: { id: "security.zone.living-room", defaultMessage: "Living room" },
  study: { id: "security.zone.study", defaultMessage: "Study" },
});
