import { type Ref, useContext, useId, useImperativeHandle, useRef, useState } from "react";
import {
  type AccessibilityRole,
  TextInput as NativeTextInput,
  type TextInputProps as NativeTextInputProps,
  StyleSheet,
  View,
} from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import type { MessageDescriptor } from "@/texts/messages";
import { getSizeWithOffset, TextRegular1, TextRegular2, TextSizeOffset, textStyles } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { TextInputIcon } from "./text-input-icon";

export interface TextInputHandle {
  focusInput(): void;
}

/** Everything else that a phone's text field takes (keyboard, return key, capitals, autofill) is handed on. */
interface TextInputProps extends Omit<NativeTextInputProps, "style"> {
  label: MessageDescriptor;
  value: string;
  onChangeText: (text: string) => void;
  /** Stands under the field and is read with it. */
  error?: MessageDescriptor;
  a11yHint?: MessageDescriptor;
  qaName?: string;
  ref?: Ref<TextInputHandle>;
}

export function TextInput({
  label,
  value,
  onChangeText,
  error,
  a11yHint,
  qaName = "input",
  secureTextEntry = false,
  ref,
  ...props
}: TextInputProps) {
  const errorId = useId();
  const input = useRef<NativeTextInput>(null);
  const [isFocused, setIsFocused] = useState(false);
  const [isObscured, setIsObscured] = useState(secureTextEntry);
  const fontSize = getSizeWithOffset(3, useContext(TextSizeOffset));
  const focusInput = () => input.current?.focus();
  useImperativeHandle(ref, () => ({ focusInput }));

  const clear = () => {
    onChangeText("");
    focusInput();
  };
  const describedBy = error && { "aria-describedby": errorId, "aria-invalid": true };
  return (
    <View>
      <View style={[styles.field, isFocused && styles.focused, error && styles.invalid]}>
        <View accessibilityRole={LABEL} style={styles.label}>
          <TextRegular1 style={styles.labelText}>{label}</TextRegular1>
          <NativeTextInput
            {...props}
            {...getA11yQAProps({ hint: a11yHint }, qaName)}
            {...describedBy}
            ref={input}
            value={value}
            onChangeText={onChangeText}
            onFocus={() => setIsFocused(true)}
            onBlur={() => setIsFocused(false)}
            secureTextEntry={isObscured}
            style={[textStyles.regular, fontSize, styles.input]}
          />
        </View>
        <TextInputIcon
          hasVisibilityToggle={secureTextEntry}
          hasValue={value !== ""}
          isObscured={isObscured}
          onClear={clear}
          onToggle={() => setIsObscured(!isObscured)}
        />
      </View>
      {error && (
        <TextRegular2 nativeID={errorId} style={styles.error}>
          {error}
        </TextRegular2>
      )}
    </View>
  );
}

/** Draws the browser's own label, which names the field and takes its touches. */
const LABEL = "label" as AccessibilityRole;

const styles = StyleSheet.create({
  field: {
    flexDirection: "row",
    borderWidth: 1,
    borderColor: theme.colors.chalk,
    borderRadius: size.br2,
    backgroundColor: theme.colors.chalk,
  },
  focused: { borderColor: theme.colors.slate, backgroundColor: theme.colors.white },
  invalid: { borderColor: theme.colors.cranberry },
  label: { flex: 1, paddingTop: size.ss4, paddingLeft: size.ss6 },
  labelText: { color: theme.colors.evening },
  input: { paddingBottom: size.ss4, outlineStyle: "none" } as object,
  error: { marginTop: size.ss2, marginHorizontal: size.ss6, color: theme.colors.cranberry },
});
