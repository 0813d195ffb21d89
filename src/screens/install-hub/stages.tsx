import type { ReactElement, ReactNode } from "react";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { TextContent } from "@/components/hero/text-content";
import { layoutRelativeSize } from "@/components/layout/measures";
import { OrderedList } from "@/components/list/ordered-list";
import { KeyboardAwareScreen } from "@/components/pages/keyboard-aware-screen";
import { Spacer } from "@/components/screen/spacer";
import { BodyText, CtaBox, SubTitle, Title } from "@/components/text/content-styles";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { HubIDEntry } from "@/parts/install/hub-id-entry";
import { InstallScreen } from "@/parts/install/install-screen";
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

interface HubTemplateProps {
  image: ReactElement;
  onPress: () => void;
  backAction: () => void;
  /** Of the button. */
  save?: MessageDescriptor;
  children: ReactNode;
}

const HubTemplate = (props: HubTemplateProps) => (
  <InstallScreen imageSource={props.image} backAction={props.backAction} hideSettings>
    <KeyboardAwareScreen extraHeight={70}>
      <View style={styles.text}>{props.children}</View>
      <CtaBox>
        <Button message={props.save ?? messages.saveHubCode} onPress={props.onPress} />
      </CtaBox>
    </KeyboardAwareScreen>
  </InstallScreen>
);

const PICTURE = 160;
const hub = <DevicePicture name="hub" size={PICTURE} />;

export const Introduction = ({ onNext, navigateToInstallDevices }: StageProps) => (
  <HubTemplate
    image={hub}
    save={messages.introductionStart}
    onPress={() => onNext(stages.INSTALL_HUB_STAGES_INSTRUCTIONS)}
    backAction={navigateToInstallDevices}
  >
    <Title role="heading">{messages.introductionTitle}</Title>
    <BodyText>{messages.introductionDescription}</BodyText>
  </HubTemplate>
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
  >
    <Title role="heading">{messages.introductionTitle}</Title>
    <Spacer size={5} />
    <OrderedList isLight items={steps} qaName="install-hub" />
  </HubTemplate>
);

const numbered = (number: number, title: MessageDescriptor) => `${number}. ${formatMessage(title)}`;

export const Connect = ({ onNext }: StageProps) => (
  <HubTemplate
    image={<DevicePicture name="hub-connected" size={PICTURE} />}
    save={messages.connectDone}
    onPress={() => onNext(stages.INSTALL_HUB_STAGES_INSTALL)}
    backAction={() => onNext(stages.INSTALL_HUB_STAGES_INSTRUCTIONS)}
  >
    <SubTitle>{numbered(1, messages.instructionsPower)}</SubTitle>
    <Title role="heading">{messages.connectTitle}</Title>
    <BodyText>{messages.connectDescription}</BodyText>
  </HubTemplate>
);

export function InstallHubSetup({ onNext }: StageProps) {
  const dispatch = useDispatch();
  const isClaiming = useSelector(getIsClaimingHub);
  const isContactSheetOpen = useSelector(getIsContactSheetOpen);
  const [code, setCode] = useState("");
  return (
    <InstallScreen
      imageSource={<DevicePicture name="hub-id" size={PICTURE} />}
      backAction={() => onNext(stages.INSTALL_HUB_STAGES_CONNECT)}
      hideSettings
    >
      <KeyboardAwareScreen>
        <View style={styles.text}>
          <SubTitle>{numbered(2, messages.instructionsHubId)}</SubTitle>
          <TextContent title={messages.installTitle} body={[messages.installDescription]} />
          <View style={{ marginTop: layoutRelativeSize(60, 10) }}>
            <HubIDEntry onValueChange={setCode} isDisabled={isClaiming} />
          </View>
        </View>
        <CtaBox>
          <Button
            message={messages.installEnter}
            isDisabled={code.length < MAX_HUB_CODE_LENGTH || isClaiming}
            isLoading={isClaiming}
            onPress={() => dispatch(stages.attemptClaimHub(code))}
          />
        </CtaBox>
      </KeyboardAwareScreen>
      <ContactActionSheet
        isOpen={isContactSheetOpen}
        type="UpdatingHub"
        contactOptions={[contactOptions.LIVE_CHAT, contactOptions.PHONE, contactOptions.EMAIL]}
        pointOfUserJourney={pointOfUserJourneys.DURING_APPOINTMENT_INSTALL}
        onCancel={() => dispatch(toggleActionSheet(false))}
      />
    </InstallScreen>
  );
}

const styles = StyleSheet.create({ text: { flexGrow: 1 } });
