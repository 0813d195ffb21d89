/*
 * Builds the pages that open a camera's set-up, from the choice of its kind to the preparation of
 * an outdoor one. The choice is handed out through setIsOutdoor, and the later pages get it back
 * as isOutdoor, by which they pick pictures and texts. They keep no state of their own and report
 * presses through send, leaving the journey to decide what follows. Pages made with step describe
 * just their content and get the sending from there, while the others wire up their buttons
 * themselves.
 */
import { StyleSheet } from "react-native";
import { useStore } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Button } from "@/components/button/button";
import { OrderedList, type Step } from "@/components/list/ordered-list";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { BodyText, ContentScrollView } from "@/components/text/content-styles";
import { TextWithLink } from "@/components/text/formatted-text";
import { typeNames } from "@/nodes/profile";
import { indoorCameraModel, outdoorCameraModel } from "@/nodes/vocabulary";
import { InstallItem } from "@/parts/install/install-item";
import { StepPage } from "@/parts/install/step-page";
import { appInfo } from "@/phone/app-info";
import { openLink } from "@/phone/open-link";
import { getConfigText } from "@/state/config/selectors";
import { cameraInstallStages as stages } from "@/state/install-camera/stages";
import type { RootState } from "@/state/root-reducer";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { picturesOf, screwPicture } from "./pictures";
import { nameStage } from "./stage-name";
import type { StageProps } from "./stage-props";
import {
  introMessages,
  overviewMessages,
  privacyMessages,
  screwMessages,
  typeMessages,
} from "./start-messages";
import { step } from "./step";
import { stepMessages } from "./step-messages";

/** Where a set-up begins that was opened for no particular camera. */
export function SelectCameraType({ send, updateStage, setIsOutdoor }: StageProps) {
  // Gives back a handler instead of acting at once, so choose(true) can be called while rendering
  // and nothing is set until the row is pressed.
  const choose = (isOutdoor: boolean) => () => {
    // The event below is the same for both rows, so this call is the one thing that carries the
    // choice. It comes first, so that the kind is already handed over when the journey is told to
    // move on.
    setIsOutdoor(isOutdoor);
    send("NEXT");
  };
  // Both rows are of the same device type, and deviceModel tells them apart.
  const camera = { deviceType: typeNames.CORVEL_CAMERA };
  // The last button exists in development builds alone. It goes through updateStage, past the
  // journey, as it jumps to a page by name instead of answering a step.
  return (
    <Screen
      title={typeMessages.title}
      backAction={() => send("BACK")}
      a11yFocusOnTitle
      hideSettings
      contentAlignment="stretch"
      qaName="screen.install"
    >
      <ContentScrollView>
        <WidthContainer style={styles.types}>
          <BodyText>{typeMessages.subtitle}</BodyText>
          <InstallItem
            {...camera}
            deviceModel={outdoorCameraModel}
            message={typeMessages.outdoor}
            onPress={choose(true)}
          />
          <InstallItem
            {...camera}
            deviceModel={indoorCameraModel}
            message={typeMessages.indoor}
            onPress={choose(false)}
          />
          {appInfo.isDevelopmentBuild && (
            <Button.Flat
              message={nameStage(stages.DEBUG_ONBOARDING_ERRORS)}
              onPress={() => updateStage(stages.DEBUG_ONBOARDING_ERRORS)}
            />
          )}
        </WidthContainer>
      </ContentScrollView>
    </Screen>
  );
}

/**
 * The button names no event and no hasNoWayBack is given, so step makes a press send "NEXT" and
 * the way back send "BACK".
 */
export const OnboardingIntro = step((isOutdoor) => {
  const { title, content1, content2, buttonStart } = introMessages[isOutdoor ? "outdoor" : "indoor"];
  return {
    picture: picturesOf(isOutdoor).intro,
    title,
    body: [content1, content2],
    buttons: [{ text: buttonStart, qaName: "install-camera.onboardin-intro.button.start" }],
  };
});

/**
 * Wires up StepPage itself, as its link needs the store. Refusing has an event of its own,
 * "DECLINE", so the journey can tell it from turning back.
 */
export function PrivacyPolicy({ send, isOutdoor }: StageProps) {
  // Takes the store, not a selected value: the address of the policy is read when the link is
  // pressed, and changes in the store don't render this page again.
  const { getState } = useStore<RootState>();
  return (
    <StepPage
      picture={picturesOf(isOutdoor).intro}
      title={isOutdoor ? privacyMessages.titleOutdoor : privacyMessages.titleIndoor}
      body={[privacyMessages.description]}
      backAction={() => send("BACK")}
      buttons={[
        {
          text: privacyMessages.buttonAccept,
          onPress: () => send("NEXT"),
          label: privacyMessages.a11yAccept,
          hint: a11yMessages.a11yDoubleTapAccept,
          qaName: "install-camera.privacy-policy.button.accept",
        },
        {
          text: privacyMessages.buttonDecline,
          onPress: () => send("DECLINE"),
          label: privacyMessages.a11yDecline,
          hint: a11yMessages.a11yDoubleTapDecline,
          isSecondary: true,
        },
      ]}
    >
      <TextWithLink
        message={privacyMessages.link}
        a11yHint={a11yMessages.a11yExternalLink}
        onPress={() => openLink(getConfigText(getState(), "help:privacyLink"))}
      />
    </StepPage>
  );
}

/** The numbered steps of a table of texts. */
export function toSteps(texts: Readonly<Partial<Record<string, MessageDescriptor>>>): Step[] {
  // A number without texts still yields an entry here, with both fields undefined.
  const steps = [1, 2, 3, 4].map((number) => ({
    title: texts[`instruction${number}Title`],
    subtitle: texts[`instruction${number}Subtitle`],
  }));
  // Drops the numbers that have no title. The indoor texts stop at 3, so the fourth entry goes and
  // three steps remain, while outdoor keeps all four. A subtitle isn't asked for.
  return steps.filter(({ title }) => title);
}

export const InstallProcessOverview = step((isOutdoor) => {
  const texts = overviewMessages[isOutdoor ? "outdoor" : "indoor"];
  // For indoor the test is false, and spreading false adds nothing, so title and body stay absent
  // from the row. For outdoor both are added together.
  return {
    picture: picturesOf(isOutdoor).intro,
    ...("title" in texts && { title: texts.title, body: [texts.content1] }),
    children: <OrderedList items={toSteps(texts)} isLight={isOutdoor} />,
    buttons: [
      {
        text: texts.buttonNext,
        hint: a11yMessages.a11yDoubleTapNextInstallStep,
        qaName: "install-camera.overview.button.start",
      },
    ],
  };
});

/** The camera for outdoors comes on its mount. */
export const SecurityScrew = step(() => ({
  picture: screwPicture,
  subtitle: screwMessages.subtitle,
  title: screwMessages.title,
  body: [screwMessages.content1, screwMessages.content2],
  buttons: [{ text: stepMessages.buttonNext, qaName: "install-camera.security-screw.button.start" }],
}));

const styles = StyleSheet.create({
  types: { padding: size.ss8 },
});
