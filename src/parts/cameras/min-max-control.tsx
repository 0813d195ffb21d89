import { Canvas } from "@/icons/canvas";
import { theme } from "@/theme/theme";
import { controlMessages as messages } from "./messages";
import { ButtonWrapper, OverlayButton } from "./overlay-button";

/** Corners that point to the edges of the screen, or away from them. */
const OUTWARD = "M4 9v-5h5M20 9v-5h-5M4 15v5h5M20 15v5h-5";
const INWARD = "M9 4v5h-5M15 4v5h5M9 20v-5h-5M15 20v-5h5";

const MaxMinIcon = ({ isLandscape }: { isLandscape: boolean }) => (
  <Canvas size={24}>
    <path
      d={isLandscape ? INWARD : OUTWARD}
      fill="none"
      stroke={theme.colors.slate}
      strokeWidth={1.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Canvas>
);

interface MinMaxControlProps {
  /** The picture fills the screen. */
  isLandscape: boolean;
  onPress: () => void;
}

/** Has the picture fill the screen, or not any more. */
export const MinMaxControl = ({ isLandscape, onPress }: MinMaxControlProps) => (
  <ButtonWrapper>
    <OverlayButton
      label={isLandscape ? messages.minimiseButtonA11yMessage : messages.maximiseButtonA11yMessage}
      hint={isLandscape ? messages.minimiseButtonA11yHint : messages.maximiseButtonA11yHint}
      qaName="max-min-button"
      onPress={onPress}
    >
      <MaxMinIcon isLandscape={isLandscape} />
    </OverlayButton>
  </ButtonWrapper>
);
