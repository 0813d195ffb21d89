import { useState } from "react";
import { StyleSheet } from "react-native";
import { Button } from "@/components/button/button";
import { TextInput } from "@/components/text-input/text-input";
import { size } from "@/theme/theme";
import { ButtonBox, Container, Content, Description, Title } from "./page-styles";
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
    <Container keyboardShouldPersistTaps="handled">
      <Content>
        <Title role="heading">{title}</Title>
        {content.map((text) => (
          <Description key={typeof text === "string" ? text : text.id}>{text}</Description>
        ))}
        {inputs.map(({ id }) => (
          <TextInput
            key={id}
            value={values[id]}
            onChangeText={(text) => setValues((held) => ({ ...held, [id]: text }))}
            a11yMessage={title}
            qaName={`input-${id}`}
          />
        ))}
        <ButtonBox style={styles.button}>
          <Button
            message={buttonText}
            onPress={() => save(values)}
            isDisabled={Object.values(values).includes("")}
            isXtraSmall
            hasNoMargin
          />
        </ButtonBox>
      </Content>
    </Container>
  );
}

const styles = StyleSheet.create({ button: { marginTop: size.ss6 } });
