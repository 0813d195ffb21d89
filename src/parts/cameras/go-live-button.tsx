import { Button } from "@/components/button/button";
import { messages } from "./messages";
import { ButtonWrapper } from "./overlay-button";

/** Leaves a recording for the live picture. */
export const GoLiveButton = ({ onPress }: { onPress: () => void }) => (
  <ButtonWrapper>
    <Button.SemiTransparent
      isXtraSmall
      hasNoMargin
      message={messages.goLive}
      a11yHint={messages.goLiveA11yHint}
      onPress={onPress}
    />
  </ButtonWrapper>
);
