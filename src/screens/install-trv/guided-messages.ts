/*
 * Holds the wording of the guided set-up in groups that follow its pages, each text an id paired
 * with an English default. The screens pick texts by key, so the order of keys usually has no
 * effect; notSupportedMessages is the exception. The groups up to the pin check are read by
 * guided-preparation.tsx. Two things run across groups: the step numbers, which are typed into the
 * subtitles, and sentences that carry on from another group, such as a "Then" that needs an
 * earlier "First". A change to one text can therefore call for a change in another.
 */
import { defineMessages } from "@/texts/messages";

// The texts of the guided set-up, up to the search for the valve.

export const guidedIntroMessages = defineMessages({
  text1: { id: "install-trv.intro.content-one", defaultMessage: "Room by room temperature control." },
  text2: {
    id: "install-trv.intro.content-two",
    defaultMessage: "You never have to heat an empty room again with our smart radiator valve.",
  },
  start: { id: "install-trv.intro.start", defaultMessage: "Start" },
});

/**
 * NotSupported takes out the title and draws every other entry as a paragraph, in the order
 * written here. Moving paragraph3 above paragraph1 would change the page, and a new key, even one
 * meant as a button label or a hint, would show up as one more paragraph. Paragraph2 tells the
 * user to replace the hub and paragraph3 says where to find the move, so they need this order.
 */
export const notSupportedMessages = defineMessages({
  title: { id: "install-trv.not-supported.title", defaultMessage: "Your hub doesn't support this valve" },
  paragraph1: {
    id: "install-trv.not-supported.paragraph1",
    defaultMessage: "Radiator Valves don't work with the first generation of Corvel hubs.",
  },
  paragraph2: {
    id: "install-trv.not-supported.paragraph2",
    defaultMessage: "To use them, replace your hub with a newer one. Your other devices can move to it.",
  },
  paragraph3: {
    id: "install-trv.not-supported.paragraph3",
    defaultMessage: "You'll find the move to a new hub in the settings of your hub.",
  },
});

/**
 * The six names between thingsIncluded and next are paired with drawings in boxItems, so a new
 * item needs an entry there as well before it shows. The ids of these names also serve as React
 * keys in that list and must differ from each other. RA and M30 are the two adaptors listed, which
 * agrees with adaptorMessages, where just those two are said to be included in the box.
 */
export const inTheBoxMessages = defineMessages({
  title: { id: "install-trv.in-the-box.title", defaultMessage: "In the box" },
  thingsIncluded: {
    id: "install-trv.in-the-box.things-included",
    defaultMessage: "The following things are included:",
  },
  radiatorControl: { id: "install-trv.in-the-box.radiator-control", defaultMessage: "Radiator valve" },
  raAdaptor: { id: "install-trv.in-the-box.ra-adaptor", defaultMessage: "RA adaptor" },
  m30Adaptor: { id: "install-trv.in-the-box.m30-adaptor", defaultMessage: "M30 adaptor" },
  key: { id: "install-trv.in-the-box.key", defaultMessage: "Hex key" },
  adaptorGuide: { id: "install-trv.in-the-box.adaptor-guide", defaultMessage: "Adaptor guide" },
  batteries: { id: "install-trv.in-the-box.batteries", defaultMessage: "2x AA batteries" },
  next: { id: "install-trv.in-the-box.next", defaultMessage: "Next" },
});

/**
 * Paragraph2 quotes the label of the button by its exact words, 'More information', and
 * moreInformation supplies that label. Change or translate the two together, or the text will send
 * the user to a button that isn't there. BeforeYouStart lists suggestion, paragraph1 and
 * paragraph2 by name as its body, so a further paragraph stays unseen until it is added to that
 * list.
 */
