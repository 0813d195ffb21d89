import { defineMessages } from "@/texts/messages";

/** What a screen reader says of a day. */
export const dayMessages = defineMessages({
  heating: {
    id: "heating-history.day-chart.heating",
    defaultMessage: "Heating from {start} to {end}, {duration}",
  },
  target: { id: "heating-history.day-chart.target", defaultMessage: "target {target}°" },
  temperatures: { id: "heating-history.day-chart.temperatures", defaultMessage: "Room temperature" },
  reading: { id: "heating-history.day-chart.reading", defaultMessage: "{temperature}° at {time}" },
  noHeating: { id: "heating-history.day-chart.no-heating", defaultMessage: "No heating" },
  range: {
    id: "heating-history.day-chart.range",
    defaultMessage: "Room temperature {lowest}° to {highest}°",
  },
});
