import { useDispatch } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { ScreenFor } from "@/navigation/screen-props";
import { StepPage } from "@/parts/install/step-page";
import { trackView } from "@/state/analytics/actions";
import { setAppSettings } from "@/state/app-settings/actions";
import { HSGF_ONBOARDING_CONTROL_VIEWED, HSGF_ONBOARDING_INTRO_VIEWED } from "@/state/app-settings/keys";
import { trackingScreens } from "@/state/boiler-monitor/tracking";
import { messages as general } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { pageMessages as messages } from "./messages";
import { Picture, type PictureName } from "./pictures";

interface HSGOnboardingHeroProps {
  image: PictureName;
  title: MessageDescriptor;
  body: MessageDescriptor;
  buttonText: MessageDescriptor;
  onBack: () => void;
  onNext: () => void;
}

/** A picture over a short text and one button. */
export const HSGOnboardingHero = (props: HSGOnboardingHeroProps) => (
  <StepPage
    picture={<Picture name={props.image} />}
    title={props.title}
    body={[props.body]}
    buttons={[{ text: props.buttonText, onPress: props.onNext }]}
    backAction={props.onBack}
  />
);

interface PageProps {
  /** The pages only explain, and record nothing. */
  fromSettings?: boolean;
}

const goBack = () => void corvelNavigate.pop();
const goTo = (screen: ScreenFor<PageProps>, { fromSettings }: PageProps) =>
  void corvelNavigate.push(screen, { fromSettings });
const returnToSteps = () => void corvelNavigate.popTo(screenIds.hsgOnboarding);

export function IntroHeatSage1(props: PageProps) {
  useTrackView(props.fromSettings ? undefined : trackingScreens.onboardingIntro1);
  return (
    <HSGOnboardingHero
      image="intro-1"
      title={messages.title}
      body={messages.body}
      buttonText={general.next}
      onBack={goBack}
      onNext={() => goTo(screenIds.hsgOnboardingIntro2, props)}
    />
  );
}

export function IntroHeatSage2(props: PageProps) {
  useTrackView(props.fromSettings ? undefined : trackingScreens.onboardingIntro2);
  return (
    <HSGOnboardingHero
      image="intro-2"
      title={messages.title2}
      body={messages.body2}
      buttonText={general.next}
      onBack={goBack}
      onNext={() => goTo(screenIds.hsgOnboardingIntro3, props)}
    />
  );
}

export function IntroHeatSage3({ fromSettings = false }: PageProps) {
  const dispatch = useDispatch();
  useTrackView(fromSettings ? undefined : trackingScreens.onboardingIntro3);
  const finish = () => {
    if (!fromSettings) {
      dispatch(setAppSettings({ [HSGF_ONBOARDING_INTRO_VIEWED]: true }));
      dispatch(trackView(trackingScreens.onboardingComplete));
    }
    returnToSteps();
  };
  return (
    <HSGOnboardingHero
      image="intro-3"
      title={messages.title3}
      body={messages.body3}
      buttonText={general.done}
      onBack={goBack}
      onNext={finish}
    />
  );
}

export const ControlHeatSage1 = (props: PageProps) => (
  <HSGOnboardingHero
    image="control-1"
    title={messages.control1Title}
    body={messages.control1Body}
    buttonText={general.next}
    onBack={goBack}
    onNext={() => goTo(screenIds.hsgOnboardingControl2, props)}
  />
);

export const ControlHeatSage2 = (props: PageProps) => (
  <HSGOnboardingHero
    image="control-2"
    title={messages.control2Title}
    body={messages.control2Body}
    buttonText={general.next}
    onBack={goBack}
    onNext={() => goTo(screenIds.hsgOnboardingControl3, props)}
  />
);

export function ControlHeatSage3({ fromSettings = false }: PageProps) {
  const dispatch = useDispatch();
  const finish = () => {
    if (!fromSettings) dispatch(setAppSettings({ [HSGF_ONBOARDING_CONTROL_VIEWED]: true }));
    returnToSteps();
  };
  return (
    <HSGOnboardingHero
      image="control-3"
      title={messages.control3Title}
      body={messages.control3Body}
      buttonText={general.done}
      onBack={goBack}
      onNext={finish}
    />
  );
}