export const beforeYouStartMessages = defineMessages({
  title: { id: "install-trv.before-you-start.title", defaultMessage: "Before you start" },
  suggestion: {
    id: "install-trv.before-you-start.suggestion",
    defaultMessage: "To make things easier, we suggest you install one Radiator Valve at a time.",
  },
  paragraph1: {
    id: "install-trv.before-you-start.paragraph1",
    defaultMessage:
      "Fitting the valve is simple. If your radiator has a compatible valve body already, you don't need to drain it.",
  },
  paragraph2: {
    id: "install-trv.before-you-start.paragraph2",
    defaultMessage:
      "For additional information on valve compatibility and tips on performance tap 'More information'.",
  },
  moreInformation: {
    id: "install-trv.before-you-start.more-information",
    defaultMessage: "More information",
  },
  warningText: {
    id: "install-trv.before-you-start.warning-text",
    defaultMessage: "Take care if your heating is on as the radiator and pipes may be hot.",
  },
  next: { id: "install-trv.before-you-start.next", defaultMessage: "Next" },
});

/**
 * Serves two pages: the step itself, and the help that its warning leads to, whose keys start with
 * "help". The texts with a part between double asterisks go to TextWithLink, so keep the marks in
 * pairs when rewording. The two settings differ for a reason: at its highest number the old
 * control presses least on the pin and comes off easily, while at 0 it closes the valve, which is
 * what a leak calls for. The message helpReadMoreA11yMessage repeats helpManualContent without the
 * asterisks, so reword both.
 */
export const oldControlMessages = defineMessages({
  subtitle: { id: "install-trv.old-control.subtitle", defaultMessage: "Step 1: Prepare your radiator" },
  title: { id: "install-trv.old-control.title", defaultMessage: "Remove the old control" },
  paragraph1: {
    id: "install-trv.old-control.paragraph1",
    defaultMessage:
      "Turn the old control to its highest number. Then unscrew the ring below it anticlockwise, and pull the control off.",
  },
  warningText: {
    id: "install-trv.old-control.warning-text",
    defaultMessage: "Only take off the control, not the valve body under it. **Is yours different?**",
  },
  warningTextA11y: {
    id: "install-trv.old-control.warning-text-a11y",
    defaultMessage: "Double tap for help with removing the old control",
  },
  next: { id: "install-trv.old-control.next", defaultMessage: "Next" },
  helpTitle: { id: "install-trv.old-control.help-title", defaultMessage: "If the control doesn't come off" },
  helpContentOne: {
    id: "install-trv.old-control.help-content-one",
    defaultMessage:
      "Some controls are held by a small screw or a clip in place of a ring. Loosen the screw, or press the clip, and pull.",
  },
  helpContentTwo: {
    id: "install-trv.old-control.help-content-two",
    defaultMessage: "If the ring is tight, put a cloth around it and turn it with pliers.",
  },
  helpDisclaimer: {
    id: "install-trv.old-control.help-disclaimer",
    defaultMessage: "Never unscrew the valve body from the pipe or the radiator. Hot water would come out.",
  },
  helpLeakingTitle: { id: "install-trv.old-control.help-leaking-title", defaultMessage: "Is it leaking?" },
  helpLeakingContent: {
    id: "install-trv.old-control.help-leaking-content",
    defaultMessage:
      "Put the old control back on and turn it to 0. If water still comes out, switch your heating off and call a plumber.",
  },
  helpManualTitle: { id: "install-trv.old-control.help-manual-title", defaultMessage: "Manual" },
  helpManualContent: {
    id: "install-trv.old-control.help-manual-content",
    defaultMessage: "**Read more** in the guide of your Radiator Valve.",
  },
  helpReadMoreA11yMessage: {
    id: "install-trv.old-control.help-read-more-a11y-message",
    defaultMessage: "Read more in the guide of your Radiator Valve",
  },
  helpReadMoreA11yHint: {
    id: "install-trv.old-control.help-read-more-a11y-hint",
    defaultMessage: "Double tap to open the guide outside the app",
  },
});

/**
 * Covers three pages: the check, and two help pages with the prefixes "more" and "stuck". The
 * subtitle repeats the one in oldControlMessages word for word, because both pages belong to step
 * 1; the ids differ, so each has to be edited. The label moreInformation reads like the one in
 * beforeYouStartMessages, but here it sends the user to a page inside the app, not to a web page.
 * The stuck paragraphs go from mild to drastic: tapping, then oil, then an engineer, with the
 * warning against pliers before the last resort.
 */
