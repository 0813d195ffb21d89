/*
 * Holds the English texts for linking a heat pump, grouped by step: the terms and their sections,
 * signing in, the wait, and then failure or success. Each id is made of a shared prefix, the step
 * and the key in lower case with hyphens, and none occurs twice. Double asterisks stand around
 * marked phrases. FormattedTextLink splits a text at these marks and takes every second part as a
 * link, so a lost mark would swap plain and linked words from there on.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The subtitle has two marked phrases. FormattedTextLink would split it into five parts, of which
 * places 1 and 3 are links and take handlers 0 and 1, so a translation has to keep the terms
 * before the privacy policy, or the links trade places.
 */
export const termsMessages = defineMessages({
  title: { id: "install-heat-pump.terms.title", defaultMessage: "Before you link your heat pump" },
  subtitle: {
    id: "install-heat-pump.terms.subtitle",
    defaultMessage:
      "This is what the link means, in short. You’ll find all of it in our **terms and conditions** and our **privacy policy**.",
  },
  accept: { id: "install-heat-pump.terms.accept", defaultMessage: "Accept and continue" },
});

/** In the order in which they are read. */
export const sectionMessages = defineMessages({
  readTitle: { id: "install-heat-pump.terms.read-title", defaultMessage: "What we read" },
  readEnergy: {
    id: "install-heat-pump.terms.read-energy",
    defaultMessage: "How much **energy** your heat pump uses, and how much heat it makes of that.",
  },
  readTemperatures: {
    id: "install-heat-pump.terms.read-temperatures",
    defaultMessage: "The **temperatures** that it measures inside and outside your home.",
  },
  useTitle: { id: "install-heat-pump.terms.use-title", defaultMessage: "What we do with it" },
  useCharts: {
    id: "install-heat-pump.terms.use-charts",
    defaultMessage:
      "We show you how well your heat pump works, by day, week and year. We **don’t control** it: you go on doing that as before.",
  },
  needTitle: { id: "install-heat-pump.terms.need-title", defaultMessage: "What you need" },
  needAccount: {
    id: "install-heat-pump.terms.need-account",
    defaultMessage: "A **Daikin account** to which your heat pump has been added.",
  },
  needBox: {
    id: "install-heat-pump.terms.need-box",
    defaultMessage: "The **Daikin monitoring box**, connected to the internet.",
  },
  needTrial: {
    id: "install-heat-pump.terms.need-trial",
    defaultMessage: "A place in the **Corvel heat pump trial**.",
  },
  peopleTitle: { id: "install-heat-pump.terms.people-title", defaultMessage: "Who sees it" },
  peopleHome: {
    id: "install-heat-pump.terms.people-home",
    defaultMessage: "Everybody who has access to this home in the Corvel app.",
  },
  endTitle: { id: "install-heat-pump.terms.end-title", defaultMessage: "How you end it" },
  endRemove: {
    id: "install-heat-pump.terms.end-remove",
    defaultMessage: "Remove the heat pump from your home in the Corvel app whenever you like.",
  },
  endPassword: {
    id: "install-heat-pump.terms.end-password",
    defaultMessage: "You sign in on Daikin’s own page, so we **never see your password**.",
  },
});

/**
 * The body carries its own layout, with blank lines and bullet characters inside one text, so it
 * needs no list component but must keep its line breaks. The tip has one marked phrase at its very
 * end, which leaves an empty part after the link when it is split.
 */
export const loginMessages = defineMessages({
  title: { id: "install-heat-pump.daikin-login.title", defaultMessage: "Link your Daikin account" },
  body: {
    id: "install-heat-pump.daikin-login.body",
    defaultMessage:
      "Please log into your Daikin online account to link it with your Corvel Account.\n\nWhat you’ll need:\n\n• Daikin monitoring box\n• Daikin Login details\n• Be a part of the Corvel Heat pump trial\n\nThis will allow us to access your Daikin units so we can show you product insights and energy usage.",
  },
  tip: {
    id: "install-heat-pump.daikin-login.tip",
    defaultMessage:
      "Tip: You’ll need to create a Daikin account and add your products through a Daikin ethernet or Wi-Fi LAN-adapter connection. **Find out more**",
  },
  loginButton: { id: "install-heat-pump.daikin-login.login-button", defaultMessage: "Log in to Daikin" },
});

/**
 * No button and no marked phrase belong to this step: these are words for a wait, with the outcome
 * told by failureMessages or successMessages.
 */
export const registerMessages = defineMessages({
  title: {
    id: "install-heat-pump.daikin-register.title",
    defaultMessage: "Linking your Daikin and Corvel accounts",
  },
  body: { id: "install-heat-pump.daikin-register.body", defaultMessage: "This might take a few moments…" },
});

/**
 * The marked phrase stands inside a bullet, so splitting cuts the body in the middle of a line.
 * The parts must be drawn inside one text, as FormattedTextLink does, or the bullet would break
 * apart.
 */
export const failureMessages = defineMessages({
  title: { id: "install-heat-pump.register-failed.title", defaultMessage: "Linking unsuccessful" },
  body: {
    id: "install-heat-pump.register-failed.body",
    defaultMessage:
      "We’re sorry we haven’t been able to link your accounts.\n\nPlease ensure you have done the following and try again:\n\n• Added your heat pump to **Daikin's residential controller app**\n• Installed the Daikin monitoring package\n\nIf you still can’t link your accounts, please contact your installer directly.",
  },
  tryAgainButton: { id: "install-heat-pump.register-failed.try-again-button", defaultMessage: "Try again" },
});

/**
 * Linked accounts and a visible heat pump are two separate things here: notThereYet is worded for
 * the time in between, and sends the reader back to linking only if the day passes without it.
 */
export const successMessages = defineMessages({
  title: {
    id: "install-heat-pump.register-success.title",
    defaultMessage: "Your Daikin and Corvel accounts are now linked",
  },
  body: {
    id: "install-heat-pump.register-success.body",
    defaultMessage: "You now have access to all the heating and energy insights of your Daikin products.",
  },
  notThereYet: {
    id: "install-heat-pump.register-success.not-there-yet",
    defaultMessage:
      "Your heat pump isn’t in the Corvel app yet. If it doesn’t appear today, check that it has been added to your Daikin account, and link the accounts again.",
  },
});
