/*
 * Offers the single way forward for a forgotten password in an action sheet. The parent owns the
 * open state and closes the sheet through the same callback for both a press and a cancel.
 */
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { ActionSheet } from "@/components/action-sheet/options-sheet";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { messages } from "./messages";

interface ForgottenPasswordSheetProps {
  isOpen: boolean;
  onClose: () => void;
}

/** What a user can do who doesn't know the password any more. */
export const ForgottenPasswordSheet = ({ isOpen, onClose }: ForgottenPasswordSheetProps) => (
  <ActionSheet
    isActionSheetOpen={isOpen}
    onCancel={onClose}
    qaName="cancel-forgot"
    options={[
      {
        label: messages.forgottenPassword,
        labelA11y: messages.voiceoverForgottenPassword,
        hintA11y: a11yMessages.a11yDoubleTapOpen,
        roleA11y: "link",
        icon: "EDIT",
        qaProp: "reset",
        onPress: onClose,
        // Navigation waits for the dismissal, so that the new screen isn't pushed while the sheet
        // is still leaving; onPress has started the closing.
        onPressAfterDismiss: () => void corvelNavigate.push(screenIds.forgottenPassword),
      },
    ]}
  />
);
