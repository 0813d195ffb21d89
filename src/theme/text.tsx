import { type CSSProperties, createContext, type ReactNode, type Ref, useContext } from "react";
import { Text as NativeText, type TextProps as NativeTextProps, StyleSheet } from "react-native";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { size as sizes, theme } from "./theme";

export const fonts = {
  regular: "bariol-regular",
  medium: "bariol-medium",
  light: "bariol-light",
  bold: "bariol-bold",
  icon: "general-icons",
  device: "device-icons",
} as const;

/** By how many pixels the user has made every text larger or smaller. */
export const TextSizeOffset = createContext(0);

/** Tells what is drawn without React, such as the phone's dialogs. */
export const showTextSizeOffset = (offset: number) =>
  document.documentElement.style.setProperty("--text-size-offset", `${offset}px`);

/** Over how many lines a text may run. Whoever needs larger texts gets to read them whole. */
export const useLines = (lines: number) => (useContext(TextSizeOffset) > 0 ? 3 * lines : lines);

export function isIntlDescriptor(value: unknown): value is MessageDescriptor {
  const { id, defaultMessage } = (value ?? {}) as Partial<MessageDescriptor>;
  return Boolean(id && defaultMessage);
}

type Step = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8;

const sizeStyles = new Map<number, { fontSize: number; lineHeight: number }>();

/** One style for each font size in use, so that drawing a text makes none. */
export function getSizeWithOffset(step: Step, offset: number) {
  const fontSize = sizes[`fs${step}`] + Math.round(offset);
  let style = sizeStyles.get(fontSize);
  if (!style) {
    style = StyleSheet.create({ text: { fontSize, lineHeight: Math.round(fontSize * 1.4) } }).text;
    sizeStyles.set(fontSize, style);
  }
  return style;
}

export interface TextProps extends Omit<NativeTextProps, "children"> {
  ref?: Ref<NativeText>;
  children?: ReactNode | MessageDescriptor;
  /** False keeps the size whatever text size the user has chosen. */
  allowResize?: boolean;
}

/** Lines would end after its hyphen. */
const WHOLE = /(Wi-Fi)/;
const wholeStyle: CSSProperties = { whiteSpace: "nowrap" };
const Whole = ({ children }: { children: string }) => <span style={wholeStyle}>{children}</span>;

const keepWhole = (text: string): ReactNode =>
  WHOLE.test(text)
    ? text.split(WHOLE).map((part, place) =>
        // biome-ignore lint/suspicious/noArrayIndexKey: the same words may stand in several places
        place % 2 === 0 ? part : <Whole key={place}>{part}</Whole>,
      )
    : text;

/** A long e-mail address or the name of a time zone goes on in the next line from there. */
const PARTS_OF_ADDRESS = /(?=@\S)|(?=\.\S*@\S)|(?<=\p{L}\/)(?=\p{L})/u;

const divideAddresses = (text: string): ReactNode =>
  text.split(PARTS_OF_ADDRESS).flatMap((part, place) =>
    // biome-ignore lint/suspicious/noArrayIndexKey: the parts are made anew with each text
    place === 0 ? part : [<wbr key={place} />, part],
  );

/** Has no other line to go to, so that it may be divided where the box is too narrow. */
const LONE_WORD = /^\p{L}{10,}$/u;
/** May be wider than the box once it is large. */
const LONG_WORD = /\p{L}{12}/u;

interface TextLook {
  size: Step;
  weight: "regular" | "medium" | "bold";
  align?: "center" | "right";
}

function SizedText(props: TextProps & TextLook) {
  const { children, size, weight, align, allowResize = true, style, ...others } = props;
  const offset = useContext(TextSizeOffset);
  const fontSize = getSizeWithOffset(size, allowResize ? offset : 0);
  const content = isIntlDescriptor(children) ? formatMessage(children) : children;
  const words = typeof content === "string" && content;
  const isDivisible = words && (LONE_WORD.test(words) || (offset > 0 && LONG_WORD.test(words)));
  return (
    <NativeText
      // Level 1 is for the title of a page.
      aria-level={others.role === "heading" ? 2 : undefined}
      {...others}
      style={[
        textStyles[weight],
        align && textStyles[align],
        isDivisible && textStyles.divisible,
        fontSize,
        style,
      ]}
    >
      {words ? (/@|^\S+\//.test(words) ? divideAddresses(words) : keepWhole(words)) : content}
    </NativeText>
  );
}

interface GenericTextProps extends TextProps {
  size: Step;
  medium?: boolean;
  center?: boolean;
  right?: boolean;
}

export function Text({ medium, center, right, ...props }: GenericTextProps) {
  const align = center ? "center" : right ? "right" : undefined;
  return <SizedText {...props} weight={medium ? "medium" : "regular"} align={align} />;
}

export const textStyles = StyleSheet.create({
  regular: { color: theme.colors.slate, fontFamily: `${fonts.regular}, System` },
  medium: { color: theme.colors.slate, fontFamily: `${fonts.medium}, System`, fontWeight: "600" },
  bold: { color: theme.colors.slate, fontFamily: `${fonts.bold}, System`, fontWeight: "700" },
  center: { textAlign: "center" },
  right: { textAlign: "right" },
  divisible: {
    hyphens: "auto",
    hyphenateLimitChars: "10 4 4",
    WebkitHyphenateLimitBefore: "5",
    WebkitHyphenateLimitAfter: "5",
  },
});

const member = (weight: TextLook["weight"], size: Step, align?: TextLook["align"]) => (props: TextProps) => (
  <SizedText {...props} weight={weight} size={size} align={align} />
);

export const TextRegular1 = member("regular", 1);
export const TextRegular2 = member("regular", 2);
export const TextRegular3 = member("regular", 3);
export const TextRegular4 = member("regular", 4);
export const TextRegular8 = member("regular", 8);
export const TextRegular1Center = member("regular", 1, "center");
export const TextRegular2Center = member("regular", 2, "center");
export const TextRegular3Center = member("regular", 3, "center");
export const TextRegular4Center = member("regular", 4, "center");
export const TextRegular5Center = member("regular", 5, "center");
export const TextRegular3Right = member("regular", 3, "right");
export const TextMedium1 = member("medium", 1);
export const TextMedium2 = member("medium", 2);
export const TextMedium3 = member("medium", 3);
export const TextMedium4 = member("medium", 4);
export const TextMedium5 = member("medium", 5);
export const TextMedium6 = member("medium", 6);
export const TextMedium7 = member("medium", 7);
export const TextMedium8 = member("medium", 8);
export const TextMedium1Center = member("medium", 1, "center");
export const TextMedium2Center = member("medium", 2, "center");
export const TextMedium3Center = member("medium", 3, "center");
export const TextMedium4Center = member("medium", 4, "center");
export const TextMedium5Center = member("medium", 5, "center");
export const TextMedium6Center = member("medium", 6, "center");
export const TextMedium8Center = member("medium", 8, "center");
export const TextBold2 = member("bold", 2);
export const TextBold3 = member("bold", 3);
export const TextBold4 = member("bold", 4);
