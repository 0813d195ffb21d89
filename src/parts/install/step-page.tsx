import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Button } from "@/components/button/button";
import { TextContent } from "@/components/hero/text-content";
import { ContentScrollView } from "@/components/text/content-styles";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { InstallScreen } from "./install-screen";
import { Actions } from "./page-styles";
import type { PageText } from "./page-text";
import type { SetUpPicture } from "./picture";
import { StatusIndicator, type statuses } from "./status-screen";

interface StepButton {
  text: MessageDescriptor;
  onPress: () => void;
  isSecondary?: boolean;
  isFlat?: boolean;
  hint?: SpokenText;
  qaName?: string;
}

interface StepPageProps {
  /** Heads the whole page. */
  headerTitle?: MessageDescriptor;
  picture?: SetUpPicture;
  hasBackground?: boolean;
  /** The picture takes no more room than it needs. */
  isShort?: boolean;
  /** Tells above all texts how the step has ended. */
  status?: keyof typeof statuses;
  /** Stands above the title, such as the number of the step. */
  subtitle?: PageText;
  title?: MessageDescriptor;
  body?: readonly MessageDescriptor[];
  /** Follows the paragraphs. */
  children?: ReactNode;
  buttons?: readonly StepButton[];
  /** Buttons that stand otherwise than one above the other. */
  actions?: ReactNode;
  /** The way back, also by the phone's own button. */
  backAction?: () => void;
  /** A cross stands in place of the arrow. */
  isCancel?: boolean;
  /** A screen reader begins with what the page says. */
  isReadOut?: boolean;
  /** What it reads after the paragraphs. */
  alsoRead?: readonly (PageText | undefined)[];
  /** The alerts that belong to the step. What goes on in the home besides doesn't matter here. */
  includedAlerts?: readonly string[];
  qaName?: string;
}

const toSpoken = (text: PageText | undefined) => (typeof text === "object" ? formatMessage(text) : text);

const findMember = ({ isSecondary, isFlat }: StepButton) => {
  if (isFlat) return Button.Flat;
  return isSecondary ? Button.Secondary : Button;
};

/** A step of a set-up: a picture, what to do, and the ways on. */
export function StepPage(props: StepPageProps) {
  const { picture, hasBackground, subtitle, title, body = [], children, buttons = [] } = props;
  const { actions, backAction, isCancel, isReadOut = false, alsoRead = [], qaName } = props;
  return (
    <InstallScreen
      title={props.headerTitle}
      backAction={backAction}
      isCancel={isCancel}
      imageSource={picture}
      hasBackground={hasBackground}
      isShort={props.isShort}
      a11yFocusOnTitle={isReadOut}
      hideSettings
      includedAlerts={props.includedAlerts ?? []}
      qaName={qaName}
    >
      <ContentScrollView>
        <View style={styles.text}>
          {props.status && <StatusIndicator status={props.status} />}
          {title && (
            <TextContent
              subtitle={subtitle}
              title={title}
              body={body}
              a11yFocusOnTitle={isReadOut}
              a11yMessage={isReadOut ? [subtitle, title, ...body, ...alsoRead].map(toSpoken) : undefined}
            />
          )}
          {children}
        </View>
        {(buttons.length > 0 || actions) && (
          <Actions>
            {actions}
            {buttons.map((button) => {
              const Member = findMember(button);
              const { text, onPress, hint, qaName } = button;
              return (
                <Member
                  key={text.id}
                  message={text}
                  onPress={onPress}
                  a11yHint={hint}
                  hasNoMargin
                  qaName={qaName}
                />
              );
            })}
          </Actions>
        )}
      </ContentScrollView>
    </InstallScreen>
  );
}

const styles = StyleSheet.create({ text: { flexGrow: 1 } });
