import { defineMessages } from "@/texts/messages";

/** The words of the list around its products, and of the screen that orders it. */
export const listMessages = defineMessages({
  devices: { id: "dashboard-list.devices", defaultMessage: "Devices" },
  quickActions: { id: "dashboard-list.quick-actions", defaultMessage: "Quick actions" },
  editTitle: { id: "dashboard-list.edit.title", defaultMessage: "Edit list" },
  byType: { id: "dashboard-list.edit.by-type", defaultMessage: "By type" },
  myOrder: { id: "dashboard-list.edit.my-order", defaultMessage: "My order" },
  alphabetically: { id: "dashboard-list.edit.alphabetically", defaultMessage: "A to Z" },
  moveUp: { id: "dashboard-list.edit.move-up", defaultMessage: "Move {name} up" },
  moveDown: { id: "dashboard-list.edit.move-down", defaultMessage: "Move {name} down" },
});
