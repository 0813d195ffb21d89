/*
 * Draws a dialog that asks before a journey is left. It keeps no state: the caller opens it and
 * hears onQuit or onClose. While isQuitButtonLoading is true, onDismiss is withheld and the second
 * button is disabled, so that the user can't go back to a journey that is already ending.
 */
import { Modal } from "@/components/modal/dialog";
import { messages } from "@/state/heating-control/messages";

interface CloseModalProps {
  isOpen: boolean;
  /** The journey is ending. */
  isQuitButtonLoading?: boolean;
  onQuit: () => void;
  onClose: () => void;
}

/** Asks whether the user really wants to leave a journey. */
export const CloseModal = ({ isOpen, isQuitButtonLoading = false, onQuit, onClose }: CloseModalProps) => (
  <Modal isModalOpen={isOpen} onDismiss={isQuitButtonLoading ? undefined : onClose}>
    <Modal.Content>
      <Modal.Title>{messages.troubleshootingCloseModalTitle}</Modal.Title>
      <Modal.Description>{messages.troubleshootingCloseModalDescription}</Modal.Description>
    </Modal.Content>
    <Modal.Button
      message={messages.troubleshootingCloseModalQuitBtn}
      onPress={onQuit}
      isLoading={isQuitButtonLoading}
      hasNoMargin
    />
    <Modal.ButtonSecondary
      message={messages.troubleshootingCloseModalCloseBtn}
      onPress={onClose}
      isDisabled={isQuitButtonLoading}
      hasNoMargin
    />
  </Modal>
);
