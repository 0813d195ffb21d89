import { defineMessages } from "@/texts/messages";

/** The way through the set-up: the sheet that invites to it, and its checklist. */
export const onboardingMessages = defineMessages({
  bannerText: { id: "heating.onboarding.banner", defaultMessage: "Set up Corvel Warm Wise" },

  sheetTitle: { id: "heating.onboarding.sheet.title", defaultMessage: "Corvel Warm Wise" },
  sheetBody: {
    id: "heating.onboarding.sheet.body",
    defaultMessage: "There are a few things we need you to do to get started with Corvel Warm Wise",
  },
  buttonStart: { id: "heating.onboarding.sheet.start", defaultMessage: "Get started" },
  buttonLater: { id: "heating.onboarding.sheet.later", defaultMessage: "I’ll do it later" },

  getStarted: { id: "heating.onboarding.get-started", defaultMessage: "Get started with Corvel Warm Wise" },
  getStartedBody: {
    id: "heating.onboarding.get-started-body",
    defaultMessage: "There are a few things we need you to do to get started with Corvel Warm Wise.",
  },
  notRead: {
    id: "heating.onboarding.not-read",
    defaultMessage: "We couldn't find out what you've done so far.",
  },
  gasTariff: { id: "heating.onboarding.gas-tariff", defaultMessage: "Gas tariff and usage" },
  gasTariffBody: {
    id: "heating.onboarding.gas-tariff-body",
    defaultMessage: "Add gas tariff and annual usage",
  },
  gasTariffBodyComplete: {
    id: "heating.onboarding.gas-tariff-body-complete",
    defaultMessage: "Tariff information added",
  },
  a11yLinkAccount: {
    id: "heating.onboarding.a11y-link-account",
    defaultMessage: "Link your account. Double-tap to link your Kelvane Energy account.",
  },
  homeProfile: { id: "heating.onboarding.home-profile", defaultMessage: "Home profile" },
  homeProfileBody: {
    id: "heating.onboarding.home-profile-body",
    defaultMessage: "Tell us about your home",
  },
  homeProfileBodyComplete: {
    id: "heating.onboarding.home-profile-body-complete",
    defaultMessage: "Home profile completed",
  },
  a11yHomeProfile: {
    id: "heating.onboarding.a11y-home-profile",
    defaultMessage: "Home profile. Double-tap to tell us about your home.",
  },
  heatingAlerts: { id: "heating.onboarding.heating-alerts", defaultMessage: "Warmtrace" },
  heatingAlertsBody: {
    id: "heating.onboarding.heating-alerts-body",
    defaultMessage: "Set up Heating Alerts",
  },
  a11yHeatingAlerts: {
    id: "heating.onboarding.a11y-heating-alerts",
    defaultMessage: "Heating efficiency alerts. Double-tap to set up your heating efficiency alerts.",
  },
  sms: { id: "heating.onboarding.sms", defaultMessage: "text messages" },
  push: { id: "heating.onboarding.push", defaultMessage: "app notifications" },
  email: { id: "heating.onboarding.email", defaultMessage: "emails" },
  costTracker: { id: "heating.onboarding.cost-tracker", defaultMessage: "Spendmark" },
  costTrackerBody: { id: "heating.onboarding.cost-tracker-body", defaultMessage: "Set your savings target" },
  costTrackerComplete: {
    id: "heating.onboarding.cost-tracker-body-complete",
    defaultMessage: "Savings target: {savingsPercentage}%",
  },
  a11yCostTracker: {
    id: "heating.onboarding.a11y-cost-tracker",
    defaultMessage: "Spendmark. Double-tap to calculate your monthly budget.",
  },
  a11yDone: {
    id: "heating.onboarding.a11y-done",
    defaultMessage: "Done. Double-tap to start using the spendmark",
  },
});
