/*
 * Supplies the pieces that a row is filled with: a text column, an icon, a picture, a badge and
 * plain layout boxes. They hold no data of their own and turn flags from the caller into styles
 * and text components. Icons and pictures both go through one holder, which sets the gap to their
 * neighbours and their place in the row's height. The text column may shrink while holders and
 * badges may not, so a narrow row takes its missing width from the text.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { styleFor } from "@/components/base-cell/style-for";
import { type ImageSource, PictureView } from "@/components/cached-image/picture-view";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import {
  TextBold3,
  TextMedium1,
  TextMedium3,
  TextMedium4,
  TextRegular1,
  TextRegular2,
  TextRegular3,
  TextRegular4,
  useLines,
} from "@/theme/text";
import { size, theme } from "@/theme/theme";

export type Content = string | MessageDescriptor;
type TestProps = { testID?: string };

/** Where an icon or a picture stands in the height of its row. */
export const verticalIconPosition = { TOP: "TOP", MIDDLE: "MIDDLE", BOTTOM: "BOTTOM" } as const;
/**
 * Keys and values are spelled alike, so a type made from the keys accepts the constants as well as
 * plain strings.
 */
export type VerticalIconPosition = keyof typeof verticalIconPosition;

interface CellTextProps {
  text?: Content;
  subtext?: Content;
  /** 0 for as many as the text takes. */
  textLinesNumber?: number;
  subtextLinesNumber?: number;
  isMainTextBold?: boolean;
  isLargeText?: boolean;
  isSmallText?: boolean;
  isMediumText?: boolean;
  /** Of a text without a subtext. */
  colour?: string;
  noPadding?: boolean;
  subtextIcon?: IconType;
  /** Whether an icon follows. */
  withIcon?: boolean;
  /** Takes at least the room of its longest word. */
  keepsWords?: boolean;
  /** The column's share of the row's width. */
  truncated?: number;
  qaProps?: TestProps;
}

/**
 * Size and weight are chosen independently: small gives a 3 in place of a 4, medium gives Medium
 * in place of Regular. Both flags together therefore give TextMedium3.
 */
function plainText(isSmall?: boolean, isMedium?: boolean) {
  if (isSmall) return isMedium ? TextMedium3 : TextRegular3;
  return isMedium ? TextMedium4 : TextRegular4;
}

/**
 * Has two layouts, chosen by whether there is a subtext. The line limit is worked out before that
 * choice because useLines is a hook, and hooks must run in the same order on each render, even
 * when a subtext appears later. The qaProps go to the main text in both layouts.
 */
export function CellText(props: CellTextProps) {
  const { text, subtext, textLinesNumber = 1, isSmallText, isLargeText, colour, truncated, qaProps } = props;
  const lines = useLines(textLinesNumber);
  // The column starts from a flex basis of 0, so the grow factors alone divide the free width:
  // columns with 2 and 1 take two thirds and one third. The check is against undefined, so a share
  // of 0 is still applied. Later entries win, which lets keepsWords replace the minimum width of
  // 0.
  const column = [
    styles.texts,
    props.withIcon && styles.beforeIcon,
    props.keepsWords && styles.whole,
    truncated !== undefined && styleFor("flexGrow", truncated),
  ];
  // An empty string counts as no subtext too. In this branch colour and isMediumText have an
  // effect, while the bold, large, noPadding and subtextIcon options are left unread.
  if (!subtext) {
    const Text = plainText(isSmallText, props.isMediumText);
    return (
      <View style={column}>
        <Text {...qaProps} numberOfLines={lines} style={colour ? styleFor("color", colour) : undefined}>
          {text}
        </Text>
      </View>
    );
  }
  const Title = props.isMainTextBold ? TextBold3 : TextMedium3;
  // Small is tested first and wins over large. A caller that wants the large subtext must
  // therefore leave isSmallText off.
  const Subtext = isSmallText ? TextRegular1 : isLargeText ? TextRegular3 : TextRegular2;
  return (
    <View style={column}>
      <View style={!props.noPadding && styles.title}>
        <Title {...qaProps} numberOfLines={lines}>
          {text}
        </Title>
      </View>
      <View style={styles.subtext}>
        {props.subtextIcon && <Icon type={props.subtextIcon} size="SMALL" />}
        <Subtext numberOfLines={props.subtextLinesNumber} style={styles.evening}>
          {subtext}
        </Subtext>
      </View>
    </View>
  );
}

interface CellSubtextProps {
  text?: Content;
  numberOfLines?: number;
  qaProps?: TestProps;
}

