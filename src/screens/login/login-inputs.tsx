/*
 * Lays out the username and password fields and the way the keyboard moves between them. The
 * parent holds both texts, so every change goes up through the setters and comes back as a value.
 * Submitting the username moves the focus on, and submitting the password calls the parent's
 * onSubmit.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { TextInput, type TextInputHandle } from "@/components/text-input/text-input";
import { size } from "@/theme/theme";
import { messages } from "./messages";

interface LoginInputsProps {
  username: string;
  password: string;
  setUsername: (username: string) => void;
  setPassword: (password: string) => void;
  /**
   * False makes both fields read-only while their text stays visible.
   */
  enabled: boolean;
  /**
   * Called even when a field is empty; the parent has to check the credentials itself.
   */
  onSubmit: () => void;
}

export function LoginInputs(props: LoginInputsProps) {
  const { username, password, setUsername, setPassword, enabled, onSubmit } = props;
  const passwordInput = useRef<TextInputHandle>(null);
  const goToPassword = () => {
    // A username of spaces only counts as missing, and the focus stays put. That works because
    // submitBehavior "submit" doesn't blur the field by itself.
    if (username.trim()) passwordInput.current?.focusInput();
  };
  return (
    // One form, so that the browser fills and remembers both fields together.
    <View role="form" style={styles.fields}>
      <TextInput
        label={messages.usernameLabel}
        value={username}
        onChangeText={setUsername}
        editable={enabled}
        autoComplete="username"
        autoCapitalize="none"
        autoCorrect={false}
        keyboardType="email-address"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={goToPassword}
        a11yHint={messages.voiceoverEmailInput}
        qaName="input.username"
      />
      <TextInput
        ref={passwordInput}
        label={messages.passwordLabel}
        value={password}
        onChangeText={setPassword}
        editable={enabled}
        autoComplete="current-password"
        autoCapitalize="none"
        autoCorrect={false}
        secureTextEntry
        returnKeyType="done"
        onSubmitEditing={onSubmit}
        a11yHint={messages.voiceoverPasswordInput}
        qaName="input.password"
      />
    </View>
  );
}

const styles = StyleSheet.create({ fields: { gap: size.ss5 } });
