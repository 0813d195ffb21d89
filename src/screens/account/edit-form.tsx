import { type ReactNode, useState } from "react";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { TextInput } from "@/components/text-input/text-input";
import { emailRegex } from "@/state/authentication/password-rules";
import type { FieldKey } from "@/state/user/actions";
import { contactErrors } from "@/state/user/messages";
import type { MessageDescriptor } from "@/texts/messages";
import { editMessages as messages } from "./messages";

const NUMBER = /^\+?[\d\s()-]{7,20}$/;

interface FieldForm {
  title: MessageDescriptor;
  label: MessageDescriptor;
  againLabel: MessageDescriptor;
  mismatch: MessageDescriptor;
  invalid: MessageDescriptor;
  pattern: RegExp;
  keyboardType: "email-address" | "phone-pad";
  textContentType: "emailAddress" | "telephoneNumber";
}

const number = {
  mismatch: messages.mobileMismatch,
  invalid: messages.invalidMobileNumber,
  pattern: NUMBER,
  keyboardType: "phone-pad",
  textContentType: "telephoneNumber",
} as const;

const forms: Record<FieldKey, FieldForm> = {
  email: {
    title: messages.editEmail,
    label: messages.fieldLabelEmail,
    againLabel: messages.verificationLabelEmail,
    mismatch: messages.emailMismatch,
    invalid: contactErrors.invalidEntry,
    pattern: emailRegex,
    keyboardType: "email-address",
    textContentType: "emailAddress",
  },
  mobile: {
    ...number,
    title: messages.editMobile,
    label: messages.enterNewMobile,
    againLabel: messages.verificationLabelMobile,
  },
  phone: {
    ...number,
    title: messages.editLandline,
    label: messages.enterNewLandline,
    againLabel: messages.verificationLabelLandline,
  },
};

interface EditFormProps {
  field: FieldKey;
  isLoading: boolean;
  onSubmit: (value: string) => void;
  children?: ReactNode;
}

/** A new contact detail, typed twice. */
export function EditForm({ field, isLoading, onSubmit, children }: EditFormProps) {
  const { title, label, againLabel, mismatch, invalid, pattern, ...keyboard } = forms[field];
  const [value, setValue] = useState("");
  const [again, setAgain] = useState("");
  const [error, setError] = useState<MessageDescriptor>();
  const submit = () => {
    const found = pattern.test(value) ? undefined : invalid;
    const wrong = found ?? (value === again ? undefined : mismatch);
    setError(wrong);
    if (!wrong) onSubmit(value);
  };
  const inputs = { ...keyboard, autoCapitalize: "none", editable: !isLoading } as const;
  return (
    <FormPage
      title={title}
      qaName={`screen.edit-${field}`}
      actions={
        <Button
          message={messages.save}
          isLoading={isLoading}
          isDisabled={!value || !again}
          onPress={submit}
          qaName="save"
        />
      }
    >
      {children}
      <TextInput {...inputs} label={label} value={value} onChangeText={(text) => setValue(text.trim())} />
      <TextInput
        {...inputs}
        label={againLabel}
        value={again}
        error={error}
        onChangeText={(text) => setAgain(text.trim())}
      />
    </FormPage>
  );
}
