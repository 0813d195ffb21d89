import { typeNames } from "@/nodes/profile";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";

export const gridMessages = defineMessages({
  add: { id: "custom-dashboard-menu.add", defaultMessage: "Add" },
  edit: { id: "custom-dashboard-menu.edit", defaultMessage: "Edit" },
  nothingToAdd: {
    id: "dashboard.add-products.empty",
    defaultMessage: "Everything in your home is on the dashboard already.",
  },
  subTitleShort: { id: "dashboard.grid.add-products", defaultMessage: "Add to dashboard" },
  addProduct: { id: "dashboard.grid.add-product", defaultMessage: "Double tap to add it to your dashboard" },
  removeFromDashboard: { id: "dashboard.grid.remove", defaultMessage: "Remove from your dashboard" },
  moveBack: { id: "dashboard.grid.move-back", defaultMessage: "Move {name} back" },
  moveOn: { id: "dashboard.grid.move-on", defaultMessage: "Move {name} forward" },
  deleteQuickAction: { id: "dashboard.grid.delete-quick-action", defaultMessage: "Delete quick action" },
  heatingUnplugged: { id: "dashboard.grid.heating-unplugged", defaultMessage: "Unplugged" },
  error: { id: "dashboard.grid.error", defaultMessage: "Error" },
  unnamed: { id: "dashboard.grid.unnamed", defaultMessage: "Unnamed" },
});

/** What stands in place of a product's own name, by the product's type. */
export const typeTexts: Record<string, MessageDescriptor | undefined> = defineMessages({
  [typeNames.HEATING]: { id: "dashboard.type.heating", defaultMessage: "Heating" },
  [typeNames.HOT_WATER]: { id: "dashboard.type.hot-water", defaultMessage: "Hot water" },
  [typeNames.CAD]: { id: "dashboard.type.energy-display", defaultMessage: "Energy display" },
});
