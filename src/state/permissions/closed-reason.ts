import { HOME_DEVICE_MANAGEMENT } from "@/api/rights";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { getIsOpen } from "./selectors";

const messages = defineMessages({
  noRight: {
    id: "closed-control.no-right",
    defaultMessage: "You can see the devices of this home, but not change them.",
  },
  offline: {
    id: "closed-control.offline",
    defaultMessage: "This device is offline. You can change it once it is back.",
  },
});

/** Why the user can't change anything in the current home; nothing when they may. */
export const getMissingRight = (state: RootState): MessageDescriptor | undefined =>
  getIsOpen(state, HOME_DEVICE_MANAGEMENT) ? undefined : messages.noRight;

/** Why the controls of a product can't be used now; nothing when they can. */
export function getClosedReason(state: RootState, id: string): MessageDescriptor | undefined {
  const isOffline = getProductItemById(state, { id })?.props.online === false;
  return getMissingRight(state) ?? (isOffline ? messages.offline : undefined);
}
