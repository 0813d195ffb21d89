import { defineMessages } from "@/texts/messages";

export const hfmStatusMessages = defineMessages({
  heatingEfficiency: {
    id: "hfm-status.heating-efficiency",
    defaultMessage: "Heating efficiency: {status}",
  },
  statusGood: { id: "hfm-status.status-good", defaultMessage: "Good" },
  statusAlert: { id: "hfm-status.status-alert", defaultMessage: "Alert" },
  modalTitle: { id: "hfm-status.modal-title", defaultMessage: "Heating efficiency is good" },
  modalDescription: {
    id: "hfm-status.modal-description",
    defaultMessage:
      "Your home is reaching the temperature you want in the time that Corvel expected.\n\nWe keep an eye on your home's temperatures all the time, so that it stays as efficient as possible and you don't have to worry.\n\nIf there are any issues, we'll let you know straight away.",
  },
});

/** What a history shows at a time. */
export const viewMessages = defineMessages({
  day: { id: "heating-history.view.day", defaultMessage: "Day" },
  week: { id: "heating-history.view.week", defaultMessage: "Week" },
  year: { id: "heating-history.view.year", defaultMessage: "Year" },
  dayShort: { id: "heating-history.view.day.short", defaultMessage: "D" },
  weekShort: { id: "heating-history.view.week.short", defaultMessage: "W" },
  yearShort: { id: "heating-history.view.year.short", defaultMessage: "Y" },
});
