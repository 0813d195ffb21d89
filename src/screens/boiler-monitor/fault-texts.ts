/*
 * Decides what the fault page says and offers. A table with two levels, first the treatment and
 * then the state, leads to an entry that bundles icon, colour, texts and permitted actions.
 * findFaultSummary is the way in, and it falls back to a neutral entry whenever the table has no
 * match. The entries hold descriptors with open placeholders, which the page fills with the name
 * and the date of the fault.
 */
import type { IconType } from "@/icons/glyphs";
import { heatSageFullStatusTypes, heatSageFullTreatmentTypes } from "@/nodes/boiler-monitor/vocabulary";
import type { Fault } from "@/state/boiler-monitor/faults";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { theme } from "@/theme/theme";

/**
 * Texts that don't depend on the kind of fault: the heading of the description and the titles of
 * the buttons.
 */
export const faultSummaryMessages = defineMessages({
  faultDescription: { id: "heat-sage-full.fault.description", defaultMessage: "What we've noticed" },
  beginTs: { id: "heat-sage-full.fault.begin", defaultMessage: "Start troubleshooting" },
  contactUs: { id: "heat-sage-full.fault.contact", defaultMessage: "Contact us" },
  bookEngineer: { id: "heat-sage-full.fault.book", defaultMessage: "Book an engineer" },
  reschedule: { id: "heat-sage-full.fault.reschedule", defaultMessage: "Change the visit" },
});

/**
 * Wording for faults that the user may be able to mend. The name stands in the middle of a
 * sentence, so it has to be given with a small first letter. The closed texts serve the fallback
 * entry, not the closed faults of this treatment, which share the wording of the engineer group.
 */
const possible = defineMessages({
  openHeading: { id: "heat-sage-full.fault.possible.open.heading", defaultMessage: "What this means" },
  openExplanation: {
    id: "heat-sage-full.fault.possible.open.explanation",
    defaultMessage: "We've noticed a possible {name} issue. It's often something that you can put right.",
  },
  openHeading2: { id: "heat-sage-full.fault.possible.open.heading2", defaultMessage: "What to do next" },
  openAction: {
    id: "heat-sage-full.fault.possible.open.action",
    defaultMessage: "Answer a few questions, and we'll show you how. It takes some minutes at your boiler.",
  },
  checkHeading: {
    id: "heat-sage-full.fault.possible.check.heading",
    defaultMessage: "We're checking your boiler",
  },
  checkExplanation: {
    id: "heat-sage-full.fault.possible.check.explanation",
    defaultMessage: "You've seen to the {name} issue, and we're watching whether that has helped.",
  },
  checkHeading2: { id: "heat-sage-full.fault.possible.check.heading2", defaultMessage: "What to do next" },
  checkAction: {
    id: "heat-sage-full.fault.possible.check.action",
    defaultMessage: "Give us about 5 minutes. Contact us if your boiler gets worse meanwhile.",
  },
  bookedHeading: {
    id: "heat-sage-full.fault.possible.booked.heading",
    defaultMessage: "An engineer is coming to you",
  },
  bookedExplanation: {
    id: "heat-sage-full.fault.possible.booked.explanation",
    defaultMessage: "The engineer will look into the {name} issue, and put it right.",
  },
  closedHeading: { id: "heat-sage-full.fault.possible.closed.heading", defaultMessage: "About this event" },
  closedExplanation: {
    id: "heat-sage-full.fault.possible.closed.explanation",
    defaultMessage: "Your boiler monitor has reported a possible {name} issue.",
  },
  closedHeading2: {
    id: "heat-sage-full.fault.possible.closed.heading2",
    defaultMessage: "Is something still wrong?",
  },
  closedAction: {
    id: "heat-sage-full.fault.possible.closed.action",
    defaultMessage: "If your boiler doesn't work as it should, call a heating engineer.",
  },
});

/**
 * Wording for faults that usually need an engineer. The closed explanation is the one text here
 * that also uses {date}, so whoever shows it must supply the date along with the name.
 */
const engineer = defineMessages({
  openHeading: { id: "heat-sage-full.fault.engineer.open.heading", defaultMessage: "What this means" },
  openExplanation: {
    id: "heat-sage-full.fault.engineer.open.explanation",
    defaultMessage: "Because of the {name} issue, your boiler may not heat your home or your water.",
  },
  openHeading2: { id: "heat-sage-full.fault.engineer.open.heading2", defaultMessage: "What to do next" },
  openAction: {
    id: "heat-sage-full.fault.engineer.open.action",
    defaultMessage:
      "This usually takes an engineer. Answer a few questions first, in case there's a simple cause.",
  },
  checkHeading: {
    id: "heat-sage-full.fault.engineer.check.heading",
    defaultMessage: "We're checking your boiler",
  },
  checkExplanation: {
    id: "heat-sage-full.fault.engineer.check.explanation",
    defaultMessage: "We're watching whether your boiler still has the {name} issue.",
  },
  checkHeading2: { id: "heat-sage-full.fault.engineer.check.heading2", defaultMessage: "What to do next" },
  checkAction: {
    id: "heat-sage-full.fault.engineer.check.action",
    defaultMessage: "Give us about 5 minutes. You can book an engineer already now.",
  },
  bookedHeading: {
    id: "heat-sage-full.fault.engineer.booked.heading",
    defaultMessage: "An engineer will put this right",
  },
  bookedExplanation: {
    id: "heat-sage-full.fault.engineer.booked.explanation",
    defaultMessage:
      "The engineer knows of the {name} issue. Please make sure that they can get to your boiler.",
  },
  closedHeading: { id: "heat-sage-full.fault.engineer.closed.heading", defaultMessage: "All done" },
  closedExplanation: {
    id: "heat-sage-full.fault.engineer.closed.explanation",
    defaultMessage:
      "Your boiler no longer has the {name} issue that we noticed on {date}. There's nothing for you to do.",
  },
});