export const pinCheckMessages = defineMessages({
  subtitle: { id: "install-trv.pin-check.subtitle", defaultMessage: "Step 1: Prepare your radiator" },
  title: { id: "install-trv.pin-check.title", defaultMessage: "Check the valve pin" },
  paragraph1: {
    id: "install-trv.pin-check.paragraph1",
    defaultMessage:
      "In the middle of the valve body there is a small pin. It lets hot water into the radiator.",
  },
  paragraph2: {
    id: "install-trv.pin-check.paragraph2",
    defaultMessage:
      "Press it down with something flat and hard, such as a coin. It should move a few millimetres and spring back.",
  },
  tipText: {
    id: "install-trv.pin-check.tip-text",
    defaultMessage: "It takes some force. If you have a second radiator, compare how its pin moves.",
  },
  next: { id: "install-trv.pin-check.next", defaultMessage: "Next" },
  moreInformation: { id: "install-trv.pin-check.more-information", defaultMessage: "More information" },
  valveInStuck: { id: "install-trv.pin-check.valve-is-stuck", defaultMessage: "The pin doesn't move" },
  moreTitle: { id: "install-trv.pin-check.more-title", defaultMessage: "What the pin does" },
  moreParagraph1: {
    id: "install-trv.pin-check.more-paragraph1",
    defaultMessage:
      "Your Radiator Valve presses on the pin to close the radiator, and lets go of it to open the radiator.",
  },
  moreParagraph2: {
    id: "install-trv.pin-check.more-paragraph2",
    defaultMessage:
      "After a summer without heating a pin can get stuck. The radiator then stays cold, or never cools down.",
  },
  moreParagraph3: {
    id: "install-trv.pin-check.more-paragraph3",
    defaultMessage: "So it's worth checking the pin now, while you can see it.",
  },
  stuckTitle: { id: "install-trv.pin-check.stuck-title", defaultMessage: "How to free a stuck pin" },
  stuckParagraph1: {
    id: "install-trv.pin-check.stuck-paragraph1",
    defaultMessage:
      "Tap gently against the side of the valve body, and press the pin with a coin some ten times.",
  },
  stuckParagraph2: {
    id: "install-trv.pin-check.stuck-paragraph2",
    defaultMessage:
      "If it still doesn't move, put a drop of light oil on it, wait a few minutes and try again.",
  },
  stuckParagraph3: {
    id: "install-trv.pin-check.stuck-paragraph3",
    defaultMessage: "Don't pull the pin out and don't grip it with pliers, or water may leak.",
  },
  stuckParagraph4: {
    id: "install-trv.pin-check.stuck-paragraph4",
    defaultMessage: "If nothing helps, an engineer can replace the valve body.",
  },
  contactEngineer: { id: "install-trv.pin-check.contact-engineer", defaultMessage: "Book an engineer" },
});

/**
 * Two kinds of label stand side by side: some describe what the user sees, such as "Round top",
 * others name a valve, such as "Caleffi". The second kind has a hint of its own for each valve,
 * while a11yHint names none. The keys starting with otherValves have ids under
 * "install-trv.other-valves", so a search for the valve-shape prefix misses them. Paragraph2 there
 * speaks of "the previous screen" and reads right only straight after the choice of shapes;
 * paragraph3 opens with "In that case" and depends on paragraph2.
 */
