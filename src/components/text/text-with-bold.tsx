/*
 * Draws a text whose words between "**" are bold, with both weights sharing the same bottom
 * margin. The message is turned into a plain string first, and `FormattedText` then splits it with
 * its default marker.
 */
import type { ComponentType } from "react";
import { StyleSheet } from "react-native";
import { getA11yQAProps, type SpokenText } from "@/components/accessibility/a11y-props";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor, MessageValues } from "@/texts/messages";
import { TextBold3, TextMedium3, type TextProps } from "@/theme/text";
import { size } from "@/theme/theme";
import { FormattedText } from "./formatted-text";

const styles = StyleSheet.create({ body: { marginBottom: size.ss8 } });

/**
 * Not the `BodyText` of the content styles: this one is medium in weight and has a larger-step
 * margin, `ss8`. The caller's style comes last and wins.
 */
export const BodyText = (props: TextProps) => <TextMedium3 {...props} style={[styles.body, props.style]} />;
export const BoldText = (props: TextProps) => <TextBold3 {...props} style={[styles.body, props.style]} />;

interface TextWithBoldProps {
  /** The words between two "**" stand out. */
  message: string | MessageDescriptor;
  values?: MessageValues;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  baseText?: ComponentType<TextProps>;
  activeText?: ComponentType<TextProps>;
}

/** A text with bold words. */
export function TextWithBold(props: TextWithBoldProps) {
  const { message, values, a11yMessage, a11yHint, baseText = BodyText, activeText = BoldText } = props;
  // A string is used as it stands and `values` are ignored; only a descriptor has them filled in.
  const text = typeof message === "string" ? message : formatMessage(message, values);
  const { key, ...a11y } = getA11yQAProps({ label: a11yMessage, hint: a11yHint });
  return <FormattedText key={key} {...a11y} message={text} BaseText={baseText} ActiveText={activeText} />;
}
