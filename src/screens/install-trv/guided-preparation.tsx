/*
 * Draws the first pages of the guided set-up, from the introduction to the check of the valve pin
 * and its help pages. InstallTRV comes first: it gives the guidedValves journey the facts about
 * the home and has it check for support. The pages keep no state of their own. They send event
 * names such as NEXT, BACK, HELP or CLOSE to that shared journey and don't name the page that
 * follows. Pages built on GuidePage hand over just a label for going on, while those built on
 * StepPage spell out their events here.
 */
import { type ReactNode, useEffect, useMemo } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { ButtonGradientOverlay } from "@/components/controls/button-gradient-overlay";
import { TextContent } from "@/components/hero/text-content";
import { FullScreenModalNative } from "@/components/pages/full-screen-modal";
import { WidthContainer } from "@/components/screen/width-container";
import { BodyText, Title } from "@/components/text/content-styles";
import { TextWithLink } from "@/components/text/formatted-text";
import { WarningBox } from "@/components/warning-box/warning-box";
import { StepPage } from "@/parts/install/step-page";
import { getShowHubTavik1 } from "@/state/install/selectors";
import { getAnalyticsScreenName, guidedValves } from "@/state/install-trv/guided-journey";
import { getCanEnableHeatOnDemand, getLinkableHeatingZones } from "@/state/install-trv/selectors";
import { useRoutedJourney, useSend } from "@/state/journeys/use-journey";
import type { RootState } from "@/state/root-reducer";
import { getNumberOfInstalledTRVs } from "@/state/valves/readers";
import { trackingEvents } from "@/state/valves/tracking";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { GuidePage, hero, useWebPage } from "./guide-page";
import { type DrawingName, FittingDrawing } from "./guided-drawings";
import {
  beforeYouStartMessages,
  guidedIntroMessages,
  inTheBoxMessages,
  notSupportedMessages,
  oldControlMessages,
  pinCheckMessages,
} from "./guided-messages";
import { introMessages } from "./messages";

// What comes before the choice of an adaptor: what the user needs, and a radiator without its old control.

const INTRO = getAnalyticsScreenName("INTRO");

function Intro() {
  const send = useSend(guidedValves);
  const TRVinstallnumber = useSelector(getNumberOfInstalledTRVs);
  // The memo keeps one and the same options object until the number of installed valves changes.
  // An object written inline would be new on every render, and an effect depending on it would run
  // again each time.
  useTrackView(
    INTRO,
    useMemo(() => ({ eventAttributes: { TRVinstallnumber } }), [TRVinstallnumber]),
  );
  return (
    <StepPage
      qaName="screen.install-trv.introduction"
      backAction={() => send("BACK")}
      picture={hero("valve")}
      title={introMessages.title}
      body={[guidedIntroMessages.text1, guidedIntroMessages.text2]}
      hasLargeBody
      buttons={[
        { text: guidedIntroMessages.start, hint: a11yMessages.a11yContinue, onPress: () => send("NEXT") },
      ]}
    />
  );
}

/** For a home whose hub knows no valves. */
function NotSupported() {
  // BACK is the one event sent from this page. It passes no buttons, so a user with such a hub has
  // no way to go on from here.
  const send = useSend(guidedValves);
  // The rest pattern copies the paragraphs into a new object, so the shared messages keep their
  // title.
  const { title, ...paragraphs } = notSupportedMessages;
  return (
    <StepPage
      qaName="screen.install-trv.not-supported"
      backAction={() => send("BACK")}
      picture={hero("notSupported")}
      title={title}
      body={Object.values(paragraphs)}
      hasLargeBody
    />
  );
}

/**
 * True from two zones up: none or one gives false. Because it returns a boolean and not the list,
 * useSelector renders again only when the answer flips, even if the list itself is rebuilt.
 */
const getHasMultipleZones = (state: RootState) => getLinkableHeatingZones(state).length > 1;

/** Where the guided set-up begins. */
export function InstallTRV() {
  const isHubTavik1 = useSelector(getShowHubTavik1);
  const hasMultipleZones = useSelector(getHasMultipleZones);
  const canEnableHeatOnDemand = useSelector(getCanEnableHeatOnDemand);
  useRoutedJourney(guidedValves, { isHubTavik1, hasMultipleZones, canEnableHeatOnDemand });
  // Sent once the first render is done, and not again when the facts above change, because the
  // dependency list is empty. Effects of a component run in the order they are declared, so keep
  // this below useRoutedJourney, which receives the facts that the check is about.
  useEffect(() => guidedValves.send("CHECK_SUPPORT"), []);
  // Chosen straight from the store, without waiting for an answer to CHECK_SUPPORT, so the first
  // render already shows the right one of the two pages.
  return isHubTavik1 ? <NotSupported /> : <Intro />;
}

