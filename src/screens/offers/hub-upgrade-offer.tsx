/*
 * Presents the hub upgrade under a picture that reaches behind the status bar, with one button to
 * the web shop and one to go back. Showing the page is enough to mark the offer as seen in the app
 * settings; no press is needed. The status bar height feeds both the position of the header and
 * the hook that supplies the scroll handlers, the props of the picture's frame and the band drawn
 * over the page.
 */
import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { PictureView } from "@/components/cached-image/picture-view";
import { useStatusBarOverHero } from "@/components/hero/status-bar-over-hero";
import { useStatusBarHeight } from "@/components/layout/status-bar";
import { ScreenWrapperWithBarHeightOffset } from "@/components/pages/bar-height-offset";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { CtaBox } from "@/components/text/content-styles";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { hubUpgradeMessages as messages } from "@/parts/offers/messages";
import { getIsUnseen } from "@/state/app-menu/selectors";
import { setAppSettings } from "@/state/app-settings/actions";
import { TAVIK1_OFFER_SEEN } from "@/state/app-settings/keys";
import { openWebSSO } from "@/state/application/actions";
import { getConfigText } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { css } from "@/theme/browser-styles";
import { TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import devices from "./devices.svg";
import { hubUpgradeTexts } from "./messages";

/** Offers a new hub to a home with one of the first generation. */
export function HubUpgradeOffer() {
  const dispatch = useDispatch();
  // Comes from the configuration and is opened with `openWebSSO`, unlike an ordinary link through
  // `openWeb`.
  const shop = useStored(getConfigText, "help:webshopUrl");
  // The parameter type is taken from `getIsUnseen` itself, so this selector follows if that
  // function asks for a different state.
  const isNew = useSelector((state: Parameters<typeof getIsUnseen>[0]) =>
    getIsUnseen(state, TAVIK1_OFFER_SEEN),
  );
  // Runs after the page has been rendered. The check on `isNew` keeps an offer already seen from
  // writing the setting again, also when the effect runs once more because `isNew` has changed.
  useEffect(() => {
    // The square brackets use the value of the constant as the key, which must be the same key
    // that `getIsUnseen` is asked about above.
    if (isNew) dispatch(setAppSettings({ [TAVIK1_OFFER_SEEN]: true }));
  }, [dispatch, isNew]);
  const statusBarHeight = useStatusBarHeight();
  // These three parts belong together: `scrolling` goes on the scroll view, `hero` on the frame
  // around the picture, and `statusBarBand` after the scroll view, so that it doesn't scroll away
  // with the content.
  const { scrolling, hero, statusBarBand } = useStatusBarOverHero(statusBarHeight);
  return (
    <ScreenWrapperWithBarHeightOffset>
      <Container>
        <ScrollView contentContainerStyle={styles.container} {...scrolling}>
          <View {...hero}>
            <PictureView source={devices} resizeMode="cover" style={styles.wallImage} />
          </View>
          <View style={[styles.headerWrapper, { top: statusBarHeight }]}>
            <Header light transparent hideSettings />
          </View>
          <WidthContainer style={styles.content}>
            <TextMedium5 role="heading">{messages.title}</TextMedium5>
            <TextRegular3>{hubUpgradeTexts.body}</TextRegular3>
          </WidthContainer>
          <CtaBox style={styles.end}>
            <Button message={messages.upgradeButton} onPress={() => dispatch(openWebSSO(shop))} hasNoMargin />
            <Button.Secondary
              message={messages.thanksButton}
              onPress={() => void corvelNavigate.pop()}
              hasNoMargin
            />
          </CtaBox>
        </ScrollView>
        {statusBarBand}
      </Container>
    </ScreenWrapperWithBarHeightOffset>
  );
}

/**
 * The header is laid over the picture and takes no room of its own, so the picture starts at the
 * very top. The picture keeps its proportions up to half the window's height: 375 wide gives 236
 * high, but 750 wide in a window 400 high stops at 200 instead of 472.
 */
const styles = StyleSheet.create({
  container: { flexGrow: 1 },
  /** On a phone held sideways it leaves room for the text. */
  wallImage: { width: "100%", height: "auto", aspectRatio: 375 / 236, ...css({ maxHeight: "50vh" }) },
  headerWrapper: { position: "absolute", left: 0, right: 0 },
  content: { gap: size.ss5, padding: size.ss8, paddingBottom: 0 },
  end: { marginTop: "auto" },
});
