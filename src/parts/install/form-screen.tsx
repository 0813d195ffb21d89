import { useState } from "react";
import { TextInput } from "@/components/text-input/text-input";
import { DefaultScreen } from "./default-screen";
import type { PageText } from "./page-text";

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
  return (
    <DefaultScreen
      title={title}
      content={content}
      buttons={[
        { text: buttonText, onPress: () => save(values), isDisabled: Object.values(values).includes("") },
      ]}
    >
      {inputs.map(({ id }) => (
        <TextInput
          key={id}
          value={values[id]}
          onChangeText={(text) => setValues((held) => ({ ...held, [id]: text }))}
          a11yMessage={title}
          qaName={`input-${id}`}
        />
      ))}
    </DefaultScreen>
  );
}
