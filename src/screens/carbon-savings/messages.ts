/*
 * Declares the texts of the carbon savings screens, each with the id that translations use as
 * their key and an English default.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The ids must stay equal to the keys in it-it.ts. The description of the home's own impact relies
 * on its reader: {savings} is filled with a bare amount, as the pound sign stands in the text, and
 * the ** marks need TextWithBold. The page's test finds the counter by the words "kilograms of
 * CO2e", so rewording that label affects it too.
 */
export const carbonSavingsMessages = defineMessages({
  title: { id: "heating-cost-track.carbon-savings.title", defaultMessage: "Carbon Calculator" },
  yourImpact: { id: "heating-cost-track.carbon-savings.your-impact", defaultMessage: "Your impact" },
  community: { id: "heating-cost-track.carbon-savings.community", defaultMessage: "Community" },
  notRead: {
    id: "heating-cost-track.carbon-savings.not-read",
    defaultMessage: "Your savings couldn't be read.",
  },
  equivalentImpact: {
    id: "heating-cost-track.carbon-savings.equivalent-impact",
    defaultMessage: "This amount of CO2e is equivalent to:",
  },
  co2SavedLabel: {
    id: "heating-cost-track.carbon-savings.co2-saved.label",
    defaultMessage: "kilograms of CO2e",
  },
  faqLinkTitle: {
    id: "heating-cost-track.carbon-savings.faq-link.title",
    defaultMessage: "How we calculate these savings",
  },
  yourImpactDescription: {
    id: "heating-cost-track.carbon-savings.your-impact.description",
    defaultMessage:
      "Since you've joined Warm Wise, you've saved a total of **£{savings}**. When we convert that figure into kilograms of CO2e you can start to see its impact.",
  },
  communityImpactDescription: {
    id: "heating-cost-track.carbon-savings.community-impact.description",
    defaultMessage:
      "The Warm Wise community’s combined heating savings have helped make some amazing carbon reductions so far!",
  },
});
