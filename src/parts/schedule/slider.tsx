import { type KeyboardEvent, type ReactNode, useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { getA11yQAProps, type SpokenText } from "@/components/accessibility/a11y-props";
import { useFocusShown } from "@/components/accessibility/use-focus-shown";
import { css } from "@/theme/browser-styles";
import { theme } from "@/theme/theme";

const directions: Record<string, number> = { ArrowUp: 1, ArrowRight: 1, ArrowDown: -1, ArrowLeft: -1 };

const AREA_HEIGHT = 42;
const THUMB_HEIGHT = 32;
export const TRACK_HEIGHT = 8;
const TRACK_BORDER_RADIUS = 4;

export interface SliderProps {
  minimumValue: number;
  maximumValue: number;
  value: number;
  step?: number;
  /** What an arrow key adds or takes, where that is more than a step. */
  keyStep?: number;
  /** Called when the thumb is released, and for each step by key. */
  onSlidingComplete: (value: number) => void;
  /** Called as the thumb moves. */
  onMove?: (value: number) => void;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  a11yFocusOnMount?: boolean;
  qaName?: string;
  /** What a screen reader says of a value. */
  spokenValue?: (value: number) => string;
  thumbColour?: (value: number) => string;
  /** What lies in the track, given the share of it that is before the thumb. */
  renderTrack: (share: number) => ReactNode;
}

/** A thumb on a track. The browser's own slider lies over it unseen and takes the input. */
export function Slider(props: SliderProps) {
  const { minimumValue, maximumValue, value, step = 1, onSlidingComplete, onMove, renderTrack } = props;
  const { a11yFocusOnMount = false, thumbColour, spokenValue } = props;
  const [held, setHeld] = useState<number>();
  const [isFocused, focusProps] = useFocusShown();
  const input = useRef<HTMLInputElement>(null);
  /** While a finger or the mouse holds the thumb, the value from which it was taken. */
  const heldFrom = useRef<number>(undefined);
  useEffect(() => {
    if (a11yFocusOnMount) input.current?.focus({ preventScroll: true });
  }, [a11yFocusOnMount]);

  const limit = (wanted: number) => Math.min(Math.max(wanted, minimumValue), maximumValue);
  const position = limit(held ?? value);
  const share = (position - minimumValue) / (maximumValue - minimumValue);
  const move = (next: number) => {
    onMove?.(next);
    if (heldFrom.current === undefined) onSlidingComplete(next);
    else setHeld(next);
  };
  const moveByKey = (event: KeyboardEvent) => {
    const direction = directions[event.key];
    if (!props.keyStep || !direction) return;
    event.preventDefault();
    move(limit(position + direction * props.keyStep));
  };
  const release = () => {
    heldFrom.current = undefined;
    setHeld(undefined);
    if (held !== undefined) onSlidingComplete(held);
  };
  // The finger only scrolls the page.
  const abandon = () => {
    if (heldFrom.current !== undefined) onMove?.(heldFrom.current);
    heldFrom.current = undefined;
    setHeld(undefined);
  };
  const spoken = getA11yQAProps({ label: props.a11yMessage, hint: props.a11yHint }, props.qaName ?? "slider");
  return (
    <View style={[styles.area, isFocused && styles.focused]}>
      <View style={styles.track}>{renderTrack(share)}</View>
      <View
        style={[
          styles.thumb,
          css({ left: `calc(${100 * share}% - ${share * THUMB_HEIGHT}px)` }),
          thumbColour && { backgroundColor: thumbColour(position) },
        ]}
      />
      <input
        ref={input}
        type="range"
        min={minimumValue}
        max={maximumValue}
        step={step}
        value={position}
        aria-label={spoken.accessibilityLabel}
        aria-description={spoken.accessibilityHint}
        aria-valuetext={spokenValue?.(position)}
        data-testid={spoken.testID}
        onPointerDown={() => {
          heldFrom.current = value;
        }}
        onChange={({ target }) => move(target.valueAsNumber)}
        onKeyDown={moveByKey}
        onPointerUp={release}
        onPointerCancel={abandon}
        {...focusProps}
        style={inputStyle}
      />
    </View>
  );
}

const inputStyle = {
  position: "absolute",
  inset: 0,
  width: "100%",
  height: "100%",
  margin: 0,
  opacity: 0,
  cursor: "pointer",
  touchAction: "pan-y",
} as const;

const styles = StyleSheet.create({
  area: { flexGrow: 1, height: AREA_HEIGHT, justifyContent: "center", borderRadius: TRACK_BORDER_RADIUS },
  focused: { outlineStyle: "solid", outlineWidth: 2, outlineColor: theme.colors.sapphire },
  track: {
    height: TRACK_HEIGHT,
    flexDirection: "row",
    borderRadius: TRACK_BORDER_RADIUS,
    backgroundColor: theme.colors.chalk,
    overflow: "hidden",
  },
  thumb: {
    position: "absolute",
    width: THUMB_HEIGHT,
    height: THUMB_HEIGHT,
    borderWidth: 2,
    borderRadius: THUMB_HEIGHT / 2,
    borderColor: theme.colors.white,
    backgroundColor: theme.colors.white,
    boxShadow: "0 1px 4px rgba(31, 47, 61, 0.4)",
  },
});
