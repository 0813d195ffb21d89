/*
 * Shows a picker for the light mode and below it the slider that fits the mode, for hue or for
 * warmth. It holds no state of its own: picker and slider are drawn from value, and a choice
 * leaves through the callback for its kind, so the parent has to pass the new value back for the
 * picker to switch the slider.
 */
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Cell } from "@/components/cell/cell";
import type { EventValues } from "@/state/schedules/variations";
import { type BulbMode, bulbModes } from "./light-modes";
import { ColorSlider, WarmthSlider } from "./light-sliders";
import { messages } from "./messages";
import { ProductControlSelectPicker } from "./product-control-select-picker";

const modeOptions: { value: BulbMode; label: typeof messages.colour }[] = [
  { value: bulbModes.colour, label: messages.colour },
  { value: bulbModes.white, label: messages.tone },
];

interface DetailViewListItemColorProps {
  value?: EventValues["COLOUR_TUNEABLE_LIGHT"];
  onChangeLightMode: (mode: BulbMode) => void;
  onChangeColourTemperature: (kelvin: number) => void;
  /**
   * Gets a whole number, cut and not rounded: a slider let go at 119.8 yields 119.
   */
  onChangeColour: (hue: number) => void;
}

/** Lets a bulb that knows both show a colour or white light, and which. */
export function DetailViewListItemColor(props: DetailViewListItemColorProps) {
  const { value, onChangeLightMode, onChangeColourTemperature, onChangeColour } = props;
  // Without a value there is no mode to choose a slider by, so nothing is drawn.
  if (!value) return null;
  // Whatever is not colour counts as white, so the picker has one of its two options selected.
  const mode = value.colourMode === bulbModes.colour ? bulbModes.colour : bulbModes.white;
  const isColour = mode === bulbModes.colour;
  return (
    <>
      <ProductControlSelectPicker
        title={messages.lightMode}
        qaName="Colour mode selector"
        hasKeyline
        options={modeOptions}
        value={mode}
        onChange={onChangeLightMode}
        a11yMessage={[messages.lightMode, isColour ? messages.colour : messages.tone]}
        a11yHint={a11yMessages.a11yDoubleTapChange}
      />
      <Cell accessible={false}>
        {isColour ? (
          <ColorSlider hueValue={value.hue} onSlidingComplete={(hue) => onChangeColour(Math.trunc(hue))} />
        ) : (
          <WarmthSlider warmthValue={value.colourTemperature} onSlidingComplete={onChangeColourTemperature} />
        )}
      </Cell>
    </>
  );
}
