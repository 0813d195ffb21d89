import { defineMessages } from "@/texts/messages";

export const breakdownMessages = defineMessages({
  title: { id: "heating-cost-track.spend-breakdown.title", defaultMessage: "Heating Highlights" },
  totalHours: {
    id: "heating-cost-track.spend-breakdown.total-hours",
    defaultMessage: "Total heating hours",
  },
  allZones: {
    id: "heating-cost-track.spend-breakdown.all-zones",
    defaultMessage: "All zones added up",
  },
  hoursUsed: { id: "heating-cost-track.spend-breakdown.hours-used", defaultMessage: "You used" },
  cost: { id: "heating-cost-track.spend-breakdown.cost", defaultMessage: "Cost" },
  averageOutside: {
    id: "heating-cost-track.spend-breakdown.average-outside",
    defaultMessage: "Average outside temperature",
  },
  heatingHoursTitle: {
    id: "heating-cost-track.spend-breakdown.heating-hours",
    defaultMessage: "Heating hours",
  },
  heatingHoursOfZone: {
    id: "heating-cost-track.spend-breakdown.heating-hours-of-zone",
    defaultMessage: "Heating hours, {zone}",
  },
  dayWithTemperatures: {
    id: "heating-cost-track.spend-breakdown.day-with-temperatures",
    defaultMessage: "{day} L:{low} H:{high}",
  },
  coldestDayTitle: {
    id: "heating-cost-track.spend-breakdown.coldest-day",
    defaultMessage: "Coldest day: {title}",
  },
  warmestDayTitle: {
    id: "heating-cost-track.spend-breakdown.warmest-day",
    defaultMessage: "Warmest day: {title}",
  },
});