export const CellSubtext = ({ text, numberOfLines, qaProps }: CellSubtextProps) => (
  <TextRegular2 {...qaProps} numberOfLines={numberOfLines} style={styles.evening}>
    {text}
  </TextRegular2>
);

interface HolderProps {
  paddingLeft?: boolean;
  paddingRight?: boolean;
  isSmallPadding?: boolean;
  isMediumPadding?: boolean;
  verticalIconPosition?: VerticalIconPosition;
  children?: ReactNode;
}

/** Keeps an icon or a picture off its neighbours, and in its place in the row's height. */
function Holder(props: HolderProps) {
  // Small wins over medium when both are set, and with neither the gap is size.ss6. The gap is
  // applied just to the sides asked for, so the size flags do nothing without paddingLeft or
  // paddingRight.
  const gap = props.isSmallPadding ? size.ss4 : props.isMediumPadding ? size.ss5 : size.ss6;
  const place = props.verticalIconPosition;
  return (
    <View
      style={[
        styles.holder,
        props.paddingLeft && styleFor("paddingLeft", gap),
        props.paddingRight && styleFor("paddingRight", gap),
        place && places[place],
      ]}
    >
      {props.children}
    </View>
  );
}

interface CellIconProps extends Omit<HolderProps, "children"> {
  type: IconType;
  size?: Parameters<typeof Icon>[0]["size"];
  colour?: string;
  strokeWidth?: number;
  /** Of the icon's holder. */
  height?: number | "auto";
}

/**
 * The height sets the box around the icon, in which the icon is centred, and not the icon's own
 * size. What isn't named here goes on to the holder, so its padding and position props work
 * unchanged.
 */
export const CellIcon = ({ type, size: iconSize, colour, strokeWidth, height, ...holder }: CellIconProps) => (
  <Holder {...holder}>
    <View style={[styles.icon, height !== undefined && styleFor("height", height)]}>
      <Icon type={type} size={iconSize} colour={colour} strokeWidth={strokeWidth} />
    </View>
  </Holder>
);

/**
 * Without the medium flag, the gap beside a picture is either size.ss4 or the default size.ss6.
 */
interface CellImageProps extends Omit<HolderProps, "children" | "isMediumPadding"> {
  imageSource: ImageSource;
  width?: number;
  height?: number;
}

/**
 * Contain fits the whole picture inside the box without distortion, so one of another shape leaves
 * empty room at two sides.
 */
export const CellImage = ({ imageSource, width = 48, height = 48, ...holder }: CellImageProps) => (
  <Holder {...holder}>
    <PictureView
      source={imageSource}
      resizeMode="contain"
      style={[styleFor("width", width), styleFor("height", height)]}
    />
  </Holder>
);

export const CellBadge = ({ text }: { text?: Content }) => (
  <View style={styles.badge}>
    <TextMedium1 style={styles.badgeText}>{text}</TextMedium1>
  </View>
);

export const SpaceBetween = ({ children }: { children?: ReactNode }) => (
  <View style={styles.spaceBetween}>{children}</View>
);
/**
 * The minimum width of 0 lets the column become narrower than its content, so that long texts
 * inside can be cut off or wrapped.
 */
export const Column = ({ children }: { children?: ReactNode }) => (
  <View style={styles.column}>{children}</View>
);
export const Row = ({ children }: { children?: ReactNode }) => <View style={styles.row}>{children}</View>;

/**
 * Looked up by the values of VerticalIconPosition, so the keys here must stay the same as the keys
 * there. Each alignSelf overrides the row's own alignment for this one holder.
 */
const places = StyleSheet.create({
  TOP: { alignSelf: "flex-start" },
  MIDDLE: { alignSelf: "center" },
  BOTTOM: { alignSelf: "flex-end" },
});

const styles = StyleSheet.create({
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 0 },
  beforeIcon: { paddingRight: size.ss5 },
  whole: css({ minWidth: "min-content" }),
  title: { paddingBottom: size.ss1 },
  subtext: { flexDirection: "row", alignItems: "center", gap: size.ss2 },
  evening: { flexShrink: 1, color: theme.colors.evening },
  holder: { flexShrink: 0 },
  icon: { justifyContent: "center" },
  badge: {
    flexShrink: 0,
    paddingVertical: size.ss1,
    paddingHorizontal: size.ss4,
    borderRadius: size.br1,
    backgroundColor: theme.colors.sapphire,
  },
  badgeText: { color: theme.colors.white },
  spaceBetween: {
    flex: 1,
    minWidth: 0,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
  },
  column: { flex: 1, minWidth: 0 },
  row: { flexDirection: "row", alignItems: "center" },
});
