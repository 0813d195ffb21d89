import { useDispatch } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { showDialog } from "@/phone/dialogs";
import { alertTypes, requestAlert } from "@/state/alerts/actions";
import { logOutRN } from "@/state/application/actions";
import { type FieldKey, fieldKeys } from "@/state/user/actions";
import { formatMessage } from "@/texts/format-message";
import { messages as general } from "@/texts/general";
import { ContactCode } from "./contact-code";
import { editMessages as messages } from "./messages";

/** Leaves all pages of the change. The account's details aren't below them when a link has opened the first. */
export const leaveChange = () =>
  corvelNavigate.isScreenInStack(screenIds.accountDetails)
    ? corvelNavigate.popTo(screenIds.accountDetails)
    : corvelNavigate.popToRoot();

/** Completes the change of an address or number in the account's details. */
export function EditDetailsVerificationCode({ type, value }: { type: FieldKey; value: string }) {
  const dispatch = useDispatch();
  const finish = async () => {
    if (type === fieldKeys.EMAIL) {
      await showDialog({
        title: "",
        message: formatMessage(messages.emailUpdateSuccess),
        buttons: [formatMessage(general.ok)],
      });
      dispatch(logOutRN());
      return;
    }
    await leaveChange();
    dispatch(requestAlert({ type: alertTypes.SUCCESS, text: messages.updateSuccess }));
  };
  return <ContactCode type={type} value={value} onConfirmed={() => void finish()} />;
}
