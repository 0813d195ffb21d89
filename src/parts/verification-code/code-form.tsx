/*
 * Draws the page for typing a code and keeps the typed digits in its own state, while checking,
 * errors and resending belong to the parent and arrive as props. A code reaches onSubmit in two
 * ways: the pin input hands it over as soon as it is complete, and the button sends what the state
 * holds.
 */
import { type ReactNode, useEffect, useState } from "react";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { PinInput } from "@/components/pin-input/pin-input";
import { shieldPresses } from "@/phone/press-shield";
import { validateCode } from "@/state/authentication/password-rules";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium5, TextRegular2 } from "@/theme/text";
import { messages } from "./messages";

interface CodeFormProps {
  /** Where the code was sent to. */
  explanation: MessageDescriptor;
  /**
   * Shows the button as loading and locks the input, so the digits can't change during a check.
   */
  isChecking: boolean;
  /**
   * Keeps the button disabled for as long as it is set, so the parent has to drop it in
   * clearError.
   */
  error?: MessageDescriptor;
  clearError: () => void;
  onSubmit: (code: string) => void;
  onResend: () => void;
  onPressBack?: () => void;
  qaName: string;
  children?: ReactNode;
}

/**
 * Sets the number of input fields. The button goes by validateCode instead, so a new length has to
 * suit both.
 */
const CODE_LENGTH = 6;

/** The page on which a user types a code that was sent to them. */
export function CodeForm(props: CodeFormProps) {
  const { explanation, isChecking, error, clearError, onSubmit, onResend, onPressBack, qaName } = props;
  const [code, setCode] = useState("");
  // It may take the place of the form whose button was pressed, and would send another code.
  useEffect(() => shieldPresses(), []);
  return (
    <FormPage
      title={messages.title}
      onPressBack={onPressBack}
      qaName={qaName}
      actions={
        <>
          <Button
            message={messages.submit}
            isLoading={isChecking}
            isDisabled={!validateCode(code) || error !== undefined}
            onPress={() => onSubmit(code)}
            qaName="submit-code"
          />
          <Button.Flat message={messages.resend} onPress={onResend} qaName="resend-code" />
        </>
      }
    >
      <TextMedium5 role="heading">{messages.enterCode}</TextMedium5>
      <TextRegular2>{explanation}</TextRegular2>
      <PinInput
        inputFields={CODE_LENGTH}
        onChange={setCode}
        onInputComplete={onSubmit}
        error={error}
        clearError={clearError}
        isDisabled={isChecking}
        a11yMessage={messages.title}
        autoFocus
      />
      {props.children}
    </FormPage>
  );
}
