/*
 * Shows the dialogs of the set-up, none of which keeps its own open state: the owner passes
 * isVisible, and a dismissal or a closing button ends in its onClose. The two that offer support
 * take the action of their chat button, and whether it is disabled, from useInstallLiveChat.
 */
import { StyleSheet, View } from "react-native";
import { Modal } from "@/components/modal/dialog";
import { Icon } from "@/icons/icon";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { typeNames } from "@/nodes/profile";
import { useInstallLiveChat } from "@/parts/support/use-install-live-chat";
import { helpMessages, accessPointMessages as locationMessages, noLightsMessages } from "./messages";

interface ModalProps {
  isVisible: boolean;
  /**
   * The owner has to turn isVisible to false here, or the dialog stays open.
   */
  onClose: () => void;
}

/** For a bridge that shows no sign of life. */
export function NoLightsModal({ isVisible, onClose }: ModalProps) {
  const { title, content, fixed, liveChat, cancel } = noLightsMessages;
  // Runs on each render, even while the dialog is hidden, since a hook can't be called
  // conditionally. Cancelling the chat also closes this dialog, because onClose is passed as
  // onCancel.
  const chat = useInstallLiveChat(typeNames.CAD, { cancel, onCancel: onClose });
  return (
    <Modal isModalOpen={isVisible} onDismiss={onClose} allowCloseByOverlayTap>
      <Modal.Content>
        <Modal.Title>{title}</Modal.Title>
        <Modal.Description>{content}</Modal.Description>
      </Modal.Content>
      <Modal.Button message={fixed} onPress={onClose} hasNoMargin />
      <Modal.ButtonSecondary
        message={liveChat}
        onPress={chat.talk}
        isDisabled={chat.isUnavailable}
        hasNoMargin
      />
    </Modal>
  );
}

/** Why the phone is about to ask for its location. */
export function LocationPermissionModal({ isVisible, onClose }: ModalProps) {
  const { modalTitle, modalContent, modalButton } = locationMessages;
  // The button only closes the dialog. The request for the permission isn't made here.
  return (
    <Modal isModalOpen={isVisible} onDismiss={onClose} allowCloseByOverlayTap>
      <Modal.Content>
        <View style={styles.icon}>
          <Icon type="PIN" size="XLARGE" />
        </View>
        <Modal.Title isCentered>{modalTitle}</Modal.Title>
        <Modal.Description isCentered>{modalContent}</Modal.Description>
      </Modal.Content>
      <Modal.Button message={modalButton} onPress={onClose} hasNoMargin />
    </Modal>
  );
}

/** For a bridge that couldn't be registered. */
export function HelpModal({ isVisible, onClose }: ModalProps) {
  const { title, content, liveChat, exit, cancel } = helpMessages;
  const chat = useInstallLiveChat(typeNames.CAD, { cancel, onCancel: onClose });
  const leave = () => {
    // Closing comes first, so that the owner isn't left with an open dialog on a page that the
    // navigation is about to take away.
    onClose();
    void corvelNavigate.popToRoot();
  };
  return (
    <Modal isModalOpen={isVisible} onDismiss={onClose} allowCloseByOverlayTap>
      <Modal.Content>
        <Modal.Title>{title}</Modal.Title>
        <Modal.Description>{content}</Modal.Description>
      </Modal.Content>
      <Modal.Button message={liveChat} onPress={chat.talk} isDisabled={chat.isUnavailable} hasNoMargin />
      <Modal.ButtonSecondary message={exit} onPress={leave} hasNoMargin />
    </Modal>
  );
}

const styles = StyleSheet.create({ icon: { alignItems: "center" } });
