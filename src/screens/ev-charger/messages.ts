import { defineMessages } from "@/texts/messages";

/** What the circle says, by status. */
export const statusMessages = defineMessages({
  AVAILABLE: { id: "ev-charger.status.available", defaultMessage: "Available" },
  CHARGING: { id: "ev-charger.status.charging", defaultMessage: "Charging" },
  COMPLETED: { id: "ev-charger.status.completed", defaultMessage: "Charged" },
  FAULTED: { id: "ev-charger.status.faulted", defaultMessage: "Not working" },
  FETCH_NODE_ERROR: { id: "ev-charger.status.fetch-node-error", defaultMessage: "No answer" },
  FINISHING: { id: "ev-charger.status.finishing", defaultMessage: "Finishing" },
  NO_NETWORK: { id: "ev-charger.status.no-network", defaultMessage: "You're offline" },
  OPTIMISED: { id: "ev-charger.status.optimised", defaultMessage: "Waiting for the best time" },
  OFFLINE: { id: "ev-charger.status.offline", defaultMessage: "Offline" },
  READY: { id: "ev-charger.status.ready", defaultMessage: "Ready to charge" },
  PAUSED: { id: "ev-charger.status.paused", defaultMessage: "Paused" },
  SCHEDULED: { id: "ev-charger.status.scheduled", defaultMessage: "Waiting for its hours" },
  UNAVAILABLE: { id: "ev-charger.status.unavailable", defaultMessage: "Not available" },
  UNKNOWN: { id: "ev-charger.status.unknown", defaultMessage: "Unknown" },
  WAITING_FOR_CHARGER: {
    id: "ev-charger.status.waiting-for-charger",
    defaultMessage: "Waiting for the charger",
  },
  WAITING_FOR_VEHICLE: {
    id: "ev-charger.status.waiting-for-vehicle",
    defaultMessage: "Waiting for your car",
  },
  WAITING_FOR_VEHICLE_NOT_CHARGING: {
    id: "ev-charger.status.waiting-for-vehicle-not-charging",
    defaultMessage: "Your car isn't charging yet",
  },
  WAITING_TO_RESUME: { id: "ev-charger.status.waiting-to-resume", defaultMessage: "Waiting to go on" },
  WAITING_TO_START: { id: "ev-charger.status.waiting-to-start", defaultMessage: "Waiting to start" },
});

/** What more there is to say, under the circle. */
export const detailMessages = defineMessages({
  AVAILABLE: { id: "ev-charger.detail.available", defaultMessage: "Plug your car in to charge it." },
  UNAVAILABLE: {
    id: "ev-charger.detail.unavailable",
    defaultMessage: "Your charger can't be used now. It may be installing an update.",
  },
  UNKNOWN: { id: "ev-charger.detail.unknown", defaultMessage: "Your charger hasn't said what it is doing." },
  NO_NETWORK: {
    id: "ev-charger.detail.no-network",
    defaultMessage: "Your phone has no connection. Your charger goes on without it.",
  },
  FETCH_NODE_ERROR: {
    id: "ev-charger.detail.fetch-node-error",
    defaultMessage: "We can't reach your charger at the moment. We'll keep trying.",
  },
  FAULTED: { id: "ev-charger.detail.faulted", defaultMessage: "Your charger reports a fault." },
  OFFLINE: { id: "ev-charger.detail.offline", defaultMessage: "Your charger has lost its connection." },
});

export const controlMessages = defineMessages({
  approveCharge: { id: "ev-charger.control.approve-charge", defaultMessage: "Approve this charge" },
  approve: { id: "ev-charger.control.approve", defaultMessage: "Approve" },
  chargeNow: { id: "ev-charger.control.charge-now", defaultMessage: "Charge now" },
  override: { id: "ev-charger.control.override", defaultMessage: "Change this charge" },
  newReadyBy: { id: "ev-charger.control.new-ready-by", defaultMessage: "Change the ready-by time" },
  readyBy: { id: "ev-charger.control.ready-by", defaultMessage: "Ready by" },
  expectedToBeReadyBy: {
    id: "ev-charger.control.expected-ready-by",
    defaultMessage: "Expected to be ready by",
  },
  miles: { id: "ev-charger.control.miles", defaultMessage: "{value} mi" },
  kilowattHours: { id: "ev-charger.control.kilowatt-hours", defaultMessage: "{value} kWh" },
  startsAt: { id: "ev-charger.control.starts-at", defaultMessage: "Starts at" },
  endsAt: { id: "ev-charger.control.ends-at", defaultMessage: "Ends at" },
  whichCar: { id: "ev-charger.control.which-car", defaultMessage: "Which car are you charging?" },
  overrideOptimisedBoltOnDetail: {
    id: "ev-charger.control.override-optimised-bolt-on",
    defaultMessage:
      "Your car charges at the best time to be ready when you need it. You can have it charge now, or be ready at another time.",
  },
  overrideOptimisedDetail: {
    id: "ev-charger.control.override-optimised",
    defaultMessage: "Your car charges at the best time. You can have it charge now instead.",
  },
  overrideSmartChargeDetail: {
    id: "ev-charger.control.override-smart-charge",
    defaultMessage:
      "Smart charging has planned this charge. You can have your car charge now, or be ready at another time.",
  },
  overrideScheduleDetail: {
    id: "ev-charger.control.override-schedule",
    defaultMessage: "Your car waits for the hours of its schedule. You can have it charge now instead.",
  },
  errorApproveVehicle: {
    id: "ev-charger.control.error-approve-vehicle",
    defaultMessage: "We couldn't find the car to approve. Please try again.",
  },
  errorCommand: {
    id: "ev-charger.control.error-command",
    defaultMessage: "Your charger didn't take this. Please try again.",
  },
});

