/*
 * Shows a dialog for a sensor without a light and reports to the journey how the user left it.
 * Both buttons go through the same step, which closes the dialog and sends HELP with a tracking
 * event that tells them apart. The chat button then also leaves the sensor's network and starts
 * the chat. Dismissing the dialog just closes it, and the journey hears nothing.
 */
import { Modal } from "@/components/modal/dialog";
import { typeNames } from "@/nodes/profile";
import { getContact } from "@/parts/support/contact";
import { useLiveChat } from "@/parts/support/use-live-chat";
import { trackingEvents } from "@/state/install-leak-sensor/analytics";
import { leaveDeviceNetwork } from "@/state/journeys/device-network";
import { useStored } from "@/state/use-stored";
import type { changeWifiHelpMessages } from "./change-wifi-messages";
import { useJourney } from "./set-up-page";

interface NoLightHelpProps {
  messages: typeof changeWifiHelpMessages;
  isOpen: boolean;
  close: () => void;
}

/**
 * One object for all renders, so what useStored is given keeps its identity.
 */
const WISHES = { type: typeNames.LEAK_SENSOR, contactOptions: ["livechat"] } as const;

/** For a sensor that shows no sign of life. */
export function NoLightHelp({ messages, isOpen, close }: NoLightHelpProps) {
  const send = useJourney();
  const talk = useLiveChat(useStored(getContact, WISHES));
  const end = (trackingEvent: string) => {
    close();
    send("HELP", { trackingEvent });
  };
  const openChat = () => {
    end(trackingEvents.NO_LIGHT_LIVE_CHAT);
    // Whoever has come back to this page may still be in the sensor's network.
    leaveDeviceNetwork();
    void talk();
  };
  return (
    <Modal isModalOpen={isOpen} onDismiss={close} allowCloseByOverlayTap>
      <Modal.Content>
        <Modal.Title>{messages.title}</Modal.Title>
        <Modal.Description>{messages.content}</Modal.Description>
      </Modal.Content>
      <Modal.Button message={messages.fixed} onPress={() => end(trackingEvents.NO_LIGHT_FIXED)} hasNoMargin />
      <Modal.ButtonSecondary message={messages.liveChat} onPress={openChat} hasNoMargin />
    </Modal>
  );
}
