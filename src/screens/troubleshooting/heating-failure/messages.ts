/*
 * Holds the English texts for the two offers that can end the heating journey, calling and
 * booking. Each text pairs an id with its default wording, and the Italian table uses the same ids
 * as keys, so an id has to change in both places at once.
 */
import { defineMessages } from "@/texts/messages";

/**
 * These ids have no heating prefix, unlike those of the booking page below.
 */
export const callMessages = defineMessages({
  title: { id: "troubleshooting.call.title-engineer", defaultMessage: "Call an engineer" },
  assistance: {
    id: "troubleshooting.call.assistance-QK",
    defaultMessage: "Call Kelvane Energy CoverPlan for assistance 24/7",
  },
  call: { id: "troubleshooting.call.button", defaultMessage: "Call" },
});

/**
 * The double asterisks in body1 and body2 are part of the text and set off the discount and the
 * word "here". A translation has to keep a pair around the matching words, as the Italian one does
 * with "qui".
 */
export const fixwellProsMessages = defineMessages({
  title: {
    id: "heating.troubleshooting.fixwell-pros.title",
    defaultMessage: "We're sorry to hear you have a problem with your heating",
  },
  body1: {
    id: "heating.troubleshooting.fixwell-pros.body1",
    defaultMessage:
      "Your Corvel Heating subscription gives you a **10%** discount on any Fixwell Pros booking. Fixwell Pros is a network of vetted local tradespeople backed by Kelvane Energy.",
  },
  body2: {
    id: "heating.troubleshooting.fixwell-pros.body2",
    defaultMessage: "You can find your discount code **here** in the Account section of the Corvel app.",
  },
  cta: {
    id: "heating.troubleshooting.fixwell-pros.cta",
    defaultMessage: "Book a Fixwell Pros engineer",
  },
});
