/*
 * Defines the English texts of the flow, in one group for each page that uses them. The ids tie
 * them to the translations, such as those in it-it.ts, so they have to be the same in both places.
 * Tests look pages up by these English words, so a new wording can need a change there as well.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The line break in introHeroSubTitle shows because the intro page draws it with the pre-line
 * style. The two a11y messages go to the back button as its message and hint, and are not part of
 * the page's body.
 */
export const introMessages = defineMessages({
  introHeroTagline: { id: "schedule-assist.intro.hero.tag-line", defaultMessage: "Start saving today" },
  introHeroTitle: { id: "schedule-assist.intro.hero.title", defaultMessage: "Schedule Assist" },
  introHeroSubTitle: {
    id: "schedule-assist.intro.hero.sub-title",
    defaultMessage: "Start saving with just a few \nsmall updates to your schedule.",
  },
  introBodyTitle: {
    id: "schedule-assist.intro.body.title",
    defaultMessage:
      "By reviewing your schedule, and making a few adjustments, we can help you save money on your heating.",
  },
  introBodyLine1: {
    id: "schedule-assist.intro.body.line1",
    defaultMessage:
      "We’ll perform some calculations to suggest changes and reduce your heating spend. No final updates are made until you’re happy.",
  },
  introBodyLine2: {
    id: "schedule-assist.intro.body.line2",
    defaultMessage: "Tap the button below to see what changes you can make.",
  },
  introBetaBody: {
    id: "schedule-assist.beta.body",
    defaultMessage:
      "This is a beta version of this feature. Some things may not work as expected. We are making improvements regularly which will improve the accuracy of estimates and savings plus adding additional schedule saving tips.",
  },
  introPrimaryAction: { id: "schedule-assist.intro.body.action", defaultMessage: "Continue" },
  a11yBackMessage: { id: "schedule-assist.intro.a11y.back.message", defaultMessage: "Go back" },
  a11yBackHintMessage: {
    id: "schedule-assist.intro.a11y.back.hint",
    defaultMessage: "Double tap to leave Schedule Assist",
  },
});

/**
 * The title is both the heading and the label of the progress bar. The paragraphs and the button
 * are held back until the page has polled for ten seconds, so paragraph2 can speak of a button
 * below.
 */
export const calculatingMessages = defineMessages({
  title: { id: "schedule-assist.calculating.title", defaultMessage: "Calculating schedule cost..." },
  paragraph1: {
    id: "schedule-assist.calculating.paragraph1",
    defaultMessage: "This could take a couple of minutes.",
  },
  paragraph2: {
    id: "schedule-assist.calculating.paragraph2",
    defaultMessage: "Tap the button below and we'll notify you when this is complete.",
  },
  button: { id: "schedule-assist.calculating.button", defaultMessage: "Check later" },
});

/**
 * All three are fixed texts without values. The action is worded as closing because the button
 * leaves the flow and does not try again.
 */
export const errorMessages = defineMessages({
  errorTitle: { id: "schedule-assist.error-screen.title", defaultMessage: "Something went wrong..." },
  errorBody: {
    id: "schedule-assist.error-screen.body",
    defaultMessage:
      "We're unable to complete your Schedule Assist request at this time. Please try again or come back later.",
  },
  errorAction: { id: "schedule-assist.error-screen.action", defaultMessage: "Close" },
});

/**
 * In costHeadsUp the placeholder is called savings, but it carries whichever cost is shown; in
 * saving it carries the amount saved. With 1250 pence and "£" the first gives "£" followed by the
 * formatted 12.5. The hint, this amount and perWeek are drawn in that order as one statement,
 * while saving, noSaving and chooseTips take turns on the line below.
 */
export const resultsMessages = defineMessages({
  costHeadsUp: { id: "schedule-assist.results.costs", defaultMessage: "{currency}{savings}" },
  currentCost: { id: "schedule-assist.results.current-cost", defaultMessage: "Your schedule costs about" },
  revisedCost: {
    id: "schedule-assist.results.revised-cost",
    defaultMessage: "With these tips it costs about",
  },
  perWeek: { id: "schedule-assist.results.per-week", defaultMessage: "a week" },
  chooseTips: {
    id: "schedule-assist.results.choose-tips",
    defaultMessage: "Choose tips to see what you could save",
  },
  saving: { id: "schedule-assist.results.saving", defaultMessage: "You save {currency}{savings}" },
  noSaving: { id: "schedule-assist.results.no-saving", defaultMessage: "These tips save nothing" },
  noTips: {
    id: "schedule-assist.results.no-tips",
    defaultMessage: "We found nothing to improve. Your schedule is in good shape.",
  },
  apply: { id: "schedule-assist.results.apply", defaultMessage: "Apply new schedule" },
  outdatedTitle: {
    id: "schedule-assist.results.outdated-title",
    defaultMessage: "These tips are out of date",
  },
  outdatedBody: {
    id: "schedule-assist.results.outdated-body",
    defaultMessage: "They were made for another schedule than this zone has now.",
  },
  calculateAgain: { id: "schedule-assist.results.calculate-again", defaultMessage: "Calculate again" },
});
