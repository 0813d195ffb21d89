import { defineMessages } from "@/texts/messages";

export const hubUpgradeMessages = defineMessages({
  title: { id: "tavik1-upgrade-offer.title", defaultMessage: "Upgrade your Corvel Hub" },
  upgradeButton: { id: "tavik1-upgrade-offer.upgradeButton", defaultMessage: "Upgrade your Hub" },
  thanksButton: { id: "tavik1-upgrade-offer.thanksButton", defaultMessage: "No thanks" },
});
