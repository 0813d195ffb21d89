/*
 * Holds the pages of the fitting guide and the map from stage to page by which a journey chooses
 * one. A page doesn't know what comes next: it calls send with NEXT, BACK, SKIP or the name of a
 * stage, and the chart that drives it decides where that leads. This lets the same pages serve the
 * set-up and the settings. Texts and pictures come from modules of their own and are joined here
 * once, when the module loads, while the camera and the links to help are read from the store.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useStore } from "react-redux";
import { DualLineIcon } from "@/components/cell/line-rows";
import { CAMERA_VIDEO_ASPECT_RATIO } from "@/components/layout/safe-view";
import { useIsSideways } from "@/components/layout/use-is-sideways";
import { TextWithLink } from "@/components/text/formatted-text";
import { WarningBox } from "@/components/warning-box/warning-box";
import { CameraMedia } from "@/parts/cameras/camera-media";
import { toolPictures } from "@/parts/install/drawings";
import { ImageList } from "@/parts/install/image-list";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import { SectionListScreen } from "@/parts/install/section-list-screen";
import { StepContent } from "@/parts/install/step-content";
import { StepPage } from "@/parts/install/step-page";
import { toolMessages } from "@/parts/install/tool-messages";
import { openLink } from "@/phone/open-link";
import { getCameraSignalStrength } from "@/state/cameras/selectors";
import { SIGNAL_STRENGTH, type SignalStrength } from "@/state/cameras/vocabulary";
import { getConfigText } from "@/state/config/selectors";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { getCameraDevice } from "@/state/install-camera/find-camera";
import { cameraInstallStages as stages } from "@/state/install-camera/stages";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { helpFittingMessages } from "./finish-messages";
import {
  adviceMessages,
  boxMessages,
  drillingMessages,
  guideMessages,
  liveMessages,
  placeMessages,
} from "./guide-messages";
import { boxPictures, drillingPictures, placePicture } from "./guide-pictures";
import { picturesOf } from "./pictures";
import type { StageProps } from "./stage-props";
import { stepMessages } from "./step-messages";

// How the camera for outdoors is fitted. The set-up shows these pages, and later the camera's settings.

type GuidePageProps = Pick<StageProps, "send" | "hardwareIdentifier" | "componentId">;

/**
 * title3 and title4 also head the pages of their steps, so a change to either shows both in the
 * overview and on the page itself.
 */
const { title1, title2, title3, title4, title5 } = guideMessages;
const { description1, description2, description3, description4, description5 } = guideMessages;

/**
 * The order here is the order of the rows. The stage serves both as React key and as the event
 * sent on a press, so it must differ from row to row.
 */
const steps = [
  { text: title1, subtext: description1, stage: stages.TEST_LIVE_STREAM },
  { text: title2, subtext: description2, stage: stages.WHERE_TO_FIT },
  { text: title3, subtext: description3, stage: stages.BEFORE_YOU_START },
  { text: title4, subtext: description4, stage: stages.BEFORE_YOU_START_TOOLS },
  { text: title5, subtext: description5, stage: stages.DRILLING_AND_INSTALLATION },
];

/**
 * The button starts the guide from its beginning with NEXT, while a row jumps straight to its step
 * by sending the stage's own name, for example stages.WHERE_TO_FIT for the second row. The chart
 * must therefore accept those names as events while the overview is shown.
 */
export function FittingGuide({ send }: GuidePageProps) {
  return (
    <StepPage
      headerTitle={guideMessages.screenTitle}
      picture={picturesOf(true).intro}
      isShort
      title={guideMessages.title}
      buttons={[{ text: guideMessages.buttonFollow, onPress: () => send("NEXT") }]}
      backAction={() => send("BACK")}
    >
      {steps.map(({ stage, ...texts }) => (
        <DualLineIcon
          key={stage}
          {...texts}
          icon="FORWARD"
          horizontalIconPosition="RIGHT"
          isLarge
          noHorizontalPadding
          onPress={() => send(stage)}
        />
      ))}
    </StepPage>
  );
}

