/*
 * Builds list rows from titles, subtitles, labels, icons and pictures. A layout takes out the
 * props that it draws itself and spreads the rest onto the row beneath, so press handlers and
 * spoken texts pass through untouched. One-line and two-line rows stand on TextCell, bodies of
 * several lines on LongBodyBaseCell, and the section heading directly on BaseCell. What a layout
 * fixes, such as isTall, is set after the spread, so a passed prop can't replace it.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { Badge, BadgeText } from "@/components/badge/badge";
import { type ImageSource, PictureView } from "@/components/cached-image/picture-view";
import { type Profile, ProfileThumbnailSet } from "@/components/profile-thumbnail/profile-thumbnail";
import { Spacer } from "@/components/screen/spacer";
import { useTouchDown } from "@/components/selection/use-touch-down";
import { TextWithLink } from "@/components/text/formatted-text";
import { TextWithBold } from "@/components/text/text-with-bold";
import { Thumbnail, type ThumbnailSize } from "@/components/thumbnail/thumbnail";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { isIntlDescriptor, TextBold3, TextMedium4, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { BaseCell, CircleBorder, type KeylineKind, type RowProps } from "./base-cell";
import {
  EveningTextRegular3,
  LabelText,
  LinkText,
  SubText,
  TitleText,
  TitleTextWithBottomMargin,
  TwoLines,
} from "./cell-texts";
import { LongBodyBaseCell, TextCell } from "./text-cell";

// The ready-made rows of lists, named by what they show from left to right. Screens import them all as `CellText` and
// pick one by its name.

type Content = string | MessageDescriptor;

interface TitleProps extends RowProps {
  title?: Content;
}
/** Some rows know only a plain press. */
type PressOnly<Props> = Omit<Props, "onPressOut" | "onLongPress">;

interface IconProps {
  icon: IconType;
}
interface SecondIconProps {
  icon2?: IconType;
  icon2Colour?: string;
}
interface SubtitleProps {
  subtitle?: Content;
}
interface LabelProps {
  label?: Content;
}
interface PictureProps {
  imageSource: ImageSource;
}

/**
 * Without a type this gives undefined, and RowItems then leaves out that side of the row. Optional
 * icons therefore need no check in the layouts.
 */
const drawIcon = (type?: IconType, colour?: string) => type && <Icon type={type} colour={colour} />;

/**
 * Puts several items on one line where a row has a single place for them. The gap applies only
 * between items, so a lone icon gets no extra room.
 */
const Group = ({ children }: { children: ReactNode }) => <View style={styles.group}>{children}</View>;

export const Title = ({ title, ...row }: TitleProps) => (
  <TextCell {...row}>
    <EveningTextRegular3>{title}</EveningTextRegular3>
  </TextCell>
);

/**
 * The second icon stands to the left of the first, so `icon` stays at the edge whether or not
 * there is an `icon2`.
 */
export const TitleIcon = ({ title, icon, icon2, ...row }: TitleProps & IconProps & SecondIconProps) => (
  <TextCell
    {...row}
    right={
      <Group>
        {drawIcon(icon2)}
        {drawIcon(icon)}
      </Group>
    }
  >
    <EveningTextRegular3>{title}</EveningTextRegular3>
  </TextCell>
);

/**
 * isDisabled isn't read here: it travels with the other row props to TextCell, which sets the
 * opacity by it.
 */
type TitleLabelProps = TitleProps & LabelProps & { isDisabled?: boolean };

export const TitleLabel = ({ title, label, ...row }: TitleLabelProps) => (
  <TextCell {...row} right={<LabelText>{label}</LabelText>}>
    <EveningTextRegular3>{title}</EveningTextRegular3>
  </TextCell>
);

export const TitleLabelIcon = ({ title, label, icon, ...row }: TitleProps & LabelProps & IconProps) => (
  <TextCell
    {...row}
    right={
      <Group>
        <LabelText>{label}</LabelText>
        {drawIcon(icon)}
      </Group>
    }
  >
    <EveningTextRegular3>{title}</EveningTextRegular3>
  </TextCell>
);

