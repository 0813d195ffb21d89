import { defineMessages } from "@/texts/messages";

export const pickerMessages = defineMessages({
  hours: { id: "time-messages.hours", defaultMessage: "Hours" },
  minutes: { id: "time-messages.minutes", defaultMessage: "Minutes" },
  clockHours: { id: "time-messages.clock-hours", defaultMessage: "{hours} O'Clock" },
  clockMinutes: {
    id: "time-messages.clock-minutes",
    defaultMessage: "{minutes, plural, one {# minute} other {# minutes}}",
  },
  day: { id: "time-messages.day", defaultMessage: "Day" },
  month: { id: "time-messages.month", defaultMessage: "Month" },
  year: { id: "time-messages.year", defaultMessage: "Year" },
});
