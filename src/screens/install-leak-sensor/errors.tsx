import { useSelector } from "react-redux";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { typeNames } from "@/nodes/profile";
import { changeWifiMessages } from "@/parts/leak-sensor/change-wifi-messages";
import { Page, useJourney } from "@/parts/leak-sensor/set-up-page";
import { SensorPicture } from "@/parts/leak-sensor/set-up-pictures";
import { ContactActionSheet } from "@/parts/support/contact-action-sheet";
import { getCurrentNetworkId } from "@/state/network/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { errorMessages as messages } from "./messages";

interface FailureProps {
  title: MessageDescriptor;
  body: MessageDescriptor;
  /** Both lead the same way. */
  buttons: readonly [MessageDescriptor, MessageDescriptor?];
}

function Failure({ title, body, buttons: [first, second] }: FailureProps) {
  const send = useJourney();
  const onPress = () => send("NEXT");
  return (
    <Page
      picture={<SensorPicture />}
      status="ERROR"
      title={title}
      body={[body]}
      buttons={[{ text: first, onPress }, ...(second ? [{ text: second, onPress, isSecondary: true }] : [])]}
      hasWayBack
    />
  );
}

export const NoWifi = () => (
  <Failure
    title={messages.noWifi}
    body={messages.noWifiBody}
    buttons={[messages.tryAgain, messages.advanced]}
  />
);

/** The network that the sensor couldn't find is the one that was chosen last. */
export function CantFindWifi({ ssid }: { ssid?: string }) {
  const chosen = useSelector(getCurrentNetworkId);
  return (
    <Failure
      title={{ ...messages.cantFindWifi, values: { ssid: ssid ?? chosen } }}
      body={messages.cantFindWifiBody}
      buttons={[messages.tryAgain]}
    />
  );
}

export const IncorrectPassword = () => (
  <Failure
    title={messages.incorrectPassword}
    body={messages.incorrectPasswordBody}
    buttons={[messages.incorrectPasswordReEnter, messages.changeNetwork]}
  />
);

export const SyncUnsuccesful = () => (
  <Failure
    title={messages.syncUnsuccessful}
    body={messages.syncUnsuccessfulBody}
    buttons={[messages.tryAgain]}
  />
);

/** Only the support can take a sensor from somebody else. */
export function AlreadyRegistered() {
  const send = useJourney();
  const contact = useModalVisible(false);
  const getHelp = () => {
    send("NEXT");
    contact.open();
  };
  return (
    <Page
      picture={<SensorPicture />}
      status="ERROR"
      title={messages.alreadyRegistered}
      body={[messages.alreadyRegisteredBody]}
      buttons={[{ text: messages.installLeakSensorHelp, onPress: getHelp }]}
      hasWayBack
    >
      <ContactActionSheet
        isOpen={contact.isVisible}
        onCancel={contact.close}
        contactOptions={Object.values(ContactActionSheet.options)}
        type={typeNames.LEAK_SENSOR}
      />
    </Page>
  );
}

export function ChangeWifiComplete() {
  const send = useJourney();
  return (
    <Page
      picture={<SensorPicture />}
      status="SUCCESS"
      title={changeWifiMessages.connected}
      body={[changeWifiMessages.success]}
      buttons={[{ text: changeWifiMessages.done, onPress: () => send("EXIT"), isSecondary: true }]}
    />
  );
}
