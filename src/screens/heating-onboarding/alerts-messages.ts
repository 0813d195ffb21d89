/*
 * Holds the title, the introduction and the three list items for the page that explains heating
 * alerts.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The page names item1 to item3 one by one, so a further item shows up there once it is added to
 * that list too.
 */
export const alertsMessages = defineMessages({
  title: { id: "heating-alerts-onboarding.title", defaultMessage: "Heating Warmtrace" },
  body: {
    id: "heating-alerts-onboarding.body",
    defaultMessage: "We will monitor your home 24/7 to understand how efficiently it is warming up.",
  },
  item1: {
    id: "heating-alerts-onboarding.item1",
    defaultMessage: "We’ll notify you if your home isn’t heating up as quickly as normal.",
  },
  item2: {
    id: "heating-alerts-onboarding.item2",
    defaultMessage: "You’ll be guided through some simple questions to understand why this is.",
  },
  item3: {
    id: "heating-alerts-onboarding.item3",
    defaultMessage: "We’ll offer you advice and tips on how to rectify these and make improvements. ",
  },
});
