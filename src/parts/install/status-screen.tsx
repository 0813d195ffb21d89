import { Button } from "@/components/button/button";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { StatusCircle } from "@/components/status-circle/status-circle";
import type { MessageDescriptor } from "@/texts/messages";
import { theme } from "@/theme/theme";
import type { SetUpButton } from "./default-screen";
import {
  ButtonBox,
  Content,
  Description,
  ImageWrapper,
  NoScrollContainer,
  StatusWrapper,
  Title,
} from "./page-styles";
import { MainImage, type SetUpPicture } from "./picture";

export const statuses = {
  LOADING: "LOADING",
  SUCCESS: "SUCCESS",
  ERROR: "ERROR",
  BLUETOOTH: "BLUETOOTH",
} as const;

interface StatusScreenProps {
  status?: keyof typeof statuses;
  image?: SetUpPicture;
  imageHeight?: number;
  title?: MessageDescriptor;
  content?: readonly (MessageDescriptor | string)[];
  buttons?: readonly SetUpButton[];
}

interface StatusIndicatorProps {
  status?: keyof typeof statuses;
  hasMarginTop?: boolean;
}

/** Stands above the title of a page that shows how a step goes on. */
export const StatusIndicator = ({ status, hasMarginTop }: StatusIndicatorProps) => (
  <StatusWrapper hasMarginTop={hasMarginTop}>
    {status === statuses.LOADING ? (
      <IndeterminateCircularIndicator size={50} color={theme.colors.sapphire} />
    ) : (
      status && status in statuses && <StatusCircle type={status} />
    )}
  </StatusWrapper>
);

/** A page that shows how a step goes on, or how it has ended. */
export function StatusScreen(props: StatusScreenProps) {
  const { status, image, imageHeight, title, content = [], buttons = [] } = props;
  return (
    <NoScrollContainer>
      <ImageWrapper>
        <MainImage source={image} height={imageHeight} />
      </ImageWrapper>
      <Content noMargin>
        <StatusIndicator status={status} hasMarginTop={image === undefined} />
        <Title role="heading">{title}</Title>
        {content.map((text) => (
          <Description key={typeof text === "string" ? text : text.id}>{text}</Description>
        ))}
        {buttons.map(({ text, onPress, isSecondary, isDisabled }) => {
          const Member = isSecondary ? Button.Secondary : Button;
          return (
            <ButtonBox key={text.id}>
              <Member message={text} onPress={onPress} isDisabled={isDisabled} isXSmall hasNoMargin />
            </ButtonBox>
          );
        })}
      </Content>
    </NoScrollContainer>
  );
}
