/*
 * Draws a tile whose content depends on its `type`: an icon above a title, a picture behind it, or
 * a thumbnail with centred white text. `Tile` works out the spoken label and the box, then
 * `renderContent` checks the prop that the type needs and picks the matching content. The colour
 * flags are read in separate places for the box, the icon and the title, so a change to one flag
 * may have to be made in several functions.
 */
import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { parseA11yText, type SpokenText } from "@/components/accessibility/a11y-props";
import { getQAProps } from "@/components/accessibility/qa-mode";
import { styleFor } from "@/components/base-cell/style-for";
import { TouchableArea } from "@/components/base-cell/touchable-area";
import { PictureView } from "@/components/cached-image/picture-view";
import { Spacer } from "@/components/screen/spacer";
import {
  Centered,
  ThumbnailImage,
  ThumbnailPlaceholder,
  type ThumbnailSize,
} from "@/components/thumbnail/thumbnail";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, useLines } from "@/theme/text";
import { size as sizes, theme } from "@/theme/theme";

const { white, slate, chalk, stone, cranberry, sapphire, butter, graphite } = theme.colors;

/**
 * The keys serve as the allowed values of `type` and as the list in the error message, so a new
 * kind also needs its own case in `renderContent`.
 */
const types = { ICON: "ICON", IMAGE: "IMAGE", THUMBNAIL: "THUMBNAIL" } as const;

interface ColourFlags {
  isLight?: boolean;
  isBorderOnly?: boolean;
  isBlue?: boolean;
  isGrey?: boolean;
  isRed?: boolean;
  /** Red, except for the title. */
  isRedIconBorder?: boolean;
  isYellow?: boolean;
}

export interface TileProps extends ColourFlags {
  type: keyof typeof types;
  message?: MessageDescriptor | string;
  /** Without it nothing opens. */
  onPress?: () => void;
  /** What a tile of the kind ICON shows. */
  icon?: IconType;
  /** The address of the picture behind the title. */
  imageSource?: string;
  /** Of a tile with a thumbnail. */
  size?: ThumbnailSize;
  /** Takes the room that there is. */
  isFlexibleWidth?: boolean;
  isTablet?: boolean;
  qaName?: string;
  testID?: string;
  a11yMessage?: SpokenText;
  /** Drawn under the title. */
  children?: ReactNode;
}

/**
 * The order decides when several flags are set: red beats blue, blue beats yellow, and yellow
 * beats grey. Undefined means no accent, and each caller then chooses its own fallback.
 */
function getAccent({ isRed, isRedIconBorder, isBlue, isYellow, isGrey }: ColourFlags): string | undefined {
  if (isRed || isRedIconBorder) return cranberry;
  if (isBlue) return sapphire;
  if (isYellow) return butter;
  return isGrey ? graphite : undefined;
}

/** Yellow and grey are too pale to be read. */
const getTitleColour = ({ isRed, isBlue }: ColourFlags) => (isRed ? cranberry : isBlue ? sapphire : slate);

function Title(props: TileProps & { colour?: string }) {
  const { message, qaName, isFlexibleWidth } = props;
  // Flags colour the title only on tiles of flexible width. A fixed-width tile with `isRed` gets a
  // red icon and border but a slate title.
  const { colour = isFlexibleWidth ? getTitleColour(props) : slate } = props;
  return (
    <TextMedium3
      {...getQAProps(qaName ? `tile-title.${qaName}` : "tile-title")}
      numberOfLines={useLines(2)}
      style={styleFor("color", colour)}
    >
      {message}
    </TextMedium3>
  );
}

/**
 * Any falsy value counts as missing, an empty string included. It runs during rendering, so the
 * error surfaces through React.
 */
function requireProp(type: string, name: string, value: unknown) {
  if (!value) throw new Error(`You specified type ${type}, but did not provide '${name}'`);
}

function IconContent(props: TileProps) {
  return (
    <>
      <View style={styles.icon}>
        <Icon
          type={props.icon}
          size={props.isTablet ? "XLARGE" : "LARGE"}
          colour={getAccent(props) ?? slate}
        />
      </View>
      <Spacer size={3} />
      <Title {...props} />
      {props.children}
    </>
  );
}

/**
 * The picture is positioned absolutely and drawn first, so the title lies over it. "cover" fills a
 * flexible tile and may crop the picture, while "contain" shows all of it.
 */
