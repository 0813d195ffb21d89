/*
 * Draws the first pages of the journey, from the introduction to the choice of how to connect to
 * the bridge. Each page hands its texts, picture and buttons to Page and reports a choice by
 * sending an event name through useJourney; none of them names the next screen. InstallCAD is the
 * entry: it shows the introduction and creates the journey's service once that is mounted. Help
 * dialogs and web pages open beside the journey and send it no event.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { TextWithLink } from "@/components/text/formatted-text";
import { MainAnimatedImage } from "@/parts/install/picture";
import { trackAction } from "@/state/analytics/actions";
import { openWeb } from "@/state/application/actions";
import { getConfigText } from "@/state/config/selectors";
import { createInstallCadService, getAnalyticsScreenName } from "@/state/install-cad/journey";
import { useStored } from "@/state/use-stored";
import { styledText } from "@/theme/styled";
import { TextBold3, TextMedium3, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import {
  connectToBridgeMessages,
  introMessages,
  pairingMessages,
  placementMessages,
  powerMessages,
  privacyMessages,
} from "./messages";
import { NoLightsModal } from "./modals";
import { Page, useJourney } from "./page";
import {
  ConnectToBridgePicture,
  IntroPicture,
  PlacementPicture,
  pairingPictures,
  powerPictures,
} from "./pictures";

export function Intro() {
  const send = useJourney();
  const dispatch = useDispatch();
  const address = useStored(getConfigText, "help:cadLearnMore");
  // The tap is tracked before the web page is opened. If no analytics name is found for the step,
  // an empty one is sent, so the tap is still recorded.
  const learnMore = () => {
    dispatch(trackAction(getAnalyticsScreenName("INTRO") ?? "", "tapLearnMore"));
    dispatch(openWeb(address));
  };
  return (
    <Page
      picture={<IntroPicture />}
      title={introMessages.title}
      body={[introMessages.contentOne]}
      buttons={[
        { text: introMessages.getStarted, hint: a11yMessages.a11yContinue, onPress: () => send("NEXT") },
        { text: introMessages.learnMore, onPress: learnMore, isSecondary: true },
      ]}
      hasWayBack
    />
  );
}

/** Where the set-up of an energy display's bridge begins. */
export function InstallCAD() {
  const dispatch = useDispatch();
  // The effect runs after the first render, so the introduction is already drawn when the service
  // is created. The dispatch of a store stays the same between renders, so drawing again creates
  // no second service. The braces keep the result of the call from reaching React, which would
  // take a returned function for a clean-up.
  useEffect(() => {
    createInstallCadService({ dispatch });
  }, [dispatch]);
  return <Intro />;
}

/** What the supplier's account is linked for, and on which terms. */
export function PrivacyPolicy() {
  const send = useJourney();
  const dispatch = useDispatch();
  // Two addresses are needed: the introductory text links to the terms and conditions, while the
  // first numbered term links to the page for resetting a password.
  const termsAddress = useStored(getConfigText, "qvo:termsAndConditionsUrl");
  const resetAddress = useStored(getConfigText, "qvo:resetPasswordURL");
  const { title, content, subtitle, term1, term2, term3, accept } = privacyMessages;
  // The position in this list gives the number that is shown: index 0 becomes "1", index 2 becomes
  // "3". Each element has its message id as key, and the row drawn around it reads that key again,
  // because React needs it on the direct children of the list. Putting a term in between therefore
  // renumbers the later ones without further changes.
  const terms = [
    <TextWithLink
      key={term1.id}
      message={term1}
      onPress={() => dispatch(openWeb(resetAddress))}
      baseText={TextRegular3}
      activeText={LinkText}
    />,
    <TextRegular3 key={term2.id}>{term2}</TextRegular3>,
    <TextRegular3 key={term3.id}>{term3}</TextRegular3>,
  ];
  return (
    <Page
      title={title}
      buttons={[{ text: accept, onPress: () => send("OPEN_QV_ACCOUNT_LINKING") }]}
      hasWayBack
    >
      <TextWithLink
        message={content}
        onPress={() => dispatch(openWeb(termsAddress))}
        baseText={TextRegular3}
        activeText={LinkText}
      />
      <TextBold3 role="heading" aria-level={2} style={styles.subtitle}>
        {subtitle}
      </TextBold3>
      <View role="list">
        {terms.map((term, place) => (
          <View key={term.key} role="listitem" style={styles.term}>
            <View style={styles.number}>
              <TextMedium3>{String(place + 1)}</TextMedium3>
            </View>
            <View style={styles.text}>{term}</View>
          </View>
        ))}
      </View>
    </Page>
  );
}

