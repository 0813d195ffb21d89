/*
 * Turns answers about the valve into events for the firstValves journey, then shows instructions.
 * The question pages call send with an event name and data such as valveShape or valveFit; they
 * name no screen to open, so the order of pages is not settled here. Pages about the adaptor read
 * it from the store through getAdaptor and also handle the case that there is none. Pages with
 * fixed content are made by guidePage when the module loads, while those that need the store or a
 * link of their own are written as components.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Button } from "@/components/button/button";
import { TextContent } from "@/components/hero/text-content";
import { Spacer } from "@/components/screen/spacer";
import { ContentScrollView } from "@/components/text/content-styles";
import { TextWithLink } from "@/components/text/formatted-text";
import { InstallScreen } from "@/parts/install/install-screen";
import { Actions } from "@/parts/install/page-styles";
import { getConfig } from "@/state/config/selectors";
import type { Adaptor } from "@/state/install-trv/actions";
import { firstValves } from "@/state/install-trv/first-journey";
import { getAdaptor } from "@/state/install-trv/selectors";
import { useSend } from "@/state/journeys/use-journey";
import type { RootState } from "@/state/root-reducer";
import { trackingEvents } from "@/state/valves/tracking";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { ContactButton } from "./first-contact-button";
import type { DrawingName } from "./first-drawings";
import { GuidePage, guidePage, hero } from "./first-guide-page";
import { A11yImageButton, A11yMultiImageButton, AdaptorImageComponent } from "./first-image-buttons";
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
} from "./first-messages";

// Finds the adaptor that fits the radiator, and shows how adaptor, batteries and valve go on.

interface QuestionProps {
  /**
   * Its id also makes up the qaName of the screen, so two questions with the same title share one
   * qaName.
   */
  title: MessageDescriptor;
  /**
   * Without it, a spacer of size 9 separates the title from the answers.
   */
  description?: MessageDescriptor;
  /**
   * Drawn above the title by hero; without it the wrapping view is left out too, and with it the
   * margin below.
   */
  picture?: DrawingName;
  /** The answers. */
  children: ReactNode;
}

/** Asks what the user sees on the radiator. */
function Question({ title, description, picture, children }: QuestionProps) {
  // Serves the back action alone: each page calls useSend itself for its answers, which arrive
  // here as finished children.
  const send = useSend(firstValves);
  return (
    <InstallScreen backAction={() => send("BACK")} hideSettings qaName={`screen.${title.id}`}>
      <ContentScrollView>
        {picture && <View style={styles.picture}>{hero(picture)}</View>}
        <TextContent title={title} body={description && [description]} hasLargeBody a11yFocusOnTitle />
        {!description && <Spacer size={9} />}
        {children}
      </ContentScrollView>
    </InstallScreen>
  );
}

/**
 * The picture buttons all send NEXT, so valveShape in the data is what tells the answers apart: a
 * tap on the third one sends NEXT with GIACOMINI. The last button sends HELP without a shape, for
 * a valve that looks like none of the four.
 */
export function ValveShape() {
  const send = useSend(firstValves);
  return (
    <Question title={shapes.title} description={shapes.description}>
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
      <Button.Secondary
        message={shapes.other}
        a11yHint={shapes.a11yHint}
        onPress={() => send("HELP")}
        hasNoMargin
      />
    </Question>
  );
}

/**
 * Stands outside the component so that useSelector gets the same function at each render.
 */
const getCompatibilityPage = (state: RootState) => getConfig(state, "trvInstallLinks:moreInformation");

/** For a radiator that takes none of the adaptors. */
export function OtherValveTypes() {
  // The page sends no NEXT: the user can go back, ask for more information, contact the support or
  // leave with EXIT.
  const send = useSend(firstValves);
  const url = useSelector(getCompatibilityPage);
  return (
    <InstallScreen backAction={() => send("BACK")} hideSettings qaName="screen.install-trv.other-valve-types">
      <ContentScrollView>
        <TextContent
          title={shapes.otherValvesTitle}
          body={[shapes.otherValvesParagraph1, shapes.otherValvesParagraph2, shapes.otherValvesParagraph3]}
          hasLargeBody
          a11yFocusOnTitle
        />
      </ContentScrollView>
      <Actions>
        <Button
          message={shapes.otherValvesMoreInformation}
          a11yHint={a11yMessages.a11yMoreInfo}
          onPress={() => send("MORE_INFO", { url, trackingEvent: trackingEvents.TAP_OTHER_VALVE_MORE })}
          hasNoMargin
        />
        <ContactButton message={shapes.otherValvesContact} />
        <Button.Secondary
          message={shapes.otherValvesExit}
          onPress={() => send("EXIT", { trackingEvent: trackingEvents.TAP_EXIT })}
          hasNoMargin
        />
      </Actions>
    </InstallScreen>
  );
}

/**
 * Only the answer without a screw thread carries data: it sends IS_STUCK with valveFit LOOSE, the
 * same value that the loose answer of AdaptorGuideFit reports. With a screw thread a plain NEXT
 * goes out, and the fit stays open.
 */
