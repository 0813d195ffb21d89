import { defineMessages } from "@/texts/messages";

export const multizoneMessages = defineMessages({
  title: { id: "heating-history-multizone.title", defaultMessage: "Heating History" },
  allZones: { id: "heating-history-multizone.all-zones", defaultMessage: "All zones" },
  noDataAvailable: {
    id: "heating-history-multizone.no-data-available",
    defaultMessage: "no data available",
  },
  notAvailable: { id: "heating-history-multizone.not-available", defaultMessage: "not available" },
  totalTime: { id: "heating-history-multizone.total-time", defaultMessage: "Total time" },
  totalTimeOfZones: {
    id: "heating-history-multizone.total-time-of-zones",
    defaultMessage: "Total time, all zones added up",
  },
  totalCost: { id: "heating-history-multizone.total-cost", defaultMessage: "Total cost" },
  avgTime: { id: "heating-history-multizone.avg-time", defaultMessage: "Avg per day" },
  avgTimeMonth: { id: "heating-history-multizone.avg-time-month", defaultMessage: "Avg per month" },
  maxTemp: { id: "heating-history-multizone.max-temp", defaultMessage: "Max indoor temp" },
  costModalTitle: {
    id: "heating-history-multizone.cost-modal-title",
    defaultMessage: "We're unable to show the cost breakdown for individual heating zones",
  },
  costModalDescription: {
    id: "heating-history-multizone.cost-modal-description",
    defaultMessage:
      "This is because we calculate your annual forecast, budgets and savings for your entire home, not each zone. Please tap ‘All Zones’ to see the cost breakdown.",
  },
  costModalClose: { id: "heating-history-multizone.cost-modal-close-btn", defaultMessage: "Close" },
});
