/*
 * Warns that the hub is offline and offers a way to troubleshooting where there is one. The hook
 * returns a function or nothing, and that single result decides the main button's text, what it
 * does and whether a second button is shown.
 */
import { ModalActionSheet } from "@/components/action-sheet/modal-action-sheet";
import { theme } from "@/theme/theme";
import { hubOfflineMessages as messages } from "./messages";
import { SheetContent } from "./sheet-content";
import { useHubTroubleshooting } from "./use-hub-troubleshooting";

interface HubOfflineProps {
  isModalVisible: boolean;
  onClose: () => void;
}

/** Without the hub nobody watches over the home. */
export function HubOffline({ isModalVisible, onClose }: HubOfflineProps) {
  const openTroubleshooting = useHubTroubleshooting();
  const troubleshoot = () => {
    // The caller owns the visibility, so it is told to close before the next screen is pushed.
    onClose();
    openTroubleshooting?.();
  };
  // With nowhere to go the main button reads "Ignore" and just closes, so a second "Ignore" beside
  // it is left out.
  return (
    <ModalActionSheet
      isModalVisible={isModalVisible}
      onClose={onClose}
      buttonText={openTroubleshooting ? messages.goToTroubleshooting : messages.ignoreButton}
      onSave={troubleshoot}
      withSecondaryButton={openTroubleshooting !== undefined}
      secondaryButtonText={messages.ignoreButton}
    >
      <SheetContent
        icon="EXCLAMATION"
        colour={theme.colors.cranberry}
        title={messages.title}
        body={messages.content}
      />
    </ModalActionSheet>
  );
}
