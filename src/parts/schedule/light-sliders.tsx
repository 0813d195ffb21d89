/*
 * Builds the schedule's sliders on one common `Slider`, each with its own range and track.
 * `RangeSlider` fills its track in proportion to the value, while the warmth and colour sliders
 * lay out a `Spectrum`. The thumb of those two takes its colour from the same source as the track,
 * so the two agree.
 */
import { StyleSheet, View } from "react-native";
import { COOLEST_WHITE, WARMEST_WHITE } from "@/state/schedules/defaults";
import { getHueColour, getTone, WARMEST_TONE, WARMTH_SPECTRUM } from "./light-colours";
import { messages } from "./messages";
import { Slider, type SliderProps, TRACK_HEIGHT } from "./slider";

interface RangeSliderProps extends Omit<SliderProps, "renderTrack" | "onMove" | "thumbColour" | "step"> {
  /**
   * Gets the position wrapped in an object, not as the bare number that `Slider` gives to
   * `onMove`.
   */
  onMoveAnimatedValue?: (position: { panValue: number }) => void;
}

/** For values that only have a size. */
export const RangeSlider = ({ onMoveAnimatedValue, ...slider }: RangeSliderProps) => (
  <Slider
    {...slider}
    onMove={(panValue) => onMoveAnimatedValue?.({ panValue })}
    renderTrack={(share) => <View style={[styles.fill, { width: `${100 * share}%` }]} />}
  />
);

/** All colours of a track side by side. */
export const Spectrum = ({ colours }: { colours: readonly string[] }) =>
  colours.map((backgroundColor) => (
    <View key={backgroundColor} style={[styles.spectrumItem, { backgroundColor }]} />
  ));

interface WarmthSliderProps {
  /** In kelvin. */
  warmthValue?: number;
  onSlidingComplete: (kelvin: number) => void;
}

/**
 * The range has the same two ends as the scale of `getTone`, so the thumb can take each tone of
 * the track. Without a value it stands at the warm end.
 */
export const WarmthSlider = ({ warmthValue = WARMEST_WHITE, onSlidingComplete }: WarmthSliderProps) => (
  <Slider
    minimumValue={WARMEST_WHITE}
    maximumValue={COOLEST_WHITE}
    step={100}
    value={warmthValue}
    onSlidingComplete={onSlidingComplete}
    a11yMessage={messages.tone}
    qaName="warmth-slider"
    spokenValue={(kelvin) => `${kelvin} K`}
    thumbColour={getTone}
    renderTrack={() => <Spectrum colours={WARMTH_SPECTRUM} />}
  />
);

/**
 * A hue of 360 is the same red as 0, so the range stops one degree short of it.
 */
const HIGHEST_HUE = 359;
/**
 * One hue for every ten degrees, from 0 to 350. They have to differ, because `Spectrum` uses the
 * colour as the React key.
 */
const hues = Array.from({ length: 36 }, (_, place) => getHueColour(place * 10));

interface ColorSliderProps {
  /** In degrees. */
  hueValue?: number;
  onSlidingComplete: (hue: number) => void;
}

export const ColorSlider = ({ hueValue = 0, onSlidingComplete }: ColorSliderProps) => (
  <Slider
    minimumValue={0}
    maximumValue={HIGHEST_HUE}
    value={hueValue}
    onSlidingComplete={onSlidingComplete}
    a11yMessage={messages.colour}
    qaName="color-slider"
    spokenValue={(hue) => `${hue}°`}
    thumbColour={getHueColour}
    renderTrack={() => <Spectrum colours={hues} />}
  />
);

/**
 * `flexGrow` shares the width equally among the colours, whether there are 36 hues or 10 tones.
 */
const styles = StyleSheet.create({
  fill: { height: TRACK_HEIGHT, backgroundColor: WARMEST_TONE },
  spectrumItem: { flexGrow: 1, height: TRACK_HEIGHT },
});
