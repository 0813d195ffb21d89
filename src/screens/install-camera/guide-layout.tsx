import { StyleSheet } from "react-native";
import { type ImageSource, PictureView } from "@/components/cached-image/picture-view";
import { styledBox } from "@/theme/styled";
import { size } from "@/theme/theme";

// The boxes of the fitting guide.

const styles = StyleSheet.create({
  rounded: {
    flex: 1,
    alignSelf: "stretch",
    marginBottom: size.ss8,
    borderRadius: size.br1,
    overflow: "hidden",
  },
  cta: { width: 112, alignSelf: "flex-end", marginBottom: size.ss3 },
  warning: { padding: size.ss8 },
});

export const RoundedContainer = styledBox(styles.rounded);
/** Holds a small button. */
export const CtaSmallBox = styledBox(styles.cta);
export const WarningWrapper = styledBox(styles.warning);

interface AspectRatioImageProps {
  /** Both are those of the file. */
  imageWidth: number;
  imageHeight: number;
  source: ImageSource;
}

/** As wide as there is room, and as high as belongs to that. */
export const AspectRatioImage = ({ imageWidth, imageHeight, source }: AspectRatioImageProps) => (
  <RoundedContainer>
    <PictureView
      source={source}
      resizeMode="contain"
      style={{ width: "100%", aspectRatio: imageWidth / imageHeight }}
    />
  </RoundedContainer>
);
