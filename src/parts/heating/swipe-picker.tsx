import { type KeyboardEvent, useEffect, useEffectEvent, useReducer, useRef, useState } from "react";
import { StyleSheet, Text, View, type ViewStyle } from "react-native";
import { getQAProps } from "@/components/accessibility/qa-mode";
import { formatCelsius } from "@/components/temperature/format-temperature";
import { useIsScreenVisible } from "@/navigation/screen-context";
import type { RefreshLocks } from "@/parts/product-control/pull-to-refresh";
import { triggerHapticFeedback } from "@/phone/haptics";
import { onLeave } from "@/phone/on-leave";
import { isIos } from "@/phone/profile";
import { formatMessage } from "@/texts/format-message";
import { defineMessages } from "@/texts/messages";
import type { Time } from "@/theme/browser-styles";
import { size, theme } from "@/theme/theme";
import { nextDialState } from "./dial-state";
import { type ColourStop, colourAt } from "./temperature-colours";
import { Wheel } from "./wheel";

const messages = defineMessages({
  target: { id: "swipe-picker.target-temperature", defaultMessage: "Target temperature" },
});

const REQUEST_DELAY = 2000;
const STEPS: Record<string, number> = { ArrowUp: 1, ArrowRight: 1, ArrowDown: -1, ArrowLeft: -1 };

interface SwipePickerProps extends Partial<RefreshLocks> {
  /** Highest first, equally spaced. */
  values: readonly number[];
  selectedValue?: number;
  valuesAndColours: readonly ColourStop[];
  /** Writes the value and calls `done` when that has ended. */
  onValueSelected: (value: number, done: (isSuccess: boolean) => void) => void;
  /** Gets the colour of the dial, and each new one. */
  onColorChange?: (colour: string) => void;
  /** A selection that still waits is dropped whenever this changes. */
  onPropChangeCancelRequest?: unknown;
  disabled?: boolean;
  qaName?: string;
}

/** A round wheel of temperatures. It hands a selection over once the user has left it alone for two seconds. */
export function SwipePicker(props: SwipePickerProps) {
  const { values, selectedValue, valuesAndColours, onValueSelected, onPropChangeCancelRequest } = props;
  const { onColorChange, disableRefreshControl, enableRefreshControl, disabled = false, qaName = "" } = props;
  const [dial, dispatch] = useReducer(nextDialState, {
    value: selectedValue,
    callerValue: selectedValue,
    writes: 0,
    motion: "still",
  });
  const { value, callerValue, waiting, writes, motion } = dial;
  if (selectedValue !== callerValue) dispatch({ type: "received", value: selectedValue });

  const send = useEffectEvent((selected: number) => {
    onValueSelected(selected, (isSuccess) => {
      dispatch({ type: isSuccess ? "saved" : "failed" });
      if (isSuccess && isIos()) triggerHapticFeedback("notificationSuccess");
    });
  });
  // The page may hear twice that the user leaves before it is drawn again.
  const lastSent = useRef<typeof waiting>(undefined);
  const settle = useEffectEvent(() => {
    if (!waiting || waiting === lastSent.current) return;
    lastSent.current = waiting;
    dispatch({ type: "sent" });
    send(waiting.value);
  });
  useEffect(() => {
    if (!waiting) return;
    const timer = setTimeout(() => settle(), REQUEST_DELAY);
    return () => clearTimeout(timer);
  }, [waiting]);
  // A selection is sent at once when the user leaves the page or the app, which may not be there two seconds later.
  const isVisible = useIsScreenVisible();
  useEffect(() => {
    if (!isVisible) settle();
  }, [isVisible]);
  useEffect(() => {
    const unfollow = onLeave(() => settle());
    return () => {
      unfollow();
      settle();
    };
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the change itself is what cancels
  useEffect(() => dispatch({ type: "cancelled" }), [onPropChangeCancelRequest]);

  // The page can't be pulled down meanwhile, as that would read the old target.
  const [isTouched, setIsTouched] = useState(false);
  const isBusy = (isTouched && !isIos()) || waiting !== undefined || writes > 0;
  const lock = useEffectEvent(() => disableRefreshControl?.());
  const unlock = useEffectEvent(() => enableRefreshControl?.());
  useEffect(() => {
    if (!isBusy) return;
    lock();
    return () => unlock();
  }, [isBusy]);

  const colour = colourAt(valuesAndColours, value);
  const showColour = useEffectEvent(() => onColorChange?.(colour));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new colour is told once
  useEffect(() => showColour(), [colour]);

  const [max = 0, second = max] = values;
  const min = values.at(-1) ?? max;
  const select = (selected: number) => {
    if (selected === value) return;
    dispatch({ type: "selected", value: selected });
  };
  const touch = () => {
    setIsTouched(true);
    dispatch({ type: "cancelled" });
  };
  const step = (direction: number) => {
    if (value !== undefined) select(Math.min(Math.max(value + direction * (max - second), min), max));
  };
  const onKeyDown = (event: KeyboardEvent) => {
    const direction = STEPS[event.key];
    if (!direction || disabled) return;
    event.preventDefault();
    step(direction);
  };
  return (
    <View
      role="slider"
      tabIndex={disabled ? -1 : 0}
      aria-label={formatMessage(messages.target)}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={value}
      aria-valuetext={formatCelsius(value)}
      aria-disabled={disabled}
      pointerEvents={disabled ? "none" : "auto"}
      style={[styles.dial, styles[motion]]}
      {...getQAProps(qaName, "swipe-picker", disabled ? "disabled" : "")}
      {...{ onKeyDown }}
    >
      <Wheel
        values={values}
        value={value}
        colourOf={(shown) => colourAt(valuesAndColours, shown)}
        onTouch={touch}
        onRelease={() => setIsTouched(false)}
        onSelect={select}
        onStep={step}
      />
      <Text {...getQAProps("selected-value")} style={styles.unseen}>{`${value}°`}</Text>
    </View>
  );
}

const scaling = (through: number, duration: Time, iterations: number | "infinite"): ViewStyle => ({
  animationKeyframes: [{ "50%": { transform: `scale(${through})` } }],
  animationDuration: duration,
  animationTimingFunction: "ease-in-out",
  animationIterationCount: iterations,
});

const styles = StyleSheet.create({
  dial: {
    width: "100%",
    maxWidth: 264,
    borderRadius: 9999,
    outlineOffset: size.ss4,
    outlineColor: theme.colors.sapphire,
  },
  unseen: { display: "none" },
  still: {},
  saving: scaling(0.95, "1s", "infinite"),
  saved: scaling(0.85, "200ms", 1),
});
