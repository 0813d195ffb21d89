/*
 * Draws a message in which marked words look different, and builds a pressable sentence on top of
 * that. `TextWithLink` fills the values into its message first and then hands the finished string
 * to `FormattedText`, which cuts it at the markers. Press handling and accessibility props go to
 * the outer text, not to the pieces.
 */
import type { ComponentType } from "react";
import { Text as NativeText } from "react-native";
import { getA11yQAProps, type SpokenText } from "@/components/accessibility/a11y-props";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor, MessageValues } from "@/texts/messages";
import type { TextProps } from "@/theme/text";
import { BodyText, UnderlinedBodyText } from "./content-styles";
import { pressByEnter } from "./press-by-enter";

type TextComponent = ComponentType<TextProps>;

interface FormattedTextProps extends Omit<TextProps, "children"> {
  /** The words between two markers stand out. */
  message: string;
  BaseText?: TextComponent;
  ActiveText?: TextComponent;
  /** The marker. */
  identifier?: string;
}

const PlainText = NativeText as TextComponent;

export function FormattedText(props: FormattedTextProps) {
  const { message, BaseText = PlainText, ActiveText = PlainText, identifier = "**", ...others } = props;
  // Pieces at even places lie outside the markers, those at odd places between them: "Save **20%**
  // now" gives "Save ", "20%" and " now", and only "20%" is active. A message that starts with a
  // marker yields an empty first piece, so the count still holds. After a marker without a
  // partner, the rest of the message is active.
  return (
    <BaseText {...others}>
      {message.split(identifier).map((part, place) => {
        const Part = place % 2 === 0 ? BaseText : ActiveText;
        // biome-ignore lint/suspicious/noArrayIndexKey: the same words may stand in several places
        return <Part key={place}>{part}</Part>;
      })}
    </BaseText>
  );
}

interface TextWithLinkProps {
  message: MessageDescriptor;
  values?: MessageValues;
  onPress: () => void;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  isButton?: boolean;
  baseText?: TextComponent;
  activeText?: TextComponent;
}

/** A sentence with underlined words. A press anywhere on it counts. */
export function TextWithLink(props: TextWithLinkProps) {
  const { message, values, onPress, a11yMessage, a11yHint, isButton = false } = props;
  const text = formatMessage(message, values);
  const { key, ...a11y } = getA11yQAProps({
    label: a11yMessage ?? text,
    hint: a11yHint,
    role: isButton ? "button" : "link",
  });
  // `pressByEnter` adds only the key handler, so `onPress` is passed as well for touches and
  // clicks.
  return (
    <FormattedText
      key={key}
      {...a11y}
      {...pressByEnter(onPress)}
      message={text}
      onPress={onPress}
      BaseText={props.baseText ?? BodyText}
      ActiveText={props.activeText ?? UnderlinedBodyText}
    />
  );
}
