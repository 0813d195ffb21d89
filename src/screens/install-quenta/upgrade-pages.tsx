import { useEffect, useEffectEvent } from "react";
import { useDispatch } from "react-redux";
import { Spacer } from "@/components/screen/spacer";
import { WarningBox } from "@/components/warning-box/warning-box";
import { StepPage } from "@/parts/install/step-page";
import { startMigrationPoll, stopMigrationPoll } from "@/state/hub-migration/quenta-actions";
import { installStages as stages } from "@/state/install-quenta/stages";
import { SupportPage } from "./end-pages";
import { pictures } from "./pictures";
import type { StageProps } from "./stage-props";
import { messages } from "./upgrade-messages";

export const GetStarted = ({ progressInstallStage, navigateToInstallDevices }: StageProps) => (
  <StepPage
    picture={pictures.generic1}
    title={messages.hubReplacement}
    body={[messages.upgradingTo]}
    buttons={[
      { text: messages.buttonStart, onPress: () => progressInstallStage(stages.START_HUB_REPLACEMENT) },
    ]}
    backAction={navigateToInstallDevices}
  >
    <WarningBox text={messages.warningText} />
    <Spacer size={4} />
  </StepPage>
);

/** A move that was under way before has to be asked about. A new one is followed from its start on. */
export function TransferringHub({ migrationInProgress }: StageProps) {
  const dispatch = useDispatch();
  const follow = useEffectEvent(() => {
    if (migrationInProgress) dispatch(startMigrationPoll());
  });
  useEffect(() => {
    follow();
    return () => void dispatch(stopMigrationPoll());
  }, [dispatch]);
  return (
    <StepPage
      picture={pictures.transferring}
      title={messages.hubReplacement}
      body={[messages.contentTransferringOne, messages.contentTransferringTwo]}
    >
      <WarningBox text={messages.warningTransferringText} />
    </StepPage>
  );
}

export const TransferringHubComplete = ({ navigateToDashboard }: StageProps) => (
  <StepPage
    picture={pictures.onboardingComplete}
    title={messages.hubReplacementComplete}
    body={[messages.contentTransferCompleteOne, messages.contentTransferCompleteTwo]}
    buttons={[{ text: messages.buttonFinish, onPress: navigateToDashboard }]}
  />
);

export const TransferringHubFailed = (props: StageProps) => (
  <SupportPage
    {...props}
    title={messages.titleTransferringFailed}
    content={messages.contentTransferringFailedOne}
    buttonContactUs={messages.buttonContactUs}
  />
);
