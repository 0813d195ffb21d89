/*
 * Turns the type of a transaction into an icon and a name.
 */
import type { IconType } from "@/icons/glyphs";
import type { MessageDescriptor } from "@/texts/messages";
import { detailMessages as messages } from "./messages";

interface Place {
  icon: IconType;
  name: MessageDescriptor;
}

const home: Place = { icon: "HOME_V2", name: messages.HOME };
const elsewhere: Place = { icon: "PLACEMARK", name: messages.PUBLIC };

/**
 * Partial makes a lookup possibly undefined, so describePlace must fall back: a missing or
 * unlisted type counts as home.
 */
const places: Partial<Record<string, Place>> = {
  HOME: home,
  WORK: { icon: "WORK", name: messages.WORK },
  PUBLIC: elsewhere,
  ROAMING: elsewhere,
  "PUBLIC/ROAMING": elsewhere,
};

/** Where a car was charged. */
export const describePlace = (transactionType = ""): Place => places[transactionType] ?? home;
