/*
 * Asks for an email address and requests a reset code for it. The address is trimmed and tested as
 * it is typed, and sending is possible once it has the right form. The request's progress is kept
 * in the store: it drives the loading sign of the button and, when the request has been sent,
 * leads on to the screen for the new password with the same address.
 */
import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { TextInput } from "@/components/text-input/text-input";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { dismissAllAlerts } from "@/state/alerts/actions";
import { initialiseForgottenPasswordState, sendPasswordResetEmail } from "@/state/authentication/actions";
import { emailRegex } from "@/state/authentication/password-rules";
import { getAuthentication } from "@/state/authentication/selectors";
import { TextRegular4 } from "@/theme/text";
import { messages } from "./messages";

interface ForgottenPasswordProps {
  email?: string;
  /**
   * Changes just the introductory text; the steps are the same.
   */
  passwordExpired?: boolean;
}

/** Has a code sent with which a new password can be chosen. */
export function ForgottenPassword({ email = "", passwordExpired = false }: ForgottenPasswordProps) {
  const dispatch = useDispatch();
  const { forgottenPasswordState } = useSelector(getAuthentication);
  // The property sets the starting value alone. If it changes later, what the user has typed
  // stays.
  const [username, setUsername] = useState(email.trim());
  const canSend = emailRegex.test(username);

  // Resets the shared state on entering and on leaving, so a request of an earlier visit doesn't
  // count for the next one. Alerts still open from before are dismissed too.
  useEffect(() => {
    dispatch(dismissAllAlerts());
    dispatch(initialiseForgottenPasswordState());
    return () => void dispatch(initialiseForgottenPasswordState());
  }, [dispatch]);

  const isSent = forgottenPasswordState === "FORGOTTEN_PASSWORD_EMAIL_REQUEST_SENT";
  // biome-ignore lint/correctness/useExhaustiveDependencies: typing on after the request changes nothing about it
  useEffect(() => {
    // Opens the next screen once each time `isSent` turns true. Coming back leaves it true and
    // doesn't push again; a new request passes through the sending state first, so its success
    // does.
    if (isSent) void corvelNavigate.push(screenIds.resetPassword, { email: username });
  }, [isSent]);

  const send = () => {
    // The check is needed besides the disabled button, because the submit key of the keyboard
    // calls this function directly.
    if (canSend) dispatch(sendPasswordResetEmail(username));
  };
  return (
    <FormPage
      title={messages.title}
      qaName="screen.forgotten-password"
      actions={
        <Button
          message={messages.submit}
          isDisabled={!canSend}
          isLoading={forgottenPasswordState === "FORGOTTEN_PASSWORD_SENDING_EMAIL_REQUEST"}
          onPress={send}
          a11yHint={a11yMessages.a11ySubmit}
          a11yDisabledHint={messages.voiceoverForgottenPasswordDisabledHint}
          qaName="forgotten-password.button"
        />
      }
    >
      <TextRegular4>{passwordExpired ? messages.expired : messages.pleaseEnterEmail}</TextRegular4>
      <TextInput
        label={messages.emailAddress}
        value={username}
        onChangeText={(text) => setUsername(text.trim())}
        onSubmitEditing={send}
        submitBehavior="submit"
        keyboardType="email-address"
        textContentType="emailAddress"
        autoCapitalize="none"
        qaName="forgotten-password.input.email"
      />
    </FormPage>
  );
}