export const valveShapeMessages = defineMessages({
  title: { id: "install-trv.valve-shape.title", defaultMessage: "Valve shape" },
  description: {
    id: "install-trv.valve-shape.description",
    defaultMessage: "Select the valve that looks like yours.",
  },
  roundTop: { id: "install-trv.valve-shape.round-top", defaultMessage: "Round top" },
  largeHexagonalTop: {
    id: "install-trv.valve-shape.large-hexagonal-top",
    defaultMessage: "Large hexagonal top",
  },
  plasticCap: { id: "install-trv.valve-shape.plastic-cap", defaultMessage: "Plastic cap (RA)" },
  hasTwoEars: { id: "install-trv.valve-shape.has-two-ears", defaultMessage: 'Has two "ears"' },
  angledSides: { id: "install-trv.valve-shape.angled-sides", defaultMessage: "Pin has angled sides" },
  a11yHint: { id: "install-trv.valve-shape.button-a11y-hint", defaultMessage: "Double tap to select" },
  m30: { id: "install-trv.valve-shape.m30", defaultMessage: "Screw thread" },
  m30A11yHint: {
    id: "install-trv.valve-shape.m30-a11y",
    defaultMessage: "double tap to use the M30 valve",
  },
  ra: { id: "install-trv.valve-shape.ra", defaultMessage: "RA" },
  raA11yHint: { id: "install-trv.valve-shape.ra-a11y", defaultMessage: "double tap to use the RA valve" },
  giacomini: { id: "install-trv.valve-shape.giacomini", defaultMessage: "Giacomini" },
  giacominiA11yHint: {
    id: "install-trv.valve-shape.giacomini-a11y",
    defaultMessage: "double tap to use the Giacomini valve",
  },
  caleffi: { id: "install-trv.valve-shape.caleffi", defaultMessage: "Caleffi" },
  caleffiA11yHint: {
    id: "install-trv.valve-shape.caleffi-a11y",
    defaultMessage: "double tap to use the Caleffi valve",
  },
  other: { id: "install-trv.valve-shape.other", defaultMessage: "Other" },
  otherValvesTitle: { id: "install-trv.other-valves.title", defaultMessage: "Other valve types" },
  otherValvesParagraph1: {
    id: "install-trv.other-valves.paragraph1",
    defaultMessage:
      "Round top valve is the most common. We recommend trying the round top adaptor (M30) if you haven't already.",
  },
  otherValvesParagraph2: {
    id: "install-trv.other-valves.paragraph2",
    defaultMessage:
      "If your valve shape doesn't match any of the ones presented on the previous screen, we do not have adaptors for your valve.",
  },
  otherValvesParagraph3: {
    id: "install-trv.other-valves.paragraph3",
    defaultMessage:
      "In that case your current valve body has to be replaced by one of the standard types that the Radiator Valve supports. A plumber can help you with that.",
  },
  otherValvesMoreInformation: {
    id: "install-trv.other-valves.more-information",
    defaultMessage: "More information",
  },
  otherValvesContact: { id: "install-trv.other-valves.contact", defaultMessage: "Contact us" },
  otherValvesExit: { id: "install-trv.other-valves.exit-install", defaultMessage: "Exit install" },
});

/**
 * Words two questions that build on each other: whether there is a screw thread, and how the M30
 * adaptor sits when tried. The adaptor is to be put on without turning, because the answers are
 * about how it rests: on top of the thread or over it, tight or loose. Screwing it on comes later,
 * in fitM30Messages. Each of these four answers has a hint that restates it, as "It's loose"
 * becomes "Double tap if the adaptor is loose", so a reworded answer needs its hint reworded too.
 */
export const adaptorGuideMessages = defineMessages({
  screwThreadTitle: {
    id: "install-trv.adaptor-guide.screw-thread-title",
    defaultMessage: "Does your valve have a screw thread?",
  },
  hasAScrewThread: { id: "install-trv.adaptor-guide.has-a-screw-thread", defaultMessage: "Yes, it does" },
  hasNoScrewThread: { id: "install-trv.adaptor-guide.has-no-screw-thread", defaultMessage: "No, it doesn't" },
  title: { id: "install-trv.adaptor-guide.title", defaultMessage: "Try the M30 adaptor" },
  description: {
    id: "install-trv.adaptor-guide.description",
    defaultMessage:
      "Find the M30 adaptor included in the box. It's the thin one with a circular hole. Put it on the valve of your radiator without turning it.",
  },
  onTopOfScrewThread: {
    id: "install-trv.adaptor-guide.on-top-of-screw-thread",
    defaultMessage: "It stays on top of the screw thread",
  },
  onTopOfScrewThreadA11yHint: {
    id: "install-trv.adaptor-guide.on-top-of-screw-thread-a11y",
    defaultMessage: "Double tap if the adaptor stays on top of the screw thread",
  },
  overScrewThread: {
    id: "install-trv.adaptor-guide.over-screw-thread",
    defaultMessage: "It goes over the screw thread",
  },
  overScrewThreadA11yHint: {
    id: "install-trv.adaptor-guide.over-screw-thread-a11y",
    defaultMessage: "Double tap if the adaptor goes over the screw thread",
  },
  tightFit: { id: "install-trv.adaptor-guide.tight-fit", defaultMessage: "It fits tightly" },
  tightFitA11yHint: {
    id: "install-trv.adaptor-guide.tight-fit-a11y",
    defaultMessage: "Double tap if the adaptor fits tightly",
  },
  looseFit: { id: "install-trv.adaptor-guide.loose-fit", defaultMessage: "It's loose" },
  looseFitA11yHint: {
    id: "install-trv.adaptor-guide.loose-fit-a11y",
    defaultMessage: "Double tap if the adaptor is loose",
  },
});

