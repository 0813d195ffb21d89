/*
 * Draws the opening pages of the set-up. None of them keeps state: each fills the shared step page
 * with its texts and turns a press into a named event for `send`. The pages don't know what comes
 * next, so an event name is the whole agreement between them and the journey. NEXT and BACK recur,
 * while SETTINGS and DECLINE each come from one page; rename one here and the journey must know
 * the new name too.
 */
import { useStore } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { OrderedList } from "@/components/list/ordered-list";
import { TextWithLink } from "@/components/text/formatted-text";
import { StepPage } from "@/parts/install/step-page";
import { openLink } from "@/phone/open-link";
import { getConfigText } from "@/state/config/selectors";
import type { RootState } from "@/state/root-reducer";
import {
  getStartedMessages,
  hubOfHomeMessages,
  positionPowerIntroMessages,
  privacyPolicyMessages,
  onboardingStepsListMessages as stepMessages,
} from "./messages";
import { pictures } from "./pictures";
import type { StageProps } from "./stage-props";

/**
 * Upgrades have a page exported under this same name in `upgrade-pages`, so a module that needs
 * both has to import them by namespace or alias.
 */
export const GetStarted = ({ send }: StageProps) => (
  <StepPage
    picture={pictures.generic1}
    title={getStartedMessages.title}
    body={[getStartedMessages.contentOne, getStartedMessages.contentTwo]}
    buttons={[{ text: getStartedMessages.buttonStart, onPress: () => send("NEXT") }]}
    backAction={() => send("BACK")}
  />
);

/** Nobody gives a second hub the Wi-Fi only to hear then that the home can't take it. */
export const HubOfHome = ({ send }: StageProps) => (
  <StepPage
    picture={pictures.generic1}
    title={hubOfHomeMessages.title}
    body={[hubOfHomeMessages.content]}
    buttons={[{ text: hubOfHomeMessages.buttonSettings, onPress: () => send("SETTINGS") }]}
    backAction={() => send("BACK")}
  />
);

export function PrivacyPolicy({ send }: StageProps) {
  // Takes the store itself instead of a selector. The link is looked up in the state at the moment
  // of the press, and a change of state doesn't redraw the page.
  const { getState } = useStore<RootState>();
  const { title, contentOne, contentTwo, buttonDecline, buttonAccept } = privacyPolicyMessages;
  // Declining sends its own event, not BACK, so the journey can tell a refusal from a step back.
  // The second paragraph is a child and not part of `body` because it carries a link with its own
  // press handler.
  return (
    <StepPage
      picture={pictures.generic1}
      title={title}
      body={[contentOne]}
      buttons={[
        { text: buttonAccept, onPress: () => send("NEXT") },
        { text: buttonDecline, onPress: () => send("DECLINE"), isSecondary: true },
      ]}
      backAction={() => send("BACK")}
    >
      <TextWithLink
        message={contentTwo}
        a11yHint={a11yMessages.a11yExternalLink}
        onPress={() => openLink(getConfigText(getState(), "help:privacyLink"))}
      />
    </StepPage>
  );
}

/**
 * Built once, when the module loads. The order here is the order on the page: power first, then
 * Bluetooth, then Wi-Fi.
 */
const steps = [
  { title: stepMessages.titlePositionPower, subtitle: stepMessages.descriptionPositionPower },
  { title: stepMessages.titleBluetooth, subtitle: stepMessages.descriptionBluetooth },
  { title: stepMessages.titleWifi, subtitle: stepMessages.descriptionWifi },
];

/**
 * Passes no title or body: the list of steps carries the text.
 */
export const OnboardingStepsList = ({ send }: StageProps) => (
  <StepPage
    picture={pictures.generic1}
    buttons={[{ text: stepMessages.buttonNext, onPress: () => send("NEXT") }]}
    backAction={() => send("BACK")}
  >
    <OrderedList items={steps} qaName="install-quenta.onboarding-steps-list" />
  </StepPage>
);

/**
 * The one page here with its own drawing; the others share `generic1`.
 */
export const PositionPowerIntro = ({ send }: StageProps) => (
  <StepPage
    picture={pictures.positionPowerIntro}
    subtitle={positionPowerIntroMessages.subtitle}
    title={positionPowerIntroMessages.title}
    body={[positionPowerIntroMessages.contentOne, positionPowerIntroMessages.contentTwo]}
    buttons={[{ text: positionPowerIntroMessages.buttonNext, onPress: () => send("NEXT") }]}
    backAction={() => send("BACK")}
  />
);
