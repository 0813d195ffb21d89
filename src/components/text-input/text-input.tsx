/*
 * Draws a text field with its label, an error, a character count and an icon that can clear or
 * reveal the text. Typing and clearing both go through `change`, which stores the text locally and
 * tells the parent; the text shown is the parent's `value` when given, else the stored one. Focus
 * and obscuring are local state that drives the border and the hidden characters. A parent with a
 * ref gets two focus calls instead of the native field.
 */
import { type Ref, useContext, useId, useImperativeHandle, useRef, useState } from "react";
import {
  type AccessibilityRole,
  TextInput as NativeTextInput,
  type TextInputProps as NativeTextInputProps,
  StyleSheet,
  View,
} from "react-native";
import { getA11yQAProps, type SpokenText } from "@/components/accessibility/a11y-props";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { getSizeWithOffset, TextRegular1, TextRegular2, TextSizeOffset, textStyles } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { TextInputIcon } from "./text-input-icon";

export interface TextInputHandle {
  focusInput(): void;
  blurInput(): void;
}

/** Everything else that a phone's text field takes (keyboard, return key, capitals, autofill) is handed on. */
interface TextInputProps extends Omit<NativeTextInputProps, "style"> {
  label?: MessageDescriptor | string;
  /** Without it the field keeps its text by itself, beginning with `defaultValue`. */
  value?: string;
  onChangeText?: (text: string) => void;
  /** Stands under the field and is read with it. */
  error?: MessageDescriptor | string;
  showCharacterCount?: boolean;
  /** Hides the text until the user wants to see it. */
  isTextObscured?: boolean;
  isPassword?: boolean;
  hasVisibilityToggle?: boolean;
  /** Whether the text grows with the text size, and up to how many times its own size. */
  isLargerTextFriendly?: boolean;
  maxFontSizeMultiplier?: number;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  qaName?: string;
  ref?: Ref<TextInputHandle>;
}

/** What a browser calls the texts that it fills in by itself. */
const autofill: Partial<Record<string, NativeTextInputProps["autoComplete"]>> = {
  username: "username",
  password: "current-password",
  newPassword: "new-password",
  emailAddress: "email",
  oneTimeCode: "one-time-code",
  telephoneNumber: "tel",
};

const FONT_STEP = 3;

/**
 * Caps the user's text size offset so that the text stays within `maxMultiplier` times its base
 * size. With a base of 16 and a multiplier of 2.5 the cap is 16 * 1.5 = 24, so an offset of 30
 * counts as 24. A field that must not grow gets an offset of 0.
 */
function useFontSize(isGrowing: boolean, maxMultiplier: number) {
  const offset = useContext(TextSizeOffset);
  const most = size[`fs${FONT_STEP}`] * (maxMultiplier - 1);
  return getSizeWithOffset(FONT_STEP, isGrowing ? Math.min(offset, most) : 0);
}

