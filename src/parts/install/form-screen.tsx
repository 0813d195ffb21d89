import { useState } from "react";
import { TextInput } from "@/components/text-input/text-input";
import { defineMessages } from "@/texts/messages";
import { DefaultScreen } from "./default-screen";
import type { PageText } from "./page-text";

const messages = defineMessages({ name: { id: "install.form.name", defaultMessage: "Name" } });

interface FormScreenProps {
  title: PageText;
  content?: readonly PageText[];
  /** Each field by the name of its value. */
  inputs: readonly { id: string }[];
  save: (values: Readonly<Record<string, string>>) => void;
  buttonText: PageText;
}

/** Takes texts as they are typed. All fields must hold something. */
export function FormScreen({ title, content = [], inputs, save, buttonText }: FormScreenProps) {
  const [values, setValues] = useState<Readonly<Record<string, string>>>(() =>
    Object.fromEntries(inputs.map(({ id }) => [id, ""])),
  );
  const isDisabled = Object.values(values).includes("");
  const submit = () => save(values);
  return (
    <DefaultScreen
      title={title}
      content={content}
      buttons={[{ text: buttonText, onPress: submit, isDisabled }]}
    >
      {inputs.map(({ id }) => (
        <TextInput
          key={id}
          label={messages.name}
          value={values[id]}
          onChangeText={(text) => setValues((held) => ({ ...held, [id]: text }))}
          onSubmitEditing={isDisabled ? undefined : submit}
          qaName={`input-${id}`}
        />
      ))}
    </DefaultScreen>
  );
}
