import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { OrderedList } from "@/components/list/ordered-list";
import { TextWithLink } from "@/components/text/formatted-text";
import { BluetoothUnauthorizedPage, tryAgainMessages } from "@/parts/install/bluetooth-pages";
import { bluetoothErrorPicture, bluetoothPicture } from "@/parts/install/connection-pictures";
import { stepMessages } from "@/parts/install/step-messages";
import { StepPage } from "@/parts/install/step-page";
import { isIos } from "@/phone/profile";
import { connectionLostMessages } from "@/state/install-camera/messages";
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

export function BluetoothCantFindCorvelVistel({ send, isOutdoor }: StageProps) {
  const texts = cantFindMessages[isOutdoor ? "outdoor" : "indoor"];
  return (
    <StepPage
      picture={picturesOf(isOutdoor).pairing}
      subtitle={texts.subtitle}
      title={texts.title}
      body={[texts.content1]}
      buttons={[{ text: texts.buttonRefresh, onPress: () => send("NEXT"), isSecondary: true }]}
      backAction={() => send("BACK")}
      isReadOut
    />
  );
}

interface FailureProps extends Pick<StageProps, "send"> {
  texts: Record<"title" | "content1", MessageDescriptor>;
  isError?: boolean;
}

const Failure = ({ send, texts, isError = false }: FailureProps) => (
  <StepPage
    picture={isError ? bluetoothErrorPicture : bluetoothPicture}
    title={texts.title}
    body={[texts.content1]}
    buttons={[{ text: tryAgainMessages.buttonTryAgain, onPress: () => send("NEXT") }]}
    backAction={() => send("BACK")}
    isCancel
    isReadOut
  />
);

export const BluetoothConnectionLost = ({ send }: StageProps) => (
  <Failure send={send} texts={connectionLostMessages} />
);
export const BluetoothDisconnected = ({ send }: StageProps) => (
  <Failure send={send} texts={disconnectedMessages} />
);
export const BluetoothPairingFailed = ({ send }: StageProps) => (
  <Failure send={send} texts={pairingFailedMessages} isError />
);

export const LocationServiceDisabled = ({ send }: StageProps) => (
  <Failure
    send={send}
    texts={{
      title: locationMessages.title,
      content1: isIos() ? turnOnMessages.title : locationMessages.content1,
    }}
    isError
  />
);

export const BluetoothUnauthorized = ({ send }: StageProps) => (
  <BluetoothUnauthorizedPage backAction={() => send("BACK")} tryAgain={() => send("NEXT")} />
);

const { title: turnOnTitle, ...turnOnParagraphs } = turnOnMessages;
export const TurnBluetoothOn = ({ send }: StageProps) => (
  <StepPage
    picture={bluetoothPicture}
    title={turnOnTitle}
    body={Object.values(turnOnParagraphs)}
    backAction={() => send("BACK")}
    isCancel
    isReadOut
  />
);

export function RestartPairingModeHelp({ send, isOutdoor }: StageProps) {
  const texts = restartMessages[isOutdoor ? "outdoor" : "indoor"];
  return (
    <StepPage
      picture={powerButtonPicture}
      subtitle={texts.subtitle}
      title={texts.title}
      body={[texts.content1]}
      alsoRead={[texts.content2]}
      buttons={[{ text: stepMessages.buttonDone, onPress: () => send("NEXT") }]}
      backAction={() => send("BACK")}
      isCancel
      isReadOut
    >
      <TextWithLink
        message={texts.content2}
        a11yHint={a11yMessages.a11yDoubleTapActivate}
        onPress={() => send("HELP")}
      />
    </StepPage>
  );
}

export function ResetCorvelVistelHelp({ send, isOutdoor }: StageProps) {
  const texts = resetMessages[isOutdoor ? "outdoor" : "indoor"];
  const steps = toSteps(texts);
  return (
    <StepPage
      picture={resetPicture}
      subtitle={texts.subtitle}
      title={texts.title}
      alsoRead={steps.flatMap(({ title, subtitle }) => [title, subtitle as MessageDescriptor])}
      buttons={[
        <CameraSupportContact
          key="contact"
          buttonText={texts.buttonContact}
          isOutdoor={isOutdoor}
          isSecondary
        />,
      ]}
      backAction={() => send("BACK")}
      isCancel
      isReadOut
    >
      <OrderedList items={steps} isLight={isOutdoor} />
    </StepPage>
  );
}
