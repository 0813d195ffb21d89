/*
 * Builds the pages on which a camera is connected, from the waiting pages through the choice of a
 * network to the failures. Choosing a network and submitting its password are dispatched to the
 * store, while turning back and trying again are sent to the journey. The failure pages read the
 * network's id from the store and name the camera by its hardware identifier, if that is known.
 */
import { useDispatch, useSelector } from "react-redux";
import { Container } from "@/components/screen/screen";
import { LoadingActivity } from "@/components/status/loading-activity";
import { StepPage } from "@/parts/install/step-page";
import { UUID, WifiConnectionFailed, WifiIncorrectPassword } from "@/parts/install/wifi-failures";
import { WifiFormPage, WifiListPage } from "@/parts/wifi-manager/wifi-pages";
import { requestWifiList, sendWifiCredentials, showWifiForm } from "@/state/install-camera/actions";
import { cameraInstallStages as stages } from "@/state/install-camera/stages";
import { getCurrentNetworkId } from "@/state/network/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { connectingMessages } from "./pairing-messages";
import { picturesOf } from "./pictures";
import type { StageProps } from "./stage-props";
import { step } from "./step";
import { connectToWifiMessages, errorMessages, unableMessages } from "./wifi-messages";

/** Nothing can be done but wait. */
const Connecting = ({ message }: { message: MessageDescriptor }) => (
  <Container>
    <LoadingActivity message={message} />
  </Container>
);
/**
 * Neither waiting page takes any props, so they have no way to send an event and offer no button.
 */
export const ConnectingToBluetooth = () => <Connecting message={connectingMessages.toBluetooth} />;
export const ConnectingToCorvel = () => <Connecting message={connectingMessages.toCorvel} />;

/**
 * Comes before the list of networks and asks for nothing yet. The picture and the sign pass
 * through step to StepPage unchanged.
 */
export const ConnectToWiFi = step((isOutdoor) => {
  const { title, content1, content2, buttonFindWifi } =
    connectToWifiMessages[isOutdoor ? "outdoor" : "indoor"];
  return {
    picture: picturesOf(isOutdoor).intro,
    sign: "WIFI_3_BARS",
    title,
    body: [content1, content2],
    buttons: [{ text: buttonFindWifi, qaName: "install-camera.connect-wifi.button.start" }],
  };
});

/**
 * The list tells which device to ask, and the request goes out as an action. Choosing a network
 * sends no "NEXT" from here: showWifiForm is dispatched with the choice instead.
 */
export function ConnectWiFi({ send, isOutdoor }: StageProps) {
  const dispatch = useDispatch();
  return (
    <WifiListPage
      picture={picturesOf(isOutdoor).intro}
      onNetworkDiscovery={(deviceId) => dispatch(requestWifiList(deviceId))}
      onShowWifiForm={(choice) => dispatch(showWifiForm(choice))}
      backAction={() => send("BACK")}
    />
  );
}

/**
 * The form is the same for both kinds of camera, so isOutdoor isn't read. Submitting dispatches
 * the credentials and sends the journey nothing.
 */
export function ConnectWiFiForm({ send }: StageProps) {
  const dispatch = useDispatch();
  return (
    <WifiFormPage
      onSubmitForm={(credentials) => dispatch(sendWifiCredentials(credentials))}
      backAction={() => send("BACK")}
      qaName={`screen.install-camera.${stages.CONNECT_WIFI_FORM}`}
    />
  );
}

// The camera couldn't join the network.

/** What the support asks for. */
export const nameCamera = ({ hardwareIdentifier }: StageProps): MessageDescriptor | undefined =>
  hardwareIdentifier ? { ...errorMessages.uniqueCameraId, values: { uuid: hardwareIdentifier } } : undefined;

/**
 * The props that the next two pages share. It calls useSelector, so it has to run on every render
 * of a component and never behind a condition. Until the camera has told its identifier,
 * uuidMessage is undefined.
 */
const useFailure = (props: StageProps) => ({
  networkID: useSelector(getCurrentNetworkId),
  uuidMessage: nameCamera(props),
  backAction: () => props.send("BACK"),
});

/**
 * Trying again is an ordinary "NEXT", and the journey decides where that leads from this page.
 */
export const ConnectingErrorWifi = (props: StageProps) => (
  <WifiConnectionFailed {...useFailure(props)} onTryAgain={() => props.send("NEXT")} />
);

export const InvalidPassword = (props: StageProps) => (
  <WifiIncorrectPassword {...useFailure(props)} onReenterPassword={() => props.send("NEXT")} />
);

/**
 * Doesn't use useFailure, as StepPage takes the same facts under other names: the network's id
 * becomes the subtitle. The camera's id is passed twice, to be shown and to be read out.
 */
export function UnableToConnectWifi(props: StageProps) {
  const { send, isOutdoor } = props;
  const uuidMessage = nameCamera(props);
  return (
    <StepPage
      picture={picturesOf(isOutdoor).intro}
      status="ERROR"
      subtitle={useSelector(getCurrentNetworkId)}
      title={unableMessages.title}
      body={[unableMessages.connect]}
      buttons={[{ text: unableMessages.buttonTryAgain, onPress: () => send("NEXT") }]}
      backAction={() => send("BACK")}
      isCancel
      isReadOut
      alsoRead={[uuidMessage]}
    >
      <UUID uuidMessage={uuidMessage} />
    </StepPage>
  );
}
