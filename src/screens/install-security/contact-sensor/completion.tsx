/*
 * Builds the pages that ask where a door or window sensor goes, test it, guide the fitting and
 * offer support. Shared builders make most of them from plain settings, in which a button names
 * the event it sends. The type of place is the exception: it has its own component, because each
 * choice there sends an event of its own. The sensor is tested twice, before and after it is
 * fixed.
 */
import { CellSelectionList } from "@/parts/install/cell-selection-list";
import { screenIds } from "@/state/install-security/tracking";
import { formatMessage } from "@/texts/format-message";
import { Frame, guide, hero, matchPages, namePlace, type PageProps, selectPlace } from "../pages";
import { Support } from "./intro";
import {
  doorMessages,
  locationMessages,
  completionMessages as messages,
  placementMessages,
} from "./messages";
import { pictures, steps } from "./pictures";

/**
 * Lets the settings of the test and fitting pages below use the shorthand.
 */
const overrideBackButton = true;
const next = messages.next;

/** A door is asked about further. */
const SelectLocationType1 = ({ send }: PageProps) => (
  <Frame send={send} overrideBackButton>
    <CellSelectionList
      title={messages.locationTypeTitle}
      options={Object.entries(placementMessages).map(([event, text]) => ({
        text,
        // The key of the message is the event, and its formatted text is what gets saved. An entry
        // `A: text` sends `A` with that text as `securityPlacement`. So a new entry in
        // `placementMessages` adds a button at once, and the journey must know its key as an
        // event. The saved value is wording, not a key: don't compare it with keys.
        onPress: () => send(event, { securityPlacement: formatMessage(text) }),
      }))}
    />
  </Frame>
);

/** Whoever tests the sensor later goes on as if it had worked. */
const answers = [
  { text: messages.testButton1, event: "NEXT" },
  { text: messages.testButton2, event: "SUPPORT", isSecondary: true },
  { text: messages.testButton3, event: "NEXT", isSecondary: true },
];

/**
 * The two tests share picture, title and answers and differ only in the subtitle, so a change to
 * `answers` reaches both. In the guide, the first entry is an introduction without an image; the
 * four after it each have one.
 */
export const contactSensorMatchComponents = matchPages({
  SELECT_LOCATION: selectPlace({
    title: messages.locationTitle,
    options: locationMessages,
    other: messages.other,
    screenId: screenIds.contactSensor,
  }),
  OTHER_LOCATION: namePlace({ title: messages.locationTitle, buttonText: next }),
  // Not made with `selectPlace`, because the journey has to branch on the choice: a door leads on
  // to the list of doors in the next entry.
  SELECT_LOCATION_TYPE_1: (page) => <SelectLocationType1 {...page} />,
  SELECT_LOCATION_TYPE_2: selectPlace({
    field: "locationType",
    title: messages.locationTypeTitle,
    options: doorMessages,
    other: messages.other,
  }),
  OTHER_LOCATION_TYPE: namePlace({
    field: "locationType",
    title: messages.locationTypeTitle,
    buttonText: next,
  }),
  TEST: hero({
    picture: pictures.test,
    title: messages.testTitle,
    content: [messages.testInitialSubtitle],
    buttons: answers,
    overrideBackButton,
  }),
  TEST_AGAIN: hero({
    picture: pictures.test,
    title: messages.testTitle,
    content: [messages.testSubtitle],
    buttons: answers,
    overrideBackButton,
  }),
  FITTING_INTRO: hero({
    picture: pictures.sensor,
    title: messages.fittingIntro,
    buttons: [
      { text: messages.fittingGuide, event: "NEXT" },
      { text: messages.skip, event: "SKIP", isSecondary: true },
    ],
    overrideBackButton,
  }),
  FITTING_GUIDE: guide({
    content: [
      { title: messages.fittingGuide, description: [messages.fittingContent1] },
      { title: messages.fittingStep2, description: [messages.fittingContent2], image: steps.surface },
      { title: messages.fittingStep3, description: [messages.fittingContent3], image: steps.position },
      { title: messages.fittingStep4, description: [messages.fittingContent4], image: steps.align },
      { title: messages.fittingStep5, description: [messages.fittingContent5], image: steps.pads },
    ],
    buttonText: next,
    overrideBackButton,
  }),
  // Reuses the intro's support page. The arrow function looks it up when the page is drawn, not
  // while this table is being built.
  SUPPORT: (page) => <Support {...page} />,
});
