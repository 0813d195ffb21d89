/*
 * Holds the Bluetooth pages of the hub's set-up: introduction, search, connecting, and the pages
 * for what can go wrong. They keep no state of their own and get send from their caller, reporting
 * just NEXT or BACK. The search page differs: its result goes to the store as the identifiers of
 * the selected device. NEXT means whatever the page's button offers, be it starting, refreshing or
 * trying again, so the caller has to read it by the current stage.
 */
import { useDispatch } from "react-redux";
import { OrderedList } from "@/components/list/ordered-list";
import { BluetoothSearch, BluetoothUnauthorizedPage } from "@/parts/install/bluetooth-pages";
import { phonePicture } from "@/parts/install/connection-pictures";
import { StepPage } from "@/parts/install/step-page";
import { setBluetoothDeviceIdentifiers } from "@/state/install-quenta/actions";
import * as texts from "./messages";
import { pictures } from "./pictures";
import type { StageProps } from "./stage-props";
import { Waiting } from "./waiting";

/**
 * Short names for the groups that are used repeatedly. The connecting and other-hub texts are read
 * from texts directly.
 */
const {
  bluetoothConnectIntroMessages: introMessages,
  bluetoothDiscoveryMessages: discoveryMessages,
  bluetoothCantFindDeviceMessages: cantFindMessages,
  bluetoothConnectionFailedMessages: failedMessages,
  bluetoothEnableMessages: enableMessages,
  locationServiceEnableMessages: locationMessages,
} = texts;

export const BluetoothConnectIntro = ({ send }: StageProps) => (
  <StepPage
    picture={pictures.bluetoothConnectIntro}
    sign="BLUETOOTH"
    subtitle={introMessages.subtitle}
    title={introMessages.title}
    body={[introMessages.contentOne, introMessages.contentTwo]}
    buttons={[{ text: introMessages.buttonFindHub, onPress: () => send("NEXT") }]}
    backAction={() => send("BACK")}
  />
);

/**
 * Selecting a device sends no NEXT; it only dispatches the id and name, so moving on depends on
 * what reacts to that action. A device may come without a name, in which case an empty string is
 * stored in its place.
 */
export function BluetoothDiscovery({ send }: StageProps) {
  const dispatch = useDispatch();
  return (
    <BluetoothSearch
      journey="audioHub"
      picture={pictures.bluetoothConnectIntro}
      subtitle={discoveryMessages.subtitle}
      title={discoveryMessages.title}
      refresh={discoveryMessages.buttonRefresh}
      devicePicture="hub-quenta"
      rowName="install-quenta.device-"
      onSelect={({ id, name = "" }) => dispatch(setBluetoothDeviceIdentifiers({ id, name }))}
      backAction={() => send("BACK")}
    />
  );
}

/**
 * Takes no send: the page offers neither a button nor a way back while the connection is being
 * made.
 */
export const BluetoothConnectingTo = () => (
  <Waiting
    message={texts.connectingMessages.titleBluetoothConnecting}
    qaName="screen.install-quenta.bluetooth-connecting-to"
  />
);

// What can go wrong, and the way on.

export const BluetoothCantFindDevice = ({ send }: StageProps) => (
  <StepPage
    picture={pictures.bluetoothConnectIntro}
    sign="BLUETOOTH"
    subtitle={cantFindMessages.subtitle}
    title={cantFindMessages.title}
    body={[cantFindMessages.contentOne]}
    buttons={[{ text: cantFindMessages.buttonRefresh, onPress: () => send("NEXT") }]}
    backAction={() => send("BACK")}
  />
);

/**
 * The two light signals that the user can compare with the hub after a failed connection. They are
 * constant, so the list is built once and not at each render.
 */
const lights = [
  { title: failedMessages.titleSpinningBlueLight, subtitle: failedMessages.descriptionSpinningBlueLight },
  { title: failedMessages.titleSolidBlueLight, subtitle: failedMessages.descriptionSolidBlueLight },
];

export const BluetoothConnectionFailed = ({ send }: StageProps) => (
  <StepPage
    picture={phonePicture}
    status="ERROR"
    subtitle={failedMessages.subtitle}
    title={failedMessages.title}
    buttons={[{ text: failedMessages.buttonTryAgain, onPress: () => send("NEXT") }]}
    backAction={() => send("BACK")}
    isCancel
  >
    <OrderedList items={lights} qaName="install-quenta.bluetooth-connection-failed" />
  </StepPage>
);

/**
 * Borrows its button text from the connection-failed messages, so a change to that text shows on
 * both pages.
 */
export const OtherHub = ({ send }: StageProps) => (
  <StepPage
    picture={phonePicture}
    status="ERROR"
    title={texts.otherHubMessages.title}
    body={[texts.otherHubMessages.content]}
    buttons={[{ text: failedMessages.buttonTryAgain, onPress: () => send("NEXT") }]}
    backAction={() => send("BACK")}
    isCancel
  />
);

/**
 * Only translates the shared page's two callbacks into this journey's events: trying again is
 * NEXT.
 */
export const BluetoothUnauthorized = ({ send }: StageProps) => (
  <BluetoothUnauthorizedPage backAction={() => send("BACK")} tryAgain={() => send("NEXT")} />
);

/**
 * Has no button and never sends NEXT; the page itself offers only BACK. Going on once Bluetooth is
 * enabled has to be triggered from outside it.
 */
export const BluetoothEnable = ({ send }: StageProps) => (
  <StepPage
    picture={phonePicture}
    sign="BLUETOOTH"
    title={enableMessages.title}
    body={[enableMessages.contentOne, enableMessages.contentTwo, enableMessages.contentThree]}
    backAction={() => send("BACK")}
    isCancel
  />
);

/**
 * Unlike the page for enabling Bluetooth, this one has a button, so the user reports by NEXT that
 * it is time to try again.
 */
export const LocationServiceEnable = ({ send }: StageProps) => (
  <StepPage
    picture={phonePicture}
    status="ERROR"
    title={locationMessages.title}
    body={[locationMessages.contentOne]}
    buttons={[{ text: locationMessages.buttonTryAgain, onPress: () => send("NEXT") }]}
    backAction={() => send("BACK")}
    isCancel
  />
);
