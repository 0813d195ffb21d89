/*
 * Shows whole screens of the app inside frames of fixed height, with invented texts and locally
 * drawn pictures. Small sample components wrap one screen each in `Phone`, or in a plain `Sample`
 * for a part that is no screen, and the exported section puts them in order. Most have no state;
 * the keyboard and the refreshed list keep a little to imitate what a device would do. Loading the
 * module already has effects, since it allows http links and starts the image cache.
 */
import { type ComponentProps, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { HeroCover } from "@/components/hero/hero-frame";
import { Screen as HeroImageScreen } from "@/components/hero/hero-image-screen";
import { HeroPage } from "@/components/hero/hero-page";
import { Screen as HeroPageScreen } from "@/components/hero/hero-page-screen";
import { HeroScreen } from "@/components/hero/hero-screen";
import { ContentScrollView, Gutter } from "@/components/hero/page-styles";
import { TextContent } from "@/components/hero/text-content";
import { useStatusBarHeight } from "@/components/layout/status-bar";
import { LoadingData } from "@/components/loading/loading-data";
import { LoadingHouse } from "@/components/loading/loading-house";
import { FullScreenModalNative } from "@/components/pages/full-screen-modal";
import { HeroScreenWizard } from "@/components/pages/hero-screen-wizard";
import { KeyboardAwareScreen } from "@/components/pages/keyboard-aware-screen";
import { ScreenWizard } from "@/components/pages/screen-wizard";
import { VerticalScreen } from "@/components/pages/vertical-screen";
import { Header as WizardHeader } from "@/components/pages/wizard-header";
import { RefreshSpinner } from "@/components/responsive/refresh-spinner";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { ResponsiveContainerList } from "@/components/responsive/responsive-container-list";
import { TextInput } from "@/components/text-input/text-input";
import { StyledWebView } from "@/components/web-view/web-view";
import { WebViewScreen } from "@/components/web-view/web-view-screen";
import { HeroScreen as SetUpResultScreen } from "@/parts/install/set-up-result-screen";
import { allowHttpLinks } from "@/phone/open-link";
import { keyboardHeight } from "@/phone/window";
import { ImageUrlCache } from "@/storage/image-url-cache";
import { TextMedium3, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { picture, pictureAgain } from "./pictures";
import { Sample } from "./sample";

/**
 * Builds a message descriptor whose id comes from the text itself: "Then" gets the id `kit.Then`.
 * Equal texts so share an id, and different texts cannot clash.
 */
const text = (defaultMessage: string) => ({ id: `kit.${defaultMessage}`, defaultMessage });
const BEFORE = text("Before the content");
const TITLE = text("Getting started");
/**
 * The asterisks are markup inside the message, here to show a subtitle with an emphasised word.
 */
const SUBTITLE = text("Two more **steps**");
const PARAGRAPH = text(
  "The heating learns how long your home takes to warm up, and starts early enough to have it warm when you want it.",
);
/**
 * A message with an anchor in it, so that the body of `TextContent` also shows a link among its
 * words.
 */
const WITH_LINK = text('Read <a href="https://example.com/help">how it works</a> first.');

// The page itself comes that way.
allowHttpLinks(true);
// Started but not awaited, so screens may render before the load has ended.
void ImageUrlCache.load();

/** A whole screen, as it stands below the phone's status bar. */
function Phone({ of, title, children }: ComponentProps<typeof Sample>) {
  // The hook sits within the style but still runs at every render and in the same order, as React
  // requires. The padding keeps room for the status bar, and the inner view takes the rest of the
  // height.
  return (
    <Sample of={of} title={title}>
      <View style={[styles.phone, { paddingTop: useStatusBarHeight() }]}>
        <View style={styles.screen}>{children}</View>
      </View>
    </Sample>
  );
}

/**
 * One element used by several screens; React mounts it separately in each place. It is created
 * while the module loads, before `styles` at the end exists, so using `styles` in it would throw.
 */
const content = (
  <ContentScrollView>
    <Gutter>
      <TextContent subtitle="Heating" title={TITLE} body={[PARAGRAPH, WITH_LINK]} />
      <Button message="Next" />
    </Gutter>
  </ContentScrollView>
);

/**
 * The plain form, with only a cover, to compare with the help form that follows.
 */
const HeroScreenSample = () => (
  <Phone of={HeroScreen}>
    <HeroScreen coverImage={picture}>{content}</HeroScreen>
  </Phone>
);

/**
 * The same component with its options turned: a short cover, the picture contained and not
 * cropped, and neither mask nor background.
 */
const HeroHelpSample = () => (
  <Phone of={HeroScreen} title="As a help">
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

/**
 * Only the cover and no screen around it, hence `Sample` and not `Phone`.
 */
const HeroCoverSample = () => (
  <Sample of={HeroCover}>
    <HeroCover coverImage={picture} isShort isRounded hasMask={false} minHeight={100} />
  </Sample>
);

/**
 * Uses the second picture, so that this header differs at a glance from the samples around it.
 */
const HeroPageScreenSample = () => (
  <Phone of={HeroPageScreen}>
    <HeroPageScreen title={TITLE} imageSource={pictureAgain} largerImage backAction={() => {}} isCancel>
      {content}
    </HeroPageScreen>
  </Phone>
);

/**
 * Four copies of the paragraph give a long body to see beside the picture.
 */
const HeroImageScreenSample = () => (
  <Phone of={HeroImageScreen}>
    <HeroImageScreen heroImage={picture} backAction={() => {}}>
      <TextContent title={TITLE} body={[PARAGRAPH, PARAGRAPH, PARAGRAPH, PARAGRAPH]} />
    </HeroImageScreen>
  </Phone>
);

/**
 * The first entry of `listContent` is marked as a title and heads the entry after it, while the
 * numbered list gets its title through a property of its own.
 */
const HeroPageSample = () => (
  <Phone of={HeroPage}>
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

/**
 * Turns on the loader and both result icons together, so that one sample covers all these parts.
 * The second button differs from the first by `isSecondary`.
 */
const SetUpResultSample = () => (
  <Phone of={SetUpResultScreen}>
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

/**
 * Two components in one sample: the wizard gives the frame and the way back, and `VerticalScreen`
 * inside it places the top and the bottom.
 */
const WizardSample = () => (
  <Phone of={[ScreenWizard, VerticalScreen]}>
    <ScreenWizard backAction={() => {}}>
      <VerticalScreen
        leftJustified
        top={<TextContent title={TITLE} body={[PARAGRAPH]} />}
        bottom={<Button message="Next" />}
      />
    </ScreenWizard>
  </Phone>
);

/**
 * The two sources have different colours, so the picture on show tells which of them the layout
 * chose.
 */
const HeroWizardSample = () => (
  <Phone of={[HeroScreenWizard, WizardHeader]}>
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

/**
 * Imitates a phone's keyboard, which a browser on a desktop does not have. The button reports a
 * height as the phone would, and the screen around the fields has to make room.
 */
function KeyboardSample() {
  const [isOpen, setIsOpen] = useState(false);
  const toggle = () => {
    // `isOpen` is still the state before the press: when closed, the height becomes 260, and when
    // open it goes back to 0. The height lives outside this component, so its other readers see
    // the change too.
    keyboardHeight.set(isOpen ? 0 : 260);
    setIsOpen(!isOpen);
  };
  return (
    <Phone of={KeyboardAwareScreen}>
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

/**
 * The list is a component of its own because it needs state, which a press on refresh changes
 * without rendering the first container again.
 */
const ContainersSample = () => (
  <>
    <Phone of={ResponsiveContainer}>
      <ResponsiveContainer before={<TextMedium3>{BEFORE}</TextMedium3>} tabletHeight={380} verticalCenter>
        {content}
      </ResponsiveContainer>
    </Phone>
    <Phone of={[ResponsiveContainerList, RefreshSpinner]}>
      <RefreshedList />
    </Phone>
  </>
);

/**
 * Plays a refresh that takes two seconds and fetches nothing.
 */
function RefreshedList() {
  const [isRefreshing, setIsRefreshing] = useState(false);
  const onRefresh = () => {
    setIsRefreshing(true);
    // The third argument of `setTimeout` is handed to the callback, so this calls
    // `setIsRefreshing(false)` after 2000 milliseconds.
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

/**
 * Passes a limit of three seconds, so that a long wait can be seen without much patience.
 */
const LoadingDataSample = () => (
  <Phone of={[LoadingData, LoadingHouse]}>
    <LoadingData tooLongMs={3000} />
  </Phone>
);

/**
 * The dark view has no content and fills the space it is given, which makes the extent of the
 * modal visible.
 */
const FullScreenModalSample = () => (
  <Phone of={FullScreenModalNative}>
    <FullScreenModalNative close={() => {}}>
      <View style={styles.dark} />
    </FullScreenModalNative>
  </Phone>
);

/**
 * A single field leaves most of the form empty, so the place of the actions is easy to judge.
 */
const FormPageSample = () => (
  <Phone of={FormPage}>
    <FormPage title="Your details" actions={<Button message="Save" />}>
      <TextInput label="Name" />
    </FormPage>
  </Phone>
);

/**
 * The leading slash drops the path and query of the page and keeps its host, so the web view loads
 * an icon from the same server and needs no other site.
 */
const WebViewSample = () => (
  <Phone of={[WebViewScreen, StyledWebView]}>
    <WebViewScreen url={new URL("/icon.svg", location.href).href} title="A web page" />
  </Phone>
);

/**
 * The order here is the order on the page; a new sample shows up only once it is added to this
 * list.
 */
export const PagesSection = () => (
  <>
    <HeroScreenSample />
    <HeroHelpSample />
    <HeroCoverSample />
    <HeroPageScreenSample />
    <HeroImageScreenSample />
    <HeroPageSample />
    <SetUpResultSample />
    <WizardSample />
    <HeroWizardSample />
    <KeyboardSample />
    <ContainersSample />
    <LoadingDataSample />
    <FullScreenModalSample />
    <FormPageSample />
    <WebViewSample />
  </>
);

/**
 * The fixed height gives the `flex: 1` screens something to fill, and what goes beyond it is cut
 * off. The negative margin lets the frame reach outwards on all four sides.
 */
const styles = StyleSheet.create({
  phone: {
    height: 640,
    margin: -size.ss6,
    overflow: "hidden",
  },
  screen: { flex: 1, backgroundColor: theme.colors.white },
  form: { flexGrow: 1, justifyContent: "space-between", gap: size.ss8, padding: size.ss8 },
  dark: { flex: 1, backgroundColor: theme.colors.slate },
});
