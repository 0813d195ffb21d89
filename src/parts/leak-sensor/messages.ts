import { defineMessages } from "@/texts/messages";

/** How long water may do something before there is an alert. */
export const durationMessages = defineMessages({
  minutes: {
    id: "leak-sensor.duration.minutes",
    defaultMessage: "{count, plural, one {# minute} other {# minutes}}",
  },
  hours: {
    id: "leak-sensor.duration.hours",
    defaultMessage: "{count, plural, one {# hour} other {# hours}}",
  },
  high: { id: "leak-sensor.duration.high", defaultMessage: "Longest constant flow" },
  low: { id: "leak-sensor.duration.low", defaultMessage: "Longest steady drip" },
});

/** Explains the alerts about water that runs on. */
export const highMessages = defineMessages({
  modalTitle: { id: "leak-sensor.high-modal.title", defaultMessage: "What is a constant flow?" },
  modalContent: {
    id: "leak-sensor.high-modal.content",
    defaultMessage:
      "Water has been running without a break, as from a burst pipe or a tap that was left on. A long shower, a bath or a hose in the garden looks the same to the sensor. Choose a time that is longer than your household usually lets water run, so that we tell you only of what is unusual.",
  },
});

/** The same for drips. */
export const lowMessages = defineMessages({
  modalTitle: { id: "leak-sensor.low-modal.title", defaultMessage: "What is a steady drip?" },
  modalContent: {
    id: "leak-sensor.low-modal.content",
    defaultMessage:
      "A little water has been flowing all the time, as from a dripping tap, a toilet that doesn't shut off or a small leak. It rarely does harm at once, but it wastes water and can damage your home over weeks. Choose for how long it may go on before we tell you.",
  },
});