export function AdaptorGuideScrewThread() {
  const send = useSend(firstValves);
  return (
    <Question title={guide.screwThreadTitle}>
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

/**
 * Both answers send NEXT and differ in valvePosition and in the tracking event that travels in the
 * same data. Title, description and picture are those of AdaptorGuideFit, so both pages also end
 * up with the same qaName.
 */
export function AdaptorGuidePosition() {
  const send = useSend(firstValves);
  return (
    <Question title={guide.title} description={guide.description} picture="guide">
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
    </Question>
  );
}

/**
 * The answers report valveFit as TIGHT or LOOSE and, unlike those of AdaptorGuidePosition, carry
 * no tracking event. The tight answer reuses the drawing overThread from that page.
 */
export function AdaptorGuideFit() {
  const send = useSend(firstValves);
  return (
    <Question title={guide.title} description={guide.description} picture="guide">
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
    </Question>
  );
}

/**
 * The shop button of AdaptorNotIncluded hands this address to the journey with MORE_INFO rather
 * than opening it itself.
 */
const getShop = (state: RootState) => getConfig(state, "help:webshopTRVsUrl");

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
  const send = useSend(firstValves);
  const url = useSelector(getShop);
  // May be missing: then GuidePage draws no picture, and the title gets undefined as its adaptor
  // value. For CALEFFI the key picks the drawing, while the title shows "Caleffi" from
  // adaptorNames. That record is typed by Adaptor, so a new adaptor doesn't compile until it has a
  // name.
  const adaptor = useSelector(getAdaptor);
  const { title, paragraph1, paragraph2, next, shop } = adaptorNotIncludedMessages;
  return (
    <GuidePage
      picture={adaptor}
      title={{ ...title, values: { adaptor: adaptor && adaptorNames[adaptor] } }}
      body={[paragraph1, paragraph2]}
      next={next}
      buttons={<Button.Secondary message={shop} onPress={() => send("MORE_INFO", { url })} hasNoMargin />}
    />
  );
}

/**
 * Makes the props of a GuidePage from the messages of one adaptor. The adaptor's key doubles as
 * the name of its drawing, so each Adaptor must also be a DrawingName.
 */
const overview = (adaptor: Adaptor) => {
  // Everything except the title becomes body text, in the order in which the keys stand in
  // adaptorMessages. Moving a key there moves its paragraph, and an added key shows up as one more
  // paragraph.
  const { title, ...body } = adaptorMessages[adaptor];
  return { picture: adaptor, title, body: Object.values(body) };
};

/**
 * Fixed to M30, so it shows that adaptor whatever the store holds, unlike AdaptorOverview.
 */
export const M30AdaptorOverview = guidePage({ ...overview("M30"), next: adaptorOverviewMessages.next });

/** Shows the adaptor that the user needs. */
export function AdaptorOverview() {
  // Without an adaptor the spread adds no props, and the page is left with its next button but no
  // picture, title or body.
  const adaptor = useSelector(getAdaptor);
  return <GuidePage {...(adaptor && overview(adaptor))} next={adaptorOverviewMessages.next} />;
}

/**
 * guidePage returns a component that closes over this one object, so only the content is stated
 * here; GuidePage supplies the handlers that send BACK and NEXT.
 */
export const FitM30Adaptor = guidePage({
  picture: "fitM30",
  title: fitM30Messages.title,
  body: [fitM30Messages.paragraph1],
  next: fitM30Messages.next,
});

/**
 * Has its own drawing and messages, but takes its subtitle from the valve shape messages, so a
 * change to angledSides there shows up here.
 */
export const FitM30AdaptorForAngledSlides = guidePage({
  picture: "fitM30Angled",
  subtitle: shapes.angledSides,
  title: fitAngledM30Messages.title,
  body: [fitAngledM30Messages.paragraph1],
  next: fitAngledM30Messages.next,
});

export const FitRaAdaptor = guidePage({
  picture: "fitRA",
  title: fitRaMessages.title,
  body: [fitRaMessages.paragraph1, fitRaMessages.paragraph2],
  next: fitRaMessages.next,
});

/**
 * A component rather than a guidePage call, because the help link needs send, which comes from a
 * hook. The link goes in as a child of the page, and hasNoHint takes the accessibility hint off
 * the next button.
 */
export function FitM28Adaptor() {
  const send = useSend(firstValves);
  const { title, description, moreHelp, next } = fitM28Messages;
  return (
    <GuidePage picture="fitM28" title={title} body={[description]} next={next} hasNoHint>
      <TextWithLink message={moreHelp} onPress={() => send("HELP")} />
    </GuidePage>
  );
}

export const FitGiacominiAdaptor = guidePage({
  picture: "fitGiacomini",
  title: fitGiacominiMessages.title,
  body: [fitGiacominiMessages.body],
  next: fitGiacominiMessages.next,
});

export const FitCaleffiAdaptor = guidePage({
  picture: "fitCaleffi",
  title: fitCaleffiMessages.title,
  body: [fitCaleffiMessages.body],
  next: fitCaleffiMessages.next,
});

/**
 * Picked by name rather than with Object.values as in overview, since these messages also hold
 * subtitle and next, which would otherwise land in the body.
 */
const { instruction1, instruction2, instruction3 } = insertBatteriesMessages;
export const InsertBatteries = guidePage({
  picture: "insertBatteries",
  subtitle: insertBatteriesMessages.subtitle,
  title: insertBatteriesMessages.title,
  body: [instruction1, instruction2, instruction3],
  next: insertBatteriesMessages.next,
});

export const FitOntoRadiator = guidePage({
  picture: "fitOntoRadiator",
  subtitle: fitOntoRadiatorMessages.subtitle,
  title: fitOntoRadiatorMessages.title,
  body: [fitOntoRadiatorMessages.paragraph1, fitOntoRadiatorMessages.paragraph2],
  next: fitOntoRadiatorMessages.next,
});

/**
 * Used by Question alone; pages built on GuidePage leave the placing of the picture to Page.
 */
const styles = StyleSheet.create({ picture: { alignItems: "center", marginBottom: size.ss8 } });
