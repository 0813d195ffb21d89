/*
 * Draws a vertical slider and turns drags and key presses into whole levels. Both go through move,
 * which limits the level and reports it, and finish in end, which calls either onComplete or
 * onCancel. While the user is busy, the thumb follows the level kept here; afterwards it goes back
 * to the value prop, so the owner has to hold on to a chosen level itself.
 */
import { type KeyboardEvent, type PointerEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useKeyRun } from "@/components/gestures/use-key-run";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { theme } from "@/theme/theme";

export const THUMB_SIZE = 32;
const RING_SIZE = 40;
const BIG_STEP = 10;

/**
 * The ring's colour is amber or graphite with 55 added as hex alpha, a third opaque, so both must
 * be six-digit hex colours.
 */
const { amber, graphite, white, stone } = theme.colors;

interface ThumbHandleProps {
  colour: string;
  /** Translucent. */
  ringColour: string;
}

const OuterRing = ({ colour }: { colour: string }) => (
  <View style={[styles.round, styles.ring, { borderColor: colour }]} />
);

export const ThumbHandle = ({ colour, ringColour }: ThumbHandleProps) => (
  <View style={styles.handle}>
    <OuterRing colour={ringColour} />
    <View style={[styles.round, styles.thumb, { borderColor: colour }]} />
  </View>
);

interface VerticalSliderProps {
  name: MessageDescriptor;
  value: number;
  /** Of the track. */
  width: number;
  height: number;
  min: number;
  max: number;
  /** The thumb stops there, and never stands below. */
  minSelectable: number;
  disabled: boolean;
  onStart: () => void;
  onChange: (level: number) => void;
  /** Gets the level that the user has chosen: at the end of a drag and after a run of keys. */
  onComplete: (level: number) => void;
  /** The user has let go where they began. */
  onCancel: () => void;
}

/** A slider with its lowest value at the bottom. Only its thumb takes fingers, so that others scroll the page. */
export function VerticalSlider(props: VerticalSliderProps) {
  const { name, value, width, height, min, max, minSelectable, disabled } = props;
  const { onStart, onChange, onComplete, onCancel } = props;
  /** Where the user has moved the thumb to. */
  const [moved, setMoved] = useState<number>();
  // Where the pointer went down and the level at that time; undefined when no drag is on. As a
  // ref, it can be read by the next pointer event without waiting for a render.
  const start = useRef<{ y: number; level: number }>(undefined);
  // With minSelectable 55 and max 100, 40 becomes 55, 72.4 becomes 72 and 130 becomes 100.
  const limit = (level: number) => Math.round(Math.min(Math.max(level, minSelectable), max));
  const shown = moved ?? limit(value);

  const end = () => {
    start.current = undefined;
    setMoved(undefined);
    // Here moved is still the level of the last render, despite the reset above. Ending on the
    // level that the slider had anyway, or after it was disabled meanwhile, counts as cancelling.
    if (moved === undefined || moved === limit(value) || disabled) onCancel();
    else onComplete(moved);
  };
  const keyRun = useKeyRun(end);
  const move = (level: number) => {
    setMoved(limit(level));
    onChange(limit(level));
  };
  const levelAt = ({ clientY }: PointerEvent) => {
    const { y, level } = start.current ?? { y: clientY, level: shown };
    // Screen coordinates grow downwards, hence the start minus the present position. From level
    // 50, 36 pixels up on a height of 360 give 50 + 36 * 100 / 360 = 60. Counting from the start
    // keeps the thumb from jumping when it's gripped off its centre.
    return level + ((y - clientY) * (max - min)) / height;
  };
  const drag = {
    onPointerDown(event: PointerEvent) {
      if (disabled || start.current || event.button !== 0) return;
      // Without capture, moves would stop arriving once the pointer leaves the small thumb.
      event.currentTarget.setPointerCapture(event.pointerId);
      start.current = { y: event.clientY, level: shown };
      onStart();
    },
    onPointerMove: (event: PointerEvent) => start.current && move(levelAt(event)),
    onPointerUp: () => start.current && end(),
    onPointerCancel() {
      start.current = undefined;
      setMoved(undefined);
      onCancel();
    },
  };
  const moveByKey = (event: KeyboardEvent) => {
    const targets: Record<string, number | undefined> = {
      ArrowUp: shown + 1,
      ArrowRight: shown + 1,
      ArrowDown: shown - 1,
      ArrowLeft: shown - 1,
      PageUp: shown + BIG_STEP,
      PageDown: shown - BIG_STEP,
      Home: min,
      End: max,
    };
    const target = targets[event.key];
    if (target === undefined || disabled) return;
    // Keeps the arrows and page keys from scrolling the page as well. Other keys have returned
    // above and keep their usual effect.
    event.preventDefault();
    // Several presses can make up one run, so onStart comes once, before the first change.
    if (!keyRun.isUnderWay()) onStart();
    move(target);
    keyRun.press();
  };
  const spoken = {
    role: "slider",
    tabIndex: disabled ? -1 : 0,
    "aria-orientation": "vertical",
    "aria-label": formatMessage(name),
    "aria-valuemin": minSelectable,
    "aria-valuemax": max,
    "aria-valuenow": shown,
    "aria-valuetext": `${shown}%`,
    "aria-disabled": disabled,
  };
  return (
    <View style={[styles.area, { height }]}>
      <View style={[styles.track, { width, borderRadius: width / 2 }]} />
      <View
        {...(spoken as object)}
        {...(drag as object)}
        {...({ onKeyDown: moveByKey, onBlur: keyRun.end } as object)}
        style={[styles.place, { bottom: ((shown - min) / (max - min)) * height - RING_SIZE / 2 }]}
      >
        <ThumbHandle colour={disabled ? graphite : amber} ringColour={`${disabled ? graphite : amber}55`} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { width: RING_SIZE, alignItems: "center" },
  track: { height: "100%", backgroundColor: stone },
  place: {
    position: "absolute",
    width: RING_SIZE,
    height: RING_SIZE,
    borderRadius: RING_SIZE / 2,
    outlineOffset: 2,
    outlineColor: theme.colors.sapphire,
    touchAction: "none",
    cursor: "pointer",
  },
  handle: { flex: 1, alignItems: "center", justifyContent: "center" },
  round: { borderRadius: RING_SIZE },
  ring: { position: "absolute", width: RING_SIZE, height: RING_SIZE, borderWidth: 4 },
  thumb: { width: THUMB_SIZE, height: THUMB_SIZE, borderWidth: 3, backgroundColor: white },
});