/**
 * Drawn from top to bottom in this order. The type ties each picture to a known DrawingName, so a
 * misspelt one fails to compile.
 */
const boxItems: readonly [picture: DrawingName, name: MessageDescriptor][] = [
  ["valve", inTheBoxMessages.radiatorControl],
  ["RA", inTheBoxMessages.raAdaptor],
  ["M30", inTheBoxMessages.m30Adaptor],
  ["hexKey", inTheBoxMessages.key],
  ["adaptorGuide", inTheBoxMessages.adaptorGuide],
  ["twoBatteries", inTheBoxMessages.batteries],
];

export const InTheBox = () => (
  <GuidePage
    qaName="screen.install-trv.in-the-box"
    title={inTheBoxMessages.title}
    body={[inTheBoxMessages.thingsIncluded]}
    next={inTheBoxMessages.next}
  >
    <View role="list" style={styles.items}>
      {boxItems.map(([picture, name]) => (
        <View key={name.id} role="listitem" style={styles.item}>
          <FittingDrawing name={picture} size={56} />
          <TextMedium3 style={styles.itemName}>{name}</TextMedium3>
        </View>
      ))}
    </View>
  </GuidePage>
);

export function BeforeYouStart() {
  // Takes the key of a link, not an address, along with the event to track. This page names no
  // journey event for the button.
  const readMore = useWebPage("trvInstallLinks:moreInformation", trackingEvents.TAP_MORE_INFO);
  const messages = beforeYouStartMessages;
  return (
    <GuidePage
      qaName="screen.install-trv.before-you-start"
      picture="beforeYouStart"
      title={messages.title}
      body={[messages.suggestion, messages.paragraph1, messages.paragraph2]}
      next={messages.next}
    >
      <View style={styles.apart}>
        <Button.Secondary message={messages.moreInformation} onPress={readMore} hasNoMargin />
      </View>
      <WarningBox text={messages.warningText} />
    </GuidePage>
  );
}

export function RemoveOldControl() {
  const send = useSend(guidedValves);
  const messages = oldControlMessages;
  // WarningBox accepts an element as well as a message. BeforeYouStart passes a plain message;
  // here an element is needed, because the question in the warning has to respond to a tap and
  // send HELP.
  const warning = (
    <TextWithLink
      message={messages.warningText}
      a11yHint={messages.warningTextA11y}
      onPress={() => send("HELP", { trackingEvent: trackingEvents.TAP_SCREEN_HELP })}
      baseText={TextRegular3}
    />
  );
  return (
    <GuidePage
      qaName="screen.install-trv.remove-old-control"
      picture="removeOldControl"
      subtitle={messages.subtitle}
      title={messages.title}
      body={[messages.paragraph1]}
      next={messages.next}
    >
      <WarningBox text={warning} />
    </GuidePage>
  );
}

/**
 * Left with CLOSE, not BACK, like the help pages about the pin: it is a side page of the step and
 * not a step in the row.
 */
export function RemoveOldControlHelp() {
  const send = useSend(guidedValves);
  const readManual = useWebPage("help:radiatorValveGuide", trackingEvents.TAP_READ_MORE);
  const messages = oldControlMessages;
  return (
    <StepPage
      qaName="screen.install-trv.remove-old-control-help"
      backAction={() => send("CLOSE")}
      isCancel
      title={messages.helpTitle}
      body={[messages.helpContentOne, messages.helpContentTwo]}
      hasLargeBody
    >
      <WarningBox text={messages.helpDisclaimer} />
      <View style={styles.section}>
        <Title role="heading">{messages.helpLeakingTitle}</Title>
        <BodyText>{messages.helpLeakingContent}</BodyText>
        <Title role="heading">{messages.helpManualTitle}</Title>
        <TextWithLink
          message={messages.helpManualContent}
          a11yMessage={messages.helpReadMoreA11yMessage}
          a11yHint={messages.helpReadMoreA11yHint}
          onPress={readManual}
        />
      </View>
    </StepPage>
  );
}

