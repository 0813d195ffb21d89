/*
 * Declares the texts of the notification page and the gas tariff page, each as an id with an
 * English default. Property names matter in the first group: the page looks up an option's title
 * by the option's name and its body by that name with Body, so statusChange and statusChangeBody
 * have to be renamed together with the option. The a11y entries cover the eight combinations of
 * three options, and getNotificationSummary picks one; with status and weekly on and the end of
 * the month off, that is a11yNotifcationsStatusWeeklyOn.
 */
import { defineMessages } from "@/texts/messages";

/** The page on which the user says of what to hear. */
export const notificationMessages = defineMessages({
  title: { id: "heating-cost-settings.title", defaultMessage: "Spendmark settings" },
  notifications: { id: "heating-cost-settings.notifications", defaultMessage: "Notifications" },
  notificationsBody: {
    id: "heating-cost-settings.notifications-body",
    defaultMessage: "Get an app notification when there’s news about what your heating costs.",
  },
  enabled: { id: "heating-cost-settings.enabled", defaultMessage: "Spendmark notifications" },
  statusChange: { id: "heating-cost-settings.status-change", defaultMessage: "Budget status" },
  statusChangeBody: {
    id: "heating-cost-settings.status-change-body",
    defaultMessage: "When you go over budget, may do so, or are back on track",
  },
  endOfMonth: { id: "heating-cost-settings.end-of-month", defaultMessage: "End-of-month update" },
  endOfMonthBody: {
    id: "heating-cost-settings.end-of-month-body",
    defaultMessage: "How the month went compared to your budget",
  },
  weekly: { id: "heating-cost-settings.weekly", defaultMessage: "Weekly update" },
  weeklyBody: {
    id: "heating-cost-settings.weekly-body",
    defaultMessage: "What you’ve spent so far this month",
  },
  savingsTarget: { id: "heating-cost-settings.savings-target", defaultMessage: "Savings target" },
  gasTariff: { id: "heating-cost-settings.gas-tariff", defaultMessage: "Gas tariff information" },

  a11yNotifcationsAllOn: {
    id: "heating-cost-settings.a11y.all-on",
    defaultMessage: "Budget status, end-of-month update and weekly update are on",
  },
  a11yNotifcationsStatusEOMOn: {
    id: "heating-cost-settings.a11y.status-end-of-month-on",
    defaultMessage: "Budget status and end-of-month update are on",
  },
  a11yNotifcationsStatusOn: {
    id: "heating-cost-settings.a11y.status-on",
    defaultMessage: "Budget status is on",
  },
  a11yNotifcationsStatusWeeklyOn: {
    id: "heating-cost-settings.a11y.status-weekly-on",
    defaultMessage: "Budget status and weekly update are on",
  },
  a11yNotifcationsEOMWeeklyOn: {
    id: "heating-cost-settings.a11y.end-of-month-weekly-on",
    defaultMessage: "End-of-month update and weekly update are on",
  },
  a11yNotifcationsEOMOn: {
    id: "heating-cost-settings.a11y.end-of-month-on",
    defaultMessage: "End-of-month update is on",
  },
  a11yNotifcationsWeeklyOn: {
    id: "heating-cost-settings.a11y.weekly-on",
    defaultMessage: "Weekly update is on",
  },
  a11yNotifcationsAllOff: {
    id: "heating-cost-settings.a11y.all-off",
    defaultMessage: "No notification is on",
  },
});

/**
 * Two of these texts take the place of a figure: describeStandingCharge gives standingChargeNone
 * or standingChargeNotSpecified by the kind of rate, even where an amount is held. An amount that
 * is missing or 0 under another rate gives an empty text and neither of these. HeldFirst gets
 * notRead as its failure text, and useClosable gets closed as the reason where the tariff may not
 * be edited. Units are part of the titles, so the values beside them are bare numbers.
 */
export const tariffMessages = defineMessages({
  title: { id: "heating-tariff-info.title", defaultMessage: "Gas tariff information" },
  gasUnitRate: { id: "heating-tariff-info.gas-unit-rate", defaultMessage: "Gas unit rate (p/kWh)" },
  standingCharge: { id: "heating-tariff-info.standing-charge", defaultMessage: "Standing charge (p/day)" },
  standingChargeNone: {
    id: "heating-tariff-info.standing-charge-none",
    defaultMessage: "No standing charge",
  },
  standingChargeNotSpecified: {
    id: "heating-tariff-info.standing-charge-not-specified",
    defaultMessage: "Not specified",
  },
  annualConsumption: {
    id: "heating-tariff-info.annual-consumption",
    defaultMessage: "Annual gas consumption in (kWh)",
  },
  notRead: {
    id: "heating-tariff-info.not-read",
    defaultMessage: "We can’t show your gas tariff at the moment.",
  },
  closed: {
    id: "heating-tariff-info.closed",
    defaultMessage: "Only those who manage this home can change its gas tariff.",
  },
});
