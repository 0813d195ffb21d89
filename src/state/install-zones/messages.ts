import { defineMessages } from "@/texts/messages";

export const installZonesMessages = defineMessages({
  warning: {
    id: "install-zones.warning",
    defaultMessage: "We're having trouble getting your new heating zones but we'll keep trying.",
  },
  endHubDiscoveryFail: {
    id: "install-zones.end-hub-discovery-fail",
    defaultMessage: "There was a problem turning off your hub's discovery mode",
  },
  renameFail: {
    id: "install-zones.rename-fail",
    defaultMessage: "There was a problem renaming your thermostats.",
  },
});
