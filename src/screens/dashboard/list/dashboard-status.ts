import { defineMessages, type MessageDescriptor } from "@/texts/messages";

const messages = defineMessages({
  offline: { id: "dashboard.evcharger-status.offline", defaultMessage: "Offline" },
  available: { id: "dashboard.evcharger-status.available", defaultMessage: "Available" },
  charging: { id: "dashboard.evcharger-status.charging", defaultMessage: "Charging" },
  finishing: { id: "dashboard.evcharger-status.finishing", defaultMessage: "Finishing" },
  faulted: { id: "dashboard.evcharger-status.faulted", defaultMessage: "Faulted" },
  unavailable: { id: "dashboard.evcharger-status.unavailable", defaultMessage: "Unavailable" },
  ready: { id: "dashboard.evcharger-status.ready", defaultMessage: "Ready" },
  completed: { id: "dashboard.evcharger-status.completed", defaultMessage: "Completed" },
  pausedForOptimisation: { id: "dashboard.evcharger-status.paused", defaultMessage: "Paused" },
  waiting: { id: "dashboard.evcharger-status.waiting", defaultMessage: "Waiting" },
});

const texts: Record<string, MessageDescriptor | undefined> = {
  OFFLINE: messages.offline,
  AVAILABLE: messages.available,
  CHARGING: messages.charging,
  FINISHING: messages.finishing,
  FAULTED: messages.faulted,
  UNAVAILABLE: messages.unavailable,
  READY: messages.ready,
  COMPLETED: messages.completed,
  OPTIMISED: messages.pausedForOptimisation,
  PAUSED: messages.waiting,
  SCHEDULED: messages.waiting,
  WAITING_TO_START: messages.waiting,
  WAITING_TO_RESUME: messages.waiting,
  WAITING_FOR_VEHICLE: messages.waiting,
  WAITING_FOR_VEHICLE_NOT_CHARGING: messages.waiting,
};

/** What the dashboard says of a charger; nothing while its status isn't known. */
export const getDashboardStatus = (status = "") => texts[status] ?? "";
