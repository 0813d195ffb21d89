import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  chooseHome: { id: "dashboard.devo.choose-home", defaultMessage: "Choose another home" },
  products: { id: "dashboard.devo.products", defaultMessage: "Devices" },
  noneOfKind: {
    id: "dashboard.devo.none-of-kind",
    defaultMessage: "There are no devices of this kind in this home",
  },
});
