import { defineMessages } from "@/texts/messages";

const HUB_OFFLINE =
  "Sorry, your hub is not talking to us, it's appearing offline - check its connection. <a>Need help?</a>";

/** Each leads to an article of its own. */
export const messages = defineMessages({
  hubOfflineError: { id: "devices.hub-offline-error", defaultMessage: HUB_OFFLINE },
  hubOfflineErrorNA: { id: "devices.hub-offline-error-na", defaultMessage: HUB_OFFLINE },
});
