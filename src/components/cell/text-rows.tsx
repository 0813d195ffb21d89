/*
 * Draws rows for display: a text block, alone or in a Cell, the same block beside a picture, a
 * title behind a ringed icon, and a grey placeholder. The text and picture rows take out the props
 * that are meant for the Cell and spread what is left into the shared text block, so a prop added
 * to that block reaches it through them without further work. Only the row with the ringed icon
 * can be pressed and gives its Cell a spoken message; the others turn off the Cell's own
 * accessibility.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { styleFor } from "@/components/base-cell/style-for";
import { CachedImage } from "@/components/cached-image/cached-image";
import type { ImageSource } from "@/components/cached-image/picture-view";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { TextMedium3, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { Cell } from "./cell";
import type { Content } from "./cell-parts";

// Rows that only show something, and two that stand for more.

interface TextLayoutProps {
  text?: Content;
  /**
   * When it is missing, no second text is drawn, not even an empty line, and only then does
   * hasSpacing have an effect.
   */
  subtext?: Content;
  /** Gives a text without a subtext more room. */
  hasSpacing?: boolean;
}

/** The text block of a row alone. */
export const TextLayout = ({ text, subtext, hasSpacing = false }: TextLayoutProps) => (
  <View style={[styles.texts, hasSpacing && !subtext && styles.spacing]}>
    <TextMedium3>{text}</TextMedium3>
    {subtext ? <TextRegular2 style={styles.subtext}>{subtext}</TextRegular2> : null}
  </View>
);

interface TextRowProps extends TextLayoutProps {
  hasKeyline?: boolean;
  noHorizontalPadding?: boolean;
}

/** Nothing can be done with these rows, so that a screen reader goes through their texts. */
export const TextRow = ({ hasKeyline, noHorizontalPadding, ...texts }: TextRowProps) => (
  <Cell accessible={false} hasKeyline={hasKeyline} noHorizontalPadding={noHorizontalPadding}>
    <TextLayout {...texts} />
  </Cell>
);

interface CellTextImageProps extends TextRowProps {
  /**
   * Either this or uri is enough for a picture. If both are given, both are passed to CachedImage.
   */
  imageSource?: ImageSource;
  /** Of a picture that the service holds. */
  uri?: string;
  /**
   * Goes to CachedImage along with uri. It doesn't bring up a picture by itself: without uri and
   * imageSource the fallback is shown.
   */
  etag?: string;
  /**
   * Sets the corner radius to 24, half of the picture's 48, which makes a circle of it.
   */
  hasRoundImage?: boolean;
  /** Shown when there is no picture. */
  fallbackImageComponent?: ReactNode;
}

export function CellTextImage(props: CellTextImageProps) {
  const { imageSource, uri, etag, hasRoundImage = false, fallbackImageComponent, ...row } = props;
  // The second of two steps: the picture's props are already out of the row, now the Cell's are
  // taken out, and the rest fits the text block. A new prop for the picture or the Cell has to be
  // named in one of these steps, or it ends up in the texts.
  const { hasKeyline, noHorizontalPadding, ...texts } = row;
  return (
    <Cell accessible={false} hasKeyline={hasKeyline} noHorizontalPadding={noHorizontalPadding}>
      <View style={styles.left}>
        {uri || imageSource ? (
          <CachedImage
            uri={uri}
            etag={etag}
            source={imageSource}
            style={[styles.picture, hasRoundImage && styles.round]}
          />
        ) : (
          fallbackImageComponent
        )}
      </View>
      <TextLayout {...texts} />
    </Cell>
  );
}

interface CellEventIconProps {
  title?: Content;
  subtitle?: Content;
  icon: IconType;
  iconColor?: string;
  /** Of the ring around the icon. */
  iconBorderColor?: string;
  /**
   * Its presence also tells the text block, through withIcon, that an icon follows.
   */
  rightIcon?: IconType;
  /**
   * Without it the row loses the hint about a double tap but keeps its spoken message.
   */
  onPress?: () => void;
}

export function CellEventIcon(props: CellEventIconProps) {
  const {
    title,
    subtitle,
    icon,
    iconColor,
    iconBorderColor = theme.colors.stone,
    rightIcon,
    onPress,
  } = props;
  return (
    <Cell
      height={80}
      onPress={onPress}
      a11yMessage={[title, subtitle]}
      a11yHint={onPress && a11yMessages.a11yDoubleTapOpen}
    >
      <View style={[styles.left, styles.ring, styleFor("borderColor", iconBorderColor)]}>
        <Icon type={icon} colour={iconColor} />
      </View>
      <Cell.Text text={title} subtext={subtitle} textLinesNumber={2} withIcon={Boolean(rightIcon)} />
      {rightIcon && <Cell.Icon type={rightIcon} />}
    </Cell>
  );
}

interface CellPlaceholderSingleIconProps {
  iconType: IconType;
  /** Puts the icon at the right. */
  flipLayout?: boolean;
  noHorizontalPadding?: boolean;
  hasKeyline?: boolean;
}

/** Stands for a row that is still being fetched. */
export function CellPlaceholderSingleIcon({
  iconType,
  flipLayout = false,
  ...row
}: CellPlaceholderSingleIconProps) {
  // Accessible comes after the spread and can't be changed by the row's props. The icon and the
  // bar are hidden from screen readers, since they say nothing about the row to come. Flipping
  // only reverses the direction of the flex row, so the order of the elements stays the same.
  return (
    <Cell {...row} accessible={false}>
      <View style={[styles.waiting, flipLayout && styles.flipped]} aria-hidden>
        <Icon type={iconType} colour={theme.colors.lightGrey} />
        <View style={styles.bar} />
      </View>
    </Cell>
  );
}

/**
 * The picture and the ring are both 48 wide and share the margin of the left style, so texts start
 * at the same place in either row. The text block has a minWidth of 0, which lets it become
 * narrower than its content, while the left part doesn't shrink.
 */
const styles = StyleSheet.create({
  texts: { flex: 1, minWidth: 0 },
  spacing: { paddingVertical: size.ss5 },
  subtext: { color: theme.colors.evening },
  left: { flexShrink: 0, marginRight: size.ss6 },
  picture: { width: 48, height: 48, borderRadius: size.br1 },
  round: { borderRadius: 24 },
  ring: {
    width: 48,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 24,
  },
  waiting: { flex: 1, flexDirection: "row", alignItems: "center", gap: size.ss6 },
  flipped: { flexDirection: "row-reverse" },
  bar: { flex: 1, height: 16, borderRadius: size.br1, backgroundColor: theme.colors.lightGrey },
});
