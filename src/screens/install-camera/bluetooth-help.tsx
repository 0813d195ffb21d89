/*
 * Defines the pages for trouble with the Bluetooth connection to a camera, and the help for
 * restarting or resetting it. Most are functions given to step that return a description of the
 * page: picture, texts, buttons and flags. The fixed failure pages share one base, to which either
 * the Bluetooth sign or the error status is added. Two pages are written as components instead,
 * and these call send themselves.
 */
import { OrderedList } from "@/components/list/ordered-list";
import { BluetoothUnauthorizedPage, tryAgainMessages } from "@/parts/install/bluetooth-pages";
import { phonePicture } from "@/parts/install/connection-pictures";
import { StepPage } from "@/parts/install/step-page";
import { isIos } from "@/phone/profile";
import { connectionLostMessages } from "@/state/install-camera/messages";
import type { MessageDescriptor } from "@/texts/messages";
import {
  cantFindMessages,
  disconnectedMessages,
  locationMessages,
  otherCameraMessages,
  pairingFailedMessages,
  resetMessages,
  restartMessages,
  turnOnMessages,
} from "./pairing-messages";
import { picturesOf, powerButtonPicture, resetPicture } from "./pictures";
import type { StageProps } from "./stage-props";
import { toSteps } from "./start-pages";
import { step } from "./step";
import { stepMessages } from "./step-messages";
import { CameraSupportContact } from "./support-contact";

// What stands in the way of a connection by Bluetooth, and what helps.

export const BluetoothCantFindCorvelVistel = step((isOutdoor) => {
  // Both variants must have the same keys, since the page reads the same names whichever camera it
  // is.
  const { subtitle, title, content1, buttonRefresh } = cantFindMessages[isOutdoor ? "outdoor" : "indoor"];
  return {
    picture: picturesOf(isOutdoor).pairing,
    sign: "BLUETOOTH",
    subtitle,
    title,
    body: [content1],
    buttons: [{ text: buttonRefresh, isSecondary: true }],
    isReadOut: true,
  };
});

type FailureTexts = Record<"title" | "content1", MessageDescriptor>;
/**
 * What the connection and failure pages have in common. It takes no isOutdoor, so these pages look
 * the same for both kinds of camera.
 */
const page = ({ title, content1 }: FailureTexts) => ({
  picture: phonePicture,
  hasBackground: false,
  title,
  body: [content1],
  buttons: [{ text: tryAgainMessages.buttonTryAgain }],
  isCancel: true,
  isReadOut: true,
});

/**
 * Without "as const" the sign would widen to a plain string and lose its literal type; the same
 * goes for the status below.
 */
const connection = (texts: FailureTexts) => ({ ...page(texts), sign: "BLUETOOTH" as const });
const failure = (texts: FailureTexts) => ({ ...page(texts), status: "ERROR" as const });

export const BluetoothConnectionLost = step(() => connection(connectionLostMessages));
export const BluetoothDisconnected = step(() => connection(disconnectedMessages));
export const BluetoothPairingFailed = step(() => failure(pairingFailedMessages));
export const OtherCamera = step(() => failure(otherCameraMessages));
export const LocationServiceDisabled = step(() => {
  // The title is the same on every phone, but the paragraph is not: on iOS the title of the
  // Bluetooth messages takes the place of the location text.
  const { title, content1 } = locationMessages;
  return failure({ title, content1: isIos() ? turnOnMessages.title : content1 });
});

export const BluetoothUnauthorized = ({ send }: StageProps) => (
  <BluetoothUnauthorizedPage backAction={() => send("BACK")} tryAgain={() => send("NEXT")} />
);

/**
 * The title is taken out and whatever remains becomes the body, in the order in which the messages
 * are declared. A message added to that group therefore appears on this page as another paragraph.
 */
const { title: turnOnTitle, ...turnOnParagraphs } = turnOnMessages;
export const TurnBluetoothOn = step(() => ({
  picture: phonePicture,
  sign: "BLUETOOTH",
  hasBackground: false,
  title: turnOnTitle,
  body: Object.values(turnOnParagraphs),
  isCancel: true,
  isReadOut: true,
}));

export const RestartPairingModeHelp = step((isOutdoor) => {
  // The second text is not part of the body but is given as help, so it is named again in alsoRead
  // to be included in what is read out.
  const { subtitle, title, content1, content2 } = restartMessages[isOutdoor ? "outdoor" : "indoor"];
  return {
    picture: powerButtonPicture,
    subtitle,
    title,
    body: [content1],
    help: content2,
    alsoRead: [content2],
    buttons: [{ text: stepMessages.buttonDone }],
    isCancel: true,
    isReadOut: true,
  };
});

export function ResetCorvelVistelHelp({ send, isOutdoor }: StageProps) {
  const texts = resetMessages[isOutdoor ? "outdoor" : "indoor"];
  // The same steps feed the visible list and the texts to be read. For reading they are flattened
  // in pairs: two steps give title 1, subtitle 1, title 2, subtitle 2. The cast on the subtitle is
  // not checked at run time, so every step made here has to carry a message as its subtitle.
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
