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