/** What the user can do about a fault. */
export const faultSummaryCtas = {
  TS: "TS",
  CONTACT: "CONTACT",
  BOOK: "BOOK",
  RESCHEDULE: "RESCHEDULE",
} as const;
/**
 * Each key equals its value, so this type covers both the property names and the strings listed in
 * an entry's ctas.
 */
export type FaultSummaryCta = keyof typeof faultSummaryCtas;

/**
 * Everything the page needs to know about one combination of treatment and state. The page itself
 * makes no decisions by state, so new behaviour for a state belongs in its entry.
 */
interface FaultSummaryEntry {
  icon: IconType;
  /** Of the icon. */
  color: string;
  messages: {
    heading1: MessageDescriptor;
    explanation: MessageDescriptor;
    /**
     * Goes together with action: if either is left out, the page drops the whole second paragraph.
     */
    heading2?: MessageDescriptor;
    action?: MessageDescriptor;
  };
  /**
   * A set rather than a sequence, since the page keeps its own order of buttons. An empty list
   * means a page without actions.
   */
  ctas: readonly FaultSummaryCta[];
}

/**
 * The treatment is the outer key of the table. A treatment that isn't listed there leads to the
 * fallback for all its states, even for closed.
 */
const { POSSIBLE, ENGINEER } = heatSageFullTreatmentTypes;
/**
 * The state is the inner key. The table's type allows missing entries, so the type check doesn't
 * report a state that was forgotten; such a fault silently gets the fallback. A new state
 * therefore needs an entry under both treatments.
 */
const { OPEN, SYSTEMS_CHECK, BOOKED, CLOSED } = heatSageFullStatusTypes;
/**
 * While a fault is open or booked, amber stands for a possible one and cranberry for one that
 * needs an engineer. Both turn sapphire during the check, and stone marks what asks for no
 * attention.
 */
const { amber, cranberry, sapphire, stone } = theme.colors;

/**
 * Shared by both treatments, because it no longer matters who was to mend the fault. It promises
 * that the issue is gone, so it must be reached only through the closed state and not serve as a
 * fallback.
 */
const mended: FaultSummaryEntry = {
  icon: "TICK_SIMPLE",
  color: stone,
  messages: { heading1: engineer.closedHeading, explanation: engineer.closedExplanation },
  ctas: [],
};

/** For what this version doesn't know: it says nothing of how things have ended. */
const unknown: FaultSummaryEntry = {
  icon: "INFO",
  color: stone,
  messages: {
    heading1: possible.closedHeading,
    explanation: possible.closedExplanation,
    heading2: possible.closedHeading2,
    action: possible.closedAction,
  },
  ctas: [],
};

/** By what is to be done about a fault, and how far it is. */
const faultSummaryMap: Record<string, Record<string, FaultSummaryEntry | undefined> | undefined> = {
  [POSSIBLE]: {
    [OPEN]: {
      icon: "EXCLAMATION",
      color: amber,
      messages: {
        heading1: possible.openHeading,
        explanation: possible.openExplanation,
        heading2: possible.openHeading2,
        action: possible.openAction,
      },
      ctas: ["TS", "CONTACT"],
    },
    [SYSTEMS_CHECK]: {
      icon: "SEARCH",
      color: sapphire,
      messages: {
        heading1: possible.checkHeading,
        explanation: possible.checkExplanation,
        heading2: possible.checkHeading2,
        action: possible.checkAction,
      },
      ctas: ["CONTACT"],
    },
    [BOOKED]: {
      icon: "SERVICE",
      color: amber,
      messages: { heading1: possible.bookedHeading, explanation: possible.bookedExplanation },
      ctas: ["RESCHEDULE"],
    },
    [CLOSED]: mended,
  },
  [ENGINEER]: {
    [OPEN]: {
      icon: "EXCLAMATION",
      color: cranberry,
      messages: {
        heading1: engineer.openHeading,
        explanation: engineer.openExplanation,
        heading2: engineer.openHeading2,
        action: engineer.openAction,
      },
      ctas: ["TS", "BOOK"],
    },
    [SYSTEMS_CHECK]: {
      icon: "SEARCH",
      color: sapphire,
      messages: {
        heading1: engineer.checkHeading,
        explanation: engineer.checkExplanation,
        heading2: engineer.checkHeading2,
        action: engineer.checkAction,
      },
      ctas: ["BOOK"],
    },
    [BOOKED]: {
      icon: "SERVICE",
      color: cranberry,
      messages: { heading1: engineer.bookedHeading, explanation: engineer.bookedExplanation },
      ctas: ["RESCHEDULE"],
    },
    [CLOSED]: mended,
  },
};

/**
 * Either lookup may miss, and both misses end in unknown. An engineer fault in the state
 * "unheard-of" finds the outer row but no inner entry, so it gets the info icon, the cautious text
 * and no buttons. A fault without a treatment ends there too. The result is thus an entry for
 * whatever the service sends.
 */
export const findFaultSummary = ({ treatment = "", state }: Fault) =>
  faultSummaryMap[treatment]?.[state] ?? unknown;
