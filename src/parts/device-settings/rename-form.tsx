/*
 * Lets the user edit a name and hand it in. `useNameField` keeps the draft and the error of the
 * last attempt, and gives back the props of a text field together with `save`. `RenameForm` lays
 * these out with a button, so the button and the keyboard's done key take the same path. Nothing
 * is stored here: a name that passes `validate` goes to the caller's `onSave`, and the caller
 * tells through `isSaving` how long it is busy.
 */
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

interface NameField {
  /** The present name. */
  name: string;
  /**
   * While true, the field can't be edited, the button shows as loading and `save` returns at once.
   */
  isSaving: boolean;
  /** Gets names that the home can take. */
  onSave: (name: string) => void;
}

/** What a text field needs to take a name, and `save`, which hands that in or says why it can't be taken. */
export function useNameField({ name: present, isSaving, onSave }: NameField) {
  // `useState` reads `present` on the first render only. If the name changes from outside later,
  // the draft stays as it is.
  const [value, setValue] = useState(present);
  const [error, setError] = useState<MessageDescriptor>();
  const onChangeText = (text: string) => {
    setValue(text);
    // The error speaks of the text that was handed in, so any change takes it away. The new text
    // isn't checked before the next `save`.
    setError(undefined);
  };
  const save = () => {
    // The done key doesn't go through the button, so a second hand-in during a running one has to
    // be stopped here.
    if (isSaving) return;
    // The text is checked as typed and trimmed only when handed on: if " Hall " passes, `onSave`
    // gets "Hall".
    if (validate(value)) onSave(value.trim());
    else setError(isBlank(value) ? messages.required : messages.invalidCharacters);
  };
  // `as const` keeps "done" a literal type; as a plain string it wouldn't fit the key types a text
  // input takes.
  const ending = { returnKeyType: "done", onSubmitEditing: save } as const;
  return { save, field: { value, onChangeText, error, editable: !isSaving, ...ending } };
}

interface RenameFormProps extends NameField {
  label?: MessageDescriptor | string;
  /**
   * Also turns on the character count; without it there is none.
   */
  maxLength?: number;
  /** Stands under the field. */
  children?: ReactNode;
}

/** A field with a name, and the button that hands it in. */
export function RenameForm({ label = messages.description, maxLength, children, ...given }: RenameFormProps) {
  const { save, field } = useNameField(given);
  return (
    <KeyboardAwareScreen>
      <WidthContainer style={styles.page}>
        <View style={styles.fields}>
          <TextInput
            {...field}
            label={label}
            maxLength={maxLength}
            showCharacterCount={maxLength !== undefined}
            qaName="rename"
          />
          {children}
        </View>
        <Button
          message={messages.save}
          isDisabled={field.value === given.name}
          isLoading={given.isSaving}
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
