import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  powerUsage: { id: "active-plugs.power-usage", defaultMessage: "Power usage" },
  tooltipTitle: { id: "active-plugs.power-usage.tooltip-title", defaultMessage: "Power usage (Beta)" },
  tooltipContent: {
    id: "active-plugs.power-usage.tooltip-content",
    defaultMessage: "You can now see how much power your appliance is using.",
  },
  tooltipButton: { id: "active-plugs.power-usage.tooltip-button", defaultMessage: "Okay" },
  nowUsing: { id: "active-plugs.power-consumption.now-using", defaultMessage: "NOW USING" },
  onSince: { id: "active-plugs.power-consumption.on-since", defaultMessage: "ON SINCE" },
  estimatedCost: { id: "active-plugs.power-consumption.est-cost", defaultMessage: "EST. COST" },
  largeCost: { id: "active-plugs.power-consumption.large-cost", defaultMessage: "£{cost} /h" },
  smallCost: { id: "active-plugs.power-consumption.small-cost", defaultMessage: "{cost}p /h" },
  plugs: { id: "active-plugs.title", defaultMessage: "Plugs" },
  nextEventOn: {
    id: "active-plugs.next-event-on",
    defaultMessage: "next on at {nextStartTime} - {nextEndTime}",
  },
  nextEventOff: {
    id: "active-plugs.next-event-off",
    defaultMessage: "next off at {nextStartTime} - {nextEndTime}",
  },
  modeSelectorPurpose: { id: "active-plugs.mode-selector-purpose", defaultMessage: "Plug mode selector" },
  voiceoverStatus: { id: "active-plugs.voiceover-status", defaultMessage: "Plug {status}" },
});

export const costMessages = defineMessages({
  title: { id: "estimatedCostModal.title", defaultMessage: "Estimated Cost" },
  text: {
    id: "estimatedCostModal.text",
    defaultMessage:
      "The cost shown here is estimated using the U.K. average electricity tariff of {average}p per kilowatt-hour. It is an indication of cost, not an exact cost.",
  },
  ok: { id: "estimatedCostModal.ok", defaultMessage: "OK" },
});
