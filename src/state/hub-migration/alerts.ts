import { APIError } from "@/api/request";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";

const messages = defineMessages({
  hubNotFound: {
    id: "install-tavik1-upgrade.alerts.not-found",
    defaultMessage: "Sorry, we cannot find your Hub - check its ID number and internet connection.",
    description: "Hub search failure",
  },
  hubOffline: {
    id: "install-tavik1-upgrade.alerts.offline",
    defaultMessage: "Please confirm both hubs are connected with power and broadband, then try again",
    description: "If source or destination hub are offline",
  },
});

/** Why a home can't move now, when that is something that the user can mend. */
export function errorMessage(error: Error): MessageDescriptor | undefined {
  if (!(error instanceof APIError)) return undefined;
  const reason = error.status?.[0]?.code ?? "";
  if (error.code === 404 || reason === "DESTINATION_NOT_FOUND") return messages.hubNotFound;
  const isOffline = ["SOURCE_HUB_OFFLINE", "DESTINATION_HUB_OFFLINE"].includes(reason);
  return isOffline ? messages.hubOffline : undefined;
}
