import { isValidElement, type ReactElement } from "react";
import { type ImageProps, StyleSheet, View } from "react-native";
import { AnimatedImage, usePlaceInTurn } from "@/components/animated-image/animated-image";
import { type ImageSource, PictureView } from "@/components/cached-image/picture-view";
import { css } from "@/theme/browser-styles";
import { size } from "@/theme/theme";

/** A picture of a set-up: a file, or a drawing made for it. */
export type SetUpPicture = ImageSource | ReactElement;

const HEIGHT = 240;

interface MainImageProps {
  source?: SetUpPicture;
  resizeMode?: ImageProps["resizeMode"];
  height?: number;
}

export function MainImage({ source, resizeMode = "cover", height = HEIGHT }: MainImageProps) {
  if (source === undefined) return null;
  if (isValidElement(source)) {
    // On a low screen, the text must show, too.
    const room = css({ minHeight: `min(${height}px, 40vh)` });
    return <View style={[styles.drawing, room]}>{source}</View>;
  }
  return <PictureView source={source} resizeMode={resizeMode} style={[styles.picture, { height }]} />;
}

interface MainAnimatedImageProps {
  /** Shown in turn: either all of them files, or all drawings. */
  images: readonly SetUpPicture[];
  resizeMode?: ImageProps["resizeMode"];
  noMarginBottom?: boolean;
}

function DrawingsInTurn({ drawings }: { drawings: readonly ReactElement[] }) {
  const place = usePlaceInTurn(drawings.length);
  return drawings[place];
}

export function MainAnimatedImage({ images, resizeMode, noMarginBottom }: MainAnimatedImageProps) {
  const drawings = images.filter((image) => isValidElement(image));
  if (drawings.length > 0) return <DrawingsInTurn drawings={drawings} />;
  return (
    <AnimatedImage
      images={images as readonly ImageSource[]}
      resizeMode={resizeMode}
      style={[styles.square, !noMarginBottom && styles.space]}
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: "100%" },
  square: { width: HEIGHT, height: HEIGHT },
  drawing: { alignItems: "center", justifyContent: "center", paddingVertical: size.ss6 },
  space: { marginBottom: size.ss6 },
});
