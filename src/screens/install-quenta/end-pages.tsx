import { useModalVisible } from "@/components/modal/use-modal-visible";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { typeNames } from "@/nodes/profile";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import { StatusScreen } from "@/parts/install/status-screen";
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
export const OnboardingComplete = ({ navigateToInstallDevices, navigateToDashboard }: StageProps) => (
  <InstallScreenWrapper>
    <StatusScreen
      status="SUCCESS"
      image={pictures.hubOrbitComplete}
      title={completeMessages.title}
      content={[completeMessages.contentOne]}
      buttons={[
        { text: completeMessages.installAnotherDevice, onPress: navigateToInstallDevices, isSecondary: true },
        { text: completeMessages.exitKeepwardSetup, onPress: navigateToDashboard, isSecondary: true },
      ]}
    />
  </InstallScreenWrapper>
);

export const OnboardingCompleteClassic = ({ navigateToDashboard }: StageProps) => (
  <StepPage
    picture={pictures.onboardingComplete}
    title={classicMessages.title}
    body={[classicMessages.contentOne, classicMessages.contentTwo]}
    buttons={[{ text: classicMessages.buttonFinish, onPress: navigateToDashboard }]}
  />
);

/** Leads back to the settings of the hub. */
async function goToSettings() {
  await corvelNavigate.pop(screenIds.secondarySettings);
  await corvelNavigate.dismissModal();
}

export const WifiChangePasswordComplete = () => (
  <StepPage
    picture={pictures.onboardingComplete}
    title={wifiMessages.title}
    body={[wifiMessages.contentOne]}
    buttons={[{ text: wifiMessages.buttonDone, onPress: () => void goToSettings() }]}
  />
);

interface SupportPageProps extends Pick<StageProps, "supportHours" | "cancelInstallation"> {
  title: MessageDescriptor;
  content: MessageDescriptor;
  buttonContactUs: MessageDescriptor;
}

/** Only the support can help. */
export function SupportPage(props: SupportPageProps) {
  const { title, content, buttonContactUs, supportHours, cancelInstallation } = props;
  const { isVisible, toggle } = useModalVisible(false);
  return (
    <>
      <StepPage
        picture={pictures.onboardingFailed}
        title={title}
        body={[{ ...content, values: { supportHours } }]}
        buttons={[{ text: buttonContactUs, onPress: toggle, isSecondary: true }]}
        backAction={cancelInstallation}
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

export const OnboardingFailed = (props: StageProps) => <SupportPage {...props} {...failedMessages} />;
