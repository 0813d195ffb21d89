import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { KeyboardAwareScreen } from "@/components/pages/keyboard-aware-screen";
import { WidthContainer } from "@/components/screen/width-container";
import { TextInput } from "@/components/text-input/text-input";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { isBlank, validate } from "./name-rule";

export const messages = defineMessages({
  inputTitle: { id: "device.rename.input-title", defaultMessage: "Choose a name for your " },
  cancel: { id: "device.rename.cancel", defaultMessage: "Cancel" },
  zone: { id: "device.rename.zone", defaultMessage: "zone" },
  invalidCharacters: {
    id: "info-panel.invalid-chars",
    defaultMessage: "Please enter a valid device name - use only letters and numbers",
  },
  required: { id: "info-panel.validation-required", defaultMessage: "Please enter a nickname" },
  title: { id: "settings.rename.title", defaultMessage: "Rename" },
  description: { id: "settings.rename.description", defaultMessage: "Name" },
  renameTip: {
    id: "settings.rename.tip",
    defaultMessage:
      "Clear naming helps voice assistance recognise your group better. Use names that only have a few syllables and avoid names that start with the same first word.",
  },
  save: { id: "settings.rename.save", defaultMessage: "Save" },
});

interface RenameFormProps {
  /** The present name. */
  name: string;
  label?: MessageDescriptor | string;
  maxLength?: number;
  isSaving: boolean;
  /** Gets names that the home can take. */
  onSave: (name: string) => void;
  /** What stands on the button. */
  saveMessage?: MessageDescriptor;
  /** The present name can be handed in, too. */
  mayKeepName?: boolean;
  /** Stands above the field. */
  before?: ReactNode;
  /** Stands under the field. */
  children?: ReactNode;
}

/** A field with a name, and the button that hands it in. */
export function RenameForm(props: RenameFormProps) {
  const { name: present, label = messages.description, maxLength, isSaving, onSave, children } = props;
  const { saveMessage = messages.save, mayKeepName = false } = props;
  const [name, setName] = useState(present);
  const [error, setError] = useState<MessageDescriptor>();
  const change = (text: string) => {
    setName(text);
    setError(undefined);
  };
  const save = () => {
    if (isSaving) return;
    if (validate(name)) onSave(name.trim());
    else setError(isBlank(name) ? messages.required : messages.invalidCharacters);
  };
  return (
    <KeyboardAwareScreen>
      <WidthContainer style={styles.page}>
        <View style={styles.fields}>
          {props.before}
          <TextInput
            label={label}
            value={name}
            onChangeText={change}
            maxLength={maxLength}
            showCharacterCount={maxLength !== undefined}
            editable={!isSaving}
            error={error}
            returnKeyType="done"
            onSubmitEditing={save}
            qaName="rename"
          />
          {children}
        </View>
        <Button
          message={saveMessage}
          isDisabled={name === present && !mayKeepName}
          isLoading={isSaving}
          onPress={save}
          qaName="save"
        />
      </WidthContainer>
    </KeyboardAwareScreen>
  );
}

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    justifyContent: "space-between",
    gap: size.ss8,
    paddingVertical: size.ss7,
    paddingHorizontal: size.ss8,
  },
  fields: { gap: size.ss6 },
});