/**
 * The title has a placeholder, {adaptor}, which has to keep this name in every translation and be
 * filled by whoever shows the text. It expects the bare name, since the word "adaptor" follows it:
 * "M28" gives "You need the M28 adaptor", whereas the title from adaptorMessages, "M28 adaptor",
 * would give the word twice. Each paragraph goes with a button: paragraph1 with shop, paragraph2
 * with next, whose label therefore states that the user has the adaptor.
 */
export const adaptorNotIncludedMessages = defineMessages({
  title: {
    id: "install-trv.adaptor-not-included.title",
    defaultMessage: "You need the {adaptor} adaptor",
  },
  paragraph1: {
    id: "install-trv.adaptor-not-included.paragraph1",
    defaultMessage: "It isn't in the box of your Radiator Valve, but you can order it from our shop.",
  },
  paragraph2: {
    id: "install-trv.adaptor-not-included.paragraph2",
    defaultMessage: "If you have the adaptor already, go on.",
  },
  next: { id: "install-trv.adaptor-not-included.next", defaultMessage: "I have the adaptor" },
  shop: { id: "install-trv.adaptor-not-included.shop", defaultMessage: "Go to the shop" },
});

/** What each adaptor looks like. For some, how it is put on. */
export const adaptorMessages = {
  M30: defineMessages({
    title: { id: "install-trv.adaptor-overview.m30.title", defaultMessage: "M30 adaptor" },
    body1: {
      id: "install-trv.adaptor-overview.m30.body1",
      defaultMessage: "Find the M30 adaptor included in the box.",
    },
    body2: {
      id: "install-trv.adaptor-overview.m30.description",
      defaultMessage: "It's the thin one with a circular hole in the middle.",
    },
  }),
  M28: defineMessages({
    title: { id: "install-trv.adaptor-overview.m28.title", defaultMessage: "M28 adaptor" },
    body1: { id: "install-trv.adaptor-overview.m28.body1", defaultMessage: "Find the M28 adaptor." },
    body2: {
      id: "install-trv.adaptor-overview.m28.body2",
      defaultMessage: "It's the bigger one with a sliding pin.",
    },
  }),
  RA: defineMessages({
    title: { id: "install-trv.adaptor-overview.ra.title", defaultMessage: "RA adaptor" },
    body1: {
      id: "install-trv.adaptor-overview.ra.body1",
      defaultMessage: "Find the RA adaptor included in the box.",
    },
    body2: {
      id: "install-trv.adaptor-overview.ra.body2",
      defaultMessage: "It's the only one that has a hex key screw.",
    },
  }),
  CALEFFI: defineMessages({
    title: { id: "install-trv.adaptor-overview.caleffi.title", defaultMessage: "Caleffi adaptor" },
    body1: { id: "install-trv.adaptor-overview.caleffi.body1", defaultMessage: "Fit the Caleffi adaptor." },
    body2: {
      id: "install-trv.adaptor-overview.caleffi.body2",
      defaultMessage:
        "First, slip the Caleffi adapter over the radiator valve with the hexagonal side facing towards you.",
    },
    body3: {
      id: "install-trv.adaptor-overview.caleffi.body3",
      defaultMessage:
        "Make sure that it is correctly lined up with the hexagonal part of the valve, then push it on firmly until it clicks into place.",
    },
  }),
  GIACOMINI: defineMessages({
    title: { id: "install-trv.adaptor-overview.giacomini.title", defaultMessage: "Giacomini adaptor" },
    body1: {
      id: "install-trv.adaptor-overview.giacomini.body1",
      defaultMessage: "Fit the Giacomini adaptor.",
    },
    body2: {
      id: "install-trv.adaptor-overview.giacomini.body2",
      defaultMessage:
        "First, slip the Giacomini adapter over the radiator valve. Push it on firmly until it clicks securely into place.",
    },
  }),
};
/**
 * Kept apart from adaptorMessages, although the ids share a prefix, because that object is keyed
 * by adaptor: a "next" in it would stand among M30, M28, RA, CALEFFI and GIACOMINI as if it were a
 * sixth. Its entries aren't all alike either. CALEFFI alone has a body3, so code that goes through
 * the bodies has to cope with two as well as three.
 */
