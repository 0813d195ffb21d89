import { defineMessages } from "@/texts/messages";

/** What a quick action tells in place of its tick. */
export const quickActionMessages = defineMessages({
  boostEnded: {
    id: "actions.quick-action.boost-ended",
    defaultMessage: "That boost was running, so it has been stopped. Tap again to start a new one.",
  },
  onHoliday: {
    id: "actions.quick-action.on-holiday",
    defaultMessage: "Heating and hot water rest during Holiday mode. Stop Holiday mode first.",
  },
});
