import { createContext, type ReactNode, type Ref, useContext } from "react";
import { Text as NativeText, type TextProps as NativeTextProps, StyleSheet } from "react-native";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { size as sizes, theme } from "./theme";

export const fonts = { regular: "bariol-regular", medium: "bariol-medium" } as const;

/** By how many pixels the user has made every text larger or smaller. */
export const TextSizeOffset = createContext(0);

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

interface TextLook {
  size: Step;
  medium?: boolean;
  center?: boolean;
}

export function Text(props: TextProps & TextLook) {
  const { children, size, medium, center, allowResize = true, style, ...others } = props;
  const offset = useContext(TextSizeOffset);
  const fontSize = getSizeWithOffset(size, allowResize ? offset : 0);
  return (
    <NativeText
      {...others}
      style={[medium ? textStyles.medium : textStyles.regular, center && textStyles.center, fontSize, style]}
    >
      {isIntlDescriptor(children) ? formatMessage(children) : children}
    </NativeText>
  );
}

export const textStyles = StyleSheet.create({
  regular: { color: theme.colors.slate, fontFamily: `${fonts.regular}, System` },
  medium: { color: theme.colors.slate, fontFamily: `${fonts.medium}, System`, fontWeight: "600" },
  center: { textAlign: "center" },
});

export const TextRegular1 = (props: TextProps) => <Text {...props} size={1} />;
export const TextRegular2 = (props: TextProps) => <Text {...props} size={2} />;
export const TextRegular3Center = (props: TextProps) => <Text {...props} size={3} center />;
export const TextMedium2 = (props: TextProps) => <Text {...props} size={2} medium />;
export const TextMedium3 = (props: TextProps) => <Text {...props} size={3} medium />;
export const TextMedium4 = (props: TextProps) => <Text {...props} size={4} medium />;
export const TextMedium5 = (props: TextProps) => <Text {...props} size={5} medium />;
export const TextMedium8 = (props: TextProps) => <Text {...props} size={8} medium />;
