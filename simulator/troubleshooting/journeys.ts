/*
 * Holds troubleshooting conversations as lists of steps, in which the chosen answer decides what
 * comes next. A numeric `step` is the id of another step in the same list, while a text such as
 * "call-engineer" matches no id here and so leads out of the list. An `action` can accompany a
 * step or stand in its place, as `ignore` and `finish` do. The exported table pairs the lists with
 * a version, under the names by which they are looked up.
 */
import type { JourneyStep } from "@/api/troubleshooting";

/**
 * The target for yes comes first: `yesOrNo(5, 6)` sends a boiler that shows something to step 5,
 * and a dark one to step 6.
 */
const yesOrNo = (yes: number | string, no: number | string): JourneyStep["next"] => [
  { answer: "Yes", step: yes },
  { answer: "No", step: no },
];
/**
 * Both thumbs go on to the same step, so only the action and the tracking id tell them apart.
 */
const thumbs = (step: number): JourneyStep["next"] => [
  { answer: "Thumb up", action: "FEEDBACK_POSITIVE", step, trackingId: "thumbUp" },
  { answer: "Thumb down", action: "FEEDBACK_NEGATIVE", step, trackingId: "thumbDown" },
];

/**
 * The id is left to the journey, since numbers count within one list only: this is step 4 in one
 * and step 2 in another. Having no `next`, it ends the conversation.
 */
const GAS_STEP: Omit<JourneyStep, "id"> = {
  text: "Open the windows, leave your home at once, and call the gas emergency service from outside.",
  question: ["Don't switch anything on or off, lights included."],
};

/**
 * Cold radiators, a lit display and a pressure of 0.8 bar lead through 1, 3, 5 and 7. If the
 * boiler then starts, 2 asks for feedback and 12 finishes; if not, 9 offers an engineer. Ids
 * needn't be consecutive, so answers must name an id and not a position.
 */
const heatingFailure: JourneyStep[] = [
  {
    id: 1,
    text: "It looks as if your heating has stopped working.",
    question: ["Let's find out why.", "Are your radiators warm?"],
    tooltip: "It can take half an hour until they are.",
    next: [...(yesOrNo(2, 3) ?? []), { answer: "I smell gas", step: 4 }],
  },
  { id: 2, text: "Good, then it works again.", question: ["Did this help you?"], next: thumbs(12) },
  {
    id: 3,
    text: "Does your boiler show a light or a number?",
    tooltip: "The display is on the front, often behind a flap.",
    next: yesOrNo(5, 6),
  },
  { id: 4, ...GAS_STEP },
  {
    id: 5,
    text: "Look at the pressure gauge of your boiler.",
    question: ["Is it below 1 bar?"],
    next: yesOrNo(7, 8),
  },
  {
    id: 6,
    text: "Check that the boiler is switched on, and its fuse as well.",
    question: ["Does it show something now?"],
    next: yesOrNo(2, 9),
  },
  {
    id: 7,
    text: "Open the filling loop slowly until the gauge shows 1.5 bar, then close it again.",
    question: ["Does the boiler start?"],
    next: yesOrNo(2, 9),
  },
  {
    id: 8,
    text: "Press the reset button of the boiler once, and wait two minutes.",
    question: ["Does the boiler start?"],
    next: yesOrNo(2, 9),
  },
  {
    id: 9,
    text: "Then an engineer should have a look at it.",
    question: ["Do you have Kelvane Energy CoverPlan?"],
    next: [
      { answer: "Yes", step: "call-engineer-QK", trackingId: "callEngineer" },
      { answer: "No", step: "call-engineer", trackingId: "bookEngineer" },
      { answer: "I have an engineer", step: 12 },
      { answer: "Not now", action: "ignore" },
    ],
  },
  {
    id: 12,
    text: "Thank you. We won't remind you of this failure again.",
    next: [{ answer: "Done", action: "finish" }],
  },
];

/**
 * Both repairs, 3 and 4, meet at 5 and send `setToSystemsCheck` on the way. Only 4 asks whether
 * the boiler starts, and its "No" leaves the list for an engineer.
 */
const boilerPossible: JourneyStep[] = [
  {
    id: 1,
    text: "Your boiler has stopped, but you may be able to put it right yourself.",
    question: ["Can you get to your boiler now?"],
    next: [
      { answer: "Yes", step: 2 },
      { answer: "Later", action: "ignore" },
    ],
  },
  {
    id: 2,
    text: "Look at the pressure gauge.",
    question: ["Is it below 1 bar?"],
    tooltip: "The gauge is round, and usually below the boiler.",
    next: yesOrNo(3, 4),
  },
  {
    id: 3,
    text: "Open the filling loop slowly until the gauge shows 1.5 bar, then close it again.",
    next: [{ answer: "Done", step: 5, action: "setToSystemsCheck", trackingId: "repaired" }],
  },
  {
    id: 4,
    text: "Press the reset button once.",
    question: ["Does the boiler start?"],
    next: [
      { answer: "Yes", step: 5, action: "setToSystemsCheck", trackingId: "repaired" },
      { answer: "No", step: "call_zev_engineer" },
    ],
  },
  {
    id: 5,
    text: "We now watch your boiler for five minutes, and tell you whether it works.",
    question: ["Did this help you?"],
    next: thumbs(6),
  },
  { id: 6, text: "Thank you.", next: [{ answer: "Done", action: "finish" }] },
];

/**
 * Gas is asked about before anything else, and no repair is suggested. Only "It's mended" starts
 * the systems check.
 */
const boilerEngineer: JourneyStep[] = [
  {
    id: 1,
    text: "Your boiler has stopped, and needs a heating engineer.",
    question: ["Do you smell gas?"],
    next: yesOrNo(2, 3),
  },
  { id: 2, ...GAS_STEP },
  {
    id: 3,
    text: "We can send you an engineer.",
    next: [
      { answer: "Book a visit", step: "call_zev_engineer" },
      { answer: "It's mended", step: 4, action: "setToSystemsCheck" },
      { answer: "Not now", action: "ignore" },
    ],
  },
  {
    id: 4,
    text: "We now watch your boiler for five minutes, and tell you whether it works.",
    next: [{ answer: "Done", action: "finish" }],
  },
];

/** The journeys that the platform keeps, by their names. */
export const journeys: Record<string, { version: string; steps: JourneyStep[] }> = {
  hfm_v1: { version: "1.2", steps: heatingFailure },
  hsg_possible_v1: { version: "1.0", steps: boilerPossible },
  hsg_engineer_v1: { version: "1.0", steps: boilerEngineer },
};
