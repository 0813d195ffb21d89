/*
 * Lets the user name a signal booster by a listed room or by a typed one. The rooms are the
 * plug's, so edits there show here, and both pages pass one screen id so that their choices are
 * tracked together.
 */
import { screenIds } from "@/state/install-security/tracking";
import { otherPlaceMessages } from "../messages";
import { matchPages, namePlace, selectPlace } from "../pages";
import { locationMessages as rooms } from "../plug/messages";
import { locationMessages as messages } from "./messages";

const screenId = screenIds.signalBooster;

export const signalBoosterMatchComponents = matchPages({
  SELECT_LOCATION: selectPlace({
    title: messages.title,
    content: [messages.content],
    options: rooms,
    other: messages.other,
    screenId,
  }),
  OTHER_LOCATION: namePlace({
    title: otherPlaceMessages.title,
    buttonText: otherPlaceMessages.next,
    screenId,
  }),
});
