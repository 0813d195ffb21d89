/*
 * Holds the texts of the leak journey in three groups: the chat with its free-text page, the
 * intro, and the plumber page. Each entry pairs an id with its English default. The default is
 * more than a fallback for display: the encoder of the answers reads it to report questions and
 * answers in English, so rewording a chat text also changes what is reported.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The ids don't follow the keys in every case: usedWater has an id ending in user-water,
 * waterSoftener one ending in water-softner, and washingMachine keeps its capital letter. An id
 * identifies the text, so change it only together with whatever refers to it. The yourAnswer and
 * done entries also serve the page for free text, where they label the field and the button.
 */
export const messages = defineMessages({
  yes: { id: "leak.troubleshooting.v6.yes", defaultMessage: "Yes" },
  no: { id: "leak.troubleshooting.v6.no", defaultMessage: "No" },
  yourAnswer: { id: "leak.troubleshooting.your-answer", defaultMessage: "Your answer" },
  done: { id: "leak.troubleshooting.v6.done", defaultMessage: "Done" },
  usedWater: {
    id: "leak.troubleshooting.v6.user-water",
    defaultMessage: "Have you or anyone at home recently used water?",
  },
  whatItWas: { id: "leak.troubleshooting.v6.what-it-was", defaultMessage: "Can you tell us what it was?" },
  shower: { id: "leak.troubleshooting.v6.shower", defaultMessage: "Shower" },
  gardening: { id: "leak.troubleshooting.v6.gardening", defaultMessage: "Gardening" },
  washingMachine: { id: "leak.troubleshooting.v6.washingMachine", defaultMessage: "Washing machine" },
  other: { id: "leak.troubleshooting.v6.other", defaultMessage: "Other" },
  thatsIt: {
    id: "leak.troubleshooting.v6.thats-it",
    defaultMessage: "Ok that's it for now, press done to close troubleshooting.",
  },
  commonTriggerHighFlows: {
    id: "leak.troubleshooting.v6.common-trigger-high-flows",
    defaultMessage: "Is it any of these common triggers of high flows...",
  },
  tap: { id: "leak.troubleshooting.v6.tap", defaultMessage: "Inside or outside tap left running" },
  waterSoftener: { id: "leak.troubleshooting.v6.water-softner", defaultMessage: "Water softener" },
  dryer: { id: "leak.troubleshooting.v6.dryer", defaultMessage: "Clothes dryer machine" },
  brokenToilet: { id: "leak.troubleshooting.v6.broken-toilet", defaultMessage: "Broken toilet mechanism" },
  none: { id: "leak.troubleshooting.v6.none", defaultMessage: "None of the above" },
  fixYourself: {
    id: "leak.troubleshooting.v6.fix-yourself",
    defaultMessage: "Are you able to fix it yourself or would you like to call a plumber?",
  },
  fixMyself: { id: "leak.troubleshooting.v6.fix-myself", defaultMessage: "Fix it myself" },
  callPlumber: { id: "leak.troubleshooting.v6.call-plumber", defaultMessage: "Call a plumber" },
  ignore: { id: "leak.troubleshooting.v6.ignore", defaultMessage: "Ignore for now" },
  waterTanks: {
    id: "leak.troubleshooting.v6.water-tanks",
    defaultMessage: "Do you have any water tanks (often in the loft)?",
  },
  whatWasUsingWater: {
    id: "leak.troubleshooting.v6.what-was-using-water",
    defaultMessage: "Please provide us with a short description on what was using water.",
  },
  tapDripping: {
    id: "leak.troubleshooting.v6.tap-dripping",
    defaultMessage: "Is there an inside or outside tap left dripping?",
  },
  commonTriggerLowFlows: {
    id: "leak.troubleshooting.v6.common-trigger-low-flows",
    defaultMessage: "Is it any of these common triggers of low flows...",
  },
  leakingAppliance: {
    id: "leak.troubleshooting.v6.leaking-appliance",
    defaultMessage: "Leaking appliance or tap valve",
  },
  valveDripping: {
    id: "leak.troubleshooting.v6.valve-dripping",
    defaultMessage: "Check to see if the ball valve is dripping. Was it this?",
  },
  callPlumberToInvestigate: {
    id: "leak.troubleshooting.v6.call-a-plumber-to-investigate",
    defaultMessage: "Would you like to call a plumber to investigate further?",
  },
  callLocalPlumber: {
    id: "leak.troubleshooting.v6.call-local-plumber",
    defaultMessage: "We recommend you call your local plumber to check it out",
  },
});

/**
 * Two of these texts have gaps that the intro fills. The greeting needs name, and the event needs
 * type and date, so a renamed placeholder has to be renamed in the intro as well. The drip and
 * constantFlow entries are put into the type gap, which is why they begin in lower case: with drip
 * the sentence starts "Your sensor detected a drip at".
 */
export const introMessages = defineMessages({
  hello: {
    id: "leak.troubleshooting.contextual.intro.hello",
    defaultMessage: "Hello {name}, let’s help resolve this drip issue…",
  },
  event: {
    id: "leak.troubleshooting.contextual.intro.event",
    defaultMessage: "Your sensor detected a {type} at {date} which is still present.",
  },
  drip: { id: "leak.troubleshooting.contextual.intro.drip", defaultMessage: "drip" },
  constantFlow: {
    id: "leak.troubleshooting.contextual.intro.constant-flow",
    defaultMessage: "constant flow",
  },
  troubleshoot: {
    id: "leak.troubleshooting.contextual.intro.troubleshoot",
    defaultMessage: "Troubleshoot",
  },
  ignore: { id: "leak.troubleshooting.contextual.intro.ignore", defaultMessage: "Ignore for now" },
});

/**
 * Offers two ways to get help, a call and a search, each with a description, a button text and a
 * hint. The hints speak of a double tap because that is how a screen reader activates a button;
 * their ids start with a11y instead of the journey's prefix. The names of the services are written
 * out within the sentences, so a new name means changing each text that mentions it.
 */
export const plumberMessages = defineMessages({
  title: { id: "leak.troubleshooting.v6.call-plumber.title", defaultMessage: "Call an expert" },
  description1: {
    id: "leak.troubleshooting.v6.call-plumber.description1",
    defaultMessage:
      "If you're already a Kelvane Energy CoverPlan customer call our friendly engineers, they're on hand for all your plumbing emergencies.",
  },
  description2: {
    id: "leak.troubleshooting.v6.call-plumber.description2",
    defaultMessage: "Alternatively you can find a plumber using Fixwell Pros.",
  },
  callKelvaneEnergy: {
    id: "leak.troubleshooting.v6.call-plumber.call-kelvane-energy",
    defaultMessage: "Call Kelvane Energy",
  },
  findFixwellPros: {
    id: "leak.troubleshooting.v6.call-plumber.find-fixwell-pros",
    defaultMessage: "Find a plumber with Fixwell Pros",
  },
  callHint: { id: "a11y.call-kelvane-energy", defaultMessage: "Double tap to call Kelvane Energy" },
  findHint: {
    id: "a11y.find-fixwell-pros",
    defaultMessage: "Double tap to find a plumber with Fixwell Pros",
  },
});
