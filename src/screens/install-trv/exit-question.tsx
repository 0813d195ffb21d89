import { Modal } from "@/components/modal/dialog";
import type { MessageDescriptor } from "@/texts/messages";

interface ExitQuestionProps {
  isOpen: boolean;
  title: MessageDescriptor;
  exit: MessageDescriptor;
  cancel: MessageDescriptor;
  onExit: () => void;
  onClose: () => void;
}

/** Asks whether the user really wants to give up what is going on. */
export const ExitQuestion = ({ isOpen, title, exit, cancel, onExit, onClose }: ExitQuestionProps) => (
  <Modal isModalOpen={isOpen} onDismiss={onClose}>
    <Modal.CloseButton onPress={onClose} />
    <Modal.Content>
      <Modal.Title isCentered>{title}</Modal.Title>
    </Modal.Content>
    <Modal.ButtonDestructive message={exit} onPress={onExit} hasNoMargin />
    <Modal.ButtonSecondary message={cancel} onPress={onClose} hasNoMargin />
  </Modal>
);