/**
 * The icon is optional here, unlike in most layouts with an icon in their name.
 */
interface TitleLongBodyIconProps extends TitleProps, Partial<IconProps> {
  /** The words between two "**" of a message are bold. */
  body: Content | ReactNode;
  isDisabled?: boolean;
  isTransparent?: boolean;
}

/**
 * The kind of body decides how it is drawn. A message descriptor such as one with the text "Read
 * **more**" goes through TextWithBold, which sets "more" in bold; a string or an element goes into
 * SubText as it is.
 */
export const TitleLongBodyIcon = ({ title, body, icon, ...row }: TitleLongBodyIconProps) => (
  <LongBodyBaseCell {...row} right={drawIcon(icon)}>
    <TitleTextWithBottomMargin>{title}</TitleTextWithBottomMargin>
    {isIntlDescriptor(body) ? (
      <TextWithBold message={body} baseText={TextRegular3} activeText={TextBold3} />
    ) : (
      <SubText>{body}</SubText>
    )}
  </LongBodyBaseCell>
);

export const TitleSubIcon = ({ title, subtitle, icon, ...row }: TitleProps & SubtitleProps & IconProps) => (
  <TextCell {...row} isTall right={drawIcon(icon)}>
    <TwoLines title={title} subtitle={subtitle} />
  </TextCell>
);

/**
 * "contain" fits the whole picture into the 48 by 48 box without cropping, so a wide picture
 * leaves room above and below.
 */
const Picture = ({ imageSource }: PictureProps) => (
  <PictureView source={imageSource} resizeMode="contain" style={styles.picture} />
);

export const RenderTitle = ({ imageSource, title, ...row }: PressOnly<TitleProps> & PictureProps) => (
  <TextCell {...row} isTall left={<Picture imageSource={imageSource} />}>
    <TextMedium4>{title}</TextMedium4>
  </TextCell>
);

interface RenderTitleIconSubIconProps
  extends PressOnly<TitleProps>,
    PictureProps,
    Partial<IconProps>,
    SubtitleProps {
  icon2?: IconType;
}

/**
 * The two icons have different places: `icon` is small and stands before the subtitle, while
 * `icon2` is at the right edge of the row. Either can be left out.
 */
export function RenderTitleIconSubIcon(props: RenderTitleIconSubIconProps) {
  const { imageSource, title, icon, subtitle, icon2, ...row } = props;
  return (
    <TextCell {...row} isTall left={<Picture imageSource={imageSource} />} right={drawIcon(icon2)}>
      <TitleText>{title}</TitleText>
      <Group>
        {icon && <Icon type={icon} size="SMALL" />}
        <SubText>{subtitle}</SubText>
      </Group>
    </TextCell>
  );
}

/**
 * The colour applies to the left icon and is optional; without it, Icon gets undefined.
 */
type IconTitleProps = PressOnly<TitleProps> & IconProps & { iconColor?: string };

export const IconTitle = ({ icon, iconColor, title, ...row }: IconTitleProps) => (
  <TextCell {...row} left={drawIcon(icon, iconColor)}>
    <EveningTextRegular3>{title}</EveningTextRegular3>
  </TextCell>
);

/** Acts as the finger touches it, whatever the row does. */
function IconControl({ icon, title, onPress }: IconProps & { title?: Content; onPress: () => void }) {
  // The label joins the row's title with a fixed message, so that several such buttons in a list
  // can be told apart: for the title "Hub" it is "Hub. More information". hitSlop lets touches up
  // to 12 outside the icon count as well.
  return (
    <Touchable
      a11y={{ label: [title, a11yMessages.a11yMoreInfo], role: "button" }}
      hitSlop={12}
      {...useTouchDown(onPress)}
    >
      <Icon type={icon} />
    </Touchable>
  );
}

/**
 * The second icon is required here; only its handler is optional.
 */
type IconTitleIconProps = TitleProps & IconProps & { icon2: IconType; icon2OnPress?: () => void };

