import type { ReactNode } from "react";
import { type ImageProps, StyleSheet } from "react-native";
import { size } from "@/theme/theme";
import type { PageText } from "./page-text";
import { MainAnimatedImage, type SetUpPicture } from "./picture";
import { PictureLayout } from "./picture-layout";
import type { StepButton } from "./step-buttons";
import { StepContent } from "./step-content";

interface DefaultScreenProps {
  image?: SetUpPicture;
  /** Shown in turn in place of the picture. */
  animatedImages?: readonly SetUpPicture[];
  imageResizeMode?: ImageProps["resizeMode"];
  title?: PageText;
  /** A paragraph each. Words between two "**" are bold. */
  content?: readonly PageText[];
  /** Follows the paragraphs. */
  children?: ReactNode;
  buttons?: readonly StepButton[];
  /** Leaves no room between picture and text. */
  noSpace?: boolean;
}

/** A page that explains a step, in a frame of its caller's. */
export function DefaultScreen(props: DefaultScreenProps) {
  const { image, animatedImages, imageResizeMode, title, content, buttons, noSpace = false } = props;
  const picture = animatedImages ? (
    <MainAnimatedImage images={animatedImages} resizeMode={imageResizeMode} noMarginBottom />
  ) : (
    image
  );
  return (
    <PictureLayout picture={picture} resizeMode={imageResizeMode} contentStyle={noSpace && styles.close}>
      <StepContent title={title} body={content} buttons={buttons}>
        {props.children}
      </StepContent>
    </PictureLayout>
  );
}

const styles = StyleSheet.create({ close: { paddingTop: size.ss0 } });
