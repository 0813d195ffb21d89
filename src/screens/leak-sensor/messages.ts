/*
 * Holds the texts around the leak sensor, in a table for each part: the page, the usage figures,
 * the chart's legend, the help when no usage is seen, and the alert settings. An entry pairs an id
 * with its English default. Apart from the two update times of the page, the texts are fixed and
 * need no values.
 */
import { defineMessages } from "@/texts/messages";

/**
 * lastUpdated needs both day and time, nextUpdate needs time alone. The names in braces must match
 * the values passed in and have to survive translation. currentStatus ends in a colon because the
 * status itself follows it.
 */
export const leakSensorMessages = defineMessages({
  waterUsage: { id: "leak-sensor-v2.water-usage", defaultMessage: "Water usage" },
  eventLog: { id: "leak-sensor-v2.event-log", defaultMessage: "Event log" },
  currentStatus: { id: "leak-sensor-v2.current-status", defaultMessage: "Current status:" },
  allOk: { id: "leak-sensor-v2.all-ok", defaultMessage: "All ok" },
  constantFlow: { id: "leak-sensor-v2.constant-flow", defaultMessage: "Constant flow detected" },
  steadyDrip: { id: "leak-sensor-v2.steady-drip", defaultMessage: "Steady drip detected" },
  alertsButton: { id: "leak-sensor-v2.alerts-button", defaultMessage: "Alerts" },
  lastUpdated: {
    id: "leak-sensor-v2.last-updated-on-at",
    defaultMessage: "Last updated on {day} at {time}",
  },
  nextUpdate: { id: "leak-sensor-v2.next-update-due-at", defaultMessage: "Next due update at {time}" },
});

/** The figures of a period, and its chart. */
export const usageMessages = defineMessages({
  noUsage: { id: "leak-sensor-v2.no-usage", defaultMessage: "No usage detected" },
  avgDay: { id: "leak-sensor-v2.avg-day", defaultMessage: "Avg per day" },
  avgWeek: { id: "leak-sensor-v2.avg-week", defaultMessage: "Avg per week" },
  avgMonth: { id: "leak-sensor-v2.avg-month", defaultMessage: "Avg per month" },
  longestFlow: { id: "leak-sensor-v2.longest-flow", defaultMessage: "Longest flow" },
  total: { id: "leak-sensor-v2.total", defaultMessage: "Total" },
  fromLastWeek: { id: "leak-sensor-v2.from-last-week", defaultMessage: "from previous 7 days" },
  notRead: { id: "leak-sensor-v2.not-read", defaultMessage: "We couldn't read your water usage." },
});

/**
 * One entry for each column of the day chart, in the same order. These ids begin with "leak-v2",
 * so a search for "leak-sensor-v2" misses them.
 */
export const legendMessages = defineMessages({
  normalUsage: { id: "leak-v2.legend.normal-usage", defaultMessage: "Normal water usage" },
  drip: { id: "leak-v2.legend.drip", defaultMessage: "Steady drip" },
  flow: { id: "leak-v2.legend.flow", defaultMessage: "Constant flow" },
});

/**
 * The numbers pair a question with its advice: title1 belongs to content1, title2 to content2. An
 * entry inserted between them must keep the pairs together.
 */
export const noUsageMessages = defineMessages({
  bannerTitle: { id: "leak-sensor-v2.no-usage-banner.title", defaultMessage: "Not seeing any usage?" },
  needHelp: { id: "leak-sensor-v2.no-usage-banner.need-help.button", defaultMessage: "Need help?" },
  title1: {
    id: "leak-sensor-v2.no-usage.modal.title1",
    defaultMessage: "Is your leak sensor exposed to outside air?",
  },
  content1: {
    id: "leak-sensor-v2.no-usage.modal.content1",
    defaultMessage:
      "If your stop tap is in a garage or cellar without insulation, fit the sensor where the pipe enters the main part of your home.",
  },
  title2: {
    id: "leak-sensor-v2.no-usage.modal.title2",
    defaultMessage: "Is your leak sensor mounted properly?",
  },
  content2: {
    id: "leak-sensor-v2.no-usage.modal.content2",
    defaultMessage:
      "Clip the sensor firmly to a flat stretch of copper pipe, and not on a nut or a bend. Make sure that the clip has the right size.",
  },
  contact: { id: "leak-sensor-v2.no-usage.modal.contact", defaultMessage: "Contact us" },
});

/**
 * High stands for a constant flow, low for a steady drip. Both notify texts break off after
 * "longer than", so a duration has to follow for the sentence to be whole. The space at the start
 * of the link is part of the text: set right behind a description it gives "detected. Learn more",
 * and trimmed it would give "detected.Learn more".
 */
export const durationSettingMessages = defineMessages({
  highTitle: {
    id: "settings.high-low-water-usage.high.title",
    defaultMessage: "Constant flow notification",
  },
  highDescription: {
    id: "settings.high-low-water-usage.high.description",
    defaultMessage: "These alerts will usually notify you if a constant flow of water has been detected.",
  },
  highNotify: {
    id: "settings.high-low-water-usage.high.notify",
    defaultMessage: "Notify me if water is running longer than",
  },
  lowTitle: { id: "settings.high-low-water-usage.low.title", defaultMessage: "Steady drip notification" },
  lowDescription: {
    id: "settings.high-low-water-usage.low.description",
    defaultMessage:
      "These alerts usually notify you if a drip has been detected. These types of flows are unlikely to cause damage to your property unless present for an extended period of time.",
  },
  lowNotify: {
    id: "settings.high-low-water-usage.low.notify",
    defaultMessage: "Notify me if dripping longer than",
  },
  link: { id: "settings.high-low-water-usage.link", defaultMessage: " Learn more" },
});
