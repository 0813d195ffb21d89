/*
 * Offers the ways to get another code, by SMS if that is possible and by email in any case. It
 * keeps no state: the parent shows it, hides it and does the sending.
 */
import { IconTextActionSheet } from "@/components/action-sheet/icon-text-action-sheet";
import { Button } from "@/components/button/button";
import { resendMessages as messages } from "@/parts/verification-code/messages";

interface ResendCodeActionSheetProps {
  isVisible: boolean;
  /** An authenticator's code can't be sent again. */
  isSmsOffered: boolean;
  onClose: () => void;
  /**
   * The sheet isn't closed here after a choice, so this and onEmail must also see to that.
   */
  onResend: () => void;
  onEmail: () => void;
}

export const ResendCodeActionSheet = ({
  isVisible,
  isSmsOffered,
  onClose,
  onResend,
  onEmail,
}: ResendCodeActionSheetProps) => (
  <IconTextActionSheet
    isVisible={isVisible}
    onClose={onClose}
    icon="SEND"
    hideA11yCloseBtn
    title={messages.resendVerificationCode}
    body={messages.actionSheetBody}
    buttons={[
      ...(isSmsOffered ? [{ Component: Button.Secondary, title: messages.resendSMS, action: onResend }] : []),
      { Component: Button.Secondary, title: messages.emailInstead, action: onEmail },
    ]}
  />
);
