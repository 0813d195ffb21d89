/*
 * Draws a subtitle, a title, paragraphs and further content as siblings without a box around them,
 * so the parent's layout applies to each. Paragraphs become plain strings first, and their text
 * then decides how they are drawn. If asked to, it moves the focus to the title once, shortly
 * after mounting.
 */
import { type ReactNode, useEffect, useRef } from "react";
import type { Text, View } from "react-native";
import { getA11yQAProps, type SpokenText } from "@/components/accessibility/a11y-props";
import { setFocus } from "@/components/screen/focus-on-open";
import { BodyText, BoldBodyText, LargeBodyText, SubTitle, Title } from "@/components/text/content-styles";
import { FormattedText } from "@/components/text/formatted-text";
import { formatLinks } from "@/components/text/links";
import { openLink } from "@/phone/open-link";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { theme } from "@/theme/theme";

/**
 * In milliseconds. A field that takes the focus within this time keeps it, since the check runs
 * when the timer fires.
 */
const FOCUS_DELAY = 200;

interface TextContentProps {
  title?: MessageDescriptor | string;
  /** Stands above the title. */
  subtitle?: MessageDescriptor | string;
  /** The paragraphs. Links in them can be pressed, and words between two "**" are bold. */
  body?: readonly (MessageDescriptor | string | undefined)[];
  /** Follows the paragraphs. */
  content?: ReactNode;
  centered?: boolean;
  /**
   * Changes the paragraphs only; the content after them keeps the normal size.
   */
  hasLargeBody?: boolean;
  /** What is read in place of the title. */
  a11yMessage?: SpokenText;
  a11yHintMessage?: SpokenText;
  /**
   * Read at the first drawing only; a later change has no effect.
   */
  a11yFocusOnTitle?: boolean;
}

/** The text block of set-up and information pages. */
export function TextContent(props: TextContentProps) {
  const { title, subtitle, body = [], content, centered = false, a11yFocusOnTitle = false } = props;
  const heading = useRef<Text>(null);
  const isFocusWanted = useRef(a11yFocusOnTitle);
  useEffect(() => {
    if (!isFocusWanted.current) return;
    const timer = setTimeout(() => {
      // Whoever types already goes on.
      if (!document.activeElement?.matches("input, textarea")) setFocus(heading as { current: View | null });
    }, FOCUS_DELAY);
    // Without this, a page left within the delay would still try to move the focus.
    return () => clearTimeout(timer);
  }, []);

  // React wants a key given by name and not spread with other props, hence the split.
  const { key, ...spoken } = getA11yQAProps({
    label: props.a11yMessage,
    hint: props.a11yHintMessage,
    role: "header",
  });
  const Paragraph = props.hasLargeBody ? LargeBodyText : BodyText;
  // The marks are looked for after the values are filled in, so a value that holds "**" counts
  // too. Such a paragraph goes to FormattedText as a whole, and formatLinks gets the others.
  const format = (paragraph: MessageDescriptor | string) => {
    const text = typeof paragraph === "string" ? paragraph : formatMessage(paragraph, paragraph.values);
    if (text.includes("**")) return <FormattedText message={text} ActiveText={BoldBodyText} />;
    return formatLinks(text, openLink, theme.colors.slate);
  };
  const alignment = centered ? { textAlign: "center" as const } : undefined;
  // Skipped paragraphs still count for the keys: of three with the second undefined, the keys are
  // 0 and 2.
  return (
    <>
      {subtitle && <SubTitle>{subtitle}</SubTitle>}
      <Title key={key} {...spoken} ref={heading}>
        {title}
      </Title>
      {body.map(
        (paragraph, place) =>
          paragraph && (
            // biome-ignore lint/suspicious/noArrayIndexKey: two paragraphs may have the same text
            <Paragraph key={place} style={alignment}>
              {format(paragraph)}
            </Paragraph>
          ),
      )}
      {content && <BodyText centered={centered}>{content}</BodyText>}
    </>
  );
}
