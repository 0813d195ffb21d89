import type { ReactElement } from "react";
import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { OrderedList } from "@/components/list/ordered-list";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { HubIDEntry } from "@/parts/install/hub-id-entry";
import type { StepContentProps } from "@/parts/install/step-content";
import { StepPage } from "@/parts/install/step-page";
import { contactOptions } from "@/parts/support/contact";
import { ContactActionSheet } from "@/parts/support/contact-action-sheet";
import * as stages from "@/state/install-hub/actions";
import { MAX_HUB_CODE_LENGTH } from "@/state/install-hub/hub-code";
import { getIsClaimingHub } from "@/state/install-hub/selectors";
import { pointOfUserJourneys } from "@/state/support/desk-words";
import { toggleActionSheet } from "@/state/ui/actions";
import { getIsContactSheetOpen } from "@/state/ui/selectors";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { messages } from "./messages";

export interface StageProps {
  /** Goes to another stage. */
  onNext: (stage: string) => void;
  /** Leaves the set-up. */
  navigateToInstallDevices: () => void;
}

interface HubTemplateProps extends Omit<StepContentProps, "buttons"> {
  image: ReactElement;
  onPress: () => void;
  backAction: () => void;
  /** Of the button. */
  save?: MessageDescriptor;
}

const HubTemplate = ({ image, onPress, save = messages.saveHubCode, ...page }: HubTemplateProps) => (
  <StepPage picture={image} buttons={[{ text: save, onPress }]} {...page} />
);

const hub = <DevicePicture name="hub" />;

export const Introduction = ({ onNext, navigateToInstallDevices }: StageProps) => (
  <HubTemplate
    image={hub}
    save={messages.introductionStart}
    onPress={() => onNext(stages.INSTALL_HUB_STAGES_INSTRUCTIONS)}
    backAction={navigateToInstallDevices}
    title={messages.introductionTitle}
    body={[messages.introductionDescription]}
  />
);

const steps = [
  { title: messages.instructionsPower, subtitle: messages.instructionsPowerDescription },
  { title: messages.instructionsHubId, subtitle: messages.instructionsHubIdDescription },
  { title: messages.instructionsInstallDevices, subtitle: messages.instructionsInstallDevicesDescription },
];

export const Instructions = ({ onNext }: StageProps) => (
  <HubTemplate
    image={hub}
    save={messages.instructionsOk}
    onPress={() => onNext(stages.INSTALL_HUB_STAGES_CONNECT)}
    backAction={() => onNext(stages.INSTALL_HUB_STAGES_INTRODUCTION)}
    title={messages.introductionTitle}
  >
    <OrderedList isLight items={steps} qaName="install-hub" />
  </HubTemplate>
);

const numbered = (number: number, title: MessageDescriptor) => `${number}. ${formatMessage(title)}`;

export const Connect = ({ onNext }: StageProps) => (
  <HubTemplate
    image={<DevicePicture name="hub-connected" />}
    save={messages.connectDone}
    onPress={() => onNext(stages.INSTALL_HUB_STAGES_INSTALL)}
    backAction={() => onNext(stages.INSTALL_HUB_STAGES_INSTRUCTIONS)}
    subtitle={numbered(1, messages.instructionsPower)}
    title={messages.connectTitle}
    body={[messages.connectDescription]}
  />
);

export function InstallHubSetup({ onNext }: StageProps) {
  const dispatch = useDispatch();
  const isClaiming = useSelector(getIsClaimingHub);
  const isContactSheetOpen = useSelector(getIsContactSheetOpen);
  const [code, setCode] = useState("");
  return (
    <>
      <StepPage
        picture={<DevicePicture name="hub-id" />}
        subtitle={numbered(2, messages.instructionsHubId)}
        title={messages.installTitle}
        body={[messages.installDescription]}
        buttons={[
          {
            text: messages.installEnter,
            onPress: () => dispatch(stages.attemptClaimHub(code)),
            isDisabled: code.length < MAX_HUB_CODE_LENGTH || isClaiming,
            isLoading: isClaiming,
          },
        ]}
        backAction={() => onNext(stages.INSTALL_HUB_STAGES_CONNECT)}
      >
        <HubIDEntry onValueChange={setCode} isDisabled={isClaiming} />
      </StepPage>
      <ContactActionSheet
        isOpen={isContactSheetOpen}
        type="UpdatingHub"
        contactOptions={[contactOptions.LIVE_CHAT, contactOptions.PHONE, contactOptions.EMAIL]}
        pointOfUserJourney={pointOfUserJourneys.DURING_APPOINTMENT_INSTALL}
        onCancel={() => dispatch(toggleActionSheet(false))}
      />
    </>
  );
}
