import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { HeroCover } from "@/components/hero/hero-frame";
import { Screen as HeroImageScreen } from "@/components/hero/hero-image-screen";
import { HeroPage } from "@/components/hero/hero-page";
import { Screen as HeroPageScreen } from "@/components/hero/hero-page-screen";
import { HeroScreen } from "@/components/hero/hero-screen";
import { ContentScrollView, Gutter } from "@/components/hero/page-styles";
import { HeroScreen as SetUpResultScreen } from "@/components/hero/set-up-result-screen";
import { TextContent } from "@/components/hero/text-content";
import { useStatusBarHeight } from "@/components/layout/status-bar";
import { LoadingData } from "@/components/loading/loading-data";
import { FullScreenModalNative } from "@/components/pages/full-screen-modal";
import { HeroScreenWizard } from "@/components/pages/hero-screen-wizard";
import { KeyboardAwareScreen } from "@/components/pages/keyboard-aware-screen";
import { ScreenWizard } from "@/components/pages/screen-wizard";
import { VerticalScreen } from "@/components/pages/vertical-screen";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { ResponsiveContainerList } from "@/components/responsive/responsive-container-list";
import { TextInput } from "@/components/text-input/text-input";
import { WebViewScreen } from "@/components/web-view/web-view-screen";
import { allowHttpLinks } from "@/phone/open-link";
import { keyboardHeight } from "@/phone/window";
import { ImageUrlCache } from "@/storage/image-url-cache";
import { css } from "@/theme/browser-styles";
import { TextMedium3, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { picture, pictureAgain } from "./pictures";

const text = (defaultMessage: string) => ({ id: `kit.${defaultMessage}`, defaultMessage });
const BEFORE = text("Before the content");
const TITLE = text("Getting started");
const SUBTITLE = text("Two more **steps**");
const PARAGRAPH = text(
  "The heating learns how long your home takes to warm up, and starts early enough to have it warm when you want it.",
);
const WITH_LINK = text('Read <a href="https://example.com/help">how it works</a> first.');

// The page itself comes that way.
allowHttpLinks(true);
void ImageUrlCache.load();

/** A whole screen, as it stands below the phone's status bar. */
function Phone({ children }: { children: ReactNode }) {
  return (
    <View style={[styles.phone, { paddingTop: useStatusBarHeight() }]}>
      <View style={styles.screen}>{children}</View>
    </View>
  );
}

const content = (
  <ContentScrollView>
    <Gutter>
      <TextContent subtitle="Heating" title={TITLE} body={[PARAGRAPH, WITH_LINK]} />
      <Button message="Next" />
    </Gutter>
  </ContentScrollView>
);

export const HeroScreenSection = () => (
  <Phone>
    <HeroScreen coverImage={picture}>{content}</HeroScreen>
  </Phone>
);

export const HeroHelpSection = () => (
  <Phone>
    <HeroScreen
      coverImage={picture}
      isHelp
      isShort
      resizeMode="contain"
      hasMask={false}
      hasBackground={false}
    >
      {content}
    </HeroScreen>
  </Phone>
);

export const HeroCoverSection = () => (
  <HeroCover coverImage={picture} isShort isRounded hasMask={false} minHeight={100} />
);

export const HeroPageScreenSection = () => (
  <Phone>
    <HeroPageScreen title={TITLE} imageSource={pictureAgain} largerImage backAction={() => {}} isCancel>
      {content}
    </HeroPageScreen>
  </Phone>
);

export const HeroImageScreenSection = () => (
  <Phone>
    <HeroImageScreen heroImage={picture} backAction={() => {}}>
      <TextContent title={TITLE} body={[PARAGRAPH, PARAGRAPH, PARAGRAPH, PARAGRAPH]} />
    </HeroImageScreen>
  </Phone>
);

export const HeroPageSection = () => (
  <Phone>
    <HeroPage
      bgImage={pictureAgain}
      badge={picture}
      title={TITLE}
      description={[PARAGRAPH]}
      listContent={[{ title: true, text: text("Before you start") }, { text: PARAGRAPH }]}
      numericListTitle={text("Then")}
      numericListContent={[text("Open the box"), text("Plug the hub in"), text("Wait for the light")]}
      buttons={<Button message="Start" />}
    />
  </Phone>
);

export const SetUpResultSection = () => (
  <Phone>
    <SetUpResultScreen
      image={picture}
      heroTitle={TITLE}
      heroSubtitle={SUBTITLE}
      roundImageBorder
      loader
      successIcon
      errorIcon
      contentTitle={text("Nearly there")}
      content={[PARAGRAPH]}
      buttons={[
        { text: text("Try again"), onPress: () => {} },
        { text: text("Do it later"), onPress: () => {}, isSecondary: true },
      ]}
    />
  </Phone>
);

export const WizardSection = () => (
  <Phone>
    <ScreenWizard backAction={() => {}}>
      <VerticalScreen
        leftJustified
        top={<TextContent title={TITLE} body={[PARAGRAPH]} />}
        bottom={<Button message="Next" />}
      />
    </ScreenWizard>
  </Phone>
);

export const HeroWizardSection = () => (
  <Phone>
    <HeroScreenWizard
      source={picture}
      tabletLargeLandscapeSource={pictureAgain}
      tabletLargeLandscapeBackground={theme.colors.chalk}
      title={TITLE}
      subtitle="Charge at home"
      backAction={() => {}}
    >
      <TextRegular3>{PARAGRAPH}</TextRegular3>
      <Button message="Next" />
    </HeroScreenWizard>
  </Phone>
);

export function KeyboardSection() {
  const [isOpen, setIsOpen] = useState(false);
  const toggle = () => {
    keyboardHeight.set(isOpen ? 0 : 260);
    setIsOpen(!isOpen);
  };
  return (
    <Phone>
      <KeyboardAwareScreen>
        <View style={styles.form}>
          {["Name", "Street", "Town", "Country"].map((label) => (
            <TextInput key={label} label={label} />
          ))}
          <Button message={isOpen ? "Close the keyboard" : "Open the keyboard"} onPress={toggle} />
        </View>
      </KeyboardAwareScreen>
    </Phone>
  );
}

export const ContainersSection = () => (
  <>
    <Phone>
      <ResponsiveContainer before={<TextMedium3>{BEFORE}</TextMedium3>} tabletHeight={380} verticalCenter>
        {content}
      </ResponsiveContainer>
    </Phone>
    <Phone>
      <RefreshedList />
    </Phone>
  </>
);

function RefreshedList() {
  const [isRefreshing, setIsRefreshing] = useState(false);
  const onRefresh = () => {
    setIsRefreshing(true);
    setTimeout(setIsRefreshing, 2000, false);
  };
  return (
    <ResponsiveContainerList
      before={<TextMedium3>{BEFORE}</TextMedium3>}
      components={["Hub", "Thermostat", "Lights"].map((name) => (
        <View key={name} style={styles.form}>
          <TextRegular3>{name}</TextRegular3>
        </View>
      ))}
      refreshControl={{ isRefreshing, onRefresh }}
      stretchLast
      useGreyBackground
    />
  );
}

export const LoadingDataSection = () => (
  <Phone>
    <LoadingData tooLongMs={3000} />
  </Phone>
);

export const FullScreenModalSection = () => (
  <Phone>
    <FullScreenModalNative close={() => {}}>
      <View style={styles.dark} />
    </FullScreenModalNative>
  </Phone>
);

export const WebViewSection = () => (
  <Phone>
    <WebViewScreen url={new URL("/icon.svg", location.href).href} title="A web page" />
  </Phone>
);

const styles = StyleSheet.create({
  phone: {
    ...css({ height: "calc(100vh - 80px)" }),
    borderWidth: 1,
    borderColor: theme.colors.stone,
    overflow: "hidden",
  },
  screen: { flex: 1, backgroundColor: theme.colors.white },
  form: { flexGrow: 1, justifyContent: "space-between", gap: size.ss8, padding: size.ss8 },
  dark: { flex: 1, backgroundColor: theme.colors.slate },
});
