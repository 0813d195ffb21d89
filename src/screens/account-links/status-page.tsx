/*
 * Lays out a page about the state of an installation: the device's picture, an optional status,
 * the title, the body and a column of buttons. The caller supplies all content and handlers, and
 * the page keeps no state. A body that is a message goes through TextContent with the title,
 * whereas other content is rendered beneath it as it is.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Button } from "@/components/button/button";
import { TextContent } from "@/components/hero/text-content";
import { ContentScrollView } from "@/components/text/content-styles";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { InstallScreen } from "@/parts/install/install-screen";
import { StatusIndicator, type statuses } from "@/parts/install/status-indicator";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";

interface StatusPageProps {
  /**
   * Without it no indicator is drawn.
   */
  status?: keyof typeof statuses;
  /** The name of the device's picture. */
  picture: string;
  title: MessageDescriptor;
  /** A paragraph, or what stands in its place. */
  body: MessageDescriptor | ReactNode;
  /**
   * The id of the text is the button's React key, so two buttons on one page can't share a
   * message.
   */
  buttons?: readonly { text: MessageDescriptor; onPress: () => void; isSecondary?: boolean }[];
  onBack: () => void;
}

/**
 * The order of the tests matters. A string would make "in" throw, and null counts as an object for
 * typeof, so both are ruled out first. A message passes through its defaultMessage key; a React
 * element is an object too but lacks that key, so it is treated as content.
 */
const isMessage = (body: StatusPageProps["body"]): body is MessageDescriptor =>
  typeof body === "object" && body !== null && "defaultMessage" in body;

/** Shows how the link goes on, or how it has ended. */
export function StatusPage({ status, picture, title, body, buttons = [], onBack }: StatusPageProps) {
  return (
    <InstallScreen backAction={onBack} imageSource={<DevicePicture name={picture} size={160} />} hideSettings>
      <ContentScrollView>
        {status && <StatusIndicator status={status} />}
        <TextContent title={title} body={isMessage(body) ? [body] : []} a11yFocusOnTitle />
        {!isMessage(body) && body}
        <View style={styles.buttons}>
          {buttons.map(({ text, onPress, isSecondary }) => {
            // The capital letter is needed, since JSX takes a lower-case name for a built-in
            // element. A button without isSecondary gets the primary look.
            const Member = isSecondary ? Button.Secondary : Button;
            return (
              <Member
                key={text.id}
                message={text}
                a11yHint={a11yMessages.a11yContinue}
                onPress={onPress}
                isXtraSmall
                hasNoMargin
              />
            );
          })}
        </View>
      </ContentScrollView>
    </InstallScreen>
  );
}

/**
 * The buttons share one narrow column at the end side, less than half as wide as the content.
 */
const styles = StyleSheet.create({
  buttons: { width: "45%", alignSelf: "flex-end", gap: size.ss5, marginTop: size.ss6 },
});
