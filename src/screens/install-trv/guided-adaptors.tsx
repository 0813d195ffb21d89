/*
 * Renders the steps that lead from the shape of the radiator's valve to an adaptor, and then
 * through the fitting of adaptor, batteries and valve. The question pages turn a press into an
 * event for the guided journey, with an answer such as valveShape, valvePosition or valveFit as
 * its payload. AdaptorOverview and AdaptorNotIncluded read the adaptor from the store, so pages
 * pass nothing to each other directly. The instruction pages are built on GuidePage, which adds
 * the back action and the button that sends NEXT. The order of the steps is left to the journey.
 */
import type { ComponentProps } from "react";
import { useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { TextWithLink } from "@/components/text/formatted-text";
import { StepPage } from "@/parts/install/step-page";
import type { Adaptor } from "@/state/install-trv/actions";
import { guidedValves } from "@/state/install-trv/guided-journey";
import { getAdaptor } from "@/state/install-trv/selectors";
import { useSend } from "@/state/journeys/use-journey";
import { trackingEvents } from "@/state/valves/tracking";
import { GuidePage, guidePage, hero, useWebPage } from "./guide-page";
import { useContact } from "./guided-contact";
import { A11yImageButton, A11yMultiImageButton, AdaptorImageComponent } from "./guided-image-buttons";
import {
  adaptorMessages,
  adaptorNotIncludedMessages,
  adaptorOverviewMessages,
  fitAngledM30Messages,
  fitCaleffiMessages,
  fitGiacominiMessages,
  fitM28Messages,
  fitM30Messages,
  fitOntoRadiatorMessages,
  fitRaMessages,
  adaptorGuideMessages as guide,
  insertBatteriesMessages,
  valveShapeMessages as shapes,
} from "./guided-messages";

// Finds the adaptor that fits the radiator, and shows how adaptor, batteries and valve go on.

type QuestionProps = Pick<
  ComponentProps<typeof StepPage>,
  "qaName" | "picture" | "title" | "body" | "buttons" | "children"
>;

/** Asks what the user sees on the radiator. */
function Question(props: QuestionProps) {
  const send = useSend(guidedValves);
  // The spread stands first, so the back action and the large body win over whatever the props
  // hold.
  return <StepPage {...props} backAction={() => send("BACK")} hasLargeBody />;
}

/**
 * Each picture button answers NEXT with its own valveShape, so a press on the first one sends M30.
 * The button for other shapes sends HELP and names no shape. A new shape needs a picture button
 * here and a valveShape value that the journey's event accepts.
 */
export function ValveShape() {
  const send = useSend(guidedValves);
  return (
    <Question
      qaName="screen.install-trv.valve-shape"
      title={shapes.title}
      body={[shapes.description]}
      buttons={[
        { text: shapes.other, hint: shapes.a11yHint, onPress: () => send("HELP"), isSecondary: true },
      ]}
    >
      <A11yMultiImageButton
        message={shapes.m30}
        a11yHint={shapes.m30A11yHint}
        images={[{ name: "screwThread" }, { name: "roundTop", caption: shapes.roundTop }]}
        onPress={() => send("NEXT", { valveShape: "M30" })}
        qaName="install-trv.valve-shape.m30"
      />
      <A11yMultiImageButton
        message={shapes.ra}
        a11yHint={shapes.raA11yHint}
        images={[{ name: "raBody" }, { name: "plasticCap", caption: shapes.plasticCap }]}
        onPress={() => send("NEXT", { valveShape: "RA" })}
        qaName="install-trv.valve-shape.ra"
      />
      <A11yMultiImageButton
        message={shapes.giacomini}
        a11yHint={shapes.giacominiA11yHint}
        images={[{ name: "earsBody" }, { name: "hasTwoEars", caption: shapes.hasTwoEars }]}
        onPress={() => send("NEXT", { valveShape: "GIACOMINI" })}
        qaName="install-trv.valve-shape.giacomini"
      />
      <A11yMultiImageButton
        message={shapes.caleffi}
        a11yHint={shapes.caleffiA11yHint}
        images={[{ name: "hexagonBody" }, { name: "largeHexagonalTop", caption: shapes.largeHexagonalTop }]}
        onPress={() => send("NEXT", { valveShape: "CALEFFI" })}
        qaName="install-trv.valve-shape.caleffi"
      />
    </Question>
  );
}

/** For a radiator that takes none of the adaptors. */
export function OtherValveTypes() {
  const send = useSend(guidedValves);
  // The hook gives two parts, and both are used: open goes to the contact button, sheet is drawn
  // as a child of the page.
  const contact = useContact();
  // The address is read from the configuration during the render; the press sends MORE_INFO with
  // that address and the tracking event.
  const readMore = useWebPage("trvInstallLinks:moreInformation", trackingEvents.TAP_OTHER_VALVE_MORE);
  return (
    <StepPage
      qaName="screen.install-trv.other-valve-types"
      backAction={() => send("BACK")}
      title={shapes.otherValvesTitle}
      body={[shapes.otherValvesParagraph1, shapes.otherValvesParagraph2, shapes.otherValvesParagraph3]}
      hasLargeBody
      buttons={[
        { text: shapes.otherValvesMoreInformation, hint: a11yMessages.a11yMoreInfo, onPress: readMore },
        { text: shapes.otherValvesContact, onPress: contact.open, isSecondary: true },
        {
          text: shapes.otherValvesExit,
          onPress: () => send("EXIT", { trackingEvent: trackingEvents.TAP_EXIT }),
          isSecondary: true,
        },
      ]}
    >
      {contact.sheet}
    </StepPage>
  );
}

/**
 * Just one of the two answers carries data. Without a screw thread the page sends IS_STUCK with
 * valveFit LOOSE, the same value that AdaptorGuideFit sends for a loose fit; with a thread, NEXT
 * goes out without a payload.
 */
export function AdaptorGuideScrewThread() {
  const send = useSend(guidedValves);
  return (
    <Question qaName="screen.install-trv.adaptor-guide-screw-thread" title={guide.screwThreadTitle}>
      <AdaptorImageComponent
        message={guide.hasAScrewThread}
        image="screwThread"
        onPress={() => send("NEXT")}
      />
      <AdaptorImageComponent
        message={guide.hasNoScrewThread}
        image="noScrewThread"
        onPress={() => send("IS_STUCK", { valveFit: "LOOSE" })}
      />
    </Question>
  );
}

/** Has the user try how the M30 adaptor goes on. */
const AdaptorQuestion = ({ qaName, children }: QuestionProps) => (
  <Question qaName={qaName} picture={hero("guide")} title={guide.title} body={[guide.description]}>
    {children}
  </Question>
);

/**
 * Both answers send NEXT, so it is valvePosition in the payload that tells them apart for the
 * journey. Each also has a tracking event of its own.
 */
export function AdaptorGuidePosition() {
  const send = useSend(guidedValves);
  return (
    <AdaptorQuestion qaName="screen.install-trv.adaptor-guide-position">
      <AdaptorImageComponent
        message={guide.onTopOfScrewThread}
        a11yHint={guide.onTopOfScrewThreadA11yHint}
        image="onTopOfThread"
        onPress={() =>
          send("NEXT", {
            valvePosition: "ON_TOP_OF_SCREW_THREAD",
            trackingEvent: trackingEvents.TAP_GUIDE_ON_TOP,
          })
        }
      />
      <AdaptorImageComponent
        message={guide.overScrewThread}
        a11yHint={guide.overScrewThreadA11yHint}
        image="overThread"
        onPress={() =>
          send("NEXT", { valvePosition: "OVER_SCREW_THREAD", trackingEvent: trackingEvents.TAP_GUIDE_OVER })
        }
      />
    </AdaptorQuestion>
  );
}

/**
 * Tight and loose both send NEXT and differ in valveFit. The tight answer shares the overThread
 * picture with the position page, so a change to that drawing shows on both.
 */
export function AdaptorGuideFit() {
  const send = useSend(guidedValves);
  return (
    <AdaptorQuestion qaName="screen.install-trv.adaptor-guide-fit">
      <A11yImageButton
        message={guide.tightFit}
        a11yHint={guide.tightFitA11yHint}
        image="overThread"
        onPress={() => send("NEXT", { valveFit: "TIGHT" })}
      />
      <A11yImageButton
        message={guide.looseFit}
        a11yHint={guide.looseFitA11yHint}
        image="looseFit"
        onPress={() => send("NEXT", { valveFit: "LOOSE" })}
      />
    </AdaptorQuestion>
  );
}

/** As they are called, in every language. */
const adaptorNames: Record<Adaptor, string> = {
  M30: "M30",
  M28: "M28",
  RA: "RA",
  CALEFFI: "Caleffi",
  GIACOMINI: "Giacomini",
};

/** Tells that the adaptor has to be bought. */
export function AdaptorNotIncluded() {
  const openShop = useWebPage("help:webshopTRVsUrl");
  // The store may hold no adaptor. The page then has no picture, and the title's adaptor value is
  // undefined. Otherwise the key itself names the drawing, while the title takes its text from
  // adaptorNames.
  const adaptor = useSelector(getAdaptor);
  const { title, paragraph1, paragraph2, next, shop } = adaptorNotIncludedMessages;
  return (
    <GuidePage
      qaName="screen.install-trv.adaptor-not-included"
      picture={adaptor}
      title={{ ...title, values: { adaptor: adaptor && adaptorNames[adaptor] } }}
      body={[paragraph1, paragraph2]}
      next={next}
      buttons={[{ text: shop, onPress: openShop, isSecondary: true }]}
    />
  );
}

/**
 * Splits an adaptor's messages into the title and the rest, which becomes the body in the order in
 * which the keys were written. An entry with title, intro and note gives the body [intro, note].
 * So whatever is added to an entry beside its title appears as a paragraph, and moving keys moves
 * paragraphs.
 */
const overview = (adaptor: Adaptor) => {
  const { title, ...body } = adaptorMessages[adaptor];
  return { picture: adaptor, title, body: Object.values(body) };
};

/**
 * Fixed to the M30 adaptor when the module loads, without a look at the store. guidePage returns a
 * component and is therefore called at module level: a call during a render would make a new
 * component type each time, and React would remount the page.
 */
export const M30AdaptorOverview = guidePage({
  qaName: "screen.install-trv.m30-adaptor-overview",
  ...overview("M30"),
  next: adaptorOverviewMessages.next,
});

/** Shows the adaptor that the user needs. */
export function AdaptorOverview() {
  // Without an adaptor the spread adds nothing: picture, title and body stay unset, while the back
  // action and the next button remain.
  const adaptor = useSelector(getAdaptor);
  return (
    <GuidePage
      qaName="screen.install-trv.adaptor-overview"
      {...(adaptor && overview(adaptor))}
      next={adaptorOverviewMessages.next}
    />
  );
}

export const FitM30Adaptor = guidePage({
  qaName: "screen.install-trv.fit-m30-adaptor",
  picture: "fitM30",
  title: fitM30Messages.title,
  body: [fitM30Messages.paragraph1],
  next: fitM30Messages.next,
});

export const FitM30AdaptorForAngledSlides = guidePage({
  qaName: "screen.install-trv.fit-m30-adaptor-for-angled-slides",
  picture: "fitM30Angled",
  subtitle: shapes.angledSides,
  title: fitAngledM30Messages.title,
  body: [fitAngledM30Messages.paragraph1],
  next: fitAngledM30Messages.next,
});

export const FitRaAdaptor = guidePage({
  qaName: "screen.install-trv.fit-ra-adaptor",
  picture: "fitRA",
  title: fitRaMessages.title,
  body: [fitRaMessages.paragraph1, fitRaMessages.paragraph2],
  next: fitRaMessages.next,
});

/**
 * A component of its own because the link in its text needs send, which comes from a hook and
 * can't be put into the fixed props of guidePage. hasNoHint leaves the next button without the
 * accessibility hint that GuidePage gives by default.
 */
export function FitM28Adaptor() {
  const send = useSend(guidedValves);
  const { title, description, moreHelp, next } = fitM28Messages;
  return (
    <GuidePage
      qaName="screen.install-trv.fit-m28-adaptor"
      picture="fitM28"
      title={title}
      body={[description]}
      next={next}
      hasNoHint
    >
      <TextWithLink message={moreHelp} onPress={() => send("HELP")} />
    </GuidePage>
  );
}

export const FitGiacominiAdaptor = guidePage({
  qaName: "screen.install-trv.fit-giacomini-adaptor",
  picture: "fitGiacomini",
  title: fitGiacominiMessages.title,
  body: [fitGiacominiMessages.body],
  next: fitGiacominiMessages.next,
});

export const FitCaleffiAdaptor = guidePage({
  qaName: "screen.install-trv.fit-caleffi-adaptor",
  picture: "fitCaleffi",
  title: fitCaleffiMessages.title,
  body: [fitCaleffiMessages.body],
  next: fitCaleffiMessages.next,
});

const { instruction1, instruction2, instruction3 } = insertBatteriesMessages;
export const InsertBatteries = guidePage({
  qaName: "screen.install-trv.insert-batteries",
  picture: "insertBatteries",
  subtitle: insertBatteriesMessages.subtitle,
  title: insertBatteriesMessages.title,
  body: [instruction1, instruction2, instruction3],
  next: insertBatteriesMessages.next,
});

export const FitOntoRadiator = guidePage({
  qaName: "screen.install-trv.fit-onto-radiator",
  picture: "fitOntoRadiator",
  subtitle: fitOntoRadiatorMessages.subtitle,
  title: fitOntoRadiatorMessages.title,
  body: [fitOntoRadiatorMessages.paragraph1, fitOntoRadiatorMessages.paragraph2],
  next: fitOntoRadiatorMessages.next,
});
