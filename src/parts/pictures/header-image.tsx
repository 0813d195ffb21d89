import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { CachedImage } from "@/components/cached-image/cached-image";

export const BAND_HEIGHT = 270;

type HeaderImageProps = Pick<ComponentProps<typeof CachedImage>, "uri" | "etag" | "blurRadius" | "style">;

/** The home's photo as wide as the screen, behind what stands at its top. */
export const BackgroundImage = ({ style, ...photo }: HeaderImageProps) => (
  <CachedImage {...photo} resizeMode="cover" style={[styles.background, style]} />
);

/** The same, so faint that texts on it stay readable. */
export const BlurImage = ({ style, ...photo }: HeaderImageProps) => (
  <BackgroundImage {...photo} blurRadius={8} style={[styles.faint, style]} />
);

const styles = StyleSheet.create({
  background: { position: "absolute", top: 0, width: "100%", height: BAND_HEIGHT },
  faint: { opacity: 0.25 },
});
