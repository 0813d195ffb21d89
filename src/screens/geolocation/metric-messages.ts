import { defineMessages } from "@/texts/messages";

/** The units of a distance, in the form that goes with its value. */
export const messages = defineMessages({
  metric: { id: "metric.title", defaultMessage: "Metric" },
  distance: { id: "metric.distance", defaultMessage: "Distance" },
  FEET: { id: "metric.feet", defaultMessage: "{quantity, plural, one {foot} other {feet}}" },
  YARDS: { id: "metric.yards", defaultMessage: "{quantity, plural, one {yard} other {yards}}" },
  METRES: { id: "metric.metres", defaultMessage: "{quantity, plural, one {metre} other {metres}}" },
  KILOMETRES: {
    id: "metric.kilometres",
    defaultMessage: "{quantity, plural, one {kilometre} other {kilometres}}",
  },
  MILES: { id: "metric.miles", defaultMessage: "{quantity, plural, one {mile} other {miles}}" },
});
