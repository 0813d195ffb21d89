import type { ImageProps } from "react-native";
import { Button } from "@/components/button/button";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { TextWithBold } from "@/components/text/text-with-bold";
import type { MessageDescriptor } from "@/texts/messages";
import {
  BoldDescription,
  ButtonBox,
  Container,
  Content,
  Description,
  TextContainer,
  Title,
} from "./page-styles";
import { MainAnimatedImage, MainImage, type SetUpPicture } from "./picture";

export interface SetUpButton {
  text: MessageDescriptor;
  onPress: () => void;
  isSecondary?: boolean;
  isDisabled?: boolean;
}

export const SetUpButtons = ({ buttons }: { buttons: readonly SetUpButton[] }) =>
  buttons.map(({ text, onPress, isSecondary }) => {
    const Member = isSecondary ? Button.Secondary : Button;
    return (
      <ButtonBox key={text.id}>
        <Member message={text} onPress={onPress} isXtraSmall hasNoMargin />
      </ButtonBox>
    );
  });

interface DefaultScreenProps {
  image?: SetUpPicture;
  /** Shown in turn in place of the picture. */
  animatedImages?: readonly SetUpPicture[];
  imageResizeMode?: ImageProps["resizeMode"];
  title?: MessageDescriptor;
  /** A paragraph each. Words between two "**" are bold. */
  content?: readonly (MessageDescriptor | string)[];
  buttons?: readonly SetUpButton[];
  /** Leaves no room between picture and text. */
  noSpace?: boolean;
}

/** A page that explains a step. */
export function DefaultScreen(props: DefaultScreenProps) {
  const { image, animatedImages, imageResizeMode = "cover", title, content = [], buttons = [] } = props;
  const { noSpace = false } = props;
  return (
    <Container>
      <ResponsiveContainer>
        {animatedImages ? (
          <MainAnimatedImage images={animatedImages} resizeMode={imageResizeMode} noMarginBottom={noSpace} />
        ) : (
          <MainImage source={image} resizeMode={imageResizeMode} />
        )}
        <Content noMarginTop={noSpace} noMargin={noSpace}>
          <Title role="heading">{title}</Title>
          <TextContainer>
            {content.map((message) => (
              <TextWithBold
                key={typeof message === "string" ? message : message.id}
                message={message}
                baseText={Description}
                activeText={BoldDescription}
              />
            ))}
          </TextContainer>
          <SetUpButtons buttons={buttons} />
        </Content>
      </ResponsiveContainer>
    </Container>
  );
}