export const adaptorOverviewMessages = defineMessages({
  next: { id: "install-trv.adaptor-overview.next", defaultMessage: "Next" },
});

/**
 * Here the adaptor is turned, unlike in adaptorGuideMessages, where it is only laid on to see how
 * it sits. The title is shared word for word with the angled, Giacomini and Caleffi groups, so
 * tell these pages apart by id and not by what they show.
 */
export const fitM30Messages = defineMessages({
  title: { id: "install-trv.fit-m30-adaptor.title", defaultMessage: "Fit M30 adaptor" },
  paragraph1: {
    id: "install-trv.fit-m30-adaptor.paragraph1",
    defaultMessage:
      "Put the M30 adaptor on the screw thread and turn it clockwise until it's securely fastened.",
  },
  next: { id: "install-trv.fit-m30-adaptor.next", defaultMessage: "Next" },
});

/**
 * The variant for a valve with angled sides. The adaptor first has to slide down over those sides,
 * and only then is it turned; turned too early, it would have nothing to hold on to. The text also
 * asks that it sits straight, which the plain variant leaves out, as sloping sides let an adaptor
 * tilt.
 */
export const fitAngledM30Messages = defineMessages({
  title: { id: "install-trv.fit-m30-adaptor-angled.title", defaultMessage: "Fit M30 adaptor" },
  paragraph1: {
    id: "install-trv.fit-m30-adaptor-angled.paragraph1",
    defaultMessage:
      "Slide the M30 adaptor down over the angled sides. Then turn it clockwise until it's securely fastened and sits straight.",
  },
  next: { id: "install-trv.fit-m30-adaptor-angled.next", defaultMessage: "Next" },
});

/**
 * The order matters: cap off, adaptor pushed on until it clicks, screw tightened last. A screw
 * tightened before the click would hold the adaptor outside the groove. Paragraph2 starts with
 * "Then" and makes sense only below paragraph1. Its hex key is the one listed in inTheBoxMessages,
 * and the screw is the feature by which adaptorMessages.RA tells the user to recognise this
 * adaptor.
 */
export const fitRaMessages = defineMessages({
  title: { id: "install-trv.fit-ra-adaptor.title", defaultMessage: "Fit RA adaptor" },
  paragraph1: {
    id: "install-trv.fit-ra-adaptor.paragraph1",
    defaultMessage:
      "Take the plastic cap off the valve on your radiator, if it has one. Push the RA adaptor on until it clicks into the groove.",
  },
  paragraph2: {
    id: "install-trv.fit-ra-adaptor.paragraph2",
    defaultMessage: "Then tighten its screw with the hex key.",
  },
  next: { id: "install-trv.fit-ra-adaptor.next", defaultMessage: "Next" },
});

/**
 * The sliding pin has to rest on the valve pin because the Radiator Valve works by pressing that
 * pin, as pinCheckMessages explains, and here it does so through the adaptor. In moreHelp the
 * asterisks enclose the whole text, while in the warning of oldControlMessages they enclose just
 * the closing question.
 */
