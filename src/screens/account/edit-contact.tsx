import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { showDialog } from "@/phone/dialogs";
import { alertTypes, requestAlert } from "@/state/alerts/actions";
import { screenIds as trackedIds } from "@/state/analytics/screen-names";
import { logOutRN } from "@/state/application/actions";
import { getIsCognitoVerificationEnabled } from "@/state/application/selectors";
import { type FieldKey, fieldKeys, resetFieldEdit, setUserField } from "@/state/user/actions";
import { getUserEditState } from "@/state/user/selectors";
import { formatMessage } from "@/texts/format-message";
import { messages as general } from "@/texts/general";
import { TextRegular2 } from "@/theme/text";
import { EditForm } from "./edit-form";
import { editMessages as messages } from "./messages";

/** Sends a new detail without a code, and runs the step once the account has it. */
function useDirectChange(field: FieldKey, onSuccess: () => void) {
  const dispatch = useDispatch();
  const { editingField, editFieldSuccess, editFieldError } = useSelector(getUserEditState);
  const [isAsked, setIsAsked] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only an outcome is an event
  useEffect(() => {
    if (!isAsked || (!editFieldSuccess && !editFieldError)) return;
    setIsAsked(false);
    dispatch(resetFieldEdit());
    if (editFieldSuccess) onSuccess();
  }, [isAsked, editFieldSuccess, editFieldError]);

  const send = (value: string) => {
    setIsAsked(true);
    dispatch(setUserField({ field, value }));
  };
  return { isLoading: isAsked && editingField, send };
}

const askForCode = (type: FieldKey) => (value: string) =>
  void corvelNavigate.push(screenIds.editDetailsVerificationCode, { type, value });

export function EditEmail() {
  const dispatch = useDispatch();
  const isVerifying = useSelector(getIsCognitoVerificationEnabled);
  useTrackView(trackedIds.emailVerificationEditEmail);
  const { isLoading, send } = useDirectChange(fieldKeys.EMAIL, async () => {
    await showDialog({
      message: formatMessage(messages.emailUpdateSuccess),
      buttons: [formatMessage(general.ok)],
    });
    dispatch(logOutRN());
  });
  return (
    <EditForm
      field={fieldKeys.EMAIL}
      isLoading={isLoading}
      onSubmit={isVerifying ? askForCode(fieldKeys.EMAIL) : send}
    >
      <TextRegular2>{messages.editEmailUsernameChange}</TextRegular2>
      <TextRegular2>{messages.editEmailRelogin}</TextRegular2>
    </EditForm>
  );
}

/** A link opens it without saying which number is meant. */
export function EditNumber({ editingFieldKey = fieldKeys.MOBILE }: { editingFieldKey?: FieldKey }) {
  const dispatch = useDispatch();
  // Nobody can read a code on a landline.
  const isVerifying = useSelector(getIsCognitoVerificationEnabled) && editingFieldKey === fieldKeys.MOBILE;
  const { isLoading, send } = useDirectChange(editingFieldKey, async () => {
    await corvelNavigate.pop();
    dispatch(requestAlert({ type: alertTypes.SUCCESS, text: messages.updateSuccess }));
  });
  return (
    <EditForm
      field={editingFieldKey}
      isLoading={isLoading}
      onSubmit={isVerifying ? askForCode(editingFieldKey) : send}
    />
  );
}
