import { defineMessages } from "@/texts/messages";

export const faqMessages = defineMessages({
  faqTitle: { id: "help.faq-title", defaultMessage: "FAQs" },
  allArticles: { id: "help.all-articles", defaultMessage: "All articles" },
  connectionError: {
    id: "help.connection-error",
    defaultMessage: "Something's not right. Please try again later.",
  },
});

export const aboutMessages = defineMessages({
  title: { id: "about.title", defaultMessage: "About the app" },
  version: { id: "about.version", defaultMessage: "Version {version}" },
  support: {
    id: "about.support",
    defaultMessage: "A member of our support team has signed in for the customer.",
  },
});

export const statusMessages = defineMessages({
  notRead: {
    id: "service-status.not-read",
    defaultMessage: "We couldn't find out how the service is doing.",
  },
});