export function Placement() {
  const send = useJourney();
  const { title, content, next } = placementMessages;
  return (
    <Page
      picture={<PlacementPicture />}
      title={title}
      body={[content]}
      buttons={[{ text: next, hint: a11yMessages.a11yContinue, onPress: () => send("NEXT") }]}
      hasWayBack
    />
  );
}

export function Power() {
  const send = useJourney();
  // Opening the help changes only this local state. No event is sent, so the journey is still at
  // this step when the dialog is closed.
  const help = useModalVisible(false);
  return (
    <Page
      picture={<MainAnimatedImage images={powerPictures} />}
      title={powerMessages.title}
      body={[powerMessages.content]}
      buttons={[
        { text: powerMessages.next, onPress: () => send("NEXT") },
        { text: powerMessages.noLights, onPress: help.open, isSecondary: true },
      ]}
      hasWayBack
    >
      <NoLightsModal isVisible={help.isVisible} onClose={help.close} />
    </Page>
  );
}

/**
 * Two buttons lead on from here, and they must keep different events: NEXT follows the normal
 * path, SKIP_WIFI_SETUP leaves the Wi-Fi part out. The button about the missing light opens the
 * same dialog as on the power page.
 */
export function Pairing() {
  const send = useJourney();
  const help = useModalVisible(false);
  return (
    <Page
      picture={<MainAnimatedImage images={pairingPictures} />}
      title={pairingMessages.title}
      body={[pairingMessages.content]}
      buttons={[
        { text: pairingMessages.next, onPress: () => send("NEXT") },
        { text: pairingMessages.noLight, onPress: help.open, isSecondary: true },
        { text: pairingMessages.skip, onPress: () => send("SKIP_WIFI_SETUP"), isSecondary: true },
      ]}
      hasWayBack
    >
      <NoLightsModal isVisible={help.isVisible} onClose={help.close} />
    </Page>
  );
}

/**
 * Scanning is the main way and sends NEXT; typing the details in has an event of its own,
 * CONNECT_MANUALLY.
 */
export function ConnectToBridge() {
  const send = useJourney();
  const { title, content, scan, manually } = connectToBridgeMessages;
  return (
    <Page
      picture={<ConnectToBridgePicture />}
      title={title}
      body={[content]}
      buttons={[
        { text: scan, onPress: () => send("NEXT") },
        { text: manually, onPress: () => send("CONNECT_MANUALLY"), isSecondary: true },
      ]}
      hasWayBack
    />
  );
}

/**
 * Side of the square behind a term's number. Half of it as radius, 20 for 40, makes the square a
 * circle. The text beside it has the same minimum height and is centred in it, so a term of one
 * line stands level with its number. Change the size here only, so that the three stay in step.
 */
const NUMBER = 40;

const styles = StyleSheet.create({
  link: { textDecorationLine: "underline" },
  subtitle: { marginVertical: size.ss6 },
  term: { flexDirection: "row", gap: size.ss5, marginBottom: size.ss6 },
  number: {
    width: NUMBER,
    height: NUMBER,
    flexShrink: 0,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: NUMBER / 2,
    backgroundColor: theme.colors.lightGrey,
  },
  // Also a long text has its number where it begins.
  text: { flex: 1, minWidth: 0, minHeight: NUMBER, justifyContent: "center" },
});

/**
 * Has to come after the styles, which it reads as soon as the module loads. The pages above may
 * still use it, because they run only when they are drawn.
 */
const LinkText = styledText(TextBold3, styles.link);
