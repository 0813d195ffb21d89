/*
 * Warns that a siren is running on its backup battery, in a sheet whose visibility the caller
 * controls.
 */
import { ModalActionSheet } from "@/components/action-sheet/modal-action-sheet";
import { formatMessage } from "@/texts/format-message";
import { sirenMessages as messages } from "./messages";
import { SheetContent } from "./sheet-content";

interface PowerSirenActionSheetProps {
  isVisible: boolean;
  onClose: () => void;
  /** The siren's. */
  name: string;
}

/**
 * The name is filled in here, so SheetContent gets a finished string as its body but an
 * unformatted message as its title.
 */
export const PowerSirenActionSheet = ({ isVisible, onClose, name }: PowerSirenActionSheetProps) => (
  <ModalActionSheet
    isModalVisible={isVisible}
    onClose={onClose}
    buttonText={messages.okButton}
    isMainButtonSecondary
  >
    <SheetContent icon="SIREN" title={messages.title} body={formatMessage(messages.description, { name })} />
  </ModalActionSheet>
);
