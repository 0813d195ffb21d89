import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { FormattedText } from "@/components/text/formatted-text";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextBold3, TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import type { SetUpPicture } from "./picture";
import { PictureLayout } from "./picture-layout";
import type { StepButton } from "./step-buttons";
import { StepContent } from "./step-content";

interface HeroScreenProps {
  image?: SetUpPicture;
  /** Both stand on the picture. Words between two "**" stand out in the subtitle. */
  heroTitle?: MessageDescriptor;
  heroSubtitle?: MessageDescriptor;
  roundImageBorder?: boolean;
  loader?: boolean;
  successIcon?: boolean;
  errorIcon?: boolean;
  contentTitle?: MessageDescriptor;
  content?: readonly MessageDescriptor[];
  /** Follows the paragraphs. */
  children?: ReactNode;
  buttons?: readonly StepButton[];
}

/** A page that tells what is going on or how it has ended, in a frame of its caller's. */
export function HeroScreen(props: HeroScreenProps) {
  const { image, heroTitle, heroSubtitle, contentTitle, content, children, buttons } = props;
  const onPicture = (heroTitle || heroSubtitle) && (
    <View style={styles.onPicture}>
      {heroTitle && <TextMedium5 role="heading">{heroTitle}</TextMedium5>}
      {heroSubtitle && (
        <FormattedText message={formatMessage(heroSubtitle)} BaseText={TextRegular3} ActiveText={TextBold3} />
      )}
    </View>
  );
  const status = [
    ...(props.loader ? ["LOADING" as const] : []),
    ...(props.successIcon ? ["SUCCESS" as const] : []),
    ...(props.errorIcon ? ["ERROR" as const] : []),
  ];
  return (
    <PictureLayout picture={image} isRounded={props.roundImageBorder} onPicture={onPicture}>
      <StepContent {...{ status, title: contentTitle, body: content, buttons }}>{children}</StepContent>
    </PictureLayout>
  );
}

const styles = StyleSheet.create({ onPicture: { gap: size.ss4, padding: size.ss8 } });