interface FrameProps extends GuidePageProps {
  children: ReactNode;
}
/** Back leads to all steps. */
const Frame = ({ send, children }: FrameProps) => (
  <InstallScreenWrapper back={() => send("BACK")} overrideBackButton includedAlerts={[]}>
    {children}
  </InstallScreenWrapper>
);

/**
 * Strengths without an entry need no advice. The lookup then gives undefined, which
 * mapSignalStrengthToAdvice turns into null, so the page leaves the warning out.
 */
const advice: Partial<Record<SignalStrength, MessageDescriptor>> = {
  [SIGNAL_STRENGTH.WEAK]: adviceMessages.weak,
  [SIGNAL_STRENGTH.VERY_WEAK]: adviceMessages.veryWeak,
};
export const mapSignalStrengthToAdvice = (signalStrength: SignalStrength) => advice[signalStrength] ?? null;

/**
 * The hardware identifier is looked up as uuid to find the camera. The id returned is the camera's
 * own, which CameraMedia needs, but the signal strength is read under the id of its linked device.
 * If no camera matches, an empty id takes its place, so that the page still gets a string.
 */
const readCamera = (state: RootState, uuid: string) => {
  const id = getCameraDevice(state, { uuid })?.id ?? "";
  return { id, signalStrength: getCameraSignalStrength(state, { id: getLinkedDeviceId(state, { id }) }) };
};

/**
 * The address is read from the store when the user presses, not when the page renders. The page
 * thus needs no subscription to the configuration and still opens the value that holds at that
 * moment.
 */
const useTipsLink = () => {
  const { getState } = useStore<RootState>();
  return () => void openLink(getConfigText(getState(), "help:usefulTipsLink"));
};

/** The user sees whether the Wi-Fi reaches the place of the camera. */
export function TestLiveStream(props: GuidePageProps) {
  const { send, hardwareIdentifier = "", componentId } = props;
  // signalStrength follows the store, but only its value at the first render counts: the
  // initializer of useState below runs once, so the warning doesn't come and go while the user
  // watches the stream.
  const { id, signalStrength } = useStored(readCamera, hardwareIdentifier);
  // It stays as it was when the page opened.
  const [weakSignalAdvice] = useState(() => mapSignalStrengthToAdvice(signalStrength));
  const showTips = useTipsLink();
  // Held sideways, video and text share the width in equal halves, as both have flex 1 in a row.
  // Held upright, the video takes the full width on top and the text gets the height that is left.
  const isSideways = useIsSideways();
  return (
    <Frame {...props}>
      <View style={[styles.live, isSideways && styles.row]}>
        <View style={isSideways ? styles.beside : styles.above}>
          <CameraMedia
            id={id}
            isLandscape={false}
            isLocked
            isFullScreenButtonEnabled={false}
            canPlayback={false}
            componentId={componentId}
          />
        </View>
        <View style={styles.text}>
          <StepContent
            title={liveMessages.title}
            body={[liveMessages.content1, liveMessages.content2, liveMessages.content3]}
            buttons={[{ text: liveMessages.buttonNext, onPress: () => send("NEXT") }]}
          >
            {weakSignalAdvice && (
              <View style={styles.advice}>
                <WarningBox text={weakSignalAdvice} />
              </View>
            )}
            <TextWithLink message={liveMessages.usefulTips} onPress={showTips} />
          </StepContent>
        </View>
      </View>
    </Frame>
  );
}

/**
 * What remains after the named keys is content1 to content5, and Object.values gives them in the
 * order of their declaration. The texts for the title, the link and the buttons must be named here
 * to stay out of the body.
 */
const { title: placeTitle, tips, viewGuide, skip, ...placeParagraphs } = placeMessages;

export function FittingIntro({ send }: GuidePageProps) {
  const showTips = useTipsLink();
  return (
    <StepPage
      picture={placePicture}
      title={placeTitle}
      body={Object.values(placeParagraphs)}
      buttons={[
        { text: viewGuide, onPress: () => send("NEXT") },
        { text: skip, onPress: () => send("SKIP"), isSecondary: true },
      ]}
      backAction={() => send("BACK")}
    >
      <TextWithLink message={tips} onPress={showTips} />
    </StepPage>
  );
}

