import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  title: { id: "home-profile-settings.title", defaultMessage: "Home profile" },
  contentTitle: { id: "home-profile-settings.contentTitle", defaultMessage: "About your home" },
  contentDescription: {
    id: "home-profile-settings.contentDescription",
    defaultMessage: "With up to date information we can make better predictions and recommendations for you.",
  },
  typeOfHome: { id: "home-profile-settings.typeOfHome", defaultMessage: "Type of home" },
  numberOfBedrooms: { id: "home-profile-settings.numberOfBedrooms", defaultMessage: "Number of bedrooms" },
  numberOfOccupants: { id: "home-profile-settings.numberOfOccupants", defaultMessage: "Number of occupants" },
  yearOfConstruction: {
    id: "home-profile-settings.yearOfConstruction",
    defaultMessage: "Year of construction",
  },
  mainHeatingSource: { id: "home-profile-settings.mainHeatingSource", defaultMessage: "Main heating source" },
  hotWaterHeatSource: {
    id: "home-profile-settings.hotWaterHeatSource",
    defaultMessage: "Hot water heat source",
  },
  cookerType: { id: "home-profile-settings.cookerType", defaultMessage: "Cooker type" },
  confirmButton: { id: "home-profile-settings.confirmButton", defaultMessage: "Confirm" },
  notRead: {
    id: "home-profile-settings.not-read",
    defaultMessage: "We can’t show your home profile at the moment.",
  },
});

export const questionnaireMessages = defineMessages({
  start: { id: "home-profile-questionnaire.start", defaultMessage: "Tell us about your home" },
  saving: { id: "home-profile-questionnaire.saving", defaultMessage: "Saving your answers…" },
  failed: { id: "home-profile-questionnaire.failed", defaultMessage: "Your answers couldn’t be saved" },
  failedBody: {
    id: "home-profile-questionnaire.failed-body",
    defaultMessage: "They are still here. Please try again, or go back to check them.",
  },
  retry: { id: "home-profile-questionnaire.retry", defaultMessage: "Try again" },
  back: { id: "home-profile-questionnaire.back", defaultMessage: "Go back" },
  complete: { id: "home-profile-questionnaire.complete", defaultMessage: "Thank you" },
  completeBody: {
    id: "home-profile-questionnaire.complete-body",
    defaultMessage: "Your home profile is complete. You can change each answer whenever something changes.",
  },
});
