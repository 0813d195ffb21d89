/*
 * Asks where a plug is and what it is there, each with a list and a page for typing another
 * answer. The answers go to the journey as location and locationType.
 */
import { screenIds } from "@/state/install-security/tracking";
import { matchPages, namePlace, selectPlace } from "../pages";
import { locationMessages, locationTypeMessages, completionMessages as messages } from "./messages";

/**
 * Given to both location pages but to neither page for the type, so analytics hear of the place
 * alone.
 */
const screenId = screenIds.plug;

export const plugMatchComponents = matchPages({
  SELECT_LOCATION: selectPlace({
    title: messages.locationTitle,
    content: [messages.locationContent],
    options: locationMessages,
    other: messages.other,
    screenId,
  }),
  OTHER_LOCATION: namePlace({ title: messages.locationTitle, buttonText: messages.next, screenId }),
  SELECT_LOCATION_TYPE: selectPlace({
    field: "locationType",
    title: messages.locationTypeTitle,
    options: locationTypeMessages,
    other: messages.other,
  }),
  OTHER_LOCATION_TYPE: namePlace({
    field: "locationType",
    title: messages.locationTypeTitle,
    buttonText: messages.next,
  }),
});
