import { Button } from "@/components/button/button";
import type { MessageDescriptor } from "@/texts/messages";
import { GoLiveButton } from "./go-live-button";
import { messages } from "./messages";
import { Cell, CenterRow, ErrorLabel, GridWrapper, RetryWrapper, TopRow } from "./overlay-grid";

interface MediaErrorProps {
  message: MessageDescriptor | string;
  canGoLive: boolean;
  canRetry: boolean;
  onGoLive: () => void;
  onRetry: () => void;
}

/** Says why a recording can't be seen, and what can be done. */
export const MediaError = ({ message, canGoLive, canRetry, onGoLive, onRetry }: MediaErrorProps) => (
  <GridWrapper>
    {canGoLive && (
      <TopRow>
        <Cell isStart>
          <GoLiveButton onPress={onGoLive} />
        </Cell>
      </TopRow>
    )}
    <CenterRow>
      <RetryWrapper>
        <ErrorLabel role="alert">{message}</ErrorLabel>
        {canRetry && (
          <Button.SemiTransparent isXtraSmall hasNoMargin message={messages.retry} onPress={onRetry} />
        )}
      </RetryWrapper>
    </CenterRow>
  </GridWrapper>
);
