/*
 * Builds the pages that ask where a bulb is and what type of light it is, as a table from page
 * name to page. Each question has a list to pick from and a page for naming what isn't on the
 * list.
 */
import { screenIds } from "@/state/install-security/tracking";
import { matchPages, namePlace, selectPlace } from "../pages";
import { locationMessages as rooms } from "../plug/messages";
import { completionMessages as messages } from "./messages";

const screenId = screenIds.bulb;

/**
 * The type pages set `field` to keep their answer apart from the place; the first two leave it to
 * the helpers' default. The rooms come from the plug's messages, so an edit there shows up here as
 * well.
 */
export const lightMatchComponents = matchPages({
  SELECT_LOCATION: selectPlace({
    title: messages.selectLocationTitle,
    options: rooms,
    other: messages.other,
    screenId,
  }),
  OTHER_LOCATION: namePlace({ title: messages.otherLocationTitle, buttonText: messages.next, screenId }),
  SELECT_LOCATION_TYPE: selectPlace({
    field: "locationType",
    title: messages.selectLocationTypeTitle,
    options: { SPOTLIGHTS: messages.spotlights },
    other: messages.other,
  }),
  OTHER_LOCATION_TYPE: namePlace({
    field: "locationType",
    inputId: "location",
    title: messages.otherLocationTypeTitle,
    buttonText: messages.next,
  }),
});
