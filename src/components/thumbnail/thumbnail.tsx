/*
 * Provides the small pictures at the start of rows and the parts they are made of. A container
 * fixes the width and height, and the image or placeholder inside fills it completely, so these
 * parts need a parent with a size. The standard size is shared with the icon box, which keeps rows
 * of both kinds aligned.
 */
import type { ReactNode } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import { styleFor } from "@/components/base-cell/style-for";
import { type ImageSource, PictureView, type PictureViewProps } from "@/components/cached-image/picture-view";
import { size as sizes, theme } from "@/theme/theme";
import processing from "./processing.svg";

export interface ThumbnailSize {
  width: number;
  height: number;
}

/**
 * Has to stand above the styles, which spread it while the module loads.
 */
export const THUMBNAIL_SIZE: ThumbnailSize = { width: 66, height: 48 };
const CORNER = 5;

/**
 * The default also applies when `Thumbnail` passes on an undefined `size`. The caller's style
 * comes last and may override either measure.
 */
export const ThumbnailContainer = ({
  size = THUMBNAIL_SIZE,
  ...props
}: ViewProps & { size?: ThumbnailSize }) => (
  <View
    {...props}
    style={[styles.container, styleFor("width", size.width), styleFor("height", size.height), props.style]}
  />
);

interface ThumbnailImageProps extends PictureViewProps {
  borderRadius?: number;
}

/** Fills its container. */
export const ThumbnailImage = ({ borderRadius = 0, style, ...props }: ThumbnailImageProps) => (
  <PictureView {...props} style={[styles.fill, styleFor("borderRadius", borderRadius), style]} />
);

/** Stands for a picture that isn't there yet. */
export const ThumbnailPlaceholder = ({ isAbsolute = false }: { isAbsolute?: boolean }) => (
  <PictureView source={processing} style={[styles.fill, isAbsolute && styles.over]} />
);

/**
 * The caller's style comes after `fill`, so a parent that can't use a height of 100% may replace
 * it.
 */
export const Centered = (props: ViewProps) => (
  <View {...props} style={[styles.fill, styles.centered, props.style]} />
);

interface ThumbnailIconProps {
  isWhiteBackground?: boolean;
  children: ReactNode;
}

/** An icon in a box as large as a thumbnail, so that rows with either line up. */
export const ThumbnailIcon = ({ isWhiteBackground = false, children }: ThumbnailIconProps) => (
  <View style={[styles.icon, isWhiteBackground && styles.white]}>{children}</View>
);

/** The small picture at a row's start. The phone finds a service's picture again though its query changes. */
export const Thumbnail = ({ source, size }: { source: ImageSource; size?: ThumbnailSize }) => (
  <ThumbnailContainer size={size}>
    <ThumbnailImage
      source={typeof source === "string" ? source : { ...source, cacheOmitURLParams: true }}
      placeholder={processing}
      borderRadius={CORNER}
    />
  </ThumbnailContainer>
);

/** Shown in place of a thumbnail. */
export const Placeholder = () => (
  <ThumbnailContainer>
    <ThumbnailPlaceholder />
  </ThumbnailContainer>
);

/**
 * `flexShrink: 0` keeps a long text in the same row from squeezing the picture. `over` takes the
 * placeholder out of the layout, so an image beside it can fill the same box.
 */
const styles = StyleSheet.create({
  container: { flexDirection: "row", flexShrink: 0 },
  fill: { width: "100%", height: "100%" },
  over: { position: "absolute" },
  centered: { alignItems: "center", justifyContent: "center" },
  icon: {
    ...THUMBNAIL_SIZE,
    alignItems: "center",
    justifyContent: "center",
    alignSelf: "center",
    borderRadius: sizes.br3,
    backgroundColor: theme.colors.chalk,
  },
  white: { backgroundColor: theme.colors.white },
});