/**
 * The handler decides where the second icon goes. Without icon2OnPress it is a plain picture in
 * the right place, and a press on it is a press on the row. With it, `right` becomes false and the
 * icon moves to `aside` as a button of its own, so that one press doesn't run both handlers.
 */
export const IconTitleIcon = ({ icon, title, icon2, icon2OnPress, ...row }: IconTitleIconProps) => (
  <TextCell
    {...row}
    left={drawIcon(icon)}
    right={!icon2OnPress && drawIcon(icon2)}
    aside={icon2OnPress && <IconControl icon={icon2} title={title} onPress={icon2OnPress} />}
  >
    <EveningTextRegular3>{title}</EveningTextRegular3>
  </TextCell>
);

/**
 * The label is drawn in the right place even when it is undefined, so leave it out only where an
 * empty text does no harm to the layout.
 */
export const IconTitleLabel = ({ icon, title, label, ...row }: TitleProps & IconProps & LabelProps) => (
  <TextCell {...row} left={drawIcon(icon)} right={<LabelText>{label}</LabelText>}>
    <EveningTextRegular3>{title}</EveningTextRegular3>
  </TextCell>
);

type LongBodyProps = TitleProps & IconProps & { body?: Content };

/**
 * Unlike TitleLongBodyIcon, this layout puts a message descriptor into SubText too, with no bold
 * words picked out here.
 */
export const IconTitleLongBodyIcon = ({
  icon,
  title,
  body,
  icon2,
  ...row
}: LongBodyProps & SecondIconProps) => (
  <LongBodyBaseCell {...row} left={drawIcon(icon)} right={drawIcon(icon2)}>
    <TitleTextWithBottomMargin>{title}</TitleTextWithBottomMargin>
    <SubText>{body}</SubText>
  </LongBodyBaseCell>
);

/**
 * The same row without a right icon: LongBodyProps has no `icon2`, so drawIcon gives undefined and
 * the right side is left out.
 */
export const IconTitleLongBody = (props: LongBodyProps) => <IconTitleLongBodyIcon {...props} />;

/**
 * onPress is required here although other rows can do without it, because the link needs something
 * to do.
 */
type IconTitleLongBodyLinkProps = TitleProps & IconProps & { body: MessageDescriptor; onPress: () => void };

/** The link does what the whole row does. As a button, the row would keep a screen reader from it. */
export const IconTitleLongBodyLink = ({ icon, title, body, ...row }: IconTitleLongBodyLinkProps) => (
  <LongBodyBaseCell {...row} a11yRole="none" left={drawIcon(icon)}>
    <TitleTextWithBottomMargin>{title}</TitleTextWithBottomMargin>
    <TextWithLink message={body} onPress={row.onPress} baseText={SubText} activeText={LinkText} />
  </LongBodyBaseCell>
);

type IconTitleSubIconProps = TitleProps & IconProps & SubtitleProps & SecondIconProps;

/**
 * An empty subtitle counts as none. The explicit null matters: `subtitle && ...` would put the
 * empty string itself into a View, and React Native allows strings only inside a Text.
 */
export const IconTitleSubIcon = (props: IconTitleSubIconProps) => {
  const { icon, title, subtitle, icon2, icon2Colour, ...row } = props;
  return (
    <TextCell {...row} isTall left={drawIcon(icon)} right={drawIcon(icon2, icon2Colour)}>
      <TitleText>{title}</TitleText>
      {subtitle ? <SubText>{subtitle}</SubText> : null}
    </TextCell>
  );
};

/**
 * Without a thumbnailSize, the size is left to Thumbnail.
 */
type ThumbnailTitleProps = TitleProps & { source: ImageSource; thumbnailSize?: ThumbnailSize };

export const ThumbnailTitle = ({ source, thumbnailSize, title, ...row }: ThumbnailTitleProps) => (
  <TextCell {...row} isTall left={<Thumbnail source={source} size={thumbnailSize} />}>
    <TitleText>{title}</TitleText>
  </TextCell>
);

