/*
 * Collects the name and password of a Wi-Fi network and hands both over on submit. Two props
 * decide what is asked: without networkId the name is typed in, and with isSecure there is a
 * password field. The values live in local state, and the parent does the connecting and reports
 * its progress through isLoading.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Button } from "@/components/button/button";
import { BodyText, Title } from "@/components/text/content-styles";
import { TextInput } from "@/components/text-input/text-input";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { messages } from "./messages";

const LONGEST_NAME = 32;
const LONGEST_PASSWORD = 64;

interface WifiFormProps {
  /** The name of the chosen network; without one it is typed in. */
  networkId?: string;
  /**
   * Shows the password field. When it is false, the password handed over is an empty string.
   */
  isSecure: boolean;
  onSubmitForm: (credentials: { name: string; password: string }) => void;
  onChangeNetwork?: () => void;
  title?: MessageDescriptor;
  note?: MessageDescriptor | string;
  disclaimer?: ReactNode;
  /** Stands on the button in place of "Connect". */
  nextMessage?: MessageDescriptor;
  /** The device is trying the network. */
  isLoading?: boolean;
}

/** Asks for what a new device needs to join a network. The password stays here until it is handed over. */
export function WifiForm(props: WifiFormProps) {
  // The empty default makes a missing networkId and an empty one the same case, in which the name
  // is typed in.
  const { networkId = "", isSecure, onSubmitForm, onChangeNetwork, title, note, disclaimer } = props;
  const { nextMessage = messages.connect } = props;
  // The prop only seeds the state on the first render. A parent that switches to another network
  // has to mount the form anew, for example with a different key, or the first name is handed
  // over.
  const [name, setName] = useState(networkId);
  const [password, setPassword] = useState("");
  // Decides with isSecure when the form is ready: a secure "Home" needs a password, an open "Café"
  // is ready at once, and a typed network needs just a name.
  const isNamed = networkId !== "";
  // A network that is typed in may be an open one.
  const isReady = isNamed && isSecure ? password !== "" : name !== "";
  const submit = () => {
    // The keyboard's submit key calls this too and isn't stopped by the disabled button, so the
    // check is needed here as well.
    if (isReady) onSubmitForm({ name, password });
  };
  // Drawn only for a named network. A secure one has its name in the heading, while an open one
  // has it in the body text below.
  const heading = isSecure
    ? `${formatMessage(messages.enterPasswordTitle)} ${networkId}`
    : messages.networkName;
  return (
    <View style={styles.form}>
      <View role="form" style={styles.fields}>
        {isNamed && <Title role="heading">{heading}</Title>}
        {isNamed && !isSecure && <BodyText>{networkId}</BodyText>}
        {title && <TextMedium3>{title}</TextMedium3>}
        {note && <BodyText>{note}</BodyText>}
        {disclaimer}
        {!isNamed && (
          <TextInput
            label={messages.networkName}
            value={name}
            onChangeText={setName}
            maxLength={LONGEST_NAME}
            showCharacterCount
            autoFocus
            autoCapitalize="none"
            autoCorrect={false}
            onSubmitEditing={submit}
            qaName="wifi-form.input.name"
          />
        )}
        {isSecure && (
          <TextInput
            label={messages.networkPassword}
            value={password}
            onChangeText={setPassword}
            maxLength={LONGEST_PASSWORD}
            autoFocus={isNamed}
            isTextObscured
            // The browser would offer the password of the user's account.
            autoComplete="off"
            onSubmitEditing={submit}
            a11yMessage={messages.a11yEnterPasswordTitle}
            qaName="wifi-form.input.password"
          />
        )}
      </View>
      <View style={styles.actions}>
        <Button
          message={nextMessage}
          onPress={submit}
          isDisabled={!isReady}
          isLoading={props.isLoading}
          hasNoMargin
          a11yHint={a11yMessages.a11yButtonConnect}
          qaName="wifi-form.button.connect"
        />
        {onChangeNetwork && (
          <Button.Secondary message={messages.changeNetwork} onPress={onChangeNetwork} hasNoMargin />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { flexGrow: 1, justifyContent: "space-between", gap: size.ss8, padding: size.ss8 },
  fields: { gap: size.ss5 },
  actions: { gap: size.ss5 },
});
