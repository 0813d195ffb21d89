import { type ReactNode, useEffect, useEffectEvent } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { WarningBox } from "@/components/warning-box/warning-box";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { typeNames } from "@/nodes/profile";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { HubIDEntry } from "@/parts/install/hub-id-entry";
import { StepPage } from "@/parts/install/step-page";
import { UpdatingComponent } from "@/parts/install/updating-component";
import { contactOptions } from "@/parts/support/contact";
import { ContactActionSheet } from "@/parts/support/contact-action-sheet";
import { getConfig } from "@/state/config/selectors";
import * as actions from "@/state/hub-migration/replacement-actions";
import { getMove } from "@/state/hub-migration/selectors";
import { formatInstallCode, MAX_HUB_CODE_LENGTH } from "@/state/install-hub/hub-code";
import { pointOfUserJourneys } from "@/state/support/desk-words";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import {
  completeMessages,
  enterHubIdMessages,
  failedMessages,
  getStartedMessages,
  powerMessages,
  transferringMessages,
} from "./messages";

const { installStages, progressInstallStage } = actions;

const leave = () => void corvelNavigate.dismissModal();

function useProgress() {
  const dispatch = useDispatch();
  return (stage: string) => void dispatch(progressInstallStage(stage));
}

interface StagePageProps {
  /** Of the drawing. */
  picture: string;
  texts: Record<"title" | "contentOne" | "button", MessageDescriptor> &
    Partial<Record<"subtitle" | "contentTwo", MessageDescriptor>>;
  onPress: () => void;
  isDisabled?: boolean;
  isSecondary?: boolean;
  backAction?: () => void;
  isCancel?: boolean;
  children?: ReactNode;
}

/** A step with what to do, and one button. */
function StagePage(props: StagePageProps) {
  const { picture, texts, onPress, isDisabled, isSecondary, backAction, isCancel, children } = props;
  return (
    <StepPage
      picture={<DevicePicture name={picture} />}
      subtitle={texts.subtitle}
      title={texts.title}
      body={[texts.contentOne, texts.contentTwo]}
      buttons={[{ text: texts.button, onPress, isDisabled, isSecondary }]}
      backAction={backAction}
      isCancel={isCancel}
    >
      {children}
    </StepPage>
  );
}

export function GetStarted() {
  const go = useProgress();
  return (
    <StagePage
      picture="hub"
      texts={getStartedMessages}
      onPress={() => go(installStages.POWER)}
      backAction={leave}
    >
      <WarningBox text={getStartedMessages.warning} />
    </StagePage>
  );
}

export function Power() {
  const go = useProgress();
  return (
    <StagePage
      picture="hub-connected"
      texts={powerMessages}
      onPress={() => go(installStages.ENTER_HUB_ID)}
      backAction={() => go(installStages.GET_STARTED)}
    />
  );
}

export interface StageProps {
  /** What was typed in. It stays when the move can't begin, to be corrected or tried again. */
  hubID: string;
  setHubID: (code: string) => void;
}

export function EnterHubID({ hubID, setHubID }: StageProps) {
  const dispatch = useDispatch();
  const go = useProgress();
  return (
    <StagePage
      picture="hub-id"
      texts={enterHubIdMessages}
      onPress={() => dispatch(actions.startHubMigration({ code: formatInstallCode(hubID) }))}
      isDisabled={hubID.length !== MAX_HUB_CODE_LENGTH}
      backAction={() => go(installStages.POWER)}
    >
      <HubIDEntry value={hubID} onValueChange={setHubID} />
    </StagePage>
  );
}

/** A move that was under way before has to be asked about. A new one is followed from its start on. */
export function TransferringHub() {
  const dispatch = useDispatch();
  const isUnderWay = useSelector(getMove) !== undefined;
  const follow = useEffectEvent(() => {
    if (isUnderWay) dispatch(actions.startMigrationPoll());
  });
  useEffect(() => {
    follow();
    return () => void dispatch(actions.stopMigrationPoll());
  }, [dispatch]);
  return (
    <UpdatingComponent
      title={formatMessage(transferringMessages.title)}
      content={formatMessage(transferringMessages.contentOne)}
      warning={formatMessage(transferringMessages.warning)}
      imageSource={<DevicePicture name="hub" />}
    />
  );
}

export const TransferringHubComplete = () => (
  <StagePage
    picture="hub"
    texts={completeMessages}
    onPress={() => void corvelNavigate.pushOrPopToRoute(screenIds.postAuth)}
  />
);

export function TransferringHubFailed() {
  const sheet = useModalVisible(false);
  const supportHours = useStored((state) => getConfig(state, "help:officeHours:message"));
  const { contentTwo, ...texts } = failedMessages;
  return (
    <>
      <StagePage
        picture="hub-connected"
        texts={supportHours ? { ...texts, contentTwo: { ...contentTwo, values: { supportHours } } } : texts}
        onPress={sheet.open}
        isSecondary
        // The journey begins anew with its next opening.
        backAction={leave}
        isCancel
      />
      <ContactActionSheet
        isOpen={sheet.isVisible}
        type={typeNames.HUB}
        contactOptions={[contactOptions.LIVE_CHAT, contactOptions.PHONE, contactOptions.EMAIL]}
        pointOfUserJourney={pointOfUserJourneys.DURING_APPOINTMENT_INSTALL}
        onCancel={sheet.close}
      />
    </>
  );
}
