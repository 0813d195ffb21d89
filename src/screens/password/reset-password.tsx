import { useEffect, useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { TextInput, type TextInputHandle } from "@/components/text-input/text-input";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import {
  clearResetPasswordError,
  clearResetPasswordState,
  passwordResetRequest,
} from "@/state/authentication/actions";
import { errorMessages, passwordMessages } from "@/state/authentication/messages";
import {
  trimAll,
  validateCode,
  validateEmail,
  validatePasswordChange,
} from "@/state/authentication/password-rules";
import { getAuthentication } from "@/state/authentication/selectors";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular4 } from "@/theme/text";
import { ActionInfoBox } from "./info-box";
import { messages } from "./messages";

type Field = "email" | "code" | "newPassword" | "newPasswordVerified";
type Errors = Partial<Record<Field, MessageDescriptor>>;

const empty: Record<Field, string> = { email: "", code: "", newPassword: "", newPasswordVerified: "" };

function findErrors({ email, code, ...passwords }: Record<Field, string>): Errors {
  return {
    ...validatePasswordChange(passwords),
    ...(validateEmail(email).length === 0 && { email: messages.emailRequired }),
    ...(!validateCode(code) && { code: errorMessages.CODE_INVALID }),
  };
}

/** What was typed wrongly is typed anew, both passwords together. */
function clearRefused(values: Record<Field, string>, errors: Errors): Record<Field, string> {
  const hasPasswordError = errors.newPassword ?? errors.newPasswordVerified;
  return {
    email: errors.email ? "" : values.email,
    code: errors.code ? "" : values.code,
    newPassword: hasPasswordError ? "" : values.newPassword,
    newPasswordVerified: hasPasswordError ? "" : values.newPasswordVerified,
  };
}

interface ResetPasswordProps {
  email?: string;
  /** For users who come from the boiler monitor, whose first password this is. */
  isHsg?: boolean;
}

/** Chooses a new password with the code that was sent. */
function ResetPasswordForm({ email = "", isHsg = false }: ResetPasswordProps) {
  const dispatch = useDispatch();
  const { resetPasswordState } = useSelector(getAuthentication);
  const [values, setValues] = useState({ ...empty, email: email.trim() });
  const [errors, setErrors] = useState<Errors>({});
  const codeInput = useRef<TextInputHandle>(null);
  const passwordInput = useRef<TextInputHandle>(null);

  useEffect(() => {
    if (resetPasswordState !== "RESET_PASSWORD_ERROR") return;
    setValues((before) => ({
      ...before,
      code: "",
      ...(isHsg && { newPassword: "", newPasswordVerified: "" }),
    }));
    dispatch(clearResetPasswordError());
  }, [resetPasswordState, isHsg, dispatch]);

  const submit = () => {
    const typed = trimAll(values);
    const found = findErrors(typed);
    setErrors(found);
    if (Object.keys(found).length === 0) {
      dispatch(
        passwordResetRequest({ newPassword: typed.newPassword, code: typed.code, email: typed.email }),
      );
      return;
    }
    setValues(clearRefused(values, found));
    if (found.code) codeInput.current?.focusInput();
    else if (found.newPassword ?? found.newPasswordVerified) passwordInput.current?.focusInput();
  };
  const field = (name: Field) => ({
    value: values[name],
    error: errors[name],
    onChangeText: (text: string) => {
      setValues((before) => ({ ...before, [name]: text }));
      setErrors(({ [name]: _, ...others }) => others);
    },
  });

  if (resetPasswordState === "RESET_PASSWORD_SUCCESS") {
    const goToLogin = async () => {
      await corvelNavigate.popToRoot();
      dispatch(clearResetPasswordState());
    };
    return (
      <ActionInfoBox
        title={isHsg ? messages.hsgTitle : passwordMessages.resetTitle}
        body={formatMessage(messages.loginSuccessMessage) + formatMessage(messages.loginButtonMessage)}
        buttonText={passwordMessages.loginLink}
        onPress={() => void goToLogin()}
      />
    );
  }
  return (
    <FormPage
      title={isHsg ? messages.hsgTitle : passwordMessages.resetTitle}
      qaName="screen.reset-password"
      actions={
        <Button
          message={messages.submit}
          isDisabled={!values.code || !values.newPassword}
          isLoading={resetPasswordState === "RESETTING_PASSWORD"}
          onPress={submit}
          a11yHint={messages.voiceoverSubmitNewPassword}
          a11yDisabledHint={passwordMessages.voiceoverPasswordResetDisabledHint}
          qaName="reset-password.button"
        />
      }
    >
      <TextRegular4>{isHsg ? passwordMessages.enterNewPassword : messages.codeSentToEmail}</TextRegular4>
      <TextInput
        {...field("email")}
        label={passwordMessages.emailPlaceholder}
        keyboardType="email-address"
        textContentType="emailAddress"
        autoCapitalize="none"
      />
      <TextInput
        {...field("code")}
        ref={codeInput}
        label={passwordMessages.codePlaceholder}
        inputMode="numeric"
        textContentType="oneTimeCode"
        qaName="reset-password.input.code"
      />
      <TextInput
        {...field("newPassword")}
        ref={passwordInput}
        label={passwordMessages.newPasswordPlaceholder}
        textContentType="newPassword"
        isPassword
        a11yHint={passwordMessages.usernameRequired}
        qaName="reset-password.input.new-password"
      />
      <TextInput
        {...field("newPasswordVerified")}
        label={passwordMessages.reenterPasswordPlaceholder}
        textContentType="newPassword"
        isPassword
        qaName="reset-password.input.new-password-again"
      />
    </FormPage>
  );
}

export const ResetPassword = ({ email }: { email?: string }) => <ResetPasswordForm email={email} />;
export const ResetPasswordHsg = ({ email }: { email?: string }) => <ResetPasswordForm email={email} isHsg />;
