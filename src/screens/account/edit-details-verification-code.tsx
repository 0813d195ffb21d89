import { useDispatch } from "react-redux";
import { showDialog } from "@/phone/dialogs";
import { logOutRN } from "@/state/application/actions";
import { type FieldKey, fieldKeys } from "@/state/user/actions";
import { formatMessage } from "@/texts/format-message";
import { messages as general } from "@/texts/general";
import { ContactCode } from "./contact-code";
import { editMessages as messages } from "./messages";
import { showVerificationSuccess } from "./verification-success";

/** Completes the change of an address or number in the account's details. */
export function EditDetailsVerificationCode({ type, value }: { type: FieldKey; value: string }) {
  const dispatch = useDispatch();
  const finish = async () => {
    if (type === fieldKeys.EMAIL) {
      await showDialog({
        message: formatMessage(messages.emailUpdateSuccess),
        buttons: [formatMessage(general.ok)],
      });
      dispatch(logOutRN());
      return;
    }
    await showVerificationSuccess();
  };
  return <ContactCode type={type} value={value} onConfirmed={() => void finish()} />;
}
