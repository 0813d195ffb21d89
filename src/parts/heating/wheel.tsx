import { memo, type PointerEvent, useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { formatCelsius } from "@/components/temperature/format-temperature";
import { steadyNow } from "@/phone/clock";
import { css, type Time } from "@/theme/browser-styles";
import { TextMedium8 } from "@/theme/text";
import { theme } from "@/theme/theme";

const ITEM_HEIGHT = 68;
/** A finger that moves less than this has only touched the wheel. */
const SLACK = 4;
/** A flick carries on for as long as if it kept its speed for this time. */
const GLIDE_MS = 120;
const FLICK_PAUSE_MS = 50;
const FRAME_MS = 16;
/** A notch of a mouse wheel is longer than this; a finger on a touchpad needs as much for a step. */
const SCROLL_STEP = 50;

interface WheelProps {
  /** From top to bottom. */
  values: readonly number[];
  value?: number;
  colourOf: (value: number | undefined) => string;
  onTouch: () => void;
  /** The touch has ended, whether it has turned the wheel or not. */
  onRelease: () => void;
  /** The wheel was turned and let go. */
  onSelect: (value: number) => void;
  /** A mouse wheel has turned it one value up (1) or down (-1). */
  onStep: (direction: number) => void;
}

interface Turn {
  pointerId: number;
  /** Where the wheel and the finger were when the touch began. */
  position: number;
  startY: number;
  y: number;
  time: number;
  /** In pixels a millisecond. */
  speed: number;
  hasMoved: boolean;
}

/** The turn once the finger has come to `y`. */
function follow(turn: Turn, y: number): Turn {
  if (y === turn.y) return turn;
  const time = steadyNow();
  const speed = (y - turn.y) / Math.max(time - turn.time, FRAME_MS);
  return { ...turn, y, time, speed, hasMoved: turn.hasMoved || Math.abs(y - turn.startY) > SLACK };
}

/**
 * Keeps the page around the wheel still: a finger that turns the wheel down must not pull it down, a mouse wheel must
 * not scroll it. The mouse wheel turns this one instead, a step at a time.
 */
function holdPage(node: HTMLElement, onStep: (direction: number) => void) {
  let scrolled = 0;
  const keep = (event: Event) => event.stopPropagation();
  const scroll = (event: WheelEvent) => {
    event.preventDefault();
    scrolled = scrolled * event.deltaY < 0 ? event.deltaY : scrolled + event.deltaY;
    if (Math.abs(scrolled) < SCROLL_STEP) return;
    onStep(-Math.sign(scrolled));
    scrolled = 0;
  };
  const ending = new AbortController();
  const { signal } = ending;
  for (const name of ["touchstart", "mousedown"]) node.addEventListener(name, keep, { signal });
  node.addEventListener("wheel", scroll, { passive: false, signal });
  return () => ending.abort();
}

const Item = memo(function Item({ value, isMiddle }: { value: number; isMiddle: boolean }) {
  return (
    <View style={[styles.item, !isMiddle && styles.beside]}>
      <TextMedium8 allowResize={false} style={styles.label}>
        {formatCelsius(value)}
      </TextMedium8>
    </View>
  );
});

/** A round window on a column of values. It follows finger or mouse and comes to rest on one of them. */
export function Wheel({ values, value, colourOf, onTouch, onRelease, onSelect, onStep }: WheelProps) {
  const [turn, setTurn] = useState<Turn>();
  const wheel = useRef<View>(null);
  const step = useEffectEvent(onStep);
  useEffect(() => holdPage(wheel.current as unknown as HTMLElement, step), []);

  const positionAfter = ({ position, startY, y }: Turn, glide = 0) => {
    const turned = position - (y - startY + glide) / ITEM_HEIGHT;
    return Math.min(Math.max(turned, 0), values.length - 1);
  };
  const position = turn ? positionAfter(turn) : values.indexOf(value ?? Number.NaN);
  const middle = values[Math.round(position)];

  const release = () => {
    setTurn(undefined);
    onRelease();
  };
  const isOfTurn = ({ pointerId }: PointerEvent) => turn?.pointerId === pointerId;
  const gestures = {
    onPointerDown({ clientY: y, pointerId, currentTarget }: PointerEvent) {
      currentTarget.setPointerCapture(pointerId);
      setTurn({ pointerId, position, startY: y, y, time: steadyNow(), speed: 0, hasMoved: false });
      onTouch();
    },
    onPointerMove(event: PointerEvent) {
      if (turn && isOfTurn(event)) setTurn(follow(turn, event.clientY));
    },
    onPointerUp(event: PointerEvent) {
      if (!turn || !isOfTurn(event)) return;
      const last = follow(turn, event.clientY);
      const isFlick = steadyNow() - last.time < FLICK_PAUSE_MS;
      const selected = values[Math.round(positionAfter(last, isFlick ? last.speed * GLIDE_MS : 0))];
      release();
      if (last.hasMoved && selected !== undefined) onSelect(selected);
    },
    onPointerCancel: (event: PointerEvent) => isOfTurn(event) && release(),
  };
  const colour = colourOf(middle ?? value);
  const offset = { transform: [{ translateY: -position * ITEM_HEIGHT }] };
  return (
    <View
      ref={wheel}
      aria-hidden
      style={[styles.wheel, { backgroundColor: colour }]}
      {...(gestures as object)}
    >
      <View style={styles.window}>
        <View style={[styles.column, !turn && styles.gliding, offset]}>
          {values.map((item) => (
            <Item key={item} value={item} isMiddle={item === middle} />
          ))}
        </View>
      </View>
    </View>
  );
}

const gliding = (
  transitionProperty: ViewStyle["transitionProperty"],
  transitionDuration: Time,
): ViewStyle => ({
  transitionProperty,
  transitionDuration,
});

const styles = StyleSheet.create({
  wheel: {
    aspectRatio: 1,
    borderRadius: 9999,
    overflow: "hidden",
    ...css({ cursor: "grab" }),
    touchAction: "none",
    userSelect: "none",
    backgroundImage: "linear-gradient(rgba(255, 255, 255, 0.18), rgba(255, 255, 255, 0) 70%)",
    boxShadow: "inset 0 0 0 6px rgba(255, 255, 255, 0.14), 0 16px 32px -8px rgba(51, 73, 91, 0.28)",
    ...gliding("background-color", "500ms"),
  },
  /** The values fade towards the rim. */
  window: {
    flex: 1,
    maskImage: "linear-gradient(transparent 5%, black 35%, black 65%, transparent 95%)",
  },
  column: { position: "absolute", top: "50%", width: "100%", marginTop: -ITEM_HEIGHT / 2 },
  gliding: gliding("transform", "300ms"),
  item: {
    height: ITEM_HEIGHT,
    alignItems: "center",
    justifyContent: "center",
    ...gliding("transform, opacity", "200ms"),
  },
  beside: { transform: [{ scale: 0.5 }] },
  label: { color: theme.colors.white },
});