function ImageContent(props: TileProps) {
  return (
    <>
      <PictureView
        source={props.imageSource ?? ""}
        resizeMode={props.isFlexibleWidth ? "cover" : "contain"}
        style={styles.behind}
      />
      <Title {...props} />
      {props.children}
    </>
  );
}

/**
 * Only `size` is required for this kind. Without a picture the placeholder and the veil are left
 * out too, and the white title stands on the tile's slate background.
 */
function ThumbnailContent(props: TileProps) {
  const { imageSource, children } = props;
  return (
    <>
      {imageSource && (
        <View style={styles.behind}>
          <ThumbnailPlaceholder isAbsolute />
          <ThumbnailImage
            source={{ uri: imageSource, cacheOmitURLParams: true }}
            resizeMode="cover"
            borderRadius={sizes.br2}
          />
          <View style={styles.veil} />
        </View>
      )}
      <Centered style={styles.centred}>
        <Title {...props} colour={white} />
        {children}
      </Centered>
    </>
  );
}

function renderContent(props: TileProps): ReactNode {
  switch (props.type) {
    case types.ICON:
      requireProp(props.type, "icon", props.icon);
      return <IconContent {...props} />;
    case types.IMAGE:
      requireProp(props.type, "imageSource", props.imageSource);
      return <ImageContent {...props} />;
    case types.THUMBNAIL:
      requireProp(props.type, "size", props.size);
      return <ThumbnailContent {...props} />;
    // TypeScript rules this out for typed callers, but a missing or unknown `type` at run time
    // ends here.
    default:
      throw new Error(`You must specify a type enum(${Object.keys(types).join()}) for Tile`);
  }
}

/**
 * A given `size` sets the measures for any kind; otherwise the tile is 168 on a tablet and 124
 * elsewhere. The height is a minimum, so longer content can stretch it. A flexible tile grows
 * instead of having a set width but keeps that minimum height.
 */
function getBox(props: TileProps): ViewStyle[] {
  const { type, isFlexibleWidth, isTablet, isLight, isBorderOnly, size } = props;
  const isThumbnail = type === types.THUMBNAIL;
  const background = isThumbnail ? slate : isLight || isBorderOnly ? white : chalk;
  const width = size?.width ?? (isTablet ? 168 : 124);
  return [
    styles.tile,
    isFlexibleWidth ? styles.flexible : styleFor("width", width),
    styleFor("minHeight", size?.height ?? (isTablet ? 168 : 124)),
    styleFor("backgroundColor", background),
    styleFor("borderColor", isThumbnail ? slate : (getAccent(props) ?? (isBorderOnly ? stone : background))),
  ];
}

/** A square to press, with an icon or a picture and its title. */
export function Tile(props: TileProps) {
  const { message, a11yMessage = message, onPress, qaName } = props;
  // Falls back to fixed words when there is no text at all, or when parsing leaves an empty one.
  const label = (a11yMessage && parseA11yText(a11yMessage)) || "tile button";
  // Hint and role are given only together with `onPress`, so a tile that opens nothing isn't
  // announced as a button. A `testID` is used as it is, while a `qaName` of "home" becomes
  // "tile-home".
  return (
    <TouchableArea
      a11y={{
        label: { ...a11yMessages.a11yButtonWrapper, values: { label } },
        hint: onPress && a11yMessages.a11yDoubleTapOpen,
        role: onPress && "button",
      }}
      qaName={props.testID ?? (qaName ? `tile-${qaName}` : "tile")}
      onPress={onPress}
      style={getBox(props)}
    >
      {renderContent(props)}
    </TouchableArea>
  );
}
// Lets callers write `Tile.types.ICON` without a further import.
Tile.types = types;

/**
 * `centred` replaces the 100% height from `Centered` with growth, since the box sets only a
 * minimum height and a percentage needs a definite one.
 */
const styles = StyleSheet.create({
  tile: {
    justifyContent: "flex-end",
    padding: sizes.ss5,
    borderWidth: 1,
    borderRadius: sizes.br2,
    overflow: "hidden",
  },
  flexible: { flexGrow: 1 },
  /** At the top, whatever the height of the tile. */
  icon: { marginBottom: "auto" },
  behind: { position: "absolute", inset: 0 },
  /** Keeps the title readable on any picture. */
  veil: { position: "absolute", inset: 0, backgroundColor: "rgba(31, 47, 61, 0.5)" },
  centred: { flexGrow: 1, height: "auto" },
});