export function ValvePinCheck() {
  const send = useSend(guidedValves);
  const messages = pinCheckMessages;
  // Returns a handler instead of sending at once. ask("MORE_INFO") is evaluated while the page
  // renders, so without the second arrow the event would go out on every render. Both uses track
  // the same event, and only the journey event tells them apart.
  const ask = (event: string) => () => send(event, { trackingEvent: trackingEvents.TAP_SCREEN_HELP });
  return (
    <StepPage
      qaName="screen.install-trv.valve-pin-check"
      backAction={() => send("BACK")}
      picture={hero("pinCheck")}
      subtitle={messages.subtitle}
      title={messages.title}
      body={[messages.paragraph1, messages.paragraph2]}
      hasLargeBody
      buttons={[
        {
          text: messages.next,
          hint: a11yMessages.a11yDoubleTapNextInstallStep,
          // Going on depends on nothing but the user's own judgement of the pin; neither help page
          // has to be opened first.
          onPress: () => send("NEXT"),
        },
        {
          text: messages.moreInformation,
          hint: a11yMessages.a11yMoreInfo,
          onPress: ask("MORE_INFO"),
          isSecondary: true,
        },
        {
          text: messages.valveInStuck,
          hint: a11yMessages.a11yMoreInfo,
          onPress: ask("IS_STUCK"),
          isSecondary: true,
        },
      ]}
    >
      <WarningBox text={messages.tipText} isTip isSapphire />
    </StepPage>
  );
}

interface PinHelpProps {
  /**
   * The children are placed after the ScrollView and not in it, so they stay put while the text
   * scrolls. Leave them out and the page has just its text and the close button.
   */
  title: MessageDescriptor;
  paragraphs: readonly MessageDescriptor[];
  children?: ReactNode;
}

/** A page about the pin, which covers the step that asks to check it. */
function PinHelp({ title, paragraphs, children }: PinHelpProps) {
  const send = useSend(guidedValves);
  return (
    <FullScreenModalNative close={() => send("CLOSE")} closeButtonColor={theme.colors.black}>
      <ScrollView style={styles.modal} contentContainerStyle={styles.scrolled}>
        <WidthContainer style={styles.help}>
          <View style={styles.picture}>
            <FittingDrawing name="pinStuck" size={180} />
          </View>
          <TextContent title={title} body={paragraphs} hasLargeBody />
        </WidthContainer>
      </ScrollView>
      {children}
    </FullScreenModalNative>
  );
}

export const ValvePinCheckMoreInfo = () => (
  <PinHelp
    title={pinCheckMessages.moreTitle}
    paragraphs={[
      pinCheckMessages.moreParagraph1,
      pinCheckMessages.moreParagraph2,
      pinCheckMessages.moreParagraph3,
    ]}
  />
);

export function ValvePinCheckStuckHelp() {
  // The last stuck paragraph ends with calling an engineer, and this opens the page for booking
  // one.
  const bookEngineer = useWebPage("bookEngineerUrl", trackingEvents.TAP_SCREEN_HELP);
  return (
    <PinHelp
      title={pinCheckMessages.stuckTitle}
      paragraphs={[
        pinCheckMessages.stuckParagraph1,
        pinCheckMessages.stuckParagraph2,
        pinCheckMessages.stuckParagraph3,
        pinCheckMessages.stuckParagraph4,
      ]}
    >
      <ButtonGradientOverlay>
        <WidthContainer style={styles.actions}>
          <Button.Secondary message={pinCheckMessages.contactEngineer} onPress={bookEngineer} hasNoMargin />
        </WidthContainer>
      </ButtonGradientOverlay>
    </PinHelp>
  );
}

/**
 * In itemName, flex with a minWidth of 0 lets a long name wrap beside its drawing instead of
 * pushing past the edge. In scrolled, flexGrow makes the content at least as tall as the modal, so
 * a short help text is centred while a long one still scrolls.
 */
const styles = StyleSheet.create({
  items: { gap: size.ss5 },
  item: { flexDirection: "row", alignItems: "center", gap: size.ss6 },
  itemName: { flex: 1, minWidth: 0 },
  apart: { marginBottom: size.ss5 },
  section: { marginTop: size.ss8 },
  modal: { flex: 1, backgroundColor: theme.colors.white },
  scrolled: { flexGrow: 1, justifyContent: "center", paddingTop: size.ss12 },
  // What lies behind the button can be scrolled out.
  help: { minWidth: 0, padding: size.ss8, paddingBottom: 124 },
  picture: {
    minHeight: 200,
    alignItems: "center",
    justifyContent: "center",
    marginBottom: size.ss6,
    borderRadius: size.br1,
    backgroundColor: theme.colors.chalk,
  },
  actions: { padding: size.ss8, paddingTop: size.ss0 },
});
