import { type AlertRequest, alertTypes } from "@/state/alerts/actions";
import { generic } from "@/texts/feedback";
import { defineMessages } from "@/texts/messages";

const messages = defineMessages({
  startHubDiscoveryFail: {
    id: "install-devices.alerts.start-hub-discovery-fail",
    defaultMessage: "There was a problem starting your Hub's discovery mode",
  },
  endHubDiscoveryFail: {
    id: "install-devices.alerts.end-hub-discovery-fail",
    defaultMessage: "There was a problem turning off your Hub's discovery mode",
  },
  warning: {
    id: "install-devices.alerts.warning",
    defaultMessage: "We're having trouble getting your new devices but we'll keep trying",
  },
});

const warning = (text: AlertRequest["text"]): AlertRequest => ({ text, type: alertTypes.WARNING });

export const START_HUB_DISCOVERY_FAIL_ALERT = warning(messages.startHubDiscoveryFail);
export const END_HUB_DISCOVERY_FAIL_ALERT = warning(messages.endHubDiscoveryFail);
export const POLL_ERRORS_WARNING_ALERT = warning(messages.warning);
export const UNEXPECTED_ERROR_ALERT: AlertRequest = {
  text: generic.UNEXPECTED_ERROR,
  type: alertTypes.ERROR,
};