type Part = keyof typeof boxPictures;
/**
 * Each picture finds its text by its key, so the entry cableClip is joined with
 * boxMessages.cableClip. Object.entries types the keys as plain strings, hence the cast. The list
 * on the screen follows the order of boxPictures.
 */
const parts = Object.entries(boxPictures).map(([name, image]) => ({
  text: boxMessages[name as Part],
  image,
}));

/**
 * Like the link to the tips, the one to an expert is read from the configuration at the press. It
 * sends nothing, so the guide stays on this page.
 */
export function BeforeYouStart(props: GuidePageProps) {
  const { getState } = useStore<RootState>();
  const findExpert = () => void openLink(getConfigText(getState(), "help:findExpertLink"));
  return (
    <Frame {...props}>
      <ImageList
        title={title3}
        options={parts}
        buttons={[
          { text: stepMessages.buttonNext, onPress: () => props.send("NEXT") },
          { text: helpFittingMessages.buttonFindAnExpert, onPress: findExpert, isSecondary: true },
        ]}
      />
    </Frame>
  );
}

/**
 * boxPictures.screwdriver is the same drawing as toolPictures.screwdriver, so a change to it shows
 * in the first and the last row here and on the page of the box.
 */
const tools = [
  { text: toolMessages.screwdriver, image: toolPictures.screwdriver },
  { text: toolMessages.drill, image: toolPictures.drillBits },
  { text: toolMessages.powerDrill, image: toolPictures.powerDrill },
  { text: toolMessages.ladder, image: toolPictures.ladder },
  { text: toolMessages.flatScrewdriver, image: boxPictures.screwdriver },
];

export const BeforeYouStartTools = (props: GuidePageProps) => (
  <Frame {...props}>
    <ImageList
      title={title4}
      content={[toolMessages.toolsWarning]}
      options={tools}
      buttons={[{ text: stepMessages.buttonNext, onPress: () => props.send("NEXT") }]}
    />
  </Frame>
);

/**
 * The wider type allows keys that are put together at run time, at the price that a misspelt or
 * missing one is no longer a type error.
 */
const texts: Readonly<Record<string, MessageDescriptor>> = drillingMessages;
/**
 * Places count from 0 and texts from 1: place 0 takes title1 and content1, and place 6, the last,
 * takes title7 and content7.
 */
const instructions = drillingPictures.map((image, place) => ({
  title: texts[`title${place + 1}`] as MessageDescriptor,
  description: [texts[`content${place + 1}`] as MessageDescriptor],
  image,
}));

export const DrillingAndInstallation = (props: GuidePageProps) => (
  <Frame {...props}>
    <SectionListScreen
      content={instructions}
      buttonText={stepMessages.buttonNext}
      done={() => props.send("NEXT")}
    />
  </Frame>
);

/** What shows each step of the fitting  */
export const componentMap = {
  [stages.FITTING_GUIDE]: FittingGuide,
  [stages.TEST_LIVE_STREAM]: TestLiveStream,
  [stages.WHERE_TO_FIT]: FittingIntro,
  [stages.BEFORE_YOU_START]: BeforeYouStart,
  [stages.BEFORE_YOU_START_TOOLS]: BeforeYouStartTools,
  [stages.DRILLING_AND_INSTALLATION]: DrillingAndInstallation,
};

/**
 * The height of the video above the text follows from its full width and the aspect ratio, and
 * flexShrink 0 keeps a long text from squeezing it. The text takes the rest.
 */
const styles = StyleSheet.create({
  live: { flex: 1, minHeight: 0 },
  row: { flexDirection: "row" },
  above: { flexShrink: 0, width: "100%", aspectRatio: CAMERA_VIDEO_ASPECT_RATIO },
  beside: { flex: 1 },
  text: { flex: 1, minHeight: 0, paddingHorizontal: size.ss8, paddingTop: size.ss8 },
  advice: { marginBottom: size.ss6 },
});
