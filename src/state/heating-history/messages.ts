import { defineMessages } from "@/texts/messages";

export const historyErrorMessages = defineMessages({
  getMeasurementsError: {
    id: "heating-history.get-measurements.error",
    defaultMessage: "Something went wrong while trying to get the history data, please try again later.",
  },
});
