/*
 * Renders a confirmation dialog whose visibility belongs to the caller: the state from
 * useModalVisible comes in as a prop, and both buttons, the close button and a dismissal close the
 * dialog through it. Only the destructive button also runs onExit.
 */
import { Modal } from "@/components/modal/dialog";
import type { useModalVisible } from "@/components/modal/use-modal-visible";
import type { MessageDescriptor } from "@/texts/messages";

type Text = "modalTitle" | "modalPrimaryButtonTitle" | "modalSecondaryButtonTitle";

interface ExitQuestionProps {
  /** Whether it is asked now. */
  question: ReturnType<typeof useModalVisible>;
  texts: Record<Text, MessageDescriptor>;
  onExit: () => void;
}

/** Asks whether the user really wants to give up what is going on. */
export function ExitQuestion({ question, texts, onExit }: ExitQuestionProps) {
  const exit = () => {
    // Closes before the callback, so the dialog is asked to hide even if onExit throws.
    question.close();
    onExit();
  };
  return (
    <Modal isModalOpen={question.isVisible} onDismiss={question.close}>
      <Modal.CloseButton onPress={question.close} />
      <Modal.Content>
        <Modal.Title isCentered>{texts.modalTitle}</Modal.Title>
      </Modal.Content>
      <Modal.ButtonDestructive message={texts.modalPrimaryButtonTitle} onPress={exit} hasNoMargin />
      <Modal.ButtonSecondary message={texts.modalSecondaryButtonTitle} onPress={question.close} hasNoMargin />
    </Modal>
  );
}
