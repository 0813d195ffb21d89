import { defineMessages } from "@/texts/messages";

/** What is said of the times of a tariff. */
export const periodMessages = defineMessages({
  everyDay: { id: "ev-charger.tariff.every-day", defaultMessage: "Every day" },
  weekdays: { id: "ev-charger.tariff.weekdays", defaultMessage: "Monday to Friday" },
  allWeekend: { id: "ev-charger.tariff.all-weekend", defaultMessage: "all weekend" },
});
