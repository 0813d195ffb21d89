import { defineMessages } from "@/texts/messages";

export const headerMessages = defineMessages({
  demo: { id: "login.demo", defaultMessage: "Demo mode" },
  dashboardView: { id: "dashboard.header.dashboard-view", defaultMessage: "Show as dashboard" },
  listView: { id: "dashboard.header.list-view", defaultMessage: "Show as list" },
  headingLevel: { id: "dashboard.header.heading-level", defaultMessage: "Heading level {level}" },
});