export function TextInput(props: TextInputProps) {
  const { label, defaultValue = "", onChangeText, error, showCharacterCount = false, maxLength } = props;
  // Each default builds on the one before: `isPassword` sets `isTextObscured`, that sets
  // `isSecret`, and that sets `hasVisibilityToggle` below. An explicit `secureTextEntry={false}`
  // therefore shows even a password and drops the toggle, unless the toggle is asked for by
  // itself.
  const {
    isPassword = false,
    isTextObscured = isPassword,
    secureTextEntry: isSecret = isTextObscured,
  } = props;
  const { hasVisibilityToggle = isSecret, isLargerTextFriendly = true, maxFontSizeMultiplier = 2.5 } = props;
  // `others` still holds `label`, `value`, `onFocus` and more, as only the names listed here are
  // taken out. The native field must therefore spread it first and set its own props afterwards,
  // or the caller's `onChangeText` would replace `change`.
  const { a11yMessage, a11yHint, qaName = "input", textContentType = "none", ref, ...others } = props;
  const errorId = useId();
  const input = useRef<NativeTextInput>(null);
  const [isFocused, setIsFocused] = useState(false);
  // Only the first render reads `isSecret`. From then on the toggle alone decides, and a later
  // change of the prop does nothing to a mounted field.
  const [isObscured, setIsObscured] = useState(isSecret);
  const [ownText, setOwnText] = useState(defaultValue);
  // These defaults apply to undefined alone, so an empty string from the parent still counts as
  // its value. A content type outside the table, such as "none", leaves `autoComplete` undefined.
  const { value = ownText, autoComplete = autofill[textContentType], editable = true } = props;
  const fontSize = useFontSize(isLargerTextFriendly, maxFontSizeMultiplier);
  const focusInput = () => input.current?.focus();
  useImperativeHandle(ref, () => ({ focusInput, blurInput: () => input.current?.blur() }));

  const change = (text: string) => {
    setOwnText(text);
    onChangeText?.(text);
  };
  // Goes through `change` so that the parent hears of the empty text too, then returns the focus
  // to the field so that typing can go on.
  const clear = () => {
    change("");
    focusInput();
  };
  // Five letters with a `maxLength` of 20 give "5/20", and without a limit just 5. `length` counts
  // UTF-16 units, so one emoji can count as two or more.
  const count = maxLength === undefined ? value.length : `${value.length}/${maxLength}`;
  // Points to the error text below, which carries the same id as its `nativeID`. Without an error
  // neither attribute is set.
  const describedBy = error && { "aria-describedby": errorId, "aria-invalid": true };
  // React wants `key` set on the element itself and not spread, so it is split off. A changed key
  // would mount a new native field, which loses the focus.
  const { key, ...spoken } = getA11yQAProps(
    { label: a11yMessage, hint: a11yHint, forceUpdate: false },
    qaName,
  );
  return (
    <View>
      <View style={[styles.field, isFocused && styles.focused, error && styles.invalid]}>
        <View accessibilityRole={LABEL} style={[styles.label, !label && styles.unlabelled]}>
          {label && <TextRegular1 style={styles.labelText}>{label}</TextRegular1>}
          <NativeTextInput
            key={key}
            {...others}
            {...spoken}
            {...describedBy}
            ref={input}
            value={value}
            defaultValue={undefined}
            autoComplete={autoComplete}
            onChangeText={change}
            onFocus={(event) => {
              // This handler replaces the one in `others`, so the caller's own has to be called
              // from here.
              setIsFocused(true);
              props.onFocus?.(event);
            }}
            onBlur={(event) => {
              setIsFocused(false);
              props.onBlur?.(event);
            }}
            secureTextEntry={isObscured}
            submitBehavior={props.blurOnSubmit === false ? "submit" : props.submitBehavior}
            placeholderTextColor={theme.colors.evening}
            style={[textStyles.regular, fontSize, styles.input]}
          />
        </View>
        <TextInputIcon
          hasVisibilityToggle={hasVisibilityToggle}
          hasValue={value !== "" && (editable || hasVisibilityToggle)}
          isObscured={isObscured}
          onClear={clear}
          onToggle={() => setIsObscured(!isObscured)}
        />
      </View>
      <View style={styles.notes}>
        {error && (
          <TextRegular2 nativeID={errorId} style={styles.error}>
            {error}
          </TextRegular2>
        )}
        {showCharacterCount && <TextRegular2 style={styles.count}>{count}</TextRegular2>}
      </View>
    </View>
  );
}

/** Draws the browser's own label, which names the field and takes its touches. */
const LABEL = "label" as AccessibilityRole;

/**
 * `invalid` is applied after `focused`, so a focused field with an error keeps the red border on a
 * white background. The border is 1 wide in every state, so nothing shifts when its colour
 * changes.
 */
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
  unlabelled: { justifyContent: "center", minHeight: 48 },
  labelText: { color: theme.colors.evening },
  input: { paddingBottom: size.ss4, ...css({ outlineStyle: "none" }) },
  notes: { flexDirection: "row", gap: size.ss5, marginHorizontal: size.ss6 },
  error: { flex: 1, marginTop: size.ss2, color: theme.colors.cranberry },
  count: { marginTop: size.ss2, marginLeft: "auto", color: theme.colors.evening },
});
