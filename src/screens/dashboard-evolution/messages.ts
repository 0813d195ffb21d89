import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  chooseHome: { id: "dashboard.devo.choose-home", defaultMessage: "Choose another home" },
  products: { id: "dashboard.devo.products", defaultMessage: "Devices" },
  empty: { id: "dashboard.devo.empty", defaultMessage: "There are no devices in this home yet" },
  noneOfKind: {
    id: "dashboard.devo.none-of-kind",
    defaultMessage: "There are no devices of this kind in this home",
  },
  addDevice: { id: "dashboard.devo.add-device", defaultMessage: "Add a device" },
  loading: { id: "dashboard.devo.loading", defaultMessage: "Loading your home" },
  notLoaded: { id: "dashboard.devo.not-loaded", defaultMessage: "We couldn't reach your home" },
  tryAgain: { id: "dashboard.devo.try-again", defaultMessage: "Try again" },
});
