import { defineMessages } from "@/texts/messages";

/** Of what the charger or its service has refused. */
export const failureMessages = defineMessages({
  errorSchedule: {
    id: "ev-charger.error-schedule",
    defaultMessage: "We couldn't save your charging schedule. Please try again.",
  },
  errorHalfSchedule: {
    id: "ev-charger.error-half-schedule",
    defaultMessage: "Only a part of your charging schedule was saved. Please choose it again.",
  },
  errorSetting: {
    id: "ev-charger.error-setting",
    defaultMessage: "We couldn't save this setting. Please try again.",
  },
  errorNotifications: {
    id: "ev-charger.error-notifications",
    defaultMessage: "We couldn't save how you hear from your charger. Please try again.",
  },
  errorEfficiency: {
    id: "ev-charger.error-efficiency",
    defaultMessage: "We couldn't save how far your car goes. Please try again.",
  },
});