export const settingsMessages = defineMessages({
  settingsHelp: { id: "ev-charger.help.button", defaultMessage: "Get help" },
  helpTitle: { id: "ev-charger.help.title", defaultMessage: "How can we help?" },
  helpBody: { id: "ev-charger.help.body", defaultMessage: "Find answers about your charger, or talk to us." },
  faqs: { id: "ev-charger.help.faqs", defaultMessage: "FAQs" },
  troubleshooting: { id: "ev-charger.help.troubleshooting", defaultMessage: "Troubleshooting" },
  call: { id: "ev-charger.help.call", defaultMessage: "Call us" },
  notificationsTitle: {
    id: "ev-charger.notifications.title",
    defaultMessage: "How do you want to hear from your charger?",
  },
  tariffNotRead: {
    id: "ev-charger.settings.tariff-not-read",
    defaultMessage: "We couldn't load your tariff. Please try again in a moment.",
  },
});

export const scheduleMessages = defineMessages({
  whenToCharge: { id: "ev-charger.schedule.when-to-charge", defaultMessage: "When should your car charge?" },
  OFF: { id: "ev-charger.schedule.off", defaultMessage: "When it's plugged in" },
  MANUAL: { id: "ev-charger.schedule.manual", defaultMessage: "Between two times" },
  ECO: { id: "ev-charger.schedule.eco", defaultMessage: "Off-peak hours" },
  OPTIMISATION: { id: "ev-charger.schedule.optimisation", defaultMessage: "Ready in time" },
  startTime: { id: "ev-charger.schedule.start-time", defaultMessage: "Start time" },
  endTime: { id: "ev-charger.schedule.end-time", defaultMessage: "End time" },
  sameTimes: {
    id: "ev-charger.schedule.same-times",
    defaultMessage: "The start and the end have to be different times.",
  },
  cheapHours: { id: "ev-charger.schedule.cheap-hours", defaultMessage: "Your off-peak hours" },
  noCheapHours: {
    id: "ev-charger.schedule.no-cheap-hours",
    defaultMessage:
      "We don't know any off-peak hours of your tariff, so your car charges from {start} to {end}.",
  },
  readyBy: { id: "ev-charger.schedule.ready-by", defaultMessage: "Ready-by times" },
  sameEveryDay: { id: "ev-charger.schedule.same-every-day", defaultMessage: "Same time every day" },
  everyDay: { id: "ev-charger.schedule.every-day", defaultMessage: "Every day" },
});

export const tariffMessages = defineMessages({
  supplier: { id: "ev-charger.tariff-page.supplier", defaultMessage: "Supplier" },
  kind: { id: "ev-charger.tariff-page.kind", defaultMessage: "Kind of tariff" },
  SINGLE: { id: "ev-charger.tariff-page.single", defaultMessage: "Single rate" },
  MULTI: { id: "ev-charger.tariff-page.multi", defaultMessage: "Peak and off-peak" },
  AGILE: { id: "ev-charger.tariff-page.agile", defaultMessage: "Dynamic rate" },
  contractEnd: { id: "ev-charger.tariff-page.contract-end", defaultMessage: "End of contract" },
  oPeakRate: { id: "ev-charger.tariff-page.off-peak-rate", defaultMessage: "Off-peak rate" },
  price: { id: "ev-charger.tariff-page.price", defaultMessage: "Price" },
  change: { id: "ev-charger.tariff-page.change", defaultMessage: "Change" },
});
