import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getA11yQAProps, type SpokenText } from "@/components/accessibility/a11y-props";
import { size, theme } from "@/theme/theme";

interface StepSliderProps {
  /** Where it stands at first. */
  value: number;
  step?: number;
  minimumValue?: number;
  maximumValue?: number;
  /** Called at the end of each slide, also of one that ends where it began. A step by key is a slide, too. */
  onComplete?: (position: number) => void;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
}

/** A slider with a point for each of its positions. The browser's own lies over it unseen and takes the input. */
export function StepSlider(props: StepSliderProps) {
  const { value, step = 1, minimumValue = 0, maximumValue = 6, onComplete } = props;
  const { a11yMessage = a11yMessages.a11yValueSelector, a11yHint = a11yMessages.a11ySwipeAdjust } = props;
  const [position, setPosition] = useState(value);
  const [isFocused, setIsFocused] = useState(false);
  /** Where the slide under way began. */
  const start = useRef<number>(undefined);
  const points = Array.from({ length: Math.round((maximumValue + step) / step) }, (_, place) => place * step);

  const end = (reached: number) => {
    if (start.current === undefined) return;
    start.current = undefined;
    onComplete?.(reached);
  };
  const spoken = getA11yQAProps({ label: a11yMessage, hint: a11yHint }, "step-slider");
  return (
    <View style={styles.box}>
      <View style={[styles.area, isFocused && styles.focused]}>
        <View style={styles.track} />
        <View style={styles.points}>
          {points.map((point) => (
            <View key={point} style={[styles.point, point === position && styles.activePoint]}>
              {point !== position && <View style={styles.dot} />}
            </View>
          ))}
        </View>
      </View>
      <input
        type="range"
        min={minimumValue}
        max={maximumValue}
        step={step}
        value={position}
        aria-label={spoken.accessibilityLabel}
        aria-description={spoken.accessibilityHint}
        data-testid={spoken.testID}
        onPointerDown={() => {
          start.current = position;
        }}
        onChange={({ target }) => {
          setPosition(target.valueAsNumber);
          if (start.current === undefined) onComplete?.(target.valueAsNumber);
        }}
        onPointerUp={({ currentTarget }) => end(currentTarget.valueAsNumber)}
        // The finger only scrolls the page.
        onPointerCancel={() => {
          setPosition(start.current ?? position);
          start.current = undefined;
        }}
        onFocus={({ target }) => setIsFocused(target.matches(":focus-visible"))}
        onBlur={() => setIsFocused(false)}
        style={INPUT}
      />
    </View>
  );
}

const TOP = size.ss6 + 16;
const HEIGHT = 40;
/** How far the input reaches beyond the outer points. */
const REACH = 10;

const INPUT = {
  position: "absolute",
  zIndex: 1,
  top: TOP,
  left: -REACH,
  width: `calc(100% + ${2 * REACH}px)`,
  height: HEIGHT,
  margin: 0,
  opacity: 0,
  cursor: "pointer",
  touchAction: "pan-y",
} as const;

const styles = StyleSheet.create({
  box: { flexGrow: 1, flexShrink: 0, height: 2 * TOP + HEIGHT },
  area: { position: "absolute", top: TOP, left: 0, right: 0, height: HEIGHT, borderRadius: size.br1 },
  focused: { outlineStyle: "solid", outlineWidth: 2, outlineColor: theme.colors.sapphire },
  track: {
    position: "absolute",
    top: 18,
    left: size.ss4,
    right: size.ss4,
    height: 4,
    backgroundColor: theme.colors.stone,
  },
  points: { flexDirection: "row", justifyContent: "space-between", paddingVertical: 7 },
  point: {
    width: 26,
    height: 26,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 13,
    borderColor: "transparent",
  },
  activePoint: { borderColor: theme.colors.white, backgroundColor: theme.colors.slate },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: theme.colors.stone },
});
