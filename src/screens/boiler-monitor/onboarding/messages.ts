import { defineMessages } from "@/texts/messages";

/** Of the list of steps. */
export const hubMessages = defineMessages({
  title: { id: "hsg-onboarding.title", defaultMessage: "Get to know your boiler monitor" },
  body: {
    id: "hsg-onboarding.body",
    defaultMessage: "Three short steps, and we can look after your boiler together.",
  },
  howItWorksTitle: { id: "hsg-onboarding.how-it-works.title", defaultMessage: "How it works" },
  howItWorksBody: {
    id: "hsg-onboarding.how-it-works.body",
    defaultMessage: "What your boiler monitor does, where you find it in the app, and how you hear from it.",
  },
  introTitle: { id: "hsg-onboarding.intro.title", defaultMessage: "What it does" },
  introSubtitle: { id: "hsg-onboarding.intro.subtitle", defaultMessage: "Someone to watch your boiler" },
  controlTitle: { id: "hsg-onboarding.control.title", defaultMessage: "In your app" },
  controlSubtitle: { id: "hsg-onboarding.control.subtitle", defaultMessage: "What you can see, and where" },
  alertsTitle: { id: "hsg-onboarding.alerts.title", defaultMessage: "Alerts" },
  alertsSubtitle: { id: "hsg-onboarding.alerts.subtitle", defaultMessage: "Choose how you hear from us" },
  doItLater: { id: "hsg-onboarding.do-it-later", defaultMessage: "I'll do it later" },
});

/** Of the pages that explain the monitor and the app. */
export const pageMessages = defineMessages({
  title: { id: "hsg-onboarding.intro1.title", defaultMessage: "It watches your boiler" },
  body: {
    id: "hsg-onboarding.intro1.body",
    defaultMessage:
      "Your boiler monitor follows your boiler day and night, and notices when something's wrong.",
  },
  title2: { id: "hsg-onboarding.intro2.title", defaultMessage: "It tells you at once" },
  body2: {
    id: "hsg-onboarding.intro2.body",
    defaultMessage: "We let you know as soon as your boiler needs attention, wherever you are.",
  },
  title3: { id: "hsg-onboarding.intro3.title", defaultMessage: "It helps to put things right" },
  body3: {
    id: "hsg-onboarding.intro3.body",
    defaultMessage: "We say what you can do yourself, and send an engineer when it takes one.",
  },
  control1Title: { id: "hsg-onboarding.control1.title", defaultMessage: "See how your boiler is" },
  control1Body: {
    id: "hsg-onboarding.control1.body",
    defaultMessage: "The circle at the top is green while all is well. Tap it when it isn't.",
  },
  control2Title: { id: "hsg-onboarding.control2.title", defaultMessage: "See how long it's on" },
  control2Body: {
    id: "hsg-onboarding.control2.body",
    defaultMessage: "Under Usage you find how long your boiler was on, for each day, week and year.",
  },
  control3Title: { id: "hsg-onboarding.control3.title", defaultMessage: "See what has happened" },
  control3Body: {
    id: "hsg-onboarding.control3.body",
    defaultMessage: "The event log holds all issues that your boiler monitor has found.",
  },
});

export const savedMessages = defineMessages({
  title: { id: "hsg-onboarding.saved.title", defaultMessage: "We know how to reach you" },
  body: {
    id: "hsg-onboarding.saved.body",
    defaultMessage: "When your boiler needs attention, you'll hear from us in these ways:",
  },
});
