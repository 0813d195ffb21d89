import { Fragment, useEffect, useRef, useState } from "react";
import { TextInput as NativeTextInput, StyleSheet, View } from "react-native";
import { getA11yQAProps, type SpokenText } from "@/components/accessibility/a11y-props";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium5Center, TextRegular2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface PinInputProps {
  /** How many digits there are. */
  inputFields: number;
  /** Makes the entry of what was typed or pasted, where it isn't of digits alone. */
  read?: (text: string) => string;
  /** Stands between the boxes, after so many of them. */
  separator?: { after: number; text: string; a11yMessage?: MessageDescriptor };
  /** The keyboard that opens. Without it, what was typed decides. */
  inputMode?: "decimal";
  /** Gets the whole entry once every box is filled. */
  onInputComplete?: (value: string) => void;
  /** Gets every change of the entry. */
  onChange?: (value: string) => void;
  /** Given, the owner holds the entry. */
  value?: string;
  /** Stands under the boxes and is read with them. */
  error?: MessageDescriptor | string;
  /** Called as soon as the user types again. */
  clearError?: () => void;
  autoFocus?: boolean;
  isDisabled?: boolean;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  qaName?: string;
}

const { slate, cranberry, stone } = theme.colors;

const readDigits = (text: string) => text.replace(/\D/g, "");

/** A row of boxes for one digit each. Under them lies a single field, which phones can fill from a message. */
export function PinInput(props: PinInputProps) {
  const { inputFields, onInputComplete, onChange, error, clearError, autoFocus = false } = props;
  const { isDisabled = false, a11yMessage, a11yHint, qaName = "pin", read = readDigits } = props;
  const { separator } = props;
  const hasLetters = read !== readDigits;
  const [ownValue, setOwnValue] = useState("");
  const [isFocused, setIsFocused] = useState(false);
  const input = useRef<NativeTextInput>(null);
  const value = props.value ?? ownValue;

  // A refused entry is cleared, to be typed again.
  useEffect(() => {
    if (error) setOwnValue("");
  }, [error]);

  const change = (text: string) => {
    const digits = read(text).slice(0, inputFields);
    if (digits === value) return;
    if (error) clearError?.();
    setOwnValue(digits);
    onChange?.(digits);
    if (digits.length === inputFields) onInputComplete?.(digits);
  };
  const borderOf = (place: number) => {
    if (error) return cranberry;
    return isFocused && place === Math.min(value.length, inputFields - 1) ? slate : stone;
  };
  const errorText = typeof error === "string" ? error : error && formatMessage(error);
  const { key, ...spoken } = getA11yQAProps(
    { label: a11yMessage, hint: a11yHint, forceUpdate: false },
    qaName,
  );
  return (
    <View>
      <View style={styles.row}>
        {Array.from({ length: inputFields }, (_, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a box is its place
          <Fragment key={place}>
            {place === separator?.after && (
              <TextMedium5Center
                aria-hidden={!separator.a11yMessage}
                aria-label={separator.a11yMessage && formatMessage(separator.a11yMessage)}
                role={separator.a11yMessage && "img"}
                style={styles.separator}
              >
                {separator.text}
              </TextMedium5Center>
            )}
            <View style={[styles.box, { borderColor: borderOf(place) }]} aria-hidden>
              <TextMedium5Center style={{ color: error ? cranberry : slate }}>
                {value[place] ?? ""}
              </TextMedium5Center>
            </View>
          </Fragment>
        ))}
        <NativeTextInput
          key={key}
          {...spoken}
          ref={input}
          value={value}
          onChangeText={change}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          autoFocus={autoFocus}
          editable={!isDisabled}
          inputMode={props.inputMode ?? (hasLetters ? "text" : "numeric")}
          autoComplete={hasLetters ? "off" : "one-time-code"}
          autoCapitalize={hasLetters ? "characters" : "none"}
          autoCorrect={false}
          caretHidden
          style={styles.field}
        />
      </View>
      <TextRegular2Center role="alert" style={styles.error}>
        {errorText ?? ""}
      </TextRegular2Center>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: size.ss4 },
  box: {
    flex: 1,
    height: 60,
    justifyContent: "center",
    borderWidth: 2,
    borderRadius: size.br2,
    backgroundColor: theme.colors.white,
  },
  separator: { alignSelf: "center" },
  field: { position: "absolute", inset: 0, opacity: 0, fontSize: 16 },
  error: { minHeight: size.ss7, marginTop: size.ss3, color: cranberry },
});
