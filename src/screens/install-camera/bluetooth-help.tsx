import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { OrderedList } from "@/components/list/ordered-list";
import { TextWithLink } from "@/components/text/formatted-text";
import { BluetoothUnauthorizedPage, tryAgainMessages } from "@/parts/install/bluetooth-pages";
import { bluetoothErrorPicture, bluetoothPicture } from "@/parts/install/connection-pictures";
import { stepMessages } from "@/parts/install/step-messages";
import { StepPage } from "@/parts/install/step-page";
import { isIos } from "@/phone/profile";
import { findsWithoutPlace } from "@/state/bluetooth/permissions";
import { connectionLostMessages } from "@/state/install-camera/messages";
import { cameraInstallStages as stages } from "@/state/install-camera/stages";
import type { MessageDescriptor } from "@/texts/messages";
import {
  cantFindMessages,
  disconnectedMessages,
  locationMessages,
  pairingFailedMessages,
  resetMessages,
  restartMessages,
  turnOnMessages,
} from "./pairing-messages";
import { picturesOf, powerButtonPicture, resetPicture } from "./pictures";
import type { StageProps } from "./stage-props";
import { toSteps } from "./start-pages";
import { CameraSupportContact } from "./support-contact";

// What stands in the way of a connection by Bluetooth, and what helps.

export function BluetoothCantFindCorvelVistel({ updateStage, isOutdoor }: StageProps) {
  const texts = cantFindMessages[isOutdoor ? "outdoor" : "indoor"];
  const searchAgain = () => updateStage(stages.BLUETOOTH_SELECT_DEVICE);
  return (
    <StepPage
      picture={picturesOf(isOutdoor).pairing}
      subtitle={texts.subtitle}
      title={texts.title}
      body={[texts.content1]}
      buttons={[{ text: texts.buttonRefresh, onPress: searchAgain, isSecondary: true }]}
      backAction={searchAgain}
      isReadOut
    />
  );
}

interface FailureProps {
  texts: Record<"title" | "content1", MessageDescriptor>;
  isError?: boolean;
  searchAgain: () => void;
  /** What the cross does, if not the same. */
  close?: () => void;
}

const Failure = ({ texts, isError = false, searchAgain, close = searchAgain }: FailureProps) => (
  <StepPage
    picture={isError ? bluetoothErrorPicture : bluetoothPicture}
    hasBackground={false}
    title={texts.title}
    body={[texts.content1]}
    buttons={[{ text: tryAgainMessages.buttonTryAgain, onPress: searchAgain }]}
    backAction={close}
    isCancel
    isReadOut
  />
);

const toSearch =
  ({ updateStage }: StageProps) =>
  () =>
    updateStage(stages.BLUETOOTH_SELECT_DEVICE);

export const BluetoothConnectionLost = (props: StageProps) => (
  <Failure texts={connectionLostMessages} searchAgain={toSearch(props)} />
);
export const BluetoothDisconnected = (props: StageProps) => (
  <Failure
    texts={disconnectedMessages}
    searchAgain={toSearch(props)}
    close={() => props.cancelInstallation()}
  />
);
export const BluetoothPairingFailed = (props: StageProps) => (
  <Failure texts={pairingFailedMessages} searchAgain={toSearch(props)} isError />
);

export const LocationServiceDisabled = (props: StageProps) => (
  <Failure
    texts={{
      title: locationMessages.title,
      content1: isIos() ? turnOnMessages.title : locationMessages.content1,
    }}
    searchAgain={toSearch(props)}
    isError
  />
);

/** Phones that have a permission for devices nearby are asked for it again. The others just search. */
export function BluetoothUnauthorized({ updateStage }: StageProps) {
  const askAgain = () => updateStage(stages.BLUETOOTH_CONNECT_TO_CORVEL_VISTEL);
  return (
    <BluetoothUnauthorizedPage
      backAction={askAgain}
      tryAgain={findsWithoutPlace() ? askAgain : () => updateStage(stages.BLUETOOTH_SELECT_DEVICE)}
    />
  );
}

const { title: turnOnTitle, ...turnOnParagraphs } = turnOnMessages;
export const TurnBluetoothOn = ({ updateStage }: StageProps) => (
  <StepPage
    picture={bluetoothPicture}
    hasBackground={false}
    title={turnOnTitle}
    body={Object.values(turnOnParagraphs)}
    backAction={() => updateStage(stages.BLUETOOTH_CONNECT_TO_CORVEL_VISTEL)}
    isCancel
    isReadOut
  />
);

export function RestartPairingModeHelp({ updateStage, isOutdoor }: StageProps) {
  const texts = restartMessages[isOutdoor ? "outdoor" : "indoor"];
  const goBack = () => updateStage(stages.BLUETOOTH_PLUGIN_YOUR_CORVEL_VISTEL);
  return (
    <StepPage
      picture={powerButtonPicture}
      subtitle={texts.subtitle}
      title={texts.title}
      body={[texts.content1]}
      alsoRead={[texts.content2]}
      buttons={[{ text: stepMessages.buttonDone, onPress: goBack }]}
      backAction={goBack}
      isCancel
      isReadOut
    >
      <TextWithLink
        message={texts.content2}
        a11yHint={a11yMessages.a11yDoubleTapActivate}
        onPress={() => updateStage(stages.RESET_CORVEL_VISTEL_HELP)}
      />
    </StepPage>
  );
}

export function ResetCorvelVistelHelp({ updateStage, isOutdoor }: StageProps) {
  const texts = resetMessages[isOutdoor ? "outdoor" : "indoor"];
  const steps = toSteps(texts);
  return (
    <StepPage
      picture={resetPicture}
      subtitle={texts.subtitle}
      title={texts.title}
      alsoRead={steps.flatMap(({ title, subtitle }) => [title, subtitle as MessageDescriptor])}
      backAction={() => updateStage(stages.BLUETOOTH_PLUGIN_YOUR_CORVEL_VISTEL)}
      isCancel
      isReadOut
    >
      <OrderedList items={steps} isLight={isOutdoor} />
      <CameraSupportContact buttonText={texts.buttonContact} isOutdoor={isOutdoor} isSecondary />
    </StepPage>
  );
}
