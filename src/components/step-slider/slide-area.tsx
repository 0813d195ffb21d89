import { type ReactNode, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getA11yQAProps, type SpokenText } from "@/components/accessibility/a11y-props";
import { useFocusShown } from "@/components/accessibility/use-focus-shown";
import { size, theme } from "@/theme/theme";

export interface SlideProps {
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

interface SlideAreaProps extends SlideProps {
  /** Follows each position when it is read out. */
  unit?: string;
  /** Draws the points, of which the first stands for 0. */
  children: (position: number, points: readonly number[]) => ReactNode;
}

export const SLIDE_TOP = size.ss6 + 16;
export const SLIDE_HEIGHT = 40;

/** What a slider shows, under the browser's own, which lies over it unseen and takes the input. */
export function SlideArea(props: SlideAreaProps) {
  const { value, step = 1, minimumValue = 0, maximumValue = 6, onComplete, unit, children } = props;
  const { a11yMessage = a11yMessages.a11yValueSelector, a11yHint = a11yMessages.a11ySwipeAdjust } = props;
  const [position, setPosition] = useState(value);
  const [isFocused, focusProps] = useFocusShown();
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
      {children(position, points)}
      <View style={[styles.frame, isFocused && styles.focused]} />
      <input
        type="range"
        min={minimumValue}
        max={maximumValue}
        step={step}
        value={position}
        aria-label={spoken.accessibilityLabel}
        aria-description={spoken.accessibilityHint}
        aria-valuetext={unit && `${position}${unit}`}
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
        {...focusProps}
        style={INPUT}
      />
    </View>
  );
}

/** How far the input reaches beyond the outer points. */
const REACH = 10;

const INPUT = {
  position: "absolute",
  zIndex: 1,
  top: SLIDE_TOP,
  left: -REACH,
  width: `calc(100% + ${2 * REACH}px)`,
  height: SLIDE_HEIGHT,
  margin: 0,
  opacity: 0,
  cursor: "pointer",
  touchAction: "pan-y",
} as const;

const styles = StyleSheet.create({
  box: { flexGrow: 1, flexShrink: 0, height: 2 * SLIDE_TOP + SLIDE_HEIGHT },
  frame: {
    position: "absolute",
    top: SLIDE_TOP,
    left: 0,
    right: 0,
    height: SLIDE_HEIGHT,
    borderRadius: size.br1,
  },
  focused: { outlineStyle: "solid", outlineWidth: 2, outlineColor: theme.colors.sapphire },
});
