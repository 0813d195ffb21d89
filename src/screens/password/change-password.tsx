/*
 * Collects the existing password and the new one twice, checks them on the device and dispatches
 * the change. The request's outcome comes back through `resetPasswordState` in the store, where an
 * effect reacts to it: a failure empties one field, a success leaves the screen. The button
 * becomes active as soon as one field has text, so incomplete input is caught on submitting.
 */
import { useEffect, useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { TextInput, type TextInputHandle } from "@/components/text-input/text-input";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { alertTypes, requestAlert, requestErrorAlert } from "@/state/alerts/actions";
import { MY_ACCOUNT_ALERT_ID } from "@/state/alerts/ids";
import { trackAction } from "@/state/analytics/actions";
import { eventIds, screenIds as trackedIds } from "@/state/analytics/screen-names";
import { getIsFlstLogin } from "@/state/application/selectors";
import { changePassword, clearResetPasswordState } from "@/state/authentication/actions";
import { changePasswordErrors, passwordMessages as messages } from "@/state/authentication/messages";
import { trimAll, validatePasswordChange } from "@/state/authentication/password-rules";
import { getAuthentication } from "@/state/authentication/selectors";
import { getUserId } from "@/state/user/selectors";
import { TextRegular2 } from "@/theme/text";

/**
 * Serves as the starting values, as the reset after success and as the source of the field names,
 * so a new key here becomes a valid `Field`.
 */
const empty = { existingPassword: "", newPassword: "", newPasswordVerified: "" };
type Field = keyof typeof empty;

/** Replaces the password of the signed-in user. */
export function ChangePassword() {
  const dispatch = useDispatch();
  const userId = useSelector(getUserId);
  const isFlst = useSelector(getIsFlstLogin);
  const { resetPasswordState } = useSelector(getAuthentication);
  const [values, setValues] = useState(empty);
  // Filled on submitting and not while typing: a message stays beside its field until the next
  // attempt replaces the whole set.
  const [errors, setErrors] = useState<ReturnType<typeof validatePasswordChange>>({});
  const newPassword = useRef<TextInputHandle>(null);

  // Another screen may have left the outcome of its own change.
  useEffect(() => {
    dispatch(clearResetPasswordState());
    // Clearing on the way out keeps this outcome from reaching the next screen that reads the same
    // state.
    return () => void dispatch(clearResetPasswordState());
  }, [dispatch]);

  // Runs when the state changes, not on each key press, so text typed after a failure isn't wiped
  // again.
  useEffect(() => {
    if (resetPasswordState === "RESET_PASSWORD_ERROR") {
      // The new password stays in place after a failed request, so just the existing one has to be
      // typed again.
      setValues((before) => ({ ...before, existingPassword: "" }));
    } else if (resetPasswordState === "RESET_PASSWORD_SUCCESS") {
      setValues(empty);
      const tell = { id: MY_ACCOUNT_ALERT_ID, type: alertTypes.INFO, text: messages.successAlert };
      // The message waits until the navigation has finished, so it is requested once this screen
      // has been left.
      void corvelNavigate.pop().then(() => dispatch(requestAlert(tell)));
    }
  }, [resetPasswordState, dispatch]);

  const submit = () => {
    // Such a login gets an alert and stops here, before anything is checked or sent.
    if (isFlst) {
      dispatch(requestErrorAlert(changePasswordErrors.FLST_RESTRICTION));
      return;
    }
    // The trimmed copy is both checked and sent, so the two can't differ. The fields keep what was
    // typed.
    const typed = trimAll(values);
    // Any finding about the existing password is taken out here; it is neither shown nor does it
    // hold back the request. What remains concerns the other fields, and an empty object means
    // that the change can be sent.
    const { existingPassword: _, ...found } = validatePasswordChange(typed);
    setErrors(found);
    if (Object.keys(found).length === 0) {
      const { existingPassword } = typed;
      dispatch(changePassword({ newPassword: typed.newPassword, existingPassword, userId }));
      dispatch(trackAction(trackedIds.changePassword, eventIds.newPasswordSubmitted));
      return;
    }
    // Both new entries are emptied together, since one is the repetition of the other, and the
    // focus returns to the first of them. The existing password is kept.
    setValues({ ...values, newPassword: "", newPasswordVerified: "" });
    newPassword.current?.focusInput();
  };
  const field = (name: Field) => ({
    value: values[name],
    error: errors[name],
    isPassword: true,
    // Builds on the latest values instead of those of this render. If a password manager fills two
    // fields at once, the second change then doesn't undo the first.
    onChangeText: (text: string) => setValues((before) => ({ ...before, [name]: text })),
  });
  return (
    <FormPage
      title={messages.title}
      qaName="screen.change-password"
      actions={
        <Button
          message={messages.successButtonText}
          isDisabled={!Object.values(values).some(Boolean)}
          isLoading={resetPasswordState === "RESETTING_PASSWORD"}
          onPress={submit}
          qaName="change-password.button"
        />
      }
    >
      <TextInput
        {...field("existingPassword")}
        label={messages.existingPassword}
        textContentType="password"
      />
      <TextRegular2>{messages.enterNewPassword}</TextRegular2>
      <TextInput
        {...field("newPassword")}
        ref={newPassword}
        label={messages.newPasswordPlaceholder}
        textContentType="newPassword"
        a11yHint={messages.passwordValidation}
      />
      <TextInput
        {...field("newPasswordVerified")}
        label={messages.reenterPasswordPlaceholder}
        textContentType="newPassword"
      />
      <TextRegular2>{messages.passwordValidation}</TextRegular2>
    </FormPage>
  );
}