export const fitM28Messages = defineMessages({
  title: { id: "install-trv.fit-m28-adaptor.title", defaultMessage: "Fit M28 adaptor" },
  description: {
    id: "install-trv.fit-m28-adaptor.description",
    defaultMessage:
      "Put the M28 adaptor over the valve on your radiator, with its sliding pin on the valve pin. Turn it clockwise until it's securely fastened.",
  },
  moreHelp: { id: "install-trv.fit-m28-adaptor.more-help", defaultMessage: "**The adaptor won't attach**" },
  next: { id: "install-trv.fit-m28-adaptor.next", defaultMessage: "Next" },
});

/**
 * Second half of a job in two parts. adaptorMessages.GIACOMINI begins with "First, slip the
 * Giacomini adapter over the radiator valve", and this body goes on with "Then take the M30
 * adaptor". That is why the title names M30 and not Giacomini: by now the Giacomini adaptor is in
 * place and the M30 one goes onto it. Shown without the first half, the text would leave out an
 * adaptor.
 */
export const fitGiacominiMessages = defineMessages({
  title: { id: "install-trv.fit-giacomini-adaptor.title", defaultMessage: "Fit M30 adaptor" },
  body: {
    id: "install-trv.fit-giacomini-adaptor.body",
    defaultMessage: "Then take the M30 adaptor and screw clockwise until securely fastened.",
  },
  next: { id: "install-trv.fit-giacomini-adaptor.next", defaultMessage: "Next" },
});

/**
 * Follows adaptorMessages.CALEFFI in the same way: slip the adaptor on, line it up and push until
 * it clicks, then screw on the M30 one. The wording equals that of fitGiacominiMessages, but the
 * ids are separate, so a correction made in one group doesn't reach the other.
 */
export const fitCaleffiMessages = defineMessages({
  title: { id: "install-trv.fit-caleffi-adaptor.title", defaultMessage: "Fit M30 adaptor" },
  body: {
    id: "install-trv.fit-caleffi-adaptor.body",
    defaultMessage: "Then take the M30 adaptor and screw clockwise until securely fastened.",
  },
  next: { id: "install-trv.fit-caleffi-adaptor.next", defaultMessage: "Next" },
});

/**
 * The numbers (1) to (3) are part of the texts, as is the 2 in the subtitle, so nothing renumbers
 * them if an instruction is added or moved. The tab comes before the casing because it has to be
 * held down while the casing slides off. The third instruction joins two actions, batteries in and
 * casing back on, and names the click as the sign that it is closed.
 */
export const insertBatteriesMessages = defineMessages({
  title: { id: "install-trv.insert-batteries.title", defaultMessage: "Insert batteries" },
  subtitle: { id: "install-trv.insert-batteries.subtitle", defaultMessage: "Step 2: Power" },
  instruction1: {
    id: "install-trv.insert-batteries.instruction1",
    defaultMessage: "(1) Press and hold the tab",
  },
  instruction2: {
    id: "install-trv.insert-batteries.instruction2",
    defaultMessage: "(2) Slide the casing off the Radiator Valve",
  },
  instruction3: {
    id: "install-trv.insert-batteries.instruction3",
    defaultMessage: "(3) Insert the batteries and slide the casing back on. You will hear a click.",
  },
  next: { id: "install-trv.insert-batteries.next", defaultMessage: "Next" },
});

/**
 * Assumes that an adaptor is on the radiator and that the batteries are in, so it can't be shown
 * before those pages. The user holds the valve and turns just the ring at its foot; if the whole
 * valve turned along, the screen would no longer face the user as paragraph1 asks. A step put in
 * before this one means changing the 3 in the subtitle by hand.
 */
export const fitOntoRadiatorMessages = defineMessages({
  title: { id: "install-trv.fit-onto-radiator.title", defaultMessage: "Fit it onto your radiator" },
  subtitle: { id: "install-trv.fit-onto-radiator.subtitle", defaultMessage: "Step 3: Attach and connect" },
  paragraph1: {
    id: "install-trv.fit-onto-radiator.paragraph1",
    defaultMessage: "Put the Radiator Valve on the adaptor, with its screen facing you.",
  },
  paragraph2: {
    id: "install-trv.fit-onto-radiator.paragraph2",
    defaultMessage: "Hold it, and turn the ring at its foot clockwise until it's securely fastened.",
  },
  next: { id: "install-trv.fit-onto-radiator.next", defaultMessage: "Next" },
});
