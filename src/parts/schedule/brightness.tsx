import { useState } from "react";
import { Cell } from "@/components/cell/cell";
import { SingleLine } from "@/components/cell/line-rows";
import { Selection } from "@/components/cell/selection-rows";
import { RangeSlider, WarmthSlider } from "./light-sliders";

interface BrightnessProps {
  title: string;
  /** In per cent. */
  brightness: number;
  onChangeBrightness: (percentage: number) => void;
  a11yFocusOnMount?: boolean;
}

/** The brightness follows the thumb, and counts once that is released. */
export function Brightness({ title, brightness, onChangeBrightness, a11yFocusOnMount }: BrightnessProps) {
  const [position, setPosition] = useState(brightness);
  const percentage = Math.trunc(position);
  return (
    <>
      <Selection label={title} value={`${percentage}%`} hasKeyline={false} accessible={false} />
      <Cell accessible={false}>
        <RangeSlider
          minimumValue={1}
          maximumValue={100}
          value={percentage}
          onMoveAnimatedValue={({ panValue }) => setPosition(panValue)}
          onSlidingComplete={(value) => onChangeBrightness(Math.trunc(value))}
          a11yMessage={title}
          a11yFocusOnMount={a11yFocusOnMount}
          spokenValue={(value) => `${value}%`}
          qaName="brightness-slider"
        />
      </Cell>
    </>
  );
}

interface WarmthProps {
  title: string;
  /** In kelvin. */
  colourTemperature?: number;
  onChangeColourTemperature: (kelvin: number) => void;
}

export const Warmth = ({ title, colourTemperature, onChangeColourTemperature }: WarmthProps) => (
  <>
    <SingleLine text={title} hasKeyline={false} />
    <Cell accessible={false}>
      <WarmthSlider warmthValue={colourTemperature} onSlidingComplete={onChangeColourTemperature} />
    </Cell>
  </>
);
