import { defineMessages } from "@/texts/messages";

export const coldWeatherMessages = defineMessages({
  coldWeatherAlert: { id: "heating-cost-tracker.cold-weather", defaultMessage: "Cold weather" },
  coldWeatherAlertBody: {
    id: "heating-cost-tracker.cold-weather-body",
    defaultMessage:
      "It's colder than usual this month, so your heating may cost {currencySymbol}{difference} more than your budget.",
  },
});

export const feedbackMessages = defineMessages({
  title: { id: "heating-cost-tracker.feedback.title", defaultMessage: "Was this what you expected?" },
  yes: { id: "heating-cost-tracker.feedback.yes", defaultMessage: "Yes" },
  no: { id: "heating-cost-tracker.feedback.no", defaultMessage: "No" },
  toast: { id: "heating-cost-tracker.feedback.toast", defaultMessage: "Thank you for your feedback" },
});

export const insightMessages = defineMessages({
  reduceTemperatureText: {
    id: "hct-insights.reduce-temperature.text",
    defaultMessage: "Reduce temperature",
  },
  reduceTemperatureSubtext: {
    id: "hct-insights.reduce-temperature.subtext",
    defaultMessage: "We've noticed you regularly set your temperature above 22 degrees, which…",
  },
  setScheduleText: { id: "hct-insights.set-schedule-text.text", defaultMessage: "Set up a schedule" },
  setScheduleSubtext: {
    id: "hct-insights.set-schedule.subtext",
    defaultMessage: "We've noticed you don't tend to set a schedule for your Heating…",
  },
});

export const historyMessages = defineMessages({
  title: { id: "hct.heating-history-card.title", defaultMessage: "Heating History" },
  text: {
    id: "hct.heating-history-card.text",
    defaultMessage: "See your heating spend in more detail in Heating History",
  },
  a11yLabel: { id: "hct.heating-history-card.a11y-label", defaultMessage: "Link to Heating History" },
  a11yHint: {
    id: "hct.heating-history-card.a11y-hint",
    defaultMessage: "Double tap to see how this compares to your heating usage",
  },
});

export const savingsMessages = defineMessages({
  savingsTarget: {
    id: "heating-cost-track.savings-summary-card.savings-target",
    defaultMessage: "Your savings target",
  },
  tapAdjust: { id: "heating-cost-track.savings-summary-card.tap-adjust", defaultMessage: "Tap to adjust" },
  savingsSoFar: {
    id: "heating-cost-track.savings-summary-card.savings-so-far",
    defaultMessage: "Savings so far",
  },
  savingsSince: {
    id: "heating-cost-track.savings-summary-card.savings-since",
    defaultMessage: "since {month}",
  },
  monthsTarget: {
    id: "heating-cost-track.savings-summary-card.months-target",
    defaultMessage: "{months, plural, one {{months} month target} other {{months} months target}}",
  },
  monthsTargetAchieved: {
    id: "heating-cost-track.savings-summary-card.months-target-achieved",
    defaultMessage:
      "{months, plural, one {{months} month target achieved} other {{months} months target achieved}}",
  },
  subtitle: {
    id: "heating-cost-track.savings-summary-card.subtitle",
    defaultMessage: "in {numberOfMonths} months",
  },
  a11yMessage: {
    id: "heating-cost-track.savings-summary-card.a11y-message",
    defaultMessage:
      "Savings this year. You have saved {currency}{savings} since {since} compared to your {currency}{savingsTarget} savings target. Double-tap to find out how you could save more.",
  },
});

export const carbonCardMessages = defineMessages({
  description: {
    id: "heating-cost-track.carbon-savings-card.description",
    defaultMessage: "Saving money means saving carbon emissions as well. Learn more...",
  },
  co2Saved: { id: "heating-cost-track.carbon-savings-card.co2-saved", defaultMessage: "CO2 saved" },
});

export const updateTariffMessages = defineMessages({
  title: {
    id: "heating-cost-track.update-tariff.title",
    defaultMessage: "Need to update your tariff details?",
  },
  description: {
    id: "heating-cost-track.update-tariff.description",
    defaultMessage:
      "Tap Check Now to confirm we have your correct gas tariff details. If they’ve changed, please update them and we’ll recalculate your forecast and budget.",
  },
  dismissBtn: { id: "heating-cost-track.update-tariff.dismiss-btn", defaultMessage: "Dismiss" },
  checkNowBtn: { id: "heating-cost-track.update-tariff.check-now-btn", defaultMessage: "Check now" },
});

export const scheduleAssistCardMessages = defineMessages({
  notStartedTitle: { id: "schedule-assist.card.not-started.title", defaultMessage: "Schedule Assist (Beta)" },
  notStartedBody: {
    id: "schedule-assist.card.not-started.body",
    defaultMessage:
      "We’ll recommend small changes to your existing schedule, or assist you in creating a new one, to help save money on your heating",
  },
});
