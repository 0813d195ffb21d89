import { defineMessages } from "@/texts/messages";

export const customisationErrors = defineMessages({
  fetchError: {
    id: "dashboard.errors.fetch",
    defaultMessage: "Sorry, we couldn't load your custom dashboard. Please refresh and try again.",
  },
});

export const messages = defineMessages({
  title: { id: "dashboard.title", defaultMessage: "Dashboard" },
  offline: { id: "dashboard.offline", defaultMessage: "Offline" },
  unavailable: { id: "dashboard.unavailable", defaultMessage: "Unavailable" },
  resolve: { id: "dashboard.resolve", defaultMessage: "Let's fix it" },
  troubleshoot: { id: "dashboard.troubleshoot", defaultMessage: "Can't reach this device right now" },
});

export const filterMessages = defineMessages({
  all: { id: "dashboard.filter.title.all", defaultMessage: "All" },
  heating: { id: "dashboard.filter.title.heating", defaultMessage: "Heating" },
  lights: { id: "dashboard.filter.title.lights", defaultMessage: "Lights" },
  plugs: { id: "dashboard.filter.title.plugs", defaultMessage: "Plugs" },
  evCharger: { id: "dashboard.filter.title.ev_charger", defaultMessage: "EV Charger" },
  security: { id: "dashboard.filter.title.security", defaultMessage: "Security" },
  monitoring: { id: "dashboard.filter.title.monitoring", defaultMessage: "Monitoring" },
});

/** For the removal of a device that can't be reached. */
export const removalMessages = defineMessages({
  removeDeviceTitle: { id: "dashboard.remove-device.title", defaultMessage: "Remove device" },
  removeDeviceConfirmation: {
    id: "dashboard.remove-device.confirmation",
    defaultMessage:
      "Do you want to remove the device {deviceName} ({deviceType}) from your account? To use it again, you'll have to set it up anew.",
  },
  removeDeviceConfirmationDashboard: {
    id: "dashboard.remove-device.confirmation-dashboard",
    defaultMessage:
      "Do you want to remove the device {deviceName} ({deviceType}) from your dashboard only, or from your account? To use it again after that, you'll have to set it up anew.",
  },
  removeDeviceFromDashboard: {
    id: "dashboard.remove-device.from-dashboard",
    defaultMessage: "Remove from dashboard",
  },
  removeDeviceFromAccount: {
    id: "dashboard.remove-device.from-account",
    defaultMessage: "Remove from account",
  },
});