type ThumbnailTitleSubIconProps = TitleProps & SubtitleProps & SecondIconProps & { source: ImageSource };

/**
 * The left picture has no size option here, unlike in ThumbnailTitle.
 */
export function ThumbnailTitleSubIcon(props: ThumbnailTitleSubIconProps) {
  const { source, title, subtitle, icon2, icon2Colour, ...row } = props;
  return (
    <TextCell {...row} isTall left={<Thumbnail source={source} />} right={drawIcon(icon2, icon2Colour)}>
      <TwoLines title={title} subtitle={subtitle} />
    </TextCell>
  );
}

interface ThumbnailSetTitleSubIconProps extends TitleProps, SubtitleProps, SecondIconProps {
  profiles: readonly Profile[];
}

export function ThumbnailSetTitleSubIcon(props: ThumbnailSetTitleSubIconProps) {
  const { profiles, title, subtitle, icon2, icon2Colour, ...row } = props;
  // The comparison gives false for an empty list, and the left side is dropped. With
  // `profiles.length && ...` the value would be 0, which React draws as a text "0" in the row.
  const people = profiles.length > 0 && <ProfileThumbnailSet profiles={profiles} />;
  return (
    <TextCell {...row} isTall left={people} right={drawIcon(icon2, icon2Colour)}>
      <TwoLines title={title} subtitle={subtitle} />
    </TextCell>
  );
}

type AvatarTitleIconProps = TitleProps & PictureProps & SubtitleProps & Partial<IconProps>;

export function AvatarTitleIcon({ imageSource, title, subtitle, icon, ...row }: AvatarTitleIconProps) {
  // Unlike Picture, this sets no resize mode. The second style adds the rounding to the shared 48
  // by 48 box.
  const avatar = <PictureView source={imageSource} style={[styles.picture, styles.round]} />;
  return (
    <TextCell {...row} isTall left={avatar} right={drawIcon(icon)}>
      <TitleText>{title}</TitleText>
      {subtitle ? <SubText>{subtitle}</SubText> : null}
    </TextCell>
  );
}

interface IconTitleSubIconBadgeProps extends TitleProps, IconProps, SubtitleProps {
  badge?: string;
  /**
   * Draws the left icon inside a CircleBorder.
   */
  circleBorder?: boolean;
  /**
   * Puts a Spacer of size 3 between the title and the subtitle.
   */
  withTextSpacer?: boolean;
}

/**
 * The badge is only shown: it has no handler of its own and sits in the row's right place, so a
 * press on it belongs to the row. CellSingleChoice has a badge that can be pressed.
 */
export function IconTitleSubIconBadge(props: IconTitleSubIconBadgeProps) {
  const { icon, title, subtitle, badge, circleBorder, withTextSpacer, ...row } = props;
  const badgeBox = badge && (
    <Badge>
      <BadgeText>{badge}</BadgeText>
    </Badge>
  );
  return (
    <TextCell
      {...row}
      isTall
      left={circleBorder ? <CircleBorder>{drawIcon(icon)}</CircleBorder> : drawIcon(icon)}
      right={badgeBox}
    >
      <TitleText>{title}</TitleText>
      {withTextSpacer && <Spacer size={3} />}
      <SubText>{subtitle}</SubText>
    </TextCell>
  );
}

/** The heading over a group of rows. */
export const SectionTitle = ({ title, keyline }: { title?: Content; keyline?: KeylineKind }) => (
  <BaseCell keyline={keyline} a11yRole="header">
    <TextMedium4 style={styles.section}>{title}</TextMedium4>
  </BaseCell>
);

/**
 * The radius of `round` is half the side of `picture`, 24 of 48, which makes the avatar a circle.
 * Change the two together.
 */
const styles = StyleSheet.create({
  group: { flexDirection: "row", alignItems: "center", gap: size.ss4 },
  picture: { width: 48, height: 48 },
  round: { borderRadius: 24 },
  section: { paddingTop: size.ss6, paddingBottom: size.ss4, paddingHorizontal: size.ss8 },
});
