/*
 * Draws the closing pages of the set-up: three successes and one failure that leads to customer
 * support. The success pages keep no state; their buttons hand an event name to `send`, and the
 * journey behind it decides what follows. SupportPage adds local state for its contact sheet, so
 * "Contact us" works on the page itself, and leaving it goes through `send("BACK")`. It takes its
 * texts as props, which lets OnboardingFailed be the same page with one group of messages spread
 * into it.
 */
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { typeNames } from "@/nodes/profile";
import { StepPage } from "@/parts/install/step-page";
import { contactOptions } from "@/parts/support/contact";
import { ContactActionSheet } from "@/parts/support/contact-action-sheet";
import { HUB_MIGRATION_ALERT_ID } from "@/state/alerts/ids";
import { pointOfUserJourneys } from "@/state/support/desk-words";
import type { MessageDescriptor } from "@/texts/messages";
import {
  onboardingCompleteClassicMessages as classicMessages,
  onboardingCompleteMessages as completeMessages,
  onboardingFailedMessages as failedMessages,
  wifiChangePasswordCompleteMessages as wifiMessages,
} from "./messages";
import { pictures } from "./pictures";
import type { StageProps } from "./stage-props";

/** On the way to a home alarm. */
export const OnboardingComplete = ({ send }: StageProps) => (
  <StepPage
    picture={pictures.generic1}
    status="SUCCESS"
    title={completeMessages.title}
    body={[completeMessages.contentOne]}
    buttons={[
      { text: completeMessages.installAnotherDevice, onPress: () => send("NEXT") },
      { text: completeMessages.exitKeepwardSetup, onPress: () => send("FINISH"), isSecondary: true },
    ]}
  />
);

/**
 * Replaces OnboardingComplete at the same stage when `isClassicJourney` is set; findPage in
 * install-quenta.tsx makes that choice. It offers FINISH alone, without the NEXT that leads on to
 * another device.
 */
export const OnboardingCompleteClassic = ({ send }: StageProps) => (
  <StepPage
    picture={pictures.generic1}
    status="SUCCESS"
    title={classicMessages.title}
    body={[classicMessages.contentOne, classicMessages.contentTwo]}
    buttons={[{ text: classicMessages.buttonFinish, onPress: () => send("FINISH") }]}
  />
);

/**
 * Closes a change of Wi-Fi with the same FINISH event that ends a set-up, so the journey has to
 * accept FINISH at this stage too.
 */
export const WifiChangePasswordComplete = ({ send }: StageProps) => (
  <StepPage
    picture={pictures.generic1}
    status="SUCCESS"
    title={wifiMessages.title}
    body={[wifiMessages.contentOne]}
    buttons={[{ text: wifiMessages.buttonDone, onPress: () => send("FINISH") }]}
  />
);

/**
 * The three names below equal the keys of `failedMessages`. A group of messages with these keys
 * can be spread straight into SupportPage, and renaming one here means renaming it there.
 */
interface SupportPageProps extends StageProps {
  title: MessageDescriptor;
  content: MessageDescriptor;
  buttonContactUs: MessageDescriptor;
}

/** Only the support can help. */
export function SupportPage(props: SupportPageProps) {
  // `supportHours` comes with the stage props from InstallQuenta and fills the placeholder of the
  // same name in `content`.
  const { title, content, buttonContactUs, supportHours, send } = props;
  // One `toggle` both opens the sheet from the button and closes it from `onCancel`, so each of
  // them must fire once per change: a second call would flip it back.
  const { isVisible, toggle } = useModalVisible(false);
  return (
    <>
      <StepPage
        picture={pictures.generic1}
        status="ERROR"
        title={title}
        body={[{ ...content, values: { supportHours } }]}
        buttons={[{ text: buttonContactUs, onPress: toggle, isSecondary: true }]}
        backAction={() => send("BACK")}
        isCancel
        includedAlerts={[HUB_MIGRATION_ALERT_ID]}
      />
      <ContactActionSheet
        isOpen={isVisible}
        type={typeNames.QUENTA}
        contactOptions={[contactOptions.LIVE_CHAT, contactOptions.PHONE, contactOptions.EMAIL]}
        pointOfUserJourney={pointOfUserJourneys.DURING_APPOINTMENT_INSTALL}
        onCancel={toggle}
      />
    </>
  );
}

/**
 * The messages are spread last, so they win over a prop of the same name.
 */
export const OnboardingFailed = (props: StageProps) => <SupportPage {...props} {...failedMessages} />;
