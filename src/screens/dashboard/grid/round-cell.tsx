import { createContext, type ReactNode, useContext } from "react";
import { StyleSheet, View, type ViewProps, type ViewStyle } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { formatMessage } from "@/texts/format-message";
import {
  isIntlDescriptor,
  TextMedium1Center,
  TextMedium2Center,
  TextMedium4Center,
  type TextProps,
  TextSizeOffset,
} from "@/theme/text";
import { size, theme } from "@/theme/theme";

// The pieces that every round cell of the grid is put together from.

interface RoundCellState {
  online?: boolean;
  isError?: boolean;
}

const textStyleOf = ({ online = false, isError = false }: RoundCellState) =>
  online || isError ? styles.lightText : styles.darkText;

/** The smallest cell that has room for its content as it is. */
const FULL_DIAMETER = 106;
/** How much more room each further pixel of the text size takes. */
const ROOM_PER_PIXEL = 4;

/** By how much the content shrinks to stay whole in a smaller cell. */
function useFaceScale(diameter: number): number {
  const textSize = useContext(TextSizeOffset);
  return Math.min(1, diameter / (FULL_DIAMETER + ROOM_PER_PIXEL * Math.max(0, textSize)));
}

/** How much of the cell's top lies under a button, in pixels. */
export const CoveredTop = createContext(0);
/** Half of what icon and name take. */
const CONTENT_REACH = 31;

interface ContainerProps extends RoundCellState {
  /** Half the cell's diameter. */
  radius: number;
  /** Whether a press on it does nothing but say why. */
  isClosed?: boolean;
  /** Whether a half disc at its foot is empty. */
  isOpenBelow?: boolean;
  children: ReactNode;
}

/** Half of what the indicator at the cell's foot takes. */
export const INDICATOR_RADIUS = 16;

/** Slate but for the half disc. White that lay on slate would leave a hairline at the rim. */
const openBelow = (radius: number): ViewStyle => ({
  backgroundColor: theme.colors.white,
  backgroundImage: `radial-gradient(circle at 50% 100%, transparent ${radius - 0.5}px, ${theme.colors.slate} ${radius + 0.5}px)`,
});

/** The cell's face. */
export function Container(props: ContainerProps) {
  const { radius, online = false, isError = false, isClosed = false, isOpenBelow = false, children } = props;
  const scale = useFaceScale(2 * radius);
  const side = (2 * radius) / scale;
  // In a small cell the content makes way.
  const shift = Math.max(0, useContext(CoveredTop) / scale - (side / 2 - CONTENT_REACH));
  const place = { width: side, height: side, paddingTop: 2 * shift, transform: [{ scale }] };
  return (
    <View
      style={[
        styles.face,
        isError && styles.failed,
        online && styles.online,
        isOpenBelow && openBelow(INDICATOR_RADIUS * scale),
        isClosed && styles.closed,
      ]}
    >
      <View style={[styles.content, place]}>{children}</View>
    </View>
  );
}

export const IconWrapper = (props: ViewProps) => <View {...props} style={styles.icon} />;

export const ProductIcon = ({ type, ...state }: RoundCellState & { type: IconType }) => (
  <Icon type={type} size="LARGE" colour={textStyleOf(state).color} />
);

interface StyledTextProps extends RoundCellState, TextProps {
  /** Half the cell's diameter. */
  radius: number;
}

/** What a letter takes of the font size, on average. */
const LETTER_WIDTH = 0.52;
const SMALLEST_NAME = 11;

/** A size in which a long line stays whole, as far as it can still be read. */
const fitLine = (letters: number, width: number, fontSize: number) =>
  Math.min(fontSize, Math.max(SMALLEST_NAME, Math.floor(width / (LETTER_WIDTH * letters))));

/** The letters of the longer line once the name stands in two. */
function countInTwoLines(name: string): number {
  const breaks = [...name.matchAll(/ /g)].map(({ index }) => Math.max(index, name.length - index - 1));
  return Math.min(name.length, ...breaks);
}

/** The cell's name. */
export function StyledText({ radius, online, isError, ...text }: StyledTextProps) {
  const { children } = text;
  const width = Math.round((radius * 2) / useFaceScale(radius * 2)) - 2 * size.ss5;
  const name = isIntlDescriptor(children) ? formatMessage(children) : String(children ?? "");
  const offset = useContext(TextSizeOffset);
  // Whoever needs larger texts would get long names as small as ever.
  const hasTwoLines = offset > 0 && name.includes(" ");
  const letters = hasTwoLines ? countInTwoLines(name) : name.length;
  const fontSize = fitLine(letters, width, size.fs2 + offset);
  return (
    <TextMedium2Center
      {...text}
      numberOfLines={hasTwoLines ? 2 : text.numberOfLines}
      style={[styles.name, textStyleOf({ online, isError }), { width, fontSize }]}
    />
  );
}

/** One small line under the name. */
export const OfflineText = ({ online, isError, ...text }: RoundCellState & TextProps) => (
  <TextMedium1Center {...text} style={[styles.status, textStyleOf({ online, isError })]} />
);

export const Temperature = (props: TextProps) => <TextMedium4Center {...props} style={styles.temperature} />;

/** A dot on the cell's icon. */
export const CircleContainer = () => <View style={styles.dot} />;

const styles = StyleSheet.create({
  face: {
    width: "100%",
    height: "100%",
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 100,
    overflow: "hidden",
    backgroundColor: theme.colors.chalk,
  },
  content: { flexShrink: 0, alignItems: "center", justifyContent: "center" },
  online: { backgroundColor: theme.colors.slate },
  closed: { opacity: 0.5 },
  failed: { backgroundColor: theme.colors.cranberry },
  icon: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    marginBottom: size.ss3,
  },
  lightText: { color: theme.colors.white },
  darkText: { color: theme.colors.slate },
  name: { marginHorizontal: size.ss5, lineHeight: size.ss8 },
  // The circle is narrower there.
  status: { marginTop: -2, maxWidth: "75%" },
  temperature: { marginTop: size.ss4, lineHeight: size.ss8, color: theme.colors.white },
  dot: {
    width: size.ss5,
    height: size.ss5,
    borderRadius: size.br3,
    backgroundColor: theme.colors.cranberry,
  },
});
