import type { ComponentType } from "react";
import { pressByEnter } from "@/components/text/press-by-enter";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import type { TextProps } from "@/theme/text";

interface FormattedTextLinkProps extends Omit<TextProps, "children"> {
  message: string | MessageDescriptor;
  BaseText: ComponentType<TextProps>;
  ActiveText: ComponentType<TextProps>;
  /** For the links, in their order. One without a handler does nothing. */
  onPressEvents: readonly (() => void)[];
}

/** A text in which the words between two "**" are links. */
export function FormattedTextLink(props: FormattedTextLinkProps) {
  const { message, BaseText, ActiveText, onPressEvents, ...others } = props;
  const text = typeof message === "string" ? message : formatMessage(message);
  return (
    <BaseText {...others}>
      {text.split("**").map((part, place) => {
        const isLink = place % 2 === 1;
        const onPress = isLink ? onPressEvents[(place - 1) / 2] : undefined;
        const Part = isLink ? ActiveText : BaseText;
        const pressed = onPress && { role: "link" as const, onPress, ...pressByEnter(onPress) };
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same words may stand in several places
          <Part key={place} {...pressed}>
            {part}
          </Part>
        );
      })}
    </BaseText>
  );
}
