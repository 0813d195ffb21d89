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
